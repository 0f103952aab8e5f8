using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Coins
{
    /// <summary>
    /// A thick coin with a raised emblem. size, metal, mark (star, crown, dollar, clover, none),
    /// turn: 0 shows its face, 90 its edge, for the pictures of a spinning coin.
    /// </summary>
    [Painter]
    public static Picture Coin(Node of)
    {
        var size = of.Float("size", 96);
        var metal = of.Ramp("metal", "gold");
        var turn = of.Float("turn");
        return new Picture(size, size, canvas => Draw(canvas, size, metal, of.Text("mark", "star"), turn));
    }

    static void Draw(SKCanvas canvas, float size, Ramp metal, string mark, float turn)
    {
        // Everything is drawn for 100 pixels and brought to size, outline included.
        canvas.Scale(size / 100);
        var face = Shapes.Circle(50, 48, 44);
        canvas.Solid(face, new Look(metal) { Metal = 1, Bevel = 5.5f, Slope = 0.34f, Outline = 2.5f, Drop = 3, Blur = 3.5f, Shine = 0.8f });
        canvas.Solid(Shapes.Circle(50, 48, 35.5f), new Look(metal) { Metal = 0.8f, Edge = Edge.Hollow, Bevel = 5, Steep = -1, Slope = -0.22f, Tone = -0.04f, Outline = 0.8f, Line = metal[0.14f], Shadow = 0, Bounce = 0 });
        canvas.Solid(Emblems.Path(mark, 50, 48, 25), new Look(metal) { Metal = 0.75f, Edge = Edge.Slant, Bevel = 9, Steep = 0.8f, Slope = 0.2f, Tone = 0.06f, Outline = 0.8f, Line = metal[0.14f], Drop = 1.5f, Blur = 3, Shadow = 0.5f });
    }
}
