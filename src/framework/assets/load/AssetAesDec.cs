using System.Text;

namespace MobrixBase.AssetLoad;

/// <summary>A game's bundle file starts with a header as long as its file name; the bundle follows it.</summary>
public static class AssetAesDec
{
    public static int GetAssetOffset(string path) => Encoding.UTF8.GetByteCount(path.AsSpan(path.LastIndexOf('/') + 1));
}
