using System.Numerics;

namespace Engine;

/// <summary>One texture that holds what several figures show of theirs, so that they can be drawn as one.</summary>
sealed class MeshAtlas
{
    const int Gap = 10, Largest = 4096, BytesPerPixel = 4;

    /// <summary>Each patch goes on for so many pixels into the gaps around it, since the renderer mixes neighbouring pixels.</summary>
    const int Margin = 2;

    readonly List<(Texture Map, int Left, int Top, int Width, int Height, int X, int Y)> patches = [];
    int right = Margin, top = Margin, bottom;

    public Texture Texture { get; private set; }

    /// <summary>Finds room for the part of a repeating map that these texture coordinates cover, in rows.</summary>
    public void Add(Texture map, Vector2 from, Vector2 to)
    {
        var (mapLeft, mapTop) = ((int)MathF.Floor(from.X * map.Width), (int)MathF.Floor(from.Y * map.Height));
        var width = Math.Max(1, (int)MathF.Ceiling(to.X * map.Width) - mapLeft);
        var height = Math.Max(1, (int)MathF.Ceiling(to.Y * map.Height) - mapTop);
        if (right + width + Margin > Largest)
        {
            top = bottom + Gap;
            right = Margin;
        }
        if (right + width + Margin > Largest || top + height + Margin > Largest)
            throw new InvalidOperationException($"These textures do not fit {Largest} pixels in a square");
        patches.Add((map, mapLeft, mapTop, width, height, right, top));
        right += width + Gap;
        bottom = Math.Max(bottom, top + height);
    }

    /// <summary>Copies all patches, once their places are known.</summary>
    public void Paint()
    {
        var size = (Width: patches.Max(patch => patch.X + patch.Width) + Margin, Height: bottom + Margin);
        var pixels = new byte[size.Width * size.Height * BytesPerPixel];
        foreach (var (map, left, mapTop, width, height, x, y) in patches)
            for (var row = -Margin; row < height + Margin; row++)
                for (var column = -Margin; column < width + Margin; column++)
                {
                    var source = Wrap(mapTop + row, map.Height) * map.Width + Wrap(left + column, map.Width);
                    var target = (y + row) * size.Width + x + column;
                    map.Pixels.AsSpan(source * BytesPerPixel, BytesPerPixel).CopyTo(pixels.AsSpan(target * BytesPerPixel));
                }
        Texture = new Texture(size.Width, size.Height, pixels);
    }

    /// <summary>Where a texture coordinate of the map numbered so lies in the atlas.</summary>
    public Vector2 Place(int patch, Vector2 at)
    {
        var (map, left, mapTop, _, _, x, y) = patches[patch];
        return (new Vector2(x - left, y - mapTop) + at * new Vector2(map.Width, map.Height)) / new Vector2(Texture.Width, Texture.Height);
    }

    static int Wrap(int at, int size) => (at % size + size) % size;
}
