/*
 * Checks that packing several repeating maps into one atlas changes no pixel. Each map goes in
 * with the range of coordinates it must cover, Paint fills the atlas, and 2000 places are then
 * read both ways and compared.
 */
using System.Numerics;

namespace Engine.Tests;

public class MeshAtlasTests
{
    [Fact]
    public void EveryPointShowsInTheAtlasWhatItShowsOnItsOwnRepeatingMap()
    {
        Texture[] maps = [Numbered(7, 5, 1), Numbered(300, 90, 2), Numbered(1, 1, 3), Numbered(64, 64, 4)];
        (Vector2 From, Vector2 To)[] ranges =
            [(new(-1.5f, 0.2f), new(2, 3)), (new(0.3f, -0.4f), new(12.9f, 1)), (default, default), (new(5, -9), new(6, -8))];
        var atlas = new MeshAtlas();
        foreach (var (map, (from, to)) in maps.Zip(ranges))
            atlas.Add(map, from, to);
        atlas.Paint();

        var random = new Random(1);
        for (var i = 0; i < 2000; i++)
        {
            var n = i % maps.Length;
            // A random place, moved to the middle of a pixel of the map.
            var size = new Vector2(maps[n].Width, maps[n].Height);
            var spot = ranges[n].From + (ranges[n].To - ranges[n].From) * new Vector2(random.NextSingle(), random.NextSingle());
            spot = (new Vector2(MathF.Floor(spot.X * size.X), MathF.Floor(spot.Y * size.Y)) + new Vector2(0.5f)) / size;
            // Repeating leaves only the part after the floor: -1.5 less its floor -2 is 0.5, which
            // is pixel 3 of a map 7 wide.
            var own = spot - new Vector2(MathF.Floor(spot.X), MathF.Floor(spot.Y));
            Assert.Equal(PixelAt(maps[n], own), PixelAt(atlas.Texture, atlas.Place(n, spot)));
        }
    }

    static uint PixelAt(Texture texture, Vector2 at) =>
        BitConverter.ToUInt32(texture.Pixels, 4 * ((int)(at.Y * texture.Height) * texture.Width + (int)(at.X * texture.Width)));

    /// <summary>A texture in which every pixel has another colour.</summary>
    static Texture Numbered(int width, int height, byte map)
    {
        var pixels = new byte[width * height * 4];
        // The low three bits hold the map's number, 1 to 4, so a pixel taken from the wrong map is
        // noticed too.
        for (var i = 0; i < width * height; i++)
            BitConverter.TryWriteBytes(pixels.AsSpan(4 * i), (uint)(i << 3 | map));
        return new Texture(width, height, pixels);
    }
}
