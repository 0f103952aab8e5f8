/*
 * Keeps the keys that are down now and those that went down or up since BeginFrame, which
 * PointerInput.Step calls before it passes the queued key events to Note.
 */
namespace Engine;

public enum Key
{
    None,
    Enter, Escape, Backspace, Delete, Tab, Space,
    Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Shift, Control, Alt,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>The keyboard's state, for polling each frame.</summary>
public static class Keyboard
{
    static readonly HashSet<Key> held = [], pressed = [], released = [];

    public static bool IsHeld(Key key) => held.Contains(key);
    public static bool WasPressed(Key key) => pressed.Contains(key);
    public static bool WasReleased(Key key) => released.Contains(key);

    internal static void BeginFrame()
    {
        pressed.Clear();
        released.Clear();
    }

    internal static void Note(Key key, bool down)
    {
        if (down)
        {
            held.Add(key);
            // A repeat of a held key lands here too, so WasPressed is true again in that frame.
            pressed.Add(key);
        }
        else if (held.Remove(key))
        {
            // Reached only if the key was held, so a stray key-up records no release.
            released.Add(key);
        }
    }

    internal static void ReleaseAll()
    {
        foreach (var key in held)
            released.Add(key);
        held.Clear();
    }
}
