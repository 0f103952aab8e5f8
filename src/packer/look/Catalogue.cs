/*
 * Draws an atlas list as a contact sheet in two passes. The first paints the pictures and gives
 * each a place in rows from left to right, which also yields the page's height; the second draws
 * them into those places, so both must keep the same order.
 */
using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>All pictures of a list on one page, each with its name and size.</summary>
static class Catalogue
{
    const int Width = 1280, Gap = 16, Caption = 34, Narrowest = 96, Largest = 300;

    public static byte[] Draw(Source atlas, Cache cache)
    {
        var pictures = Problems.Collect(atlas.Node.Children, of =>
        {
            var picture = Painters.Paint(of);
            return (Of: of, Picture: picture, Drawn: cache.Draw(of, picture));
        });
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = Art.Typeface.Plain(12);
        var places = new List<SKRect>();
        var (x, y, row) = (Gap, Gap, 0);
        foreach (var (of, picture, _) in pictures)
        {
            // Pictures are only made smaller, never larger: 600x200 becomes 300x100.
            var shrink = Math.Min(1, Largest / Math.Max(picture.Width, picture.Height));
            var (width, height) = ((int)(picture.Width * shrink), (int)(picture.Height * shrink));
            // A long name widens the place, so that neighbouring captions don't overlap.
            var room = Math.Max(width, Math.Max(Narrowest, (int)font.MeasureText(of["name"])));
            // A new row starts below the tallest picture of the last one and its caption.
            if (x + room > Width - Gap)
                (x, y, row) = (Gap, y + row + Caption + Gap, 0);
            places.Add(SKRect.Create(x + (room - width) / 2, y, width, height));
            (x, row) = (x + room + Gap, Math.Max(row, height));
        }
        using var page = Skia.Bitmap(Width, y + row + Caption + Gap);
        using var canvas = new SKCanvas(page);
        canvas.Clear(new SKColor(0x4A, 0x42, 0x58));
        for (var i = 0; i < pictures.Length; i++)
        {
            var (of, picture, drawn) = pictures[i];
            // Each drawn bitmap is released once it is on the page.
            using (drawn)
            using (var image = SKImage.FromBitmap(drawn))
                canvas.DrawImage(image, places[i], new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(of["name"], places[i].MidX, places[i].Bottom + 15, SKTextAlign.Center, font, ink);
            // The caption gives the painted size, not the reduced one.
            canvas.DrawText($"{picture.Width:0}x{picture.Height:0}", places[i].MidX, places[i].Bottom + 29, SKTextAlign.Center, font, ink);
        }
        return Skia.Png(page);
    }
}
