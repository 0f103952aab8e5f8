using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>What SDL leaves undone on an X server. Does nothing on any other system.</summary>
static unsafe partial class XServer
{
    const string Library = "libX11.so.6";
    const byte BadWindow = 3, TranslateCoordinates = 40;
    const nuint AtomType = 4;
    const int ItemBits = 32, Append = 2;

    static delegate* unmanaged[Cdecl]<nint, Error*, int> others;

    static bool IsInUse => SDL_GetCurrentVideoDriver() == "x11";

    /// <summary>
    /// Keeps the program running when SDL asks for the place of a window's frame that the window manager has just removed. The
    /// server's library ends the program at any error that nobody handles.
    /// </summary>
    public static void SurviveLostFrames()
    {
        if (others == null && IsInUse)
            others = SetErrorHandler(&OnError);
    }

    /// <summary>
    /// Takes a hidden window from the window manager, too. SDL does so only if the window was on the screen; a minimised one would stay
    /// in the taskbar and could be opened again.
    /// </summary>
    public static void Withdraw(SDL_Window* window)
    {
        if (!IsInUse)
            return;
        var (display, number) = Find(window);
        var screen = SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_SCREEN_NUMBER, 0);
        WithdrawWindow(display, number, (int)screen);
    }

    /// <summary>
    /// Makes SDL read the window's state again. With some window managers it takes a window that came up maximised for a free one, and
    /// would then miss the size to which the user restores it.
    /// </summary>
    public static void RereadState(SDL_Window* window)
    {
        if (!IsInUse)
            return;
        var (display, number) = Find(window);
        // The server reports a change even if nothing is added.
        ChangeProperty(display, number, FindAtom(display, "_NET_WM_STATE", 0), AtomType, ItemBits, Append, 0, 0);
    }

    static (nint Display, nuint Number) Find(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        return (
            SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0),
            (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnError(nint display, Error* error)
    {
        if (error->Code != BadWindow || error->Request != TranslateCoordinates)
            return others(display, error);
        Log.Info("The window's frame was gone when its place was asked for");
        return 0;
    }

    [LibraryImport(Library, EntryPoint = "XSetErrorHandler")]
    private static partial delegate* unmanaged[Cdecl]<nint, Error*, int> SetErrorHandler(
        delegate* unmanaged[Cdecl]<nint, Error*, int> handler);

    [LibraryImport(Library, EntryPoint = "XWithdrawWindow")]
    private static partial int WithdrawWindow(nint display, nuint window, int screen);

    [LibraryImport(Library, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint FindAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(Library, EntryPoint = "XChangeProperty")]
    private static partial int ChangeProperty(
        nint display, nuint window, nuint property, nuint type, int itemBits, int mode, nint items, int count);

    [StructLayout(LayoutKind.Sequential)]
    struct Error
    {
        public int Type;
        public nint Display;
        public nuint Resource, Serial;
        public byte Code, Request, MinorRequest;
    }
}
