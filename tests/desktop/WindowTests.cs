using SDL;

namespace Engine.Desktop.Tests;

public unsafe class WindowTests
{
    [Fact]
    public void TheScreenTurnsWithTheGameAndFollowsThePerson()
    {
        using var window = new Window("test", 640, 360, offscreen: true);
        Assert.Equal((640, 360), (Screen.Width, Screen.Height));
        Screen.Turn(portrait: true);
        Assert.Equal((360, 640), (Screen.Width, Screen.Height));
        Drag(300, 700);
        Assert.Equal((300, 700), (Screen.Width, Screen.Height));
        // Pulled wide, the window keeps the orientation that the game wants, between bars.
        Drag(640, 480);
        Assert.Equal((270, 480), (Screen.Width, Screen.Height));
        Screen.Turn(portrait: false);
        Assert.Equal((640, 480), (Screen.Width, Screen.Height));

        void Drag(int width, int height)
        {
            SDL3.SDL_SetWindowSize(window.Handle, width, height);
            window.ReadEvents();
        }
    }

    [Theory]
    [InlineData(1920, 1080, false, 0, 0, 1920, 1080)]
    [InlineData(1920, 1080, true, 656, 0, 607, 1080)]
    [InlineData(720, 1560, false, 0, 577, 720, 405)]
    [InlineData(500, 500, true, 0, 0, 500, 500)]
    [InlineData(500, 500, false, 0, 109, 500, 281)]
    public void AWindowThatCannotTurnShowsTheScreenBetweenBars(int width, int height, bool portrait, int x, int y, int w, int h) =>
        Assert.Equal(new ScreenArea(x, y, w, h), ScreenArea.In(width, height, portrait));
}
