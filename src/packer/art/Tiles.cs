using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Tiles
{
    /// <summary>
    /// A game's picture in the hall: a place behind glass in a metal frame, and a smooth zone at the foot for the name.
    /// place, hue, night, seed as in Background; color (of the zone), frame (a metal), light (behind the heroes).
    /// The elements inside, as in a Pile, may look out over the frame but end behind the zone. lit="false" leaves out the light.
    /// </summary>
    [Painter]
    public static Picture Tile(Node of)
    {
        var size = of.Vector2("size", new Vector2(300, 360));
        Ramp color = of.Ramp("color", "purple"), frame = of.Ramp("frame", "gold"), light = of.Ramp("light", "#FFE9A0");
        var lit = of.Bool("lit", true);
        var place = Scenery.Background(Place(of));
        var heroes = Layers.Inside(of, new Vector2(150, 170));
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / 300, size.Y / 360);
            canvas.Solid(Shapes.Box(8, 16, 284, 332, 32), new Look(color) { Edge = Edge.Flat, Tone = -0.3f, Outline = 2.5f, Drop = 5, Blur = 7, Shadow = 0.5f });
            canvas.Save();
            canvas.ClipPath(Shapes.Box(12, 20, 276, 324, 28), SKClipOperation.Intersect, true);
            canvas.Translate(12, 20);
            place.Draw(canvas);
            canvas.Restore();
            if (lit)
                canvas.Glow(150, 160, 150, light, 0.1f, 1.7f, 0.75f);
            Frame(canvas, frame);
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, 300, 300));
            heroes(canvas);
            canvas.Restore();
            Foot(canvas, color, frame);
        });
    }

    static void Frame(SKCanvas canvas, Ramp frame)
    {
        canvas.Solid(Shapes.Frame(8, 16, 284, 332, 32, 8), new Look(frame) { Metal = 1, Bevel = 4.4f, Slope = 0.26f, Outline = 2, Shadow = 0 });
        canvas.Solid(Shapes.Frame(16, 24, 268, 316, 25, 4), new Look(frame) { Metal = 1, Tone = -0.1f, Bevel = 3, Edge = Edge.Slant, Slope = -0.2f, Outline = 0.8f, Line = frame[0.1f], Shadow = 0.5f, Drop = 3, Blur = 6 });
    }

    /// <summary>Where the name stands. It covers the lower frame, whose corners it repeats.</summary>
    static void Foot(SKCanvas canvas, Ramp color, Ramp frame)
    {
        using var zone = Shapes.Data("M10 286C60 274 240 274 290 286V318A30 30 0 0 1 260 348H40A30 30 0 0 1 10 318Z");
        canvas.Solid(zone, new Look(frame) { Metal = 1, Bevel = 4, Slope = 0.26f, Outline = 2, Drop = -3, Blur = 8, Shadow = 0.5f });
        using var plate = Shapes.Data("M16 291C64 280 236 280 284 291V317A25 25 0 0 1 259 342H41A25 25 0 0 1 16 317Z");
        canvas.Solid(plate, new Look(color) { Bevel = 7, Steep = 0.6f, Slope = 0.2f, Tone = -0.1f, Gloss = 0.1f, GlossInset = 3, Outline = 1.2f, Line = frame[0.08f], Shadow = 0, Bounce = 0.5f });
    }

    static Node Place(Node of)
    {
        var place = new Node("Background") { File = of.File, Line = of.Line };
        place.Attributes.AddRange(of.Attributes.Where(a => a.Key is "place" or "hue" or "night" or "seed"));
        place.Attributes.Add(new("size", "276,324"));
        return place;
    }
}
