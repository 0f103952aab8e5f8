using System.Numerics;

namespace Engine;

/// <summary>
/// Mouse and fingers as one pointer, and the keyboard. The window tells what happened, at any time;
/// it takes effect at the start of the next frame, in order. Positions are pixels from the screen's lower left corner.
/// </summary>
public static class PointerInput
{
    enum Kind { Press, Move, Release, LetGo, Leave, Wheel, KeyDown, KeyUp, Type }

    readonly record struct Happening(Kind Kind, Vector2 At = default, Vector2 By = default, Key Key = default, string Text = null);

    static readonly List<Happening> waiting = [];
    static readonly Pointer pointer = new();
    static bool isDown;

    public static Vector2 Position { get; private set; }

    /// <summary>Down now, or it was for a moment since the last frame.</summary>
    public static bool IsHeld => isDown || WasPressed;

    /// <summary>Went down in this frame.</summary>
    public static bool WasPressed { get; private set; }

    /// <summary>Was let go in this frame.</summary>
    public static bool WasReleased { get; private set; }

    /// <summary>How far a press must move to be a drag: a millimetre.</summary>
    public static float DragThreshold => Math.Max(1, (int)(Screen.Dpi / 25.4f));

    /// <summary>What is under the pointer, or null.</summary>
    public static SceneObject Hit => pointer.Data.Hit;

    public static void Press(Vector2 at) => waiting.Add(new(Kind.Press, at));
    public static void Release(Vector2 at) => waiting.Add(new(Kind.Release, at));

    /// <summary>Ends a press without a click, because nobody will tell of its release.</summary>
    public static void LetGo() => waiting.Add(new(Kind.LetGo));

    public static void Move(Vector2 at)
    {
        // Only where it got to counts.
        if (waiting is [.., { Kind: Kind.Move }])
            waiting.RemoveAt(waiting.Count - 1);
        waiting.Add(new(Kind.Move, at));
    }

    /// <summary>The mouse left the window, or the finger the glass.</summary>
    public static void Leave() => waiting.Add(new(Kind.Leave));

    /// <summary>Notches of the wheel, up and right positive.</summary>
    public static void Wheel(Vector2 at, Vector2 notches) => waiting.Add(new(Kind.Wheel, at, notches));

    /// <summary>Comes again while a held key repeats.</summary>
    public static void KeyDown(Key key) => waiting.Add(new(Kind.KeyDown, Key: key));
    public static void KeyUp(Key key) => waiting.Add(new(Kind.KeyUp, Key: key));

    /// <summary>Text as it was typed, after whatever the keyboard's input method made of it.</summary>
    public static void Type(string text) => waiting.Add(new(Kind.Type, Text: text));

    internal static void Step()
    {
        Overlay.Step();
        Canvas.FitAll();
        WasPressed = WasReleased = false;
        Keyboard.BeginFrame();
        for (var i = 0; i < waiting.Count; i++)
            Take(waiting[i]);
        waiting.Clear();
        Selection.Step(pointer.Data);
    }

    /// <summary>Forgets all, as if nothing had ever been touched.</summary>
    internal static void Reset()
    {
        waiting.Clear();
        isDown = WasPressed = WasReleased = false;
        Keyboard.ReleaseAll();
        pointer.Forget();
    }

    static void Take(in Happening what)
    {
        switch (what.Kind)
        {
            case Kind.Press when !isDown:
                Position = what.At;
                isDown = WasPressed = true;
                pointer.Press(what.At);
                break;
            case Kind.Release when isDown:
                Position = what.At;
                isDown = false;
                WasReleased = true;
                pointer.Release(what.At);
                break;
            case Kind.LetGo when isDown:
                isDown = false;
                WasReleased = true;
                pointer.LetGo();
                break;
            case Kind.Move:
                Position = what.At;
                pointer.Move(what.At);
                break;
            case Kind.Leave:
                pointer.Leave();
                break;
            case Kind.Wheel:
                pointer.Wheel(what.At, what.By);
                break;
            case Kind.KeyDown:
                Keyboard.Note(what.Key, true);
                Selection.Press(what.Key, pointer.Data);
                break;
            case Kind.KeyUp:
                Keyboard.Note(what.Key, false);
                break;
            case Kind.Type:
                Selection.Type(what.Text);
                break;
        }
    }
}
