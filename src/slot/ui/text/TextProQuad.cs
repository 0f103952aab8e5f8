using System.Globalization;
using System.Text;
using Game_Logic.Zestorine.TextImageInline;

namespace Game_Logic.S_Game.Rewrite.Text;

/// <summary>Replaces tags such as [coin] by pictures, in the <see cref="Rewrite.Text.TextPro"/> on the same object.</summary>
public class TextProQuad : Script
{
    const float HighestPicture = 500;

    public char m_cTagStart = '[', m_cTagEnd = ']', m_cTagSplit = ',';
    public float m_fAllSpriteScale = 1;
    /// <summary>The placement of each picture. If empty, the pictures are not moved or scaled.</summary>
    public ImageSetting[] szImage = [];
    /// <summary>
    /// The key of the text in the base table or the game's table, and the text for a missing key. Without a key, the layout's text is
    /// used.
    /// </summary>
    public string mKey = "", mValue = "";
    public bool mBase;
    public SerializationSpriteDict m_dicSprite = [];

    readonly StringBuilder m_sbText = new();
    readonly List<TextPro.SpriteInfo> m_listSpriteInfo = [];

    public TextPro TextPro => Object.Get<TextPro>();

    /// <summary>The last text, with its tags.</summary>
    [Runtime] public string OriginalText { get; private set; }

    protected override void OnStart()
    {
        // If code has set a text before the first frame, its tags are already replaced.
        if (OriginalText != null)
            TextPro.Text = OriginalText;
        SetLanguageText();
        SetTextProText(TextPro.Text);
    }

    public void SetLanguageText()
    {
        if (!string.IsNullOrEmpty(mKey))
            TextPro.Text = mBase ? GlobeText.GetBaseText(mKey, mValue) : GlobeText.GetGameText(mKey, mValue);
    }

    /// <summary>Changes the picture for a key. This applies to the next text that is set.</summary>
    public void ChangeDicSprite(string strSprKey, Sprite value) => m_dicSprite[strSprKey] = value;

    /// <summary>Sets the text. A tag whose key has no picture is shown as it is written.</summary>
    public void SetTextProText(string text)
    {
        OriginalText = text;
        m_sbText.Clear();
        m_listSpriteInfo.Clear();
        var copied = 0;
        var tagStart = -1;
        for (var at = 0; at < text.Length; at++)
        {
            if (text[at] == m_cTagStart)
                tagStart = at;
            if (text[at] != m_cTagEnd || tagStart < copied || SpriteOf(text[(tagStart + 1)..at]) is not { } sprite)
                continue;
            m_sbText.Append(text, copied, tagStart - copied);
            AppendPicture(sprite);
            copied = at + 1;
        }
        m_sbText.Append(text, copied, text.Length - copied);
        if (m_listSpriteInfo.Count > 0 && szImage.Length > 0 && m_listSpriteInfo.Count != szImage.Length)
            Log.Warning("图片规格数组SzImage长度应与</quad>数量相同！");
        TextPro.szImage = szImage;
        TextPro.ClearImages();
        TextPro.AddImages(m_listSpriteInfo);
        TextPro.Text = m_sbText.ToString();
    }

    Sprite SpriteOf(string tag) => m_dicSprite.GetValueOrDefault(tag.Split(m_cTagSplit)[0].Trim());

    void AppendPicture(Sprite sprite)
    {
        var size = sprite.GetRatioSizeByMax(Object.Size.X, HighestPicture, m_fAllSpriteScale);
        var clip = m_listSpriteInfo.Count < szImage.Length ? szImage[m_listSpriteInfo.Count].fWidthClip : 0;
        m_sbText.Append(CultureInfo.InvariantCulture, $"<quad material=1 size={size.Y:0000} width={(size.X - clip) / size.Y:0.000} />");
        m_listSpriteInfo.Add(new TextPro.SpriteInfo(sprite, size));
    }
}
