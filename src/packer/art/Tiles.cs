using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Tiles
{
    /// <summary>The box in which a tile is laid out; what stands in it is cut off at the name plate.</summary>
    const float Width = 300, Height = 360, ContentBottom = 300, Radius = 32;

    const float OuterRim = 8, InnerRim = 4;
    const string PlateFrame = "M10 286C60 274 240 274 290 286V318A30 30 0 0 1 260 348H40A30 30 0 0 1 10 318Z";
    const string PlateFace = "M16 291C64 280 236 280 284 291V317A25 25 0 0 1 259 342H41A25 25 0 0 1 16 317Z";

    static readonly SKRect outline = SKRect.Create(8, 16, 284, 332), window = outline.Inset(OuterRim / 2);

    /// <summary>
    /// A game's picture in the hall: a metal frame with a plate for the name at its foot. color (of the plate), frame (a metal);
    /// place, hue, night and seed as in Background, if it is to have one; light (the glow behind its figures; lit="false" leaves it out).
    /// The elements inside, as in a Pile, may reach over the frame but end behind the plate.
    /// </summary>
    [Painter]
    public static Picture Tile(Node of)
    {
        var size = of.Vector2("size", new Vector2(Width, Height));
        Ramp color = of.Ramp("color", "purple"), frame = of.Ramp("frame", "gold"), light = of.Ramp("light", "#FFE9A0");
        var place = of["place"] == null ? null : Scenery.Of(of, new Vector2(window.Width, window.Height));
        var figures = Layers.Inside(of, new Vector2(Width / 2, 170));
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / Width, size.Y / Height);
            var backing = new Look(color) { Edge = Edge.Flat, Tone = -0.3f, Drop = 5, Blur = 7, Shadow = 0.5f };
            canvas.Solid(Shapes.Box(outline, Radius), backing);
            using (canvas.Clipped(Shapes.Box(window, Radius - OuterRim / 2)))
            {
                canvas.Translate(window.Left, window.Top);
                place?.Draw(canvas);
            }
            if (of.Bool("lit", true))
                canvas.Glow(Width / 2, y: 160, r: Width / 2, light, core: 0.1f, fall: 1.7f, strength: 0.75f);
            DrawFrame(canvas, frame);
            using (canvas.Saved())
            {
                canvas.ClipRect(new SKRect(0, 0, Width, ContentBottom));
                figures(canvas);
            }
            DrawNamePlate(canvas, color, frame);
        });
    }

    static void DrawFrame(SKCanvas canvas, Ramp frame)
    {
        using var outer = Shapes.Frame(outline, Radius, OuterRim);
        canvas.Solid(outer, new Look(frame) { Metal = 1, Bevel = 4.4f, Slope = 0.26f, Outline = 2, Shadow = 0 });
        using var inner = Shapes.Frame(outline.Inset(OuterRim), r: 25, InnerRim);
        canvas.Solid(inner, new Look(frame)
        {
            Metal = 1, Tone = -0.1f, Bevel = 3, Edge = Edge.Slant, Slope = -0.2f,
            Outline = 0.8f, Line = frame[0.1f], Shadow = 0.5f, Blur = 6,
        });
    }

    static void DrawNamePlate(SKCanvas canvas, Ramp color, Ramp frame)
    {
        using var rim = Shapes.Parse(PlateFrame);
        canvas.Solid(rim, new Look(frame) { Metal = 1, Bevel = 4, Slope = 0.26f, Outline = 2, Drop = -3, Blur = 8, Shadow = 0.5f });
        using var face = Shapes.Parse(PlateFace);
        canvas.Solid(face, new Look(color)
        {
            Bevel = 7, Steep = 0.6f, Slope = 0.2f, Tone = -0.1f, Gloss = 0.1f, Bounce = 0.5f,
            Outline = 1.2f, Line = frame[0.08f], Shadow = 0,
        });
    }
}
