using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Lays pictures on as few pages as they need: the tallest first, in rows.</summary>
static class Sheet
{
    const int Side = 2048;

    /// <summary>Pages are also sampled at half size, so pictures start at even places and their edges are extruded by two.</summary>
    const int Edge = 2, Gap = 2 * Edge;

    public sealed record Place(int Page, int X, int Y);

    public static (Place[] Places, List<SKSizeI> Pages) Arrange(IReadOnlyList<SKSizeI> pictures)
    {
        var places = new Place[pictures.Count];
        var pages = new List<SKSizeI>();
        var (x, y, rowHeight) = (Gap, Gap, 0);
        foreach (var i in Enumerable.Range(0, pictures.Count).OrderByDescending(i => pictures[i].Height).ThenBy(i => i))
        {
            var (width, height) = (Even(pictures[i].Width) + Gap, Even(pictures[i].Height) + Gap);
            if (x + width > Side && x > Gap)
                (x, y, rowHeight) = (Gap, y + rowHeight, 0);
            if (pages.Count == 0 || (y + height > Side && y > Gap))
            {
                pages.Add(new SKSizeI(Gap, Gap));
                (x, y, rowHeight) = (Gap, Gap, 0);
            }
            places[i] = new Place(pages.Count - 1, x, y);
            x += width;
            rowHeight = Math.Max(rowHeight, height);
            pages[^1] = new SKSizeI(Math.Max(pages[^1].Width, x), Math.Max(pages[^1].Height, y + height));
        }
        return (places, pages);

        static int Even(int size) => size + (size & 1);
    }

    /// <summary>Puts a picture in its place with its edges extruded, so that filtering takes no colour from its neighbours.</summary>
    public static void Lay(SKCanvas canvas, SKBitmap picture, Place at)
    {
        using var image = Skia.ImageOf(picture);
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        canvas.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default, replace);
        using var saved = new SKAutoCanvasRestore(canvas);
        canvas.ClipRect(SKRect.Create(at.X, at.Y, image.Width, image.Height), SKClipOperation.Difference);
        for (var away = Edge; away > 0; away--)
            foreach (var (x, y) in new[] { (-away, 0), (away, 0), (0, -away), (0, away) })
                canvas.DrawImage(image, at.X + x, at.Y + y, SKSamplingOptions.Default, replace);
    }
}
