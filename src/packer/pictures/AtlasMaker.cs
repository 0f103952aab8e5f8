/*
 * Packs an atlas's pictures onto pages and describes where each one lies. Make paints the
 * elements, works out their pixel sizes, lets Sheet.Arrange place them, and then builds one
 * texture asset for each page and a tree of sprites that points at those textures. The lists of
 * elements, pictures, sizes and places run in parallel: index i means the same picture in all
 * four, so none may be filtered or reordered alone.
 */
using System.Globalization;
using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Draws a list of pictures onto pages.</summary>
static class AtlasMaker
{
    /// <summary>Small pages are lossless PNG. Large ones are lossy WebP, which looks the same at a fifth of the size.</summary>
    const int LargestExactPage = 512 * 512, QualityOfLarge = 92;

    /// <summary>The pages and the atlas that refers to them.</summary>
    public static List<PackedAsset> Make(Source atlas, Cache cache)
    {
        var of = atlas.Node.Children;
        var pictures = of.ConvertAll(Painters.Paint);
        var sizes = of.Select((node, i) => SizeOf(node, pictures[i])).ToArray();
        var (places, pages) = Sheet.Arrange(sizes);
        var assets = Problems.Collect([.. Enumerable.Range(0, pages.Count)], Page).ToList();
        var tree = new Node("atlas");
        for (var i = 0; i < of.Count; i++)
            tree.Children.Add(Describe(of[i], pictures[i], sizes[i], places[i]));
        assets.Add(new PackedAsset(atlas.Name, "atlas", NodeBytes.Write(tree)));
        return assets;

        byte[] Draw(int i) => cache.Png(of[i], pictures[i], PictureCache.DetailOf(of[i], pictures[i]));

        PackedAsset Page(int page)
        {
            var on = Enumerable.Range(0, of.Count).Where(i => places[i].Page == page).ToArray();
            // The places belong in the key, as a record's text holds its page, X and Y: if
            // pictures only moved, the old page would otherwise come back from the cache and no
            // longer fit the sprites' areas.
            var file = cache.Keep(cache.KeyOfPictures(on.Select(i => of[i])) + string.Concat(on.Select(i => places[i])), () =>
            {
                var drawn = Problems.Collect(on, i => (Draw(i), places[i]));
                return HeavyWork.Do(() => Compose(pages[page], drawn));
            });
            return new PackedAsset($"#page{page}", "texture", file);
        }
    }

    static SKSizeI SizeOf(Node of, Picture picture)
    {
        // Draw uses the same detail, so the space reserved here suits the bitmap laid there. At
        // 700 by 100 the longer side exceeds 600, so without a detail of its own the picture asks
        // for 1050 by 150 pixels.
        var detail = PictureCache.DetailOf(of, picture);
        var (width, height) = Skia.PixelsOf(picture.Width * detail, picture.Height * detail);
        return new SKSizeI(width, height);
    }

    static byte[] Compose(SKSizeI size, (byte[] Png, Sheet.Place At)[] pictures)
    {
        using var page = Skia.Bitmap(size.Width, size.Height);
        using var canvas = new SKCanvas(page);
        canvas.Clear(SKColors.Transparent);
        foreach (var (png, at) in pictures)
        {
            using var bitmap = Skia.Decode(png);
            Sheet.Lay(canvas, bitmap, at);
        }
        // The limit is an area, not a side: 256 by 1024 is exactly 262144 pixels and still becomes
        // PNG.
        return size.Width * size.Height > LargestExactPage ? Skia.WebP(page, QualityOfLarge) : Skia.Png(page);
    }

    static Node Describe(Node of, Picture picture, SKSizeI size, Sheet.Place at)
    {
        var sprite = new Node("sprite");
        Set("name", of["name"]);
        Set("page", $"texture:#page{at.Page}");
        // The area is in page pixels, but size and pivot come from the picture in design units, so
        // detail does not change them.
        Set("area", $"{at.X},{at.Y},{size.Width},{size.Height}");
        Set("size", Numbers(picture.Width, picture.Height));
        Set("pivot", Numbers(picture.Pivot.X, picture.Pivot.Y));
        if (picture.Border != default)
            Set("border", Numbers(picture.Border.X, picture.Border.Y, picture.Border.Z, picture.Border.W));
        return sprite;

        void Set(string key, string value) => sprite.Attributes.Add(new(key, value));
    }

    /// <summary>
    /// A culture with decimal commas would turn 0.5 into "0,5", which reads as two numbers in these
    /// lists.
    /// </summary>
    static string Numbers(params float[] numbers) => string.Join(',', numbers.Select(n => n.ToString(CultureInfo.InvariantCulture)));
}
