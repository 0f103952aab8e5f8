using System.Text;

namespace MobrixBase.AssetLoad;

/// <summary>Bundles of games lie behind a head that is as long as their file name.</summary>
public static class AssetAesDec
{
    public static int GetAssetOffset(string path) => Encoding.UTF8.GetByteCount(path.AsSpan(path.LastIndexOf('/') + 1));
}
