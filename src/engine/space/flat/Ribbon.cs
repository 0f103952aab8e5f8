using System.Numerics;

namespace Engine;

/// <summary>Draws a strip of quads in the world, one pair of vertices at a time, with a sprite stretched along it.</summary>
ref struct Ribbon(Painter painter, Sprite sprite)
{
    readonly SpriteArea area = new(sprite);
    Vertex lower, upper;
    bool hasBegun;

    /// <param name="along">Where in the sprite, from 0 at its left to 1 at its right.</param>
    public void Add(Vector3 bottom, Vector3 top, float along, Color color)
    {
        var packed = painter.Pack(color);
        var nextLower = new Vertex { Position = bottom, Uv = area.At(along, 1), Color = packed };
        var nextUpper = new Vertex { Position = top, Uv = area.At(along, 0), Color = packed };
        if (hasBegun)
        {
            var quad = painter.Quads(area.Texture, 1);
            quad[0] = lower;
            quad[1] = upper;
            quad[2] = nextUpper;
            quad[3] = nextLower;
        }
        lower = nextLower;
        upper = nextUpper;
        hasBegun = true;
    }

    /// <summary>Adds a pair of vertices across a line that runs in that direction, facing the viewer.</summary>
    public void AddFacing(Vector3 middle, Vector3 direction, float width, float along, Color color)
    {
        var half = Directions.Unit(Vector3.Cross(direction, Directions.Unit(painter.ToViewer(middle)))) * (width / 2);
        Add(middle - half, middle + half, along, color);
    }
}
