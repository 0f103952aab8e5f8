using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Letters as pictures: number fonts and big words, all made from the system's own typeface.</summary>
static class Letters
{
    /// <summary>The font size as a fraction of the picture's height; the rest is for outline, shadow and the comma's tail.</summary>
    const float FontShare = 0.8f;

    /// <summary>
    /// One character of a picture font. char, style, size (the height of the picture).
    /// It is wider than its step by <see cref="Overlap"/>, because outline and shadow reach under its neighbours.
    /// Digits are all equally wide, so a running number does not jitter.
    /// </summary>
    [Painter]
    public static Picture Glyph(Node of)
    {
        var size = of.Float("size", 64);
        var text = of.Text("char", "0");
        var style = LetterStyle.Of(of);
        var em = size * FontShare;
        using var font = Typeface.Font(em);
        var edge = style.Reach * em;
        var step = font.MeasureText(char.IsAsciiDigit(text[0]) ? "0" : text);
        var width = step + edge * 2;
        return new Picture(width, size, canvas =>
        {
            using var path = Typeface.Path(text, em, out var drawn);
            path.Transform(SKMatrix.CreateTranslation((width - drawn) / 2, size * 0.48f + em * 0.36f));
            // Characters that reach lower than letters, such as a comma, are moved up into the picture.
            var bounds = path.TightBounds;
            var room = size - 2 * edge;
            if (bounds.Height > room)
                path.Transform(SKMatrix.CreateScale(room / bounds.Height, room / bounds.Height, bounds.MidX, bounds.Bottom));
            if (bounds.Bottom > size - edge)
                path.Transform(SKMatrix.CreateTranslation(0, size - edge - bounds.Bottom));
            style.Draw(canvas, path, em);
        });
    }

    public static float Overlap(Node of) => LetterStyle.Of(of).Reach * of.Float("size", 64) * FontShare * 1.75f;

    /// <summary>
    /// A word for the moments that count. text, style, size (of the letters), arc (how far its middle rises),
    /// lean (degrees), first (how much larger each word begins), bold (how much thicker its strokes are, as a part of the size).
    /// </summary>
    [Painter]
    public static Picture Word(Node of)
    {
        var em = of.Float("size", 96);
        var style = LetterStyle.Of(of);
        var path = Typeface.Word(of.Text("text", "Win"), em, of.Float("arc"), of.Float("lean"), of.Float("first", 1), of.Float("bold"));
        var bounds = path.Bounds;
        var edge = style.Reach * em;
        bounds.Inflate(edge, edge);
        return new Picture(bounds.Width, bounds.Height + edge * 0.6f, canvas =>
        {
            canvas.Translate(-bounds.Left, -bounds.Top);
            style.Draw(canvas, path, em);
        });
    }
}
