/*
 * Draws an emblem as a lit body, alone through Icon or on another drawing's canvas through Emblem;
 * Mark checks the name first, so that a wrong one fails while the node is read.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Icons
{
    /// <summary>A sign by itself: name of an emblem or one or two letters. size, mark, color.</summary>
    [Painter]
    public static Picture Icon(Node of)
    {
        var size = of.Float("size", 48);
        var color = of.Text("color", "white");
        var ramp = of.Ramp("color", "white");
        var mark = of.Mark("star");
        // The centre lies just above the middle to leave room for the shadow: at size 48 the
        // circle has 5.04 above it and 6 below.
        var (x, y, radius) = (size * 0.5f, size * 0.49f, size * 0.385f);
        return new Picture(size, size, canvas => canvas.Emblem(mark, x, y, radius, ramp, Palette.IsMetal(color)));
    }

    /// <summary>The emblem that an attribute names.</summary>
    public static string Mark(this Node of, string missing, string attribute = "mark")
    {
        var mark = of.Text(attribute, missing);
        if (mark is "" or "none" || Emblems.Has(mark))
            return mark;
        throw of.Error($"{of.Name}: {attribute}=\"{mark}\" is none of {string.Join(", ", Emblems.Names)}");
    }

    public static void Emblem(this SKCanvas canvas, string mark, float x, float y, float r, Ramp color, bool metal = false)
    {
        if (mark is "" or "none")
            return;
        using var path = Emblems.Path(mark, x, y, r);
        // Measures grow with r, but the outline stays at least 0.9, a limit that takes over below
        // r = 10.
        canvas.Solid(path, new Look(color)
        {
            Metal = metal ? 1 : 0, Bevel = r * 0.16f, Slope = 0.3f, Tone = 0.04f, Shine = 0.4f, Grow = r * 0.03f,
            Outline = Math.Max(0.9f, r * 0.09f), Drop = r * 0.08f, Blur = r * 0.12f,
        });
    }
}
