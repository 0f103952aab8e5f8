using SDL;

namespace Engine.Desktop.Tests;

public sealed class PictureFileTests
{
    const int Side = 8;

    [Fact]
    public void APictureIsThereWhenItIsDrawnWhetherPreparedOrNotAndAgainAfterItsTextureWasFreed()
    {
        Native.Install();
        using var surface = new Surface("", Side, Side, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, Side, Side);
        PictureFile prepared = new(Encode(255, 0)), unprepared = new(Encode(0, 255));

        prepared.Prepare();
        AwaitUpload(surface, prepared);
        Assert.Null(unprepared.Native);
        Assert.Equal(("FF0000", "00FF00"), (Draw(prepared), Draw(unprepared)));
        surface.Renderer.FreeTextures();
        Assert.Equal(("FF0000", "00FF00"), (Draw(prepared), Draw(unprepared)));

        string Draw(Texture texture)
        {
            var list = new Picture(Side, Side).Quad(0, 0, Side, Side, uint.MaxValue, texture).List;
            target.Use();
            surface.Renderer.Draw(list, 0, 0, Side, Side, Color.Black);
            return Convert.ToHexString(Target.Read(surface.Gl, 0, 0, Side, Side).Pixels, 0, 3);
        }
    }

    [Fact]
    public void LetteringInAnotherLanguageIsNotDecodedAhead()
    {
        Native.Install();
        using var surface = new Surface("", Side, Side, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        Bundles.Language = 1;
        try
        {
            Texture foreign = Load("words_language_2", 0), own = Load("words_language_1", 255);
            foreign.Prepare();
            own.Prepare();
            AwaitUpload(surface, own);
            Assert.Null(foreign.Native);
        }
        finally
        {
            Bundles.Language = null;
            Bundles.CloseAll();
        }
    }

    [Fact]
    public void WhenMuchIsPreparedOnlyWhatIsShownInAMomentIsDecodedAhead()
    {
        Native.Install();
        using var surface = new Surface("", Side, Side, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        PictureQueue.AddUploaded(int.MaxValue);
        try
        {
            PictureFile later = new(Encode(1, 1)), soon = new(Encode(2, 2));
            later.Prepare();
            soon.PrepareFirst();
            AwaitUpload(surface, soon);
            Assert.Null(later.Native);
        }
        finally
        {
            PictureQueue.AddUploaded(-int.MaxValue);
        }
    }

    [Fact]
    public void WhenMuchIsUploadedDigitsStayAndWhatWasFreedCanBePreparedAgain()
    {
        Native.Install();
        using var surface = new Surface("", Side, Side, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        var store = new TextureStore(surface.Gl) { LongestUnused = TimeSpan.Zero };
        PictureFile digits = new(Encode(1, 1)) { IsKept = true }, other = new(Encode(2, 2));
        store.Find(digits);
        store.Find(other);
        PictureQueue.AddUploaded(int.MaxValue);
        try
        {
            store.BeginFrame();
        }
        finally
        {
            PictureQueue.AddUploaded(-int.MaxValue);
        }
        Assert.NotNull(digits.Native);
        Assert.Null(other.Native);

        other.PrepareFirst();
        AwaitUpload(surface, other);
    }

    [Fact]
    public void WhatAGameHasUploadedIsDecodedAtItsNextStartBeforeItsBundleOpens()
    {
        Native.Install();
        var (bundle, record) = (Path.GetTempFileName(), Path.GetTempFileName());
        File.WriteAllBytes(bundle, BundleFile.Write("start", [new PackedAsset("page", "texture", Encode(7, 7))]));

        StartPictures.Begin(record);
        var first = Bundles.OpenFile(bundle);
        ((PictureFile)first.Load("page")).Take().Dispose();
        StartPictures.GameLoaded();
        StartPictures.Save();
        // As after the end of the process.
        first.Close(dropLoaded: true);

        StartPictures.Begin(record);
        PictureFile prepared = null;
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Loop.Step(0);
                return (prepared = PictureQueue.Next()) != null;
            }, TimeSpan.FromSeconds(20)));
        Assert.Same(prepared, Bundles.OpenFile(bundle).Load("page"));

        Bundles.CloseAll();
        File.Delete(bundle);
        File.Delete(record);
    }

    static void AwaitUpload(Surface surface, Texture texture) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            surface.Renderer.UploadAhead();
            return texture.Native != null;
        }, TimeSpan.FromSeconds(20)));

    static Texture Load(string bundle, byte green)
    {
        var path = Path.GetTempFileName();
        File.WriteAllBytes(path, BundleFile.Write(bundle, [new PackedAsset("page", "texture", Encode(255, green))]));
        var texture = (Texture)Bundles.OpenFile(path).Load("page");
        File.Delete(path);
        return texture;
    }

    static byte[] Encode(byte red, byte green)
    {
        byte[] pixel = [red, green, 0, 255];
        return Platform.Pictures.Write(new Texture(4, 4, [.. Enumerable.Repeat(pixel, 16).SelectMany(each => each)]));
    }
}
