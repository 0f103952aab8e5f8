using MobrixBase.AssetLoad;

/// <summary>The fonts that the scene registered, by name.</summary>
public static class UIFont
{
    static readonly Dictionary<string, Font> m_dicFont = [];

    public static void AddFont([ContentName("asset")] string fontName, int type)
    {
        if (!m_dicFont.ContainsKey(fontName))
            AddFont(AssetUtil.GetAsset(type, fontName));
    }

    /// <summary>Registers a font. Anything else, and a font that is registered already, is ignored.</summary>
    public static void AddFont(object objFont)
    {
        if (objFont is Font font)
            m_dicFont.TryAdd(font.Name, font);
    }

    public static Font GetFont(string fontName) => m_dicFont.GetValueOrDefault(fontName);

    public static void Clear() => m_dicFont.Clear();
}
