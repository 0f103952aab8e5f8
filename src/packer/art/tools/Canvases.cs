using SkiaSharp;

namespace Packer.Art;

/// <summary>Short forms of what painters do with a canvas. Disposing what one of them returns restores the canvas.</summary>
static class Canvases
{
    public static SKAutoCanvasRestore Saved(this SKCanvas canvas) => new(canvas);

    public static SKAutoCanvasRestore Clipped(this SKCanvas canvas, SKPath path)
    {
        var saved = canvas.Saved();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        return saved;
    }

    /// <summary>Moves the origin, then turns clockwise by degrees and scales about it.</summary>
    public static SKAutoCanvasRestore Placed(this SKCanvas canvas, float x, float y, float scale = 1, float turn = 0)
    {
        var saved = canvas.Saved();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale);
        return saved;
    }

    public static void Fill(this SKCanvas canvas, SKPath path, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }
}
