using System.Numerics;

namespace Engine;

/// <summary>
/// Mouse and fingers as one pointer, and the keyboard. The window queues events at any time;
/// they take effect at the start of the next frame, in order. Positions are pixels from the screen's lower left corner.
/// </summary>
public static class PointerInput
{
    enum Kind { Press, Move, Release, LetGo, Leave, Wheel, KeyDown, KeyUp, Type }

    readonly record struct InputEvent(Kind Kind, Vector2 At = default, Vector2 By = default, Key Key = default, string Text = null);

    const float MillimetresPerInch = 25.4f;

    static readonly List<InputEvent> waiting = [];
    static readonly Pointer pointer = new();
    static bool isDown;

    public static Vector2 Position { get; private set; }

    /// <summary>Whether the pointer is down, or was down for a moment since the last frame.</summary>
    public static bool IsHeld => isDown || WasPressed;

    /// <summary>Whether the pointer went down in this frame.</summary>
    public static bool WasPressed { get; private set; }

    /// <summary>Whether the pointer was released in this frame.</summary>
    public static bool WasReleased { get; private set; }

    public static float PixelsPerMillimetre => Screen.Dpi / MillimetresPerInch;

    /// <summary>How far a press must move to be a drag: a millimetre.</summary>
    public static float DragThreshold => Math.Max(1, (int)PixelsPerMillimetre);

    public static void Press(Vector2 at) => waiting.Add(new(Kind.Press, at));
    public static void Release(Vector2 at) => waiting.Add(new(Kind.Release, at));

    /// <summary>Cancels a press without a click, when its release will never be reported.</summary>
    public static void LetGo() => waiting.Add(new(Kind.LetGo));

    public static void Move(Vector2 at)
    {
        // Of consecutive moves only the last one counts.
        if (waiting is [.., { Kind: Kind.Move }])
            waiting.RemoveAt(waiting.Count - 1);
        waiting.Add(new(Kind.Move, at));
    }

    /// <summary>The mouse left the window, or the finger was lifted.</summary>
    public static void Leave() => waiting.Add(new(Kind.Leave));

    /// <summary>Notches of the wheel, up and right positive.</summary>
    public static void Wheel(Vector2 at, Vector2 notches) => waiting.Add(new(Kind.Wheel, at, notches));

    /// <summary>Reports a key that went down. While a held key repeats, it is reported again and again.</summary>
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
            Handle(waiting[i]);
        waiting.Clear();
        Selection.Step(pointer.Data);
    }

    /// <summary>Resets all input state, for tests.</summary>
    internal static void Reset()
    {
        waiting.Clear();
        isDown = WasPressed = WasReleased = false;
        Keyboard.ReleaseAll();
        pointer.Reset();
        JustClosed.Reset();
    }

    static void Handle(in InputEvent input)
    {
        switch (input.Kind)
        {
            case Kind.Press when !isDown:
                Position = input.At;
                isDown = WasPressed = true;
                pointer.Press(input.At);
                break;
            case Kind.Release when isDown:
                Position = input.At;
                isDown = false;
                WasReleased = true;
                pointer.Release(input.At);
                break;
            case Kind.LetGo when isDown:
                isDown = false;
                WasReleased = true;
                pointer.Cancel();
                break;
            case Kind.Move:
                Position = input.At;
                pointer.Move(input.At);
                break;
            case Kind.Leave:
                pointer.Leave();
                break;
            case Kind.Wheel:
                pointer.Wheel(input.At, input.By);
                break;
            case Kind.KeyDown:
                Keyboard.Note(input.Key, true);
                Selection.Press(input.Key, pointer.Data);
                break;
            case Kind.KeyUp:
                Keyboard.Note(input.Key, false);
                break;
            case Kind.Type:
                Selection.Type(input.Text);
                break;
        }
    }
}
