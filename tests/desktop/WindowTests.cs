using System.Numerics;
using SDL;

namespace Engine.Desktop.Tests;

public unsafe class WindowTests
{
    [Fact]
    public void TheScreenTurnsWithTheGameAndFollowsResizing()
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
        window.TurnsByHand = true;
        Drag(360, 640);
        Assert.Equal((360, 640), (Screen.Width, Screen.Height));

        void Drag(int width, int height)
        {
            SDL3.SDL_SetWindowSize(window.Handle, width, height);
            window.ReadEvents();
        }
    }

    [Fact]
    public void TheLastPictureKeepsItsWindow()
    {
        using var window = new Window("test", 640, 360, offscreen: true);
        Screen.Turn(portrait: true);
        App.Quit();
        Screen.Turn(portrait: false);
        typeof(App).GetProperty(nameof(App.IsQuitting)).SetValue(null, false);
        Assert.Equal((360, 640), (window.Place.Width, window.Place.Height));
    }

    [Fact]
    public void AWindowComesUpAsLargeAsTheOneThatTookItsPlace()
    {
        using var window = new Window("test", 640, 360, offscreen: true);
        window.IsOpen = false;
        var other = new WindowPlace(500, 400, 200, 300, false);
        Assert.Equal(other, WindowPlace.Read($"{other}"));
        window.Place = other;
        window.IsOpen = true;
        Assert.Equal((300, 200), (Screen.Width, Screen.Height));

        // Here, as under some window managers, SDL doesn't report that the window came up maximised.
        window.IsOpen = false;
        window.Place = other with { IsMaximised = true };
        window.IsOpen = true;
        Assert.True(window.Place.IsMaximised);
        SDL3.SDL_SetWindowSize(window.Handle, 250, 150);
        window.ReadEvents();
        Assert.False(window.Place.IsMaximised);
    }

    [Fact]
    public void AShapeThatThePlayerGivesAGameOutlastsItsScenesAndIsTheHallsToo()
    {
        using var hall = new Window("test", 640, 360, offscreen: true) { TurnsByHand = true };
        hall.IsOpen = false;
        using var game = new Window("test", 640, 360, offscreen: true);
        SDL3.SDL_SetWindowSize(game.Handle, 480, 520);
        game.ReadEvents();
        Screen.Turn(portrait: false);
        Assert.Equal((480, 520), game.Size);
        hall.Place = WindowPlace.Read($"{game.Place}").Value;
        hall.IsOpen = true;
        Assert.Equal((480, 520), hall.Size);
    }

    [Fact]
    public void AWindowThatTurnsBackIsWhereItWas()
    {
        // The first window decides that this test needs no screen.
        using var first = new Window("test", 640, 360, offscreen: true);
        using (var placed = new Window("test", 700, 350))
            Assert.Equal(new WindowPlace(512, 384, 700, 350, false), placed.Place);
        var corner = new WindowPlace(600, 580, 700, 350, false);
        using var window = new Window("test", 700, 350, place: corner);
        Assert.Equal(corner, window.Place);
        Screen.Turn(portrait: true);
        Assert.Equal((corner.X, corner.Y), (window.Place.X, window.Place.Y));
        Screen.Turn(portrait: false);
        Assert.Equal(corner, window.Place);
        // What happens to a hidden window is not the player's choice.
        SDL3.SDL_SetWindowPosition(window.Handle, 50, 60);
        window.ReadEvents();
        Assert.Equal(corner, window.Place);
    }

    [Fact]
    public void TheGameGoesOnWhileThePlayerHoldsTheWindow()
    {
        using var window = new Window("test", 640, 360, offscreen: true);
        var live = new LiveLoop(window);
        var steps = 0;
        live.Stepping += () =>
        {
            steps++;
            // No second step inside this one.
            Tell(SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
        };
        App.Closing += Hold;
        Tell(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        live.Run();
        App.Closing -= Hold;
        App.StayOpen();
        typeof(App).GetProperty(nameof(App.IsQuitting)).SetValue(null, false);
        Assert.Equal(2 + 1, steps);

        // Runs while the window reads its events, where the system waits for the player, too.
        void Hold()
        {
            Tell(SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
            Tell(SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
            App.Quit();
            Tell(SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
        }

        void Tell(SDL_EventType type)
        {
            var e = new SDL_Event { window = { type = type, windowID = SDL3.SDL_GetWindowID(window.Handle), data1 = 1 } };
            SDL3.SDL_PushEvent(&e);
        }
    }

    [Fact]
    public void MouseFingerAndKeysReachTheGame()
    {
        using var window = new Window("test", 640, 480, offscreen: true);
        Screen.Turn(portrait: true);
        SDL3.SDL_SetWindowSize(window.Handle, 640, 480); // Bars: the screen begins at 185 of 640.
        window.ReadEvents();
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        var field = new SceneObject("field", canvas).Add<InputField>();
        field.Object.Size = new Vector2(4000);
        field.Object.Add<Image>();
        Step();

        var mouse = new SDL_Event { button = { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 195, y = 460 } };
        SDL3.SDL_PushEvent(&mouse);
        Step();
        Assert.Equal(new Vector2(10, 20), PointerInput.Position);
        Assert.True(PointerInput.WasPressed);
        Assert.True(field.IsEditing);
        Step();
        Assert.True(SDL3.SDL_TextInputActive(window.Handle));
        mouse.button.type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP;
        SDL3.SDL_PushEvent(&mouse);

        fixed (byte* text = "豪A"u8)
        {
            var typed = new SDL_Event { text = { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = text } };
            SDL3.SDL_PushEvent(&typed);
            var key = new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_BACKSPACE } };
            SDL3.SDL_PushEvent(&key);
            Step();
        }
        Assert.Equal("豪", field.Text);

        var finger = new SDL_Event
        {
            tfinger = { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)7, x = 0.5f, y = 0.25f },
        };
        SDL3.SDL_PushEvent(&finger);
        Step();
        Assert.Equal(new Vector2(135, 360), PointerInput.Position);
        canvas.DestroyNow();

        void Step()
        {
            window.ReadEvents();
            Loop.Step(1 / 60f);
        }
    }

    [Fact]
    public void APressThatIsCancelledOrTooEarlyIsNoClickButTheNextOneIs()
    {
        using var window = new Window("test", 640, 480, offscreen: true);
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        var button = new SceneObject("button", canvas).Add<Button>();
        button.Object.Size = new Vector2(4000);
        button.Object.Add<Image>();
        var clicks = 0;
        button.Click.Add(() => clicks++);
        Loop.Step(1 / 60f);

        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        Assert.True(PointerInput.IsHeld);
        Tell(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        Assert.True(PointerInput.WasReleased);
        Assert.Equal(0, clicks);
        // SDL swallows the next press, since it still counts the button as down.
        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
        Assert.Equal(1, clicks);

        // The window has just taken another one's place, and the press may still be meant for that one.
        window.IsOpen = false;
        window.IsOpen = true;
        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        Thread.Sleep(600);
        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
        Assert.Equal(1, clicks);
        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        Tell(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
        Assert.Equal(2, clicks);
        canvas.DestroyNow();

        void Tell(SDL_EventType type)
        {
            var e = new SDL_Event { button = { type = type, button = 1, x = 100, y = 100 } };
            SDL3.SDL_PushEvent(&e);
            window.ReadEvents();
            Loop.Step(1 / 60f);
        }
    }

    [Theory]
    [InlineData(1920, 1080, false, 0, 0, 1920, 1080)]
    [InlineData(1920, 1080, true, 656, 0, 607, 1080)]
    [InlineData(960, 1040, false, 0, 40, 960, 959)]
    [InlineData(500, 500, true, 0, 0, 499, 500)]
    [InlineData(500, 500, false, 0, 0, 500, 499)]
    public void AWindowThatCannotTurnShowsTheScreenBetweenBars(int width, int height, bool portrait, int x, int y, int w, int h) =>
        Assert.Equal(new ScreenArea(x, y, w, h), ScreenArea.In(width, height, portrait));
}
