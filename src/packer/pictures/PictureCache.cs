using System.Security.Cryptography;
using System.Text;
using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>
/// Pictures that were drawn before, by what they were drawn from: the element, the files it names, and this program itself,
/// which has a folder for each of its versions.
/// </summary>
sealed class PictureCache(string folder)
{
    /// <summary>Real pixels for one design pixel, so that pictures stay sharp in large windows.</summary>
    const float Detail = 2, DetailOfLarge = 1.5f, Large = 600;

    /// <summary>Going back and forth between a few versions draws nothing again.</summary>
    const int VersionsKept = 3;

    static readonly string program = typeof(PictureCache).Module.ModuleVersionId.ToString();

    readonly string own = Path.Combine(folder, program);

    public static float DetailOf(Node of, Picture picture) =>
        of.Float("detail", Math.Max(picture.Width, picture.Height) > Large ? DetailOfLarge : Detail);

    public static string KeyOf(params IEnumerable<Node> made)
    {
        var text = new StringBuilder();
        foreach (var of in made)
            Add(text, of);
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    static void Add(StringBuilder text, Node of)
    {
        text.Append('\n').Append(of.Name);
        foreach (var (key, value) in of.Attributes)
            text.Append('\t').Append(key).Append('=').Append(value);
        if (of["src"] is { } file && File.Exists(file))
            text.Append('\t').Append(Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file))));
        // A drawing is made of the elements inside it.
        text.Append('(');
        foreach (var child in of.Children)
            Add(text, child);
        text.Append(')');
    }

    public SKBitmap Draw(Node of, Picture picture)
    {
        var file = Keep(KeyOf([of]), ".png", () =>
        {
            using var drawn = Skia.Raster(picture, DetailOf(of, picture));
            return Skia.Png(drawn);
        });
        using var codec = SKCodec.Create(new MemoryStream(file));
        var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        return bitmap;
    }

    /// <summary>The bytes under that key, made and kept when there are none.</summary>
    public byte[] Keep(string key, string ending, Func<byte[]> make)
    {
        var path = Path.Combine(own, key[..2], key + ending);
        // A power cut can leave an empty file.
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: > 0 } kept)
            return kept;
        var bytes = make();
        Output.WriteWhole(path, bytes);
        return bytes;
    }

    /// <summary>Without this the cache would grow with every change of the program.</summary>
    public void ForgetOldPackers()
    {
        Directory.CreateDirectory(own);
        Directory.SetLastWriteTimeUtc(own, DateTime.UtcNow);
        var versions = new DirectoryInfo(folder).GetDirectories().Where(version => Guid.TryParse(version.Name, out _));
        foreach (var old in versions.OrderByDescending(version => version.LastWriteTimeUtc).Skip(VersionsKept))
            old.Delete(true);
    }
}
