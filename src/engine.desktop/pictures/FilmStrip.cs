/*
 * Lays frames out in a grid, row by row, and encodes it as PNG. The first frame decides the number
 * of columns and the size of every cell, so a frame of another size is stretched to fit. The list
 * must hold at least one frame.
 */
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Pictures of one size on one page, smaller, from left to right, each with its time.</summary>
public static class FilmStrip
{
    const float Shrink = 0.375f, Gap = 4, CaptionSize = 15;

    static readonly SKColor page = new(26, 20, 43);

    /// <summary>Joins the pictures into one PNG file.</summary>
    public static byte[] Join(IReadOnlyList<(float Seconds, Texture Picture)> frames)
    {
        var first = frames[0].Picture;
        var columns = first.Width > first.Height ? 4 : 6;
        // Rounds up, so that a last row that isn't full still counts: 9 frames in 4 columns give
        // (9 + 3) / 4 = 3.
        var rows = (frames.Count + columns - 1) / columns;
        // A first frame of 1920 x 1080 gives cells of 720 x 405, and with the gaps a sheet 4 * 724
        // = 2896 wide.
        var (width, height) = (first.Width * Shrink, first.Height * Shrink);
        var info = new SKImageInfo((int)(columns * (width + Gap)), (int)(rows * (height + Gap)), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var sheet = new SKBitmap(info);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(page);
        for (var i = 0; i < frames.Count; i++)
        {
            var (seconds, texture) = frames[i];
            using var picture = SKImage.FromPixelCopy(info.WithSize(texture.Width, texture.Height), texture.Pixels);
            var place = SKRect.Create(i % columns * (width + Gap), i / columns * (height + Gap), width, height);
            // Mipmaps matter here: at 0.375 of the size, linear filtering alone would skip pixels
            // and lose thin lines.
            canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            DrawCaption(canvas, $"{seconds:0.00}", place);
        }
        using var file = sheet.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    static void DrawCaption(SKCanvas canvas, string text, SKRect place)
    {
        using var font = new SKFont(SKTypeface.Default, CaptionSize);
        using var paint = new SKPaint { Color = page };
        // A backing in the page's colour keeps the white text readable on any picture; it leaves
        // one Gap on each side of the text.
        canvas.DrawRect(place.Left, place.Top, font.MeasureText(text) + 2 * Gap, CaptionSize + Gap, paint);
        paint.Color = SKColors.White;
        canvas.DrawText(text, place.Left + Gap, place.Top + CaptionSize, SKTextAlign.Left, font, paint);
    }
}
