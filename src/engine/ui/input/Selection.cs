/*
 * Tracks the selected object and routes keys and typed text to it. Pointer.Press and the public
 * Select change the selection, and PointerInput passes queued keys and text on before it calls
 * Step once a frame. The first visible IKeyHandler on the object takes the keys; without one,
 * arrows, Enter and Escape become UI events.
 */
using System.Numerics;

namespace Engine;

/// <summary>A component that takes the keyboard while its object is selected.</summary>
public interface IKeyHandler
{
    void Press(Key key);
    void Type(string text);
}

/// <summary>The one object that the keyboard goes to.</summary>
public static class Selection
{
    static readonly UiEventData own = new();

    public static SceneObject Current { get; private set; }

    /// <summary>Whether the selected object takes typed text. The window then switches its input method on.</summary>
    public static bool TakesText => KeyHandler != null;

    /// <summary>Selects an object, or none.</summary>
    public static void Select(SceneObject o) => Select(o, own);

    internal static void Select(SceneObject o, UiEventData data)
    {
        if (o == Current)
            return;
        var old = Current;
        Current = o;
        Dispatch.Send(old, UiEvent.Deselect, data);
        // A Deselect handler may have selected something else. That nested call has then sent its
        // own Select, and sending one here would tell an object that is no longer current.
        if (Current == o)
            Dispatch.Send(o, UiEvent.Select, data);
    }

    internal static void Step(UiEventData data)
    {
        // An object that went inactive is dropped without a Deselect event.
        if (Current == null || !Current.ActiveInTree)
            Current = null;
        else
            Dispatch.Send(Current, UiEvent.UpdateSelected, data);
    }

    internal static void Press(Key key, UiEventData data)
    {
        if (KeyHandler is { } handler)
        {
            Log.Guard(() => handler.Press(key));
            return;
        }
        // Written for each key that gets here, so an earlier arrow doesn't linger: Enter after
        // Left sets zero and goes on to Submit.
        data.Direction = key switch
        {
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        if (data.Direction != Vector2.Zero)
            Dispatch.Send(Current, UiEvent.Move, data);
        else if (key == Key.Enter)
            Dispatch.Send(Current, UiEvent.Submit, data);
        else if (key == Key.Escape)
            Dispatch.Send(Current, UiEvent.Cancel, data);
    }

    internal static void Type(string text)
    {
        if (KeyHandler is { } handler)
            Log.Guard(() => handler.Type(text));
    }

    static IKeyHandler KeyHandler
    {
        get
        {
            if (Current == null)
                return null;
            foreach (var component in Current.ComponentList)
                if (component.Visible && component is IKeyHandler handler)
                    return handler;
            return null;
        }
    }
}
