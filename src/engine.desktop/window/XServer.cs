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
        var properties = SDL_GetWindowProperties(window);
        WithdrawWindow(
            SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0),
            (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0),
            (int)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_SCREEN_NUMBER, 0));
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

    [StructLayout(LayoutKind.Sequential)]
    struct Error
    {
        public int Type;
        public nint Display;
        public nuint Resource, Serial;
        public byte Code, Request, MinorRequest;
    }
}
