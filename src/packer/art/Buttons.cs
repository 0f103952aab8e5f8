using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Buttons
{
    enum State { Normal, Pressed, Disabled }

    /// <summary>
    /// A thick, glossy button in a metal frame; pressed it sinks into the frame.
    /// size, radius, color, frame (a metal, or "none"), state (normal, pressed, disabled), grey (its colour when disabled), mark (a sign on it) and its ink.
    /// </summary>
    [Painter]
    public static Picture Button(Node of)
    {
        var size = of.Vector2("size", new Vector2(220, 80));
        var radius = Math.Min(of.Float("radius", 26), Math.Min(size.X, size.Y) / 2 - 4);
        var state = of.Enum("state", State.Normal);
        var color = state == State.Disabled ? of.Ramp("grey", "grey") : of.Ramp("color", "green");
        var framed = of.Text("frame", "gold") != "none";
        var frame = framed ? of.Ramp("frame", "gold") : null;
        var mark = of.Mark("none");
        var ink = of.Ramp("ink", state == State.Disabled ? "#B8BCCA" : "white");
        return new Picture(size.X, size.Y, canvas =>
        {
            Draw(canvas, size, radius, color, frame, state);
            canvas.Emblem(mark, size.X / 2, size.Y / 2 - (state == State.Pressed ? 1.5f : 4.5f), Math.Min(size.X, size.Y) * (framed ? 0.25f : 0.29f), ink, Palette.IsMetal(of.Text("ink")));
        })
        {
            Border = new Vector4(radius + 6, radius + 8, radius + 6, radius + 6),
        };
    }

    static void Draw(SKCanvas canvas, Vector2 size, float radius, Ramp color, Ramp frame, State state)
    {
        // Room for the outline and for the shadow, which falls down.
        float x = 4, y = 3, w = size.X - 8, h = size.Y - 10, rim = 0;
        if (frame != null)
        {
            rim = 5.5f;
            canvas.Solid(Shapes.Box(x, y, w, h, radius), new Look(frame) { Metal = 1, Bevel = 5, Steep = 0.9f, Slope = 0.3f, Outline = 2, Drop = 3, Blur = 4 });
        }
        float inner = Math.Max(4, radius - rim), lip = state == State.Pressed ? 1.5f : 6;
        (x, y, w, h) = (x + rim, y + rim, w - 2 * rim, h - 2 * rim);
        var side = new Look(color) { Tone = -0.17f, Slope = 0.1f, Bevel = 5, Outline = frame == null ? 2.5f : 1.6f, Shadow = frame == null ? 0.4f : 0, Shine = 0.2f, Bounce = 0.5f };
        canvas.Solid(Shapes.Box(x, y, w, h, inner), side);
        var sunk = state == State.Pressed ? 3 : 0;
        var face = new Look(color)
        {
            Bevel = Math.Min(9, h * 0.2f), Steep = 0.75f, Slope = 0.22f, Gloss = state == State.Normal ? 0.24f : 0.1f, GlossInset = 2.5f,
            Tone = state == State.Pressed ? -0.07f : 0, Bounce = 0.6f, Outline = 0, Shadow = 0, Shine = state == State.Disabled ? 0.15f : 0.6f,
        };
        canvas.Solid(Shapes.Box(x, y + sunk, w, h - lip - sunk, inner), face);
    }
}
