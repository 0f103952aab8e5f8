using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Caches pictures by their element and their painters' code: a changed painter redraws only its own.</summary>
static class PictureCache
{
    /// <summary>Real pixels for one design pixel, so that pictures stay sharp in large windows.</summary>
    const float Detail = 2, DetailOfLarge = 1.5f, Large = 600;

    public static float DetailOf(Node of, Picture picture) =>
        of.Float("detail", Math.Max(picture.Width, picture.Height) > Large ? DetailOfLarge : Detail);

    /// <summary>The cache key for anything that is made from these pictures.</summary>
    public static string KeyOfPictures(this Cache cache, params IEnumerable<Node> pictures) =>
        Cache.KeyOf(pictures) + string.Concat(pictures.SelectMany(Painters.UsedBy).Distinct().Select(cache.CodeOf));

    /// <summary>The picture as a PNG file, with that many pixels for one design pixel.</summary>
    public static byte[] Png(this Cache cache, Node of, Picture picture, float detail) =>
        cache.Keep(cache.KeyOfPictures(of) + detail, () => HeavyWork.Do(() =>
        {
            using var drawn = Skia.Raster(picture, detail);
            return Skia.Png(drawn, fast: true);
        }));

    public static SKBitmap Draw(this Cache cache, Node of, Picture picture) => Skia.Decode(cache.Png(of, picture, DetailOf(of, picture)));
}
