using System.Numerics;
using Engine;
using Packer.Art;
using Packer.Sound;
using SkiaSharp;

namespace Packer.Tests;

/// <summary>The shared kit as players get it: every piece drawn or played once, and looked over.</summary>
public class KitTests
{
    static readonly Library library = new([Path.Combine(Sources.Root, "content")]);

    static IEnumerable<Source> Kit(string kind) => library.Sources.Where(s => s.Kind == kind && s.Pack.Group.IsKit);

    /// <summary>Painters whose pictures may reach the edge, because they fill their area or are meant to be cut there.</summary>
    static readonly string[] full = ["Background", "Avatar", "Curtain", "Tab", "Box", "Mask", "Vignette", "Bar", "Reel"];

    [Fact]
    public void EveryPictureShowsSomethingAndNoneIsCut()
    {
        var pictures = Kit("atlas").SelectMany(atlas => atlas.Node.Children).Where(of => of.Name != "Background" && of["char"] != " ");
        var faults = pictures.AsParallel().Select(of =>
        {
            var picture = Painters.Paint(of);
            using var bitmap = Skia.Raster(picture, picture.Width < 64 ? 1 : 0.65f);
            var (middle, edge) = Strongest(bitmap);
            return middle < 60 ? $"{of["name"]} is empty" : edge > 140 && !Fills(of) ? $"{of["name"]} is cut at its edge ({edge})" : null;
        }).Where(fault => fault != null).ToArray();
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    static bool Fills(Node of) => full.Contains(of.Name) || of.Name == "Pile" && Fills(of.Children[0]);

    /// <summary>The highest alpha anywhere, and in the outermost pixels.</summary>
    static (int Any, int Edge) Strongest(SKBitmap bitmap)
    {
        int any = 0, edge = 0;
        var pixels = bitmap.GetPixelSpan();
        for (var y = 0; y < bitmap.Height; y++)
            for (var x = 0; x < bitmap.Width; x++)
            {
                int alpha = pixels[y * bitmap.RowBytes + x * 4 + 3];
                any = Math.Max(any, alpha);
                if (x == 0 || y == 0 || x == bitmap.Width - 1 || y == bitmap.Height - 1)
                    edge = Math.Max(edge, alpha);
            }
        return (any, edge);
    }

    /// <summary>A name that is in two lists makes every layout that uses it fail. Only the languages' words share names.</summary>
    [Fact]
    public void NoTwoPicturesHaveTheSameName()
    {
        var names = Kit("atlas").Where(atlas => !atlas.Name.StartsWith("words-"))
            .SelectMany(atlas => atlas.Node.Children, (atlas, of) => (Name: of["name"], atlas));
        Assert.Empty(names.GroupBy(n => n.Name).Where(same => same.Count() > 1)
            .Select(same => $"{same.Key} in {string.Join(", ", same.Select(n => n.atlas.Name))}"));
    }

    [Fact]
    public void EveryTemplateAndMovementCanBeRead()
    {
        var assets = new Assets(library, new Cache(Path.GetTempPath()));
        foreach (var source in library.Sources.Where(s => s.Pack.Group.IsKit && s.Kind is not ("atlas" or "sound" or "text")))
            assets.Compile(source);
    }

    [Fact]
    public void TheSameLineDrawsTheSamePicture()
    {
        var of = new Node("Panel") { Attributes = { new("style", "wood"), new("seed", "3") } };
        using SKBitmap one = Skia.Raster(Painters.Paint(of), 1), two = Skia.Raster(Painters.Paint(of), 1);
        Assert.True(one.GetPixelSpan().SequenceEqual(two.GetPixelSpan()));
    }

    [Fact]
    public void EverySoundStartsAtOnceIsNotBentAndLoopsWithoutAClick()
    {
        var faults = Kit("sound").AsParallel()
            .SelectMany(source => Faults(source.Name, Score.Render(source.Node), source.Node.Bool("loop"))).ToArray();
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>The amount of a super win stops after that many seconds, in all games.</summary>
    [Theory]
    [InlineData("slot_base_superwin")]
    [InlineData("pepo_superwin")]
    public void AFanfaresLastChordFallsWhereTheAmountStops(string name)
    {
        const float stop = 13.3f;
        var wave = Score.Render(library.Sources.Single(s => s.Kind == "sound" && s.Name == name).Node);
        Assert.True(Loudness(stop + 0.1f, stop + 0.9f) > 0.7f * Loudness(0, stop));

        double Loudness(float from, float to) =>
            Math.Sqrt(wave.Samples[Index(from)..Index(to)].Average(x => (double)x * x));

        int Index(float seconds) => (int)(seconds * wave.Rate) * wave.Channels;
    }

    static IEnumerable<string> Faults(string name, Wave wave, bool loops)
    {
        var one = wave.Samples.Where((_, i) => i % wave.Channels == 0).ToArray();
        var peak = one.Max(Math.Abs);
        var start = Array.FindIndex(one, x => Math.Abs(x) > peak * 0.05f) / (float)wave.Rate;
        if (start > 0.06f)
            yield return $"{name} starts after {start:0.00} s";
        if (wave.Samples.Count(x => Math.Abs(x) > 0.8f) > wave.Samples.Length * 0.01f)
            yield return $"{name} is too loud for its peaks";
        if (!loops && Math.Abs(one[^1]) > 0.001f)
            yield return $"{name} ends in a click";
        if (!loops)
            yield break;
        // The step from the last sample to the first must not be larger than those near it.
        var steps = Enumerable.Range(1, 2000).Select(i => Math.Abs(one[i] - one[i - 1]))
            .Concat(Enumerable.Range(1, 2000).Select(i => Math.Abs(one[^i] - one[^(i + 1)])));
        if (Math.Abs(one[0] - one[^1]) > steps.Max() * 1.1f)
            yield return $"{name} clicks where it begins again";
    }

    [Fact]
    public void InstrumentsAreInTune()
    {
        foreach (var name in Instruments.Names)
            foreach (var note in (string[])["A2", "C4", "A4", "E5"])
            {
                var cents = 1200 * Math.Log2(Heard(Instruments.Get(name)(Pitch.Of(note), 0.6f, 0.7f), Pitch.Of(note)) / Pitch.Of(note));
                Assert.True(Math.Abs(cents) < 16, $"{name} plays {note} {cents:0} cents off");
            }
    }

    /// <summary>The frequency near the one expected that is strongest in the sound.</summary>
    static double Heard(float[] sound, float expected)
    {
        var part = sound[1600..Math.Min(sound.Length, 14000)];
        for (var i = 0; i < part.Length; i++)
            part[i] *= 1 - MathF.Cos(MathF.Tau * i / part.Length);
        return Enumerable.Range(-40, 81).Select(i => expected * Math.Pow(2, i * 2 / 1200.0)).MaxBy(f =>
        {
            Complex sum = 0, turned = 1, step = Complex.FromPolarCoordinates(1, Math.Tau * f / Synth.Rate);
            foreach (var x in part)
            {
                sum += x * turned;
                turned *= step;
            }
            return sum.Magnitude;
        });
    }

    [Fact]
    public void ThickenedLettersStayWhole()
    {
        foreach (var bold in new[] { 0.022f, 0.022f / 1.18f, 0.022f / 1.2f })
            foreach (var letter in "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789!")
            {
                var (thin, thick) = (Typeface.Letter(letter, 0).TightBounds, Typeface.Letter(letter, bold).TightBounds);
                Assert.True(thick.Contains(thin), $"{letter} breaks when it grows by {bold}: {thin} became {thick}");
            }
    }
}
