using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// The program's window. It turns when the game wants the other orientation, is never larger than the desktop,
/// and keeps <see cref="Screen"/> at what is drawn.
/// </summary>
public sealed unsafe class Window : IDisposable
{
    const SDL_WindowFlags CannotTurn = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
    const int DoubleClickMilliseconds = 500;

    readonly Surface surface;
    readonly bool offscreen;
    readonly WindowInput input;
    readonly Typing typing;
    ScreenArea area;
    bool portrait, hasPicture;
    WindowPlace nextPlace;
    ulong deafUntil;

    // As the person last chose them, so that turning there and back changes nothing.
    int longSide, shortSide;

    /// <param name="place">Where on the desktop it opens; null is the desktop's own middle.</param>
    public Window(string title, int width, int height, bool offscreen = false, WindowPlace? place = null)
    {
        this.offscreen = offscreen;
        portrait = height >= width;
        surface = new Surface(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | (offscreen ? 0 : SDL_WindowFlags.SDL_WINDOW_HIDDEN), offscreen, place);
        SDL_GL_SetSwapInterval(offscreen ? 0 : 1);
        SDL_SetWindowMinimumSize(surface.Window, 160, 160);
        input = new WindowInput(this);
        typing = new Typing(this);
        Clipboard.Read = SDL_GetClipboardText;
        Clipboard.Write = text => SDL_SetClipboardText(text);
        (longSide, shortSide) = (Math.Max(width, height), Math.Min(width, height));
        Size = ReadSize();
        nextPlace = place ?? Place;
        Resize((nextPlace.X, nextPlace.Y));
        Screen.OrientationWanted += Turn;
    }

    /// <summary>On a screen with small pixels it takes more of them, where the system leaves that to programs.</summary>
    public void SuitDensity()
    {
        var scale = SDL_GetWindowDisplayScale(Handle) / SDL_GetWindowPixelDensity(Handle);
        if (offscreen || scale <= 1)
            return;
        (longSide, shortSide) = ((int)(longSide * scale), (int)(shortSide * scale));
        nextPlace = nextPlace with { Width = Wanted.Width, Height = Wanted.Height };
        Resize((nextPlace.X, nextPlace.Y));
    }

    /// <summary>It opened, with its first picture: before, it would only be a dark hole while the program loads.</summary>
    public event Action Opened;

    /// <summary>Can be seen, as far as the system tells; otherwise drawing is a waste, or may even block.</summary>
    public bool IsSeen =>
        !offscreen && (!hasPicture || (Flags & (SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0);

    /// <summary>Minimised by the person, or hidden by the program. Under other windows it is still there.</summary>
    public bool IsAway => !IsOpen || (Flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    internal SDL_Window* Handle => surface.Window;
    internal ScreenArea Area => area;

    /// <summary>In the desktop's units, as the mouse counts.</summary>
    public (int Width, int Height) Size { get; private set; }

    /// <summary>Where the person has put it. Set while it is hidden, it is where the window comes up again.</summary>
    public WindowPlace Place
    {
        get
        {
            if (!IsOpen)
                return nextPlace;
            var (width, height) = Wanted;
            return new WindowPlace(Middle.X, Middle.Y, width, height, (Flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0);
        }
        set => nextPlace = value;
    }

    (int X, int Y) Middle
    {
        get
        {
            int x, y;
            SDL_GetWindowPosition(Handle, &x, &y);
            return (x + Size.Width / 2, y + Size.Height / 2);
        }
    }

    (int Width, int Height) Wanted => portrait ? (shortSide, longSide) : (longSide, shortSide);

    SDL_WindowFlags Flags => SDL_GetWindowFlags(Handle);

    /// <summary>The screen takes the orientation into which the person pulls the window. Games keep their own.</summary>
    public bool TurnsByHand { get; set; }

    /// <summary>Switched off, the program goes on without a window on the screen.</summary>
    public bool IsOpen
    {
        get;
        set
        {
            if (field == value)
                return;
            if (!value)
            {
                nextPlace = Place;
                field = false;
                SDL_HideWindow(Handle);
                FreePictures();
                return;
            }
            field = true;
            Show(nextPlace);
            SDL_RaiseWindow(Handle);
            deafUntil = SDL_GetTicks() + DoubleClickMilliseconds;
        }
    } = true;

    public void SetIcon(Texture picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var icon = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, picture.Width * 4);
            SDL_SetWindowIcon(Handle, icon);
            SDL_DestroySurface(icon);
        }
    }

    public void Draw(DrawList list)
    {
        if (!hasPicture && !Open(list))
            return;
        surface.Renderer.Draw(list, area.X, area.Y, area.Width, area.Height, Color.Black);
        surface.Show();
        surface.Renderer.TakeAhead();
    }

    bool Open(DrawList first)
    {
        if (first.IsEmpty)
            return false;
        hasPicture = true;
        if (IsOpen)
            Show(nextPlace);
        Opened?.Invoke();
        return true;
    }

    /// <summary>The screen as it is drawn, without bars.</summary>
    public Texture Shot(DrawList list)
    {
        using var target = new Target(surface.Gl, area.Width, area.Height);
        surface.Renderer.Draw(list, 0, 0, area.Width, area.Height, Color.Black);
        return Target.Read(surface.Gl, 0, 0, area.Width, area.Height);
    }

    /// <summary>Takes in all that happened since the last time.</summary>
    public void ReadEvents()
    {
        typing.Follow();
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (IsSecondClick(e))
                continue;
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED when SDL_GetWindowFromID(e.window.windowID) == Handle:
                    App.Close();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                    Follow();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                    Turn(portrait);
                    break;
                default:
                    input.Take(e);
                    break;
            }
        }
    }

    /// <summary>The second half of a double click that closed another window lands in this one, which has just taken its place.</summary>
    bool IsSecondClick(in SDL_Event e) =>
        SDL_GetTicks() < deafUntil && e.Type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
            or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT;

    /// <summary>Hidden for long, it need not keep its pictures: they are read from their files again.</summary>
    void FreePictures()
    {
        surface.Renderer.FreeTextures();
        Native.FreeMemory();
    }

    public void Dispose()
    {
        Screen.OrientationWanted -= Turn;
        surface.Dispose();
    }

    void Turn(bool wanted)
    {
        var turned = portrait != wanted;
        portrait = wanted;
        if ((Flags & CannotTurn) == 0 && (turned || Size.Height >= Size.Width != wanted))
            Resize(Middle);
        else
            Follow();
    }

    void Show(WindowPlace place)
    {
        (longSide, shortSide) = (Math.Max(place.Width, place.Height), Math.Min(place.Width, place.Height));
        SDL_RestoreWindow(Handle);
        // Some systems find a new place for a window that comes back.
        Resize((place.X, place.Y));
        if (place.IsMaximised)
            SDL_MaximizeWindow(Handle);
        SDL_ShowWindow(Handle);
        // Only now the system knows the frame around it, with which it must fit.
        if (!place.IsMaximised)
            Resize((place.X, place.Y));
    }

    void Resize((int X, int Y) middle)
    {
        var (width, height) = Wanted;
        if (!offscreen)
            (width, height) = Desk.Fit(Handle, middle, width, height);
        SDL_SetWindowSize(Handle, width, height);
        SDL_SyncWindow(Handle);
        Size = ReadSize();
        Follow();
    }

    /// <summary>Brings the screen in line with the window.</summary>
    void Follow()
    {
        var now = ReadSize();
        if (now != Size)
        {
            Size = now;
            if (TurnsByHand)
                portrait = now.Height >= now.Width;
            if ((Flags & CannotTurn) == 0)
                (longSide, shortSide) = (Math.Max(now.Width, now.Height), Math.Min(now.Width, now.Height));
        }
        int width, height;
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        area = ScreenArea.In(width, height, portrait);
        Screen.Dpi = 96 * SDL_GetWindowDisplayScale(Handle);
        Screen.SetSize(area.Width, area.Height);
    }

    (int Width, int Height) ReadSize()
    {
        int width, height;
        SDL_GetWindowSize(Handle, &width, &height);
        return (width, height);
    }
}
