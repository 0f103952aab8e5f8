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

    /// <summary>The dot of the Wi-Fi sign, then its arcs.</summary>
    static SKPath Arc(int level)
    {
        const float x = 24, y = 33, dot = 4.4f, step = 8.6f;
        if (level == 1)
            return Shapes.Circle(x, y, dot);
        var radius = level * step;
        using var arc = Shapes.Build(path => path.AddArc(new SKRect(x - radius, y - radius, x + radius, y + radius), -137, 94));
        return Shapes.Stroke(arc, width: 5.4f);
    }

    /// <summary>An empty battery, 62 by 30 unless told; a layout fills its inside (44 by 16 at 7, 7). size, color.</summary>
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
