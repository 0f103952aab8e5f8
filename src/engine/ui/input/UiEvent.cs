using System.Numerics;

namespace Engine;

public enum UiEvent
{
    /// <summary>The pointer came over the object or something below it, or left both.</summary>
    Enter, Exit,
    Down, Up, Click,
    /// <summary>Pressed on something that can be dragged, before it moves.</summary>
    ReadyToDrag,
    BeginDrag, Drag, EndDrag,
    /// <summary>Something was dragged here and let go.</summary>
    Drop,
    /// <summary>The wheel turned.</summary>
    Scroll,
    Select,
    /// <summary>Sent each frame while the object is selected.</summary>
    UpdateSelected,
    Deselect,
    /// <summary>An arrow key, Enter and Escape, for the selected object.</summary>
    Move, Submit, Cancel,
}

/// <summary>The data of an event. The same object is used for all events, so don't keep it.</summary>
public sealed class UiEventData
{
    /// <summary>The pointer's position in pixels from the screen's lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Movement since the last event, in pixels.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The graphic's object under the pointer now, or null.</summary>
    public SceneObject Hit { get; internal set; }

    /// <summary>The object that took the press, until the release or until another object takes the drag.</summary>
    public SceneObject Pressed { get; internal set; }

    /// <summary>The object that gets the drag.</summary>
    public SceneObject Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Set in <see cref="UiEvent.ReadyToDrag"/>: the first movement counts, however small.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>Notches of the wheel, up and right positive.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The arrow key's direction.</summary>
    public Vector2 Direction { get; internal set; }
}

/// <summary>A component that events of its object go to, while it is active.</summary>
public interface IUiHandler
{
    /// <summary>Events that nothing on an object handles go on to its parent.</summary>
    bool Handles(UiEvent kind);

    void OnEvent(UiEvent kind, UiEventData data);
}
