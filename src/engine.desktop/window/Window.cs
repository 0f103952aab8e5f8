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
    const int DoubleClickMilliseconds = 500, SmallestSide = 160, StandardDpi = 96;
    const SDL_WindowFlags Unseen =
        SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED;

    readonly Surface surface;
    readonly bool offscreen;
    readonly WindowInput input;
    readonly TextInput textInput;
    ScreenArea area;
    bool portrait, hasPicture;
    WindowPlace nextPlace;
    ulong ignoreClicksUntil;

    // As the user last chose them, so that turning there and back changes nothing.
    int longSide, shortSide;

    /// <param name="place">Where on the desktop it opens; null is the desktop's own middle.</param>
    public Window(string title, int width, int height, bool offscreen = false, WindowPlace? place = null)
    {
        this.offscreen = offscreen;
        portrait = height >= width;
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (!offscreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        surface = new Surface(title, width, height, flags, offscreen, place);
        SDL_GL_SetSwapInterval(offscreen ? 0 : 1);
        SDL_SetWindowMinimumSize(surface.Window, SmallestSide, SmallestSide);
        input = new WindowInput(this);
        textInput = new TextInput(this);
        Clipboard.Read = SDL_GetClipboardText;
        Clipboard.Write = text => SDL_SetClipboardText(text);
        longSide = Math.Max(width, height);
        shortSide = Math.Min(width, height);
        Size = ReadSize();
        nextPlace = place ?? Place;
        Resize((nextPlace.X, nextPlace.Y));
        Screen.OrientationWanted += Turn;
    }

    /// <summary>Enlarges the window on a high-DPI screen, where the system leaves scaling to programs.</summary>
    public void SuitDensity()
    {
        var scale = SDL_GetWindowDisplayScale(Handle) / SDL_GetWindowPixelDensity(Handle);
        if (offscreen || scale <= 1)
            return;
        longSide = (int)(longSide * scale);
        shortSide = (int)(shortSide * scale);
        nextPlace = nextPlace with { Width = Wanted.Width, Height = Wanted.Height };
        Resize((nextPlace.X, nextPlace.Y));
    }

    /// <summary>Raised when the window opens. It waits for its first picture, so that it is not blank while the program loads.</summary>
    public event Action Opened;

    /// <summary>Offscreen, every frame is drawn as on a screen.</summary>
    public bool DrawsOffscreen { get; init; }

    /// <summary>Can be seen, as far as the system tells; otherwise drawing is a waste, or may even block.</summary>
    public bool IsSeen => (!offscreen || DrawsOffscreen) && (!hasPicture || (Flags & Unseen) == 0);

    /// <summary>Minimised by the user, or hidden by the program. Under other windows it is still there.</summary>
    public bool IsAway => !IsOpen || (Flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    internal SDL_Window* Handle => surface.Window;
    internal ScreenArea Area => area;

    /// <summary>In the desktop's units, as the mouse counts.</summary>
    public (int Width, int Height) Size { get; private set; }

    /// <summary>Where the user has put it. Set while it is hidden, it is where the window comes up again.</summary>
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

    /// <summary>
    /// The screen's orientation follows the shape to which the user resizes the window. Off in games, which set their own.
    /// </summary>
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
            ignoreClicksUntil = SDL_GetTicks() + DoubleClickMilliseconds;
        }
    } = true;

    public void SetIcon(Texture picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var icon = SDL_CreateSurfaceFrom(
                picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, picture.Width * 4);
            SDL_SetWindowIcon(Handle, icon);
            SDL_DestroySurface(icon);
        }
    }

    public void Draw(DrawList list)
    {
        if (!hasPicture && !Open(list))
            return;
        surface.Renderer.Draw(list, area.X, area.Y, area.Width, area.Height, Color.Black);
        surface.SwapBuffers();
        if (offscreen)
            surface.Gl.Finish();
        surface.Renderer.UploadAhead();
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

    /// <summary>Handles all pending events.</summary>
    public void ReadEvents()
    {
        textInput.Update();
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
                    UpdateScreen();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                    Turn(portrait);
                    break;
                default:
                    input.Handle(e);
                    break;
            }
        }
    }

    /// <summary>The second half of a double click that closed another window lands in this one, which has just taken its place.</summary>
    bool IsSecondClick(in SDL_Event e) =>
        SDL_GetTicks() < ignoreClicksUntil && e.Type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
            or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_QUIT;

    /// <summary>A hidden window frees its textures; they are decoded from their files again when needed.</summary>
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
        // No picture follows any more.
        if (App.IsQuitting)
            return;
        var turned = portrait != wanted;
        portrait = wanted;
        if ((Flags & CannotTurn) == 0 && (turned || Size.Height >= Size.Width != wanted))
            Resize(Middle);
        else
            UpdateScreen();
    }

    void Show(WindowPlace place)
    {
        longSide = Math.Max(place.Width, place.Height);
        shortSide = Math.Min(place.Width, place.Height);
        SDL_RestoreWindow(Handle);
        // Some systems find a new place for a window that comes back.
        Resize((place.X, place.Y));
        if (place.IsMaximised)
            SDL_MaximizeWindow(Handle);
        SDL_ShowWindow(Handle);
        // The size of the window's frame, which must fit too, is known only once it is shown.
        if (!place.IsMaximised)
            Resize((place.X, place.Y));
    }

    void Resize((int X, int Y) middle)
    {
        var (width, height) = Wanted;
        if (!offscreen)
            (width, height) = DesktopBounds.Fit(Handle, middle, width, height);
        SDL_SetWindowSize(Handle, width, height);
        SDL_SyncWindow(Handle);
        Size = ReadSize();
        UpdateScreen();
    }

    /// <summary>Updates <see cref="Screen"/> from the window's size.</summary>
    void UpdateScreen()
    {
        var now = ReadSize();
        if (now != Size)
        {
            Size = now;
            if (TurnsByHand)
                portrait = now.Height >= now.Width;
            if ((Flags & CannotTurn) == 0)
            {
                longSide = Math.Max(now.Width, now.Height);
                shortSide = Math.Min(now.Width, now.Height);
            }
        }
        int width, height;
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        area = ScreenArea.In(width, height, portrait);
        Screen.Dpi = StandardDpi * SDL_GetWindowDisplayScale(Handle);
        Screen.SetSize(area.Width, area.Height);
    }

    (int Width, int Height) ReadSize()
    {
        int width, height;
        SDL_GetWindowSize(Handle, &width, &height);
        return (width, height);
    }
}
