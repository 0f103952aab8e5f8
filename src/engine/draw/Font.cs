namespace Engine;

/// <summary>A typeface by family name and weight; the sizes come with each use.</summary>
public sealed class Font : Asset
{
    public string Family { get; init; } = "";
    public bool Bold { get; init; }

    /// <summary>Pictures in place of a typeface: number fonts and the like, by character.</summary>
    public Dictionary<int, Sprite> Pictures { get; init; }

    /// <summary>The size at which the pictures have their own size.</summary>
    public float PictureSize { get; init; } = 1;

    /// <summary>Added between two picture characters, in pixels at <see cref="PictureSize"/>.</summary>
    public float PictureGap { get; init; }

    /// <summary>
    /// <c>&lt;font family="Noto Sans CJK SC" bold="true" /&gt;</c>, or pictures:
    /// <c>&lt;font size="64" gap="-5"&gt;&lt;glyph code="48" sprite="gold-48" /&gt;…&lt;/font&gt;</c>.
    /// </summary>
    public static Font Read(Node node, ILinks links) => new()
    {
        Family = node.Text("family"),
        Bold = node.Bool("bold"),
        PictureSize = node.Float("size", 1),
        PictureGap = node.Float("gap"),
        Pictures = node.Children.Count == 0 ? null : node.Children.ToDictionary(glyph => glyph.Int("code"), glyph => Picture(glyph, links)),
    };

    static Sprite Picture(Node glyph, ILinks links)
    {
        var sprite = links.Require<Sprite>("sprite", glyph["sprite"], glyph);
        sprite.Texture?.IsKept = true;
        return sprite;
    }
}
