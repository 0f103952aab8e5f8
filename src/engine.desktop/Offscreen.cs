using SDL;

namespace Engine.Desktop;

/// <summary>Draws pictures without a window; on a machine without a screen too.</summary>
public static class Offscreen
{
    static readonly Lock gate = new();
    static Surface surface;

    /// <summary>The picture as it would be on a screen of that size; without a background it stays clear where nothing is drawn.</summary>
    public static Texture Shot(DrawList list, int width, int height, Color background = default)
    {
        lock (gate)
        {
            Open();
            try
            {
                using var target = new Target(surface.Gl, width, height);
                surface.Renderer.Draw(list, 0, 0, width, height, background);
                return Target.Read(surface.Gl, 0, 0, width, height);
            }
            finally
            {
                surface.Release();
            }
        }
    }

    static void Open()
    {
        if (surface != null)
        {
            surface.MakeCurrent();
            return;
        }
        surface = new Surface("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
    }
}
