using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The room that the desktop leaves for a window.</summary>
static unsafe class DesktopBounds
{
    /// <summary>
    /// The largest size, up to the given one and with the same aspect ratio, at which the window and its frame fit on the desktop.
    /// Also moves the window's centre to <paramref name="middle"/>, or as near to it as the whole window stays visible.
    /// </summary>
    public static (int Width, int Height) Fit(SDL_Window* window, (int X, int Y) middle, int width, int height)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room))
            return (width, height);
        int top, left, bottom, right;
        if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right))
            top = left = bottom = right = 0;
        room.x += left;
        room.y += top;
        room.w -= left + right;
        room.h -= top + bottom;
        var scale = Math.Min(1, Math.Min(room.w / (double)width, room.h / (double)height));
        width = (int)(width * scale);
        height = (int)(height * scale);

        var x = Math.Clamp(middle.X - width / 2, room.x, room.x + room.w - width);
        var y = Math.Clamp(middle.Y - height / 2, room.y, room.y + room.h - height);
        SDL_SetWindowPosition(window, x, y);
        return (width, height);
    }
}
