/*
 * Checks sound sources and the named sound items played through them, without real output. The
 * constructor puts a RecordingDevice in Platform.Sound, and its Heard text lists the clips that
 * sound now with their volumes. The tests play, stop, hide and change volumes over a number of
 * frames, then compare that text. Items and Clip build the sounds they share.
 */
namespace Engine.Tests;

public class SoundTests : EngineTest
{
    readonly RecordingDevice device = new();

    public SoundTests() => Platform.Sound = device;

    /// <summary>
    /// Platform.Sound is shared by the whole process, so a silent device has to take the place of
    /// the recording one before other tests run.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Platform.Sound = new Silence();
    }

    [Fact]
    public void ASourceRunsWithTheClockWhateverTheTimeScale()
    {
        var source = new SceneObject("o").Add<AudioSource>();
        source.Clip = Clip("bell", 0.5f);
        source.Play();
        Time.Scale = 10;
        Frames(20);
        Assert.True(source.IsPlaying);
        // At ten times the game speed 20 frames would be 3.3 s and the clip of 0.5 s long over.
        // Pitch does count: 6 frames at pitch 2 add 0.2 s to the 0.33 s, which passes the end.
        Assert.Equal(20 / 60f, source.Position, 3);
        source.Pitch = 2;
        Frames(6);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ShowingStartsASourceThatPlaysOnShowAndHidingEndsIt()
    {
        var o = new SceneObject("o") { Active = false };
        var source = o.Add<AudioSource>();
        source.Clip = Clip("music");
        source.Loops = source.PlaysOnShow = true;
        // Playing on a hidden object gives no sound. Showing it starts the source through
        // PlaysOnShow, and 200 frames outlast the 2 s of the clip, so it must have looped.
        source.Play();
        Assert.Equal("", device.Heard);
        o.Active = true;
        Frames(200);
        Assert.True(source.IsPlaying);
        Assert.Equal("music 1", device.Heard);
        source.Enabled = false;
        Assert.Equal("", device.Heard);
    }

    [Fact]
    public void ItemsFollowTheVolumesOfTheirCategoryAndOfAll()
    {
        var items = Items();
        items.SetVolume("BGM", 0.5f);
        items.PlayMusic("theme", 0.8f);
        items.Play("coin");
        Assert.Equal("theme 0.4, coin 1", device.Heard);
        items.GlobalVolume = 0.5f;
        items.PlayMusic("calm");
        // Music replaces music, so "theme" is gone. The volume is a product: 1 for the call, 0.5
        // for the category and 0.5 for all make 0.25. The coin, already sounding, drops to 0.5
        // too.
        Assert.Equal("coin 0.5, calm 0.25", device.Heard);
        Assert.True(items.IsPlaying("calm"));
        items.MusicShare = 0.6f;
        items.SetVolume("BGM", 1);
        Assert.Equal("coin 0.5, calm 0.3", device.Heard);
        items.MusicShare = 1;
        items.SetVolume("BGM", 0.5f);
        items.StopCategory("SFX");
        // The second argument is a fade of 1 s. After 30 frames half of 0.25 is left, 0.125, which
        // the device prints as 0.13; after 61 the voice is removed.
        items.Stop("calm", 1);
        Frames(30);
        Assert.Equal("calm 0.13", device.Heard);
        Frames(31);
        Assert.Equal("", device.Heard);
    }

    [Fact]
    public void ADelayIsGameTimeAndEndsWithAStop()
    {
        var items = Items();
        items.Play("coin", 1);
        items.Play("theme", 1);
        items.Stop("theme");
        Time.Scale = 2;
        // At time scale 2 the delay of 1 s takes 30 frames. "theme" was stopped while still
        // waiting and must not start.
        Frames(29);
        Assert.Equal("", device.Heard);
        Frames(2);
        Assert.Equal("coin 1", device.Heard);
    }

    [Fact]
    public void WithoutItemsOrClipsThereIsSilence()
    {
        Assert.Null(SoundItems.Current);
        var items = Items();
        Assert.Same(items, SoundItems.Current);
        items.Play("unknown");
        items.Play("empty");
        Assert.False(items.IsPlaying("empty"));
        // An item made without clips still has a first slot, and one filled later is used by the
        // next Play.
        items.Find("empty").Clips[0] = Clip("late");
        items.Play("empty");
        Assert.Equal("late 1", device.Heard);
        items.Object.Active = false;
        Assert.Equal("", device.Heard);
        Assert.Null(SoundItems.Current);
    }

    [Fact]
    public void TheLengthOfAWaveComesFromItsHeader()
    {
        // 8 kHz, mono, 16 bits, with an unknown chunk before the samples; the file is truncated after 400 of 800.
        const string riff = "52494646" + "00000000" + "57415645";
        const string format = "666D7420" + "10000000" + "0100" + "0100" + "401F0000" + "803E0000" + "0200" + "1000";
        const string unknown = "4C495354" + "03000000" + "41424300";
        const string data = "64617461" + "40060000";
        byte[] file = [.. Convert.FromHexString(riff + format + unknown + data), .. new byte[800]];
        // The 800 bytes present are 400 samples of two bytes, and 400 / 8000 = 0.05 s. The length
        // thus follows from the data that is there, not from the size the header claims.
        Assert.Equal(0.05f, new SoundClip(file).Length, 5);
        // 30 bytes end inside the format chunk, which reaches from byte 12 to 36; the length is
        // then 0 and nothing is thrown.
        Assert.Equal(0, new SoundClip(file[..30]).Length);
    }

    /// <summary>
    /// "coin" names no category, yet the tests reach it through "SFX", which is thus the default.
    /// "empty" has no clip on purpose.
    /// </summary>
    static SoundItems Items()
    {
        var items = new SceneObject("sounds").Add<SoundItems>();
        items.Items =
        [
            new SoundItem { Name = "theme", Category = "BGM", Loops = true, Clips = [Clip("theme")] },
            new SoundItem { Name = "calm", Category = "BGM", Loops = true, Clips = [Clip("calm")] },
            new SoundItem { Name = "coin", Clips = [Clip("coin")] },
            new SoundItem { Name = "empty" },
        ];
        return items;
    }

    static SoundClip Clip(string name, float length = 2) => new(length) { Name = name };
}
