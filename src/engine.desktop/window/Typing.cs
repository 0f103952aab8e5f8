using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Switches the system's input method on while something in the game takes text, beside which its choices appear.</summary>
sealed unsafe class Typing(Window window)
{
    SceneObject field;

    public void Follow()
    {
        var wanted = Selection.TakesText ? Selection.Current : null;
        if (ReferenceEquals(wanted, field))
            return;
        field = wanted;
        if (field is null)
        {
            SDL_StopTextInput(window.Handle);
            return;
        }
        var place = PlaceOf(field);
        SDL_SetTextInputArea(window.Handle, &place, 0);
        SDL_StartTextInput(window.Handle);
    }

    SDL_Rect PlaceOf(SceneObject o)
    {
        if (o.SeenBy() is not { } camera)
            return default;
        var density = SDL_GetWindowPixelDensity(window.Handle);
        var corner = new Vector2(window.Area.X, window.Area.Y);
        var from = (corner + camera.ToScreen(o, o.RectMin)) / density;
        var to = (corner + camera.ToScreen(o, o.RectMax)) / density;
        return new SDL_Rect { x = (int)from.X, y = window.Size.Height - (int)to.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
    }
}
