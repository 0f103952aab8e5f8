using MobrixBase.AssetLoad;

namespace Billiards;

/// <summary>The lines of a text asset by their number, from 1. Entry 0 is the asset's name.</summary>
/// <param name="owner">Names the reader in the log.</param>
sealed class NumberedTexts(string owner)
{
    readonly List<string> lines = [];
    bool isRead;

    /// <summary>Reads the asset on the first call, even when it is missing, and again only when forced.</summary>
    public void ReadOnce(string asset, bool force)
    {
        if (force)
            Clear();
        if (isRead)
            return;
        isRead = true;
        Read(asset);
    }

    public void Read(string asset)
    {
        if (AssetUtil.GetAsset(BLD_Define.SceneAssets, asset) is not TextAsset text)
            return;
        lines.Add(asset);
        lines.AddRange(text.Text.Split('\n'));
        Log.Info($"{owner}.ReadTextFromFile {asset} Text.Count={lines.Count}");
    }

    /// <summary>Empty when there is no such line.</summary>
    public string Get(int number) => lines.ElementAtOrDefault(number) ?? "";

    public void Clear()
    {
        lines.Clear();
        isRead = false;
    }
}
