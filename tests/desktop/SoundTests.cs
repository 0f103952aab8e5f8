using SDL;

namespace Engine.Desktop.Tests;

public class SoundTests
{
    const int Rate = 1000;

    /// <summary>Far longer than any delay on a busy machine. It only ends a test that hangs.</summary>
    static readonly TimeSpan HangTimeout = TimeSpan.FromMinutes(3);

    readonly Mixer mixer = new(Rate);

    [Fact]
    public void ALoopHasNoGapAndOthersEnd()
    {
        // A triangle wave that ends where it begins. If the loop has no gap, no step is larger than the others.
        var saw = Enumerable.Range(0, 50).Select(i => Math.Abs(i - 25) / 50f).ToArray();
        mixer.Play(Waves.Of(Rate, saw), 0, true, 1, 1, 128);
        var heard = Mix(300);
        Assert.True(heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)) < 0.021);
        Assert.InRange(heard[200..].Max(), 0.49, 0.51);

        var once = new Mixer(Rate);
        once.Play(Waves.Of(Rate, saw), 0, false, 1, 1, 128);
        Assert.All(Mix(300, once)[50..], sample => Assert.Equal(0, sample));
    }

    [Theory]
    [InlineData(1000, 1, 100)]
    [InlineData(1000, 2, 50)]
    [InlineData(500, 1, 200)]
    [InlineData(2000, 0.5f, 100)]
    public void PitchAndRateSayHowLongItLasts(int rate, float pitch, int expected)
    {
        mixer.Play(Waves.Of(rate, [.. Enumerable.Repeat(0.5f, 100)]), 0, false, 1, pitch, 128);
        Assert.InRange(Mix(400).Count(sample => sample > 0.25f), expected - 3, expected + 1);
    }

    [Fact]
    public void ACompressedSoundPlaysInTimeAndLoopsWithoutASeam()
    {
        const int rate = 32000, frames = rate / 2, from = frames / 2;
        var tone = Enumerable.Range(0, frames).Select(i => 0.5f * MathF.Sin(MathF.Tau * 440 * i / rate)).ToArray();
        var clip = new SoundClip(OpusWriter.Write(rate, 1, tone));
        Assert.Equal(0.5f, clip.Length, 3);
        Assert.True(clip.File.Length < frames * sizeof(short) / 6);

        var samples = Samples.Open(clip);
        foreach (var start in new[] { from, 0 })
        {
            samples.Seek(start);
            var heard = new List<float>();
            var piece = new float[1024];
            for (int count; (count = samples.Read(piece)) > 0;)
                heard.AddRange(piece[..count]);
            Assert.Equal(frames - start, heard.Count);
            Assert.InRange(heard.Zip(tone[start..], (a, b) => Math.Abs(a - b)).Max(), 0, 0.04);
        }
        Assert.Null(Samples.Open(new SoundClip(clip.File[..200])));
    }

    [Fact]
    public void WithTooManyVoicesTheLeastImportantIsStopped()
    {
        for (var i = 0; i < 32; i++)
            mixer.Play(Level(0.01f), 0, false, i == 7 ? 50 : 1, 1, i == 7 ? 200 : 128);
        Assert.InRange(Mix(10)[5], 0.8, 0.82);
        mixer.Play(Level(0.01f), 0, false, 1, 1, 128);
        var heard = Mix(300);
        Assert.InRange(heard[299], 0.31, 0.33);
        AssertNoClick(heard);
    }

    [Fact]
    public void ALoudMixIsRoundedOffAndAQuieterOneUntouched()
    {
        // Three ramps that add up to 3, more than anything that games play at once.
        for (var i = 0; i < 3; i++)
            mixer.Play(Waves.Of(Rate, [.. Enumerable.Range(0, 300).Select(x => x / 300f)]), 0, false, 1, 1, 128);
        var heard = Mix(298);
        for (var i = 1; i < heard.Length; i++)
        {
            if (i < 78)
                Assert.Equal(i / 100f, heard[i], 3);
            // The loudest parts keep their shape, too: nothing is cut flat.
            Assert.InRange(heard[i], heard[i - 1] + 0.00001f, 0.999f);
        }
    }

    [Fact]
    public void OfOneSoundStartedTwiceInAFrameTheLouderIsHeard()
    {
        var clip = Level(0.1f);
        foreach (var volume in new[] { 1, 3, 2 })
            mixer.Play(clip, 0, false, volume, 1, 128);
        Assert.Equal(0.3f, Mix(20)[19], 3);
        // Another pitch or place, a loop or another frame makes it another sound.
        mixer.Play(clip, 0, false, 1, 2, 128);
        mixer.Play(clip, 0.1f, false, 1, 1, 128);
        mixer.Play(clip, 0, true, 1, 1, 128);
        Loop.Step(1 / 60f);
        mixer.Play(clip, 0, false, 1, 1, 128);
        Assert.Equal(0.7f, Mix(20)[19], 3);
    }

    [Fact]
    public void MutingAndStartingMidSoundDoNotClick()
    {
        mixer.Play(Waves.Of(Rate, [.. Enumerable.Repeat(0.5f, 1000)]), 0.1f, false, 1, 1, 128);
        var begun = Mix(20);
        mixer.IsMuted = true;
        var muted = Mix(20);
        Assert.Equal(0.5f, begun[19], 3);
        Assert.Equal(0, muted[19]);
        AssertNoClick([0, .. begun, .. muted]);
    }

    [Fact]
    public void WithoutASoundCardThereIsSilenceAndWithOneTheMixRuns()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "none-such");
        SoundCard.Open();
        Assert.IsType<Silence>(Platform.Sound);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        SoundCard.Open();
        var played = Assert.IsType<Mixer>(Platform.Sound);
        played.Play(Waves.Of(8000, new float[800]), 0, false, 1, 1, 128);
        Assert.True(SpinWait.SpinUntil(() => played.Count == 0, HangTimeout));
    }

    static SoundClip Level(float level) => Waves.Of(Rate, [.. Enumerable.Repeat(level, 1000)]);

    /// <summary>At this rate a full volume fades in five steps.</summary>
    static void AssertNoClick(float[] heard) =>
        Assert.True(heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)) < 0.11);

    /// <summary>The left channel of that many sample frames.</summary>
    float[] Mix(int moments, Mixer from = null)
    {
        var mix = new float[moments * 2];
        (from ?? mixer).Mix(mix);
        return [.. mix.Where((_, i) => i % 2 == 0)];
    }
}
