using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// Reports again and again that the player holds a window's frame or has its menu open. Windows returns from reading the events only
/// when he lets go, so the program's frames must run from within.
/// </summary>
sealed unsafe class HoldWatch : IDisposable
{
    readonly SDL_WindowID window;
    readonly Action report;
    readonly GCHandle self;

    public HoldWatch(SDL_Window* window, Action report)
    {
        this.window = SDL_GetWindowID(window);
        this.report = report;
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, (nint)self);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, (nint)self);
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(nint data, SDL_Event* e)
    {
        // With this number SDL asks for a picture of a held window.
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1
            && GCHandle.FromIntPtr(data).Target is HoldWatch watch && e->window.windowID == watch.window)
            Log.Guard(watch.report);
        return true;
    }
}
