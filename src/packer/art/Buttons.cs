using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Buttons
{
    /// <summary>Margins for the outline, and below the button also for the shadow.</summary>
    const float MarginAtSides = 4, MarginAbove = 3, MarginBelow = 7;

    /// <summary>
    /// Widths: of the metal frame, and of the button's side below its face, normal and pressed. A press moves the face by the last one.
    /// </summary>
    const float FrameWidth = 5.5f, Lip = 6, PressedLip = 1.5f, Travel = 3;

    enum State { Normal, Pressed, Disabled }

    /// <summary>
    /// A thick, glossy button in a metal frame; pressed it sinks into the frame. size, radius, color, frame (a metal, or "none"),
    /// state (normal, pressed, disabled), grey (its colour when disabled), mark (a sign on it) and its ink.
    /// </summary>
    [Painter]
    public static Picture Button(Node of)
    {
        var size = of.Vector2("size", new Vector2(220, 80));
        var shortSide = Math.Min(size.X, size.Y);
        var radius = Math.Min(of.Float("radius", 26), shortSide / 2 - MarginAtSides);
        var state = of.Enum("state", State.Normal);
        var color = state == State.Disabled ? of.Ramp("grey", "grey") : of.Ramp("color", "green");
        var frame = of.RampOrNone("frame", "gold");
        var mark = of.Mark("none");
        var ink = of.Ramp("ink", state == State.Disabled ? "#B8BCCA" : "white");
        var markY = size.Y / 2 - 4.5f + (state == State.Pressed ? Travel : 0);
        var markRadius = shortSide * (frame != null ? 0.25f : 0.29f);
        return new Picture(size.X, size.Y, canvas =>
        {
            Draw(canvas, size, radius, color, frame, state);
            canvas.Emblem(mark, size.X / 2, markY, markRadius, ink, Palette.IsMetal(of.Text("ink")));
        })
        { Border = Picture.BorderWithin(size, new Vector4(radius + 6) with { Y = radius + 8 }) };
    }

    static void Draw(SKCanvas canvas, Vector2 size, float radius, Ramp color, Ramp frame, State state)
    {
        var box = new SKRect(MarginAtSides, MarginAbove, size.X - MarginAtSides, size.Y - MarginBelow);
        var side = new Look(color) { Tone = -0.17f, Slope = 0.1f, Bevel = 5, Shine = 0.2f, Bounce = 0.5f };
        if (frame != null)
        {
            canvas.Solid(Shapes.Box(box, radius), Frames.Rim(frame, bevel: 5) with { Steep = 0.9f, Drop = 3, Blur = 4 });
            (box, radius) = (box.Inset(FrameWidth), radius - FrameWidth);
            side = side with { Outline = 1.6f, Shadow = 0 };
        }
        radius = Math.Max(4, radius);
        canvas.Solid(Shapes.Box(box, radius), side);

        var isPressed = state == State.Pressed;
        var face = new Look(color)
        {
            Bevel = Math.Min(9, box.Height * 0.2f), Steep = 0.75f, Bounce = 0.6f, GlossInset = 2.5f,
            Gloss = state == State.Normal ? 0.24f : 0.1f, Tone = isPressed ? -0.07f : 0, Shine = state == State.Disabled ? 0.15f : 0.6f,
        };
        var top = box with { Top = box.Top + (isPressed ? Travel : 0), Bottom = box.Bottom - (isPressed ? PressedLip : Lip) };
        canvas.Solid(Shapes.Box(top, radius), face.Bare);
    }
}
