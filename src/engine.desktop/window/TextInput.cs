using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Switches the system's input method (IME) on while a field takes text, and tells it where the field is.</summary>
sealed unsafe class TextInput(Window window)
{
    SceneObject field;
    SDL_Rect place;

    public void Update()
    {
        var wanted = Selection.TakesText ? Selection.Current : null;
        if (wanted != null)
            Place(wanted);
        if (ReferenceEquals(wanted, field))
            return;
        field = wanted;
        if (field is null)
            SDL_StopTextInput(window.Handle);
        else
            SDL_StartTextInput(window.Handle);
    }

    /// <summary>
    /// Tells the input method where the field is. The field may move while the player types, for example when the screen turns.
    /// </summary>
    void Place(SceneObject wanted)
    {
        var now = PlaceOf(wanted);
        if ((now.x, now.y, now.w, now.h) == (place.x, place.y, place.w, place.h))
            return;
        place = now;
        SDL_SetTextInputArea(window.Handle, &now, 0);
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
