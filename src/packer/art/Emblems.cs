using SkiaSharp;

namespace Packer.Art;

/// <summary>Small signs for coins, medals, badges and buttons, each drawn in a square from -1 to 1.</summary>
static class Emblems
{
    public static SKPath Path(string name, float x, float y, float r) => name switch
    {
        "star" => Shapes.Star(x, y + r * 0.05f, r, r * 0.46f),
        _ => Shapes.Circle(x, y, r),
    };
}
