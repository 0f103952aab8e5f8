using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Parts of toggles, sliders and lists.</summary>
static class Controls
{
    /// <summary>Knobs and tick boxes are laid out in a box of this size.</summary>
    const float Box = 48;

    /// <summary>The groove of a switch. size, color, on (lit, or dark in its grey), frame. Its knob is a <see cref="Knob"/>.</summary>
    [Painter]
    public static Picture Switch(Node of)
    {
        var size = of.Vector2("size", new Vector2(96, 46));
        var on = of.Bool("on", true);
        var color = on ? of.Ramp("color", "green") : of.Ramp("grey", "#4A4E66");
        var frame = of.Ramp("frame", "gold");
        var box = Frames.BoxOf(size);
        var rim = box.Height * 0.09f;
        var groove = Frames.Recess(color) with { Slope = on ? -0.24f : -0.1f, Tone = on ? -0.02f : -0.1f, Sunk = box.Height * 0.4f };
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Solid(Shapes.Box(box, box.Height / 2), Frames.Rim(frame, rim));
            canvas.Solid(Shapes.Box(box.Inset(rim), box.Height / 2 - rim), groove);
        });
    }

    /// <summary>A round grip. size, color, ring (a metal, or "none"), mark and its ink.</summary>
    [Painter]
    public static Picture Knob(Node of)
    {
        const float x = Box / 2, y = 22.2f, radius = 19.6f, ringWidth = 3, markRadius = 9;
        var size = of.Float("size", Box);
        var ring = of.RampOrNone("ring", "gold");
        var mark = of.Mark("none");
        var grip = new Look(of.Ramp("color", "white"))
        {
            Bevel = 9, Steep = 0.7f, Slope = 0.26f, Gloss = 0.1f, Bounce = 0.5f, Outline = 1.8f, Drop = 2.5f, Blur = 3,
        };
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / Box);
            if (ring == null)
                canvas.Solid(Shapes.Circle(x, y, radius), grip);
            else
            {
                canvas.Solid(Shapes.Circle(x, y, radius), Frames.Rim(ring, ringWidth) with { Outline = 1.8f, Drop = 2.5f });
                canvas.Solid(Shapes.Circle(x, y, radius - ringWidth), grip with { Outline = 1, Shadow = 0 });
            }
            canvas.Emblem(mark, x, y, markRadius, of.Ramp("ink", "#7A4A10"));
        });
    }

    /// <summary>A tab that joins the panel below it, lit when it is the chosen one. size, color, on, frame.</summary>
    [Painter]
    public static Picture Tab(Node of)
    {
        const float margin = 3, rim = 4, radius = 20;
        var size = of.Vector2("size", new Vector2(190, 64));
        var on = of.Bool("on", true);
        var frame = new Look(of.Ramp("frame", "gold"))
        {
            Metal = 1, Tone = on ? 0 : -0.12f, Bevel = rim, Slope = 0.2f, Outline = 2, Drop = 0, Blur = 4,
        };
        var face = new Look(of.Ramp("color", on ? "yellow" : "purple"))
        {
            Tone = on ? 0.02f : -0.14f, Gloss = on ? 0.16f : 0.05f, Bevel = 8, Steep = 0.7f, Slope = 0.4f, Outline = 1, Shadow = 0,
        };
        var top = on ? margin : 8;
        // The lower corners lie outside the picture.
        var (width, height) = (size.X - 2 * margin, size.Y + radius);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Solid(Shapes.Box(margin, top, width, height, radius), frame);
            canvas.Solid(Shapes.Box(margin + rim, top + rim, width - 2 * rim, height, radius - rim), face);
        })
        { Border = new Vector4(28, 4, 28, 30) };
    }

    /// <summary>A scroll bar's groove and handle: part="track" or "handle"; upright when higher than wide.</summary>
    [Painter]
    public static Picture Scroll(Node of)
    {
        const float margin = 2;
        var size = of.Vector2("size", new Vector2(18, 120));
        var isHandle = of.Text("part", "track") == "handle";
        var usualColor = isHandle ? "gold" : "navy";
        var color = of.Ramp("color", usualColor);
        var metal = Palette.IsMetal(of.Text("color", usualColor)) ? 1 : 0;
        var radius = Math.Min(size.X, size.Y) / 2 - 1;
        var look = isHandle
            ? new Look(color) { Metal = metal, Bevel = radius * 0.8f, Slope = 0.1f, Outline = 1, Drop = 1, Blur = 1.5f, Shadow = 0.3f }
            : Frames.Recess(color) with { Tone = -0.2f, Slope = 0, Sunk = radius };
        var shape = Shapes.Box(margin, margin, size.X - 2 * margin, size.Y - 2 * margin - 1, radius);
        var ends = size.Y > size.X ? new Vector4(0, 1, 0, 1) : new Vector4(1, 0, 1, 0);
        return new Picture(size.X, size.Y, canvas => canvas.Solid(shape, look)) { Border = ends * (radius + margin) };
    }

    /// <summary>A check box: on shows the tick. size, radius, color, frame, mark (another sign than a tick) and its ink.</summary>
    [Painter]
    public static Picture Tick(Node of)
    {
        var size = of.Float("size", Box);
        var frame = Frames.Rim(of.Ramp("frame", "gold"), bevel: 3) with { Outline = 1.8f };
        var recess = Frames.Recess(of.Ramp("color", "navy")) with { Tone = -0.16f, Sunk = 9 };
        var radius = of.Float("radius", 11);
        var box = SKRect.Create(3, 3, 41, 40);
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / Box);
            canvas.Solid(Shapes.Box(box, radius), frame);
            canvas.Solid(Shapes.Box(box.Inset(3.5f), radius - 3), recess);
            if (of.Bool("on"))
                canvas.Emblem(of.Mark("check"), Box / 2, y: 22, r: 15, of.Ramp("ink", "lime"));
        });
    }
}
