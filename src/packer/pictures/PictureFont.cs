using System.Globalization;
using Engine;

namespace Packer;

/// <summary>
/// Fonts made of pictures: <c>&lt;font name="gold" chars="0123456789,." size="64" style="gold" /&gt;</c> has one drawn for each
/// character, by the painter that its attributes are for.
/// </summary>
static class PictureFont
{
    /// <summary>The atlas with the font's pictures; the font itself becomes a list of them.</summary>
    public static Source Draw(Source font)
    {
        var of = font.Node;
        var pictures = new Node("pictures") { File = of.File, Line = of.Line };
        var list = new Node("font") { File = of.File, Line = of.Line };
        foreach (var rune in of["chars"].EnumerateRunes())
        {
            var code = rune.Value.ToString(CultureInfo.InvariantCulture);
            var picture = new Node("Glyph") { File = of.File, Line = of.Line };
            picture.Attributes.AddRange(of.Attributes.Where(a => a.Key is not "chars" and not "name" and not "gap"));
            picture.Attributes.Add(new("name", $"{font.Name}-{code}"));
            picture.Attributes.Add(new("char", rune.ToString()));
            pictures.Children.Add(picture);
            var glyph = new Node("glyph") { File = of.File, Line = of.Line };
            glyph.Attributes.AddRange([new("code", code), new("sprite", picture["name"])]);
            list.Children.Add(glyph);
        }
        list.Attributes.Add(new("size", of.Text("size", "64")));
        list.Attributes.Add(new("gap", of["gap"] ?? (-Art.Letters.Overlap(of)).ToString(CultureInfo.InvariantCulture)));
        font.Node = list;
        return new Source { Kind = "atlas", Name = font.Name + "-letters", Pack = font.Pack, File = font.File, Node = pictures };
    }
}
