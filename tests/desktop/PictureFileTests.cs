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
        PictureFile prepared = File(255, 0), unprepared = File(0, 255);

        prepared.Prepare();
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                surface.Renderer.UploadAhead();
                return prepared.Native != null;
            }, TimeSpan.FromSeconds(20)));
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

    static PictureFile File(byte red, byte green)
    {
        byte[] pixel = [red, green, 0, 255];
        return new(Platform.Pictures.Write(new Texture(4, 4, [.. Enumerable.Repeat(pixel, 16).SelectMany(each => each)])));
    }
}
