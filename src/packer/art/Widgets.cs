using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Parts of toggles, sliders, lists and fields.</summary>
static class Widgets
{
    /// <summary>The groove of a switch. size, color, on (lit, or dark in its grey), frame. Its knob is a <see cref="Knob"/>.</summary>
    [Painter]
    public static Picture Switch(Node of)
    {
        var size = of.Vector2("size", new Vector2(96, 46));
        var on = of.Bool("on", true);
        var color = on ? of.Ramp("color", "green") : of.Ramp("grey", "#4A4E66");
        var frame = of.Ramp("frame", "gold");
        return new Picture(size.X, size.Y, canvas =>
        {
            float w = size.X - 6, h = size.Y - 8, rim = h * 0.09f;
            canvas.Solid(Shapes.Box(3, 3, w, h, h / 2), new Look(frame) { Metal = 1, Bevel = rim, Slope = 0.3f, Outline = 2, Drop = 2, Blur = 3 });
            canvas.Solid(Shapes.Box(3 + rim, 3 + rim, w - 2 * rim, h - 2 * rim, h / 2 - rim),
                new Look(color) { Edge = Edge.Flat, Slope = on ? -0.24f : -0.1f, Tone = on ? -0.02f : -0.1f, Sunk = h * 0.4f, Outline = 1, Shadow = 0 });
        });
    }

    /// <summary>A round grip. size, color, ring (a metal, or "none"), mark and its ink.</summary>
    [Painter]
    public static Picture Knob(Node of)
    {
        var size = of.Float("size", 48);
        var color = of.Ramp("color", "white");
        var ring = of.RampOrNone("ring", "gold");
        var mark = of.Mark("none");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 48);
            float r = 19.6f;
            if (ring != null)
                canvas.Solid(Shapes.Circle(24, 22.2f, r), new Look(ring) { Metal = 1, Bevel = 3, Slope = 0.3f, Outline = 1.8f, Drop = 2.5f, Blur = 3 });
            r = ring == null ? r : r - 3;
            canvas.Solid(Shapes.Circle(24, 22.2f, r), new Look(color) { Bevel = 9, Steep = 0.7f, Slope = 0.26f, Gloss = 0.1f, Outline = ring == null ? 1.8f : 1, Shadow = ring == null ? 0.4f : 0, Drop = 2.5f, Blur = 3, Bounce = 0.5f });
            canvas.Emblem(mark, 24, 22.2f, 9, of.Ramp("ink", "#7A4A10"));
        });
    }

    /// <summary>A tab that joins the panel below it, lit when it is the chosen one. size, color, on, frame.</summary>
    [Painter]
    public static Picture Tab(Node of)
    {
        var size = of.Vector2("size", new Vector2(190, 64));
        var on = of.Bool("on", true);
        var color = of.Ramp("color", on ? "yellow" : "purple");
        var frame = of.Ramp("frame", "gold");
        return new Picture(size.X, size.Y, canvas =>
        {
            float w = size.X - 6, h = size.Y + 20, r = 20, top = on ? 3 : 8;
            canvas.Solid(Shapes.Box(3, top, w, h, r), new Look(frame) { Metal = 1, Tone = on ? 0 : -0.12f, Bevel = 4, Slope = 0.2f, Outline = 2, Drop = 0, Blur = 4 });
            canvas.Solid(Shapes.Box(7, top + 4, w - 8, h, r - 4), new Look(color) { Tone = on ? 0.02f : -0.14f, Bevel = 8, Steep = 0.7f, Slope = 0.4f, Gloss = on ? 0.16f : 0.05f, Outline = 1, Shadow = 0 });
        })
        { Border = new Vector4(28, 4, 28, 30) };
    }

    /// <summary>A list's groove and handle: part="track" or "handle"; upright when higher than wide.</summary>
    [Painter]
    public static Picture Scroll(Node of)
    {
        var size = of.Vector2("size", new Vector2(18, 120));
        var handle = of.Text("part", "track") == "handle";
        var color = of.Ramp("color", handle ? "gold" : "navy");
        var metal = Palette.IsMetal(of.Text("color", handle ? "gold" : "navy"));
        var r = Math.Min(size.X, size.Y) / 2 - 1;
        var look = handle
            ? new Look(color) { Metal = metal ? 1 : 0, Bevel = r * 0.8f, Slope = 0.1f, Outline = 1, Drop = 1, Blur = 1.5f, Shadow = 0.3f }
            : new Look(color) { Edge = Edge.Flat, Tone = -0.2f, Slope = 0, Sunk = r, Outline = 1, Shadow = 0 };
        return new Picture(size.X, size.Y, canvas => canvas.Solid(Shapes.Box(2, 2, size.X - 4, size.Y - 5, r), look)) { Border = size.Y > size.X ? new Vector4(0, r + 2, 0, r + 2) : new Vector4(r + 2, 0, r + 2, 0) };
    }

    /// <summary>A ring for waiting and progress, to be shown by a radial fill. part="track" or "fill"; size, thick, color.</summary>
    [Painter]
    public static Picture Ring(Node of)
    {
        float size = of.Float("size", 110), thick = of.Float("thick", 12);
        var fill = of.Text("part", "track") == "fill";
        var color = of.Ramp("color", fill ? "green" : "navy");
        return new Picture(size, size, canvas =>
        {
            var ring = Shapes.Frame(3, 3, size - 6, size - 6, size / 2 - 3, thick);
            canvas.Solid(ring, fill
                ? new Look(color) { Bevel = thick * 0.45f, Slope = 0.14f, Gloss = 0.1f, Outline = 0.8f, Shadow = 0, Shine = 0.8f }
                : new Look(color) { Edge = Edge.Flat, Tone = -0.18f, Slope = -0.1f, Sunk = thick * 0.8f, Outline = 1.6f, Drop = 1.5f, Blur = 2 });
        });
    }

    /// <summary>An empty frame to lie over a picture; stretches. size, metal, radius (round when left out), thick.</summary>
    [Painter]
    public static Picture Frame(Node of)
    {
        var size = of.Vector2("size", new Vector2(140));
        var metal = of.Ramp("metal", "gold");
        float radius = of.Float("radius", Math.Min(size.X, size.Y) / 2 - 4), thick = of.Float("thick", 9);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Solid(Shapes.Frame(4, 4, size.X - 8, size.Y - 9, radius, thick), new Look(metal) { Metal = 1, Bevel = thick * 0.5f, Slope = 0.3f, Outline = 2, Drop = 2.5f, Blur = 4, Shadow = 0.45f });
            canvas.Solid(Shapes.Frame(4 + thick * 0.36f, 4 + thick * 0.36f, size.X - 8 - thick * 0.72f, size.Y - 9 - thick * 0.72f, radius - thick * 0.36f, thick * 0.28f),
                new Look(metal) { Metal = 1, Edge = Edge.Slant, Bevel = thick * 0.14f, Steep = -1, Outline = 0, Shadow = 0 });
        })
        { Border = new Vector4(Math.Min(radius + 6, size.X / 2 - 1), Math.Min(radius + 7, size.Y / 2 - 1), Math.Min(radius + 6, size.X / 2 - 1), Math.Min(radius + 6, size.Y / 2 - 1)) };
    }

    /// <summary>The drum of a slot machine, round as it turns away above and below. size, color, rim (a metal for its edges, or "none").</summary>
    [Painter]
    public static Picture Reel(Node of)
    {
        var size = of.Vector2("size", new Vector2(150, 450));
        var color = of.Ramp("color", "#FFF2DC");
        var rim = of.RampOrNone("rim", "gold");
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
        {
            float v = y / size.Y * 2 - 1, side = Math.Min(x, size.X - x);
            if (rim != null && side < 5)
                return rim[0.5f + 0.42f * MathF.Sin(side * 1.25f) * (x < size.X / 2 ? 1 : -1) - 0.35f * v * v];
            // The eye takes the fall of light for roundness; a little shade at both sides sets the drum into its frame.
            return color[0.53f - 0.34f * v * v * v * v - 0.10f * Math.Max(0, v) - 0.16f * MathF.Exp(-(side - 5) / 5)];
        }))
        { Border = new Vector4(14, 0, 14, 0) };
    }

    /// <summary>A small box to tick: on shows the tick. size, radius, color, frame, mark (another sign than a tick) and its ink.</summary>
    [Painter]
    public static Picture Tick(Node of)
    {
        var size = of.Float("size", 48);
        var color = of.Ramp("color", "navy");
        var frame = of.Ramp("frame", "gold");
        var r = of.Float("radius", 11);
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 48);
            canvas.Solid(Shapes.Box(3, 3, 41, 40, r), new Look(frame) { Metal = 1, Bevel = 3, Slope = 0.3f, Outline = 1.8f, Drop = 2, Blur = 3 });
            canvas.Solid(Shapes.Box(6.5f, 6.5f, 34, 33, r - 3), new Look(color) { Edge = Edge.Flat, Tone = -0.16f, Slope = -0.1f, Sunk = 9, Outline = 1, Shadow = 0 });
            if (of.Bool("on"))
                canvas.Emblem(of.Mark("check"), 24, 22, 15, of.Ramp("ink", "lime"));
        });
    }

    /// <summary>A sunk field for text and numbers. size, color, radius, frame (a metal, or "none").</summary>
    [Painter]
    public static Picture Field(Node of)
    {
        var size = of.Vector2("size", new Vector2(260, 56));
        var radius = Math.Min(of.Float("radius", 16), size.Y / 2 - 3);
        var color = of.Ramp("color", "navy");
        var frame = of.RampOrNone("frame", "none");
        return new Picture(size.X, size.Y, canvas =>
        {
            float rim = 0;
            if (frame != null)
            {
                rim = 3.5f;
                canvas.Solid(Shapes.Box(3, 3, size.X - 6, size.Y - 8, radius), new Look(frame) { Metal = 1, Bevel = 3.2f, Slope = 0.3f, Outline = 2, Drop = 2, Blur = 3 });
            }
            var look = new Look(color) { Edge = Edge.Flat, Tone = -0.18f, Slope = -0.1f, Sunk = 10, Outline = 1.2f, Line = color[0.06f], Shadow = 0 };
            canvas.Solid(Shapes.Box(3 + rim, 3 + rim, size.X - 6 - 2 * rim, size.Y - 8 - 2 * rim, radius - rim), look);
            using var rimLight = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1, Color = Skia.Color(color[0.85f]).WithAlpha(60) };
            canvas.DrawPath(Shapes.Build(b => { b.MoveTo(3 + radius, size.Y - 4.2f); b.LineTo(size.X - 3 - radius, size.Y - 4.2f); }), rimLight);
        })
        { Border = new Vector4(radius + 4) };
    }

    /// <summary>A speech bubble or tip. size, color, radius, tail (up, down, left, right, none), at (place of the tail, 0 to 1).</summary>
    [Painter]
    public static Picture Bubble(Node of)
    {
        var size = of.Vector2("size", new Vector2(240, 90));
        var color = of.Ramp("color", "cream");
        float radius = of.Float("radius", 18), at = of.Float("at", 0.5f);
        var tail = of.Text("tail", "down");
        const float room = 16;
        return new Picture(size.X, size.Y, canvas =>
        {
            float left = tail == "left" ? room : 4, top = tail == "up" ? room : 4, right = size.X - (tail == "right" ? room : 4), bottom = size.Y - (tail == "down" ? room : 8);
            float x = left + radius + 14 + (right - left - 2 * radius - 28) * at, y = top + radius + 8 + (bottom - top - 2 * radius - 16) * at;
            var box = Shapes.Box(left, top, right - left, bottom - top, radius);
            var point = tail switch
            {
                "down" => Shapes.Polygon(new(x - 13, bottom - 3), new(x + 13, bottom - 3), new(x + 2, bottom + 12)),
                "up" => Shapes.Polygon(new(x - 13, top + 3), new(x + 13, top + 3), new(x + 2, top - 12)),
                "left" => Shapes.Polygon(new(left + 3, y - 12), new(left + 3, y + 12), new(left - 12, y + 2)),
                "right" => Shapes.Polygon(new(right - 3, y - 12), new(right - 3, y + 12), new(right + 12, y + 2)),
                _ => new SKPath(),
            };
            canvas.Solid(box.Op(point, SKPathOp.Union), new Look(color) { Bevel = 5, Steep = 0.5f, Slope = 0.12f, Outline = 2, Drop = 2.5f, Blur = 4, Shine = 0.2f, Tone = 0.02f, Bounce = 0 });
        })
        { Border = new Vector4(radius + 6, radius + 8, radius + 6, radius + 6) };
    }
}
