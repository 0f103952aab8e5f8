using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The state of the device: network and battery.</summary>
static class Signals
{
    /// <summary>kind (wifi, bars), level 0 to 3, size. Bars not reached stay faint; the colour follows the level.</summary>
    [Painter]
    public static Picture Signal(Node of)
    {
        var size = of.Float("size", 40);
        var level = of.Int("level", 3);
        var lit = Palette.Ramp(level switch { 3 => "lime", 2 => "yellow", _ => "red" });
        var wifi = of.Text("kind", "wifi") == "wifi";
        return new Picture(size, size * 0.86f, canvas =>
        {
            canvas.Scale(size / 54);
            canvas.Translate(3, 3);
            for (var i = 1; i <= 3; i++)
            {
                var part = wifi ? Arc(i) : Shapes.Box(3 + (i - 1) * 14.5f, 28 - i * 8, 11, 9 + i * 8, 3);
                canvas.Solid(part, i <= level
                    ? new Look(lit) { Bevel = 2.6f, Outline = 1.6f, Drop = 1, Blur = 2 }
                    : new Look(Palette.Ramp("grey")) { Edge = Edge.Flat, Tone = -0.2f, Outline = 1.6f, Shadow = 0 });
            }
        });
    }

    static SKPath Arc(int i) => i == 1
        ? Shapes.Circle(24, 33, 4.4f)
        : Shapes.Line(Shapes.Build(b => b.AddArc(new SKRect(24 - i * 8.6f, 33 - i * 8.6f, 24 + i * 8.6f, 33 + i * 8.6f), -137, 94)), 5.4f);

    /// <summary>An empty battery, 62 by 30 unless told; its inside (44 by 16 at 7, 7) is filled by a bar of the layout. size, color.</summary>
    [Painter]
    public static Picture Battery(Node of)
    {
        var size = of.Float("size", 62);
        return new Picture(size, size * 30 / 62, canvas =>
        {
            canvas.Scale(size / 62);
            var shell = new Look(of.Ramp("color", "white")) { Bevel = 2, Outline = 1.6f, Drop = 1, Blur = 2 };
            canvas.Solid(Shapes.Box(54, 9, 5, 10, 2), shell);
            canvas.Solid(Shapes.Frame(2.5f, 2.5f, 52, 23.5f, 6, 3.6f), shell);
        });
    }
}
