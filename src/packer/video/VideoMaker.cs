using System.Numerics;
using Engine;
using Engine.Desktop;
using Packer.Figures;
using SkiaSharp;

namespace Packer;

/// <summary>
/// Films a scene: it plays by itself, without scripts, at the best quality. Only the frames are packed, nothing that the scene names.
/// content/README.md describes the file.
/// </summary>
sealed class VideoMaker
{
    const int Quality = 78, StepsPerSecond = 60;
    const float LongestSeconds = 60;

    /// <summary>Limits the memory that frames take while they wait to be encoded.</summary>
    const int MostWaitingFrames = 32;

    static readonly string[] attributes = ["name", "size", "length", "rate", "sound", "bundle"];

    readonly Node video;
    readonly LinkScope cast;
    readonly int width, height, rate, frames;

    /// <param name="cast">Finds what the scene names.</param>
    public VideoMaker(Node video, LinkScope cast)
    {
        (this.video, this.cast) = (video, cast);
        if (video.Attributes.Find(attribute => !attributes.Contains(attribute.Key)).Key is { } stray)
            throw video.Error($"a video has nothing named '{stray}' to set");
        if (video.Float("length") is <= 0 or > LongestSeconds)
            throw video.Wrong("length", $"between 0 and {LongestSeconds} seconds");
        var size = video.Vector2("size", new Vector2(540, 960));
        (width, height, rate) = ((int)size.X, (int)size.Y, video.Int("rate", 24));
        frames = (int)MathF.Round(video.Float("length") * rate);
        foreach (var root in Layout.CheckScene(video, cast))
            FigureCheck.Run(root, video);
    }

    /// <summary>The tree that is packed, and in <paramref name="links"/> the pictures that it names.</summary>
    public Node Compile(LinkScope links, Assets assets, Cache cache) => FigureMaker.Made("video", video,
        ("width", $"{width}"), ("height", $"{height}"), ("rate", $"{rate}"), ("frames", $"{frames}"), ("sound", video["sound"]),
        ("pictures", links.AddBinary("#pictures", () => cache.KeepAs(KeyOf(assets, cache), () => Film(assets)))));

    /// <summary>
    /// The scene, all that it names directly or through others, and the code that draws and encodes.
    /// The rest of the engine is left out: it changes often, and filming is slow.
    /// </summary>
    string KeyOf(Assets assets, Cache cache)
    {
        var whole = WholeCast(assets).ToArray();
        // Computed in parallel, because a figure's key includes its mesh, which may have to be made first.
        var keys = Problems.Collect(whole, KeyOfOne).Distinct().Order(StringComparer.Ordinal);
        return Cache.Hash(Cache.KeyOf(video) + string.Concat(keys) + cache.CodeOf(Offscreen.Shot) + cache.CodeOf(Encode));

        string KeyOfOne(LinkScope.Target one) => one.Picture != null ? cache.KeyOfPictures(one.Picture) : assets.KeyOf(one.Source);
    }

    /// <summary>All that the scene names, directly or through others.</summary>
    HashSet<LinkScope.Target> WholeCast(Assets assets)
    {
        var seen = new HashSet<LinkScope.Target>(cast.Targets);
        var waiting = new Queue<LinkScope.Target>(seen);
        while (waiting.TryDequeue(out var target))
            foreach (var further in assets.NamedBy(target.Source).Where(seen.Add))
                waiting.Enqueue(further);
        return seen;
    }

    byte[] Film(Assets assets)
    {
        // Only one video can be filmed at a time, so the pictures are drawn before, on all cores.
        Problems.ForEach([.. WholeCast(assets).Where(target => target.Picture != null)], target => assets.Draw(target.Picture));
        var files = new List<Task<byte[]>>();
        using (new Studio(width, height))
        {
            foreach (var root in Layout.CheckScene(video, cast))
                root.Enter(null);
            Loop.Step(0);
            var list = new DrawList();
            // Small steps, so that trails and particles look as they do in the game.
            var steps = (StepsPerSecond + rate - 1) / rate;
            for (var frame = 0; frame < frames; frame++)
            {
                Drawing.Fill(list);
                var picture = Offscreen.Shot(list, width, height, Color.Black);
                files.Add(Task.Run(() => Encode(picture)));
                if (frame >= MostWaitingFrames)
                    files[frame - MostWaitingFrames].Wait();
                for (var step = 0; step < steps; step++)
                    Loop.Step(1f / (rate * steps));
            }
        }
        return VideoClip.Join(files.ConvertAll(file => file.Result));
    }

    static byte[] Encode(Texture picture)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        picture.Pixels.CopyTo(bitmap.GetPixelSpan());
        return Skia.WebP(bitmap, Quality);
    }
}
