using SDL;

namespace Engine.Desktop;

/// <summary>Hands mouse, fingers and keys to the engine; mouse and fingers are one pointer there.</summary>
sealed class WindowInput(Window window)
{
    public void Take(in SDL_Event e)
    {
        _ = window;
    }
}
