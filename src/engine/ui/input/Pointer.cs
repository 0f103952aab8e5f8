using System.Numerics;

namespace Engine;

/// <summary>
/// Routes pointer events. A press bubbles from the graphic that was hit to the nearest object that handles presses,
/// a drag to the nearest that handles drags; both stay with them wherever the pointer goes.
/// A click needs the release on the pressed object, and is lost once another object took the drag.
/// </summary>
sealed class Pointer
{
    // The objects under the pointer, from the one that was hit up to the top of the tree.
    readonly List<SceneObject> over = [], left = [];

    public UiEventData Data { get; } = new();

    public void Press(Vector2 at)
    {
        MoveTo(at);
        JustClosed.NoteTouch(Data.Hit, at);
        Data.PressPosition = at;
        Data.IsDragging = Data.DragsAtOnce = false;
        Selection.Select(Dispatch.FindHandler(Data.Hit, UiEvent.Select), Data);
        Data.Pressed = Dispatch.FindHandler(Data.Hit, UiEvent.Down);
        Data.Dragged = Dispatch.FindHandler(Data.Hit, UiEvent.Drag);
        Dispatch.Send(Data.Pressed, UiEvent.Down, Data);
        Dispatch.Send(Data.Dragged, UiEvent.ReadyToDrag, Data);
    }

    public void Move(Vector2 at)
    {
        MoveTo(at);
        if (Data.Dragged == null)
            return;
        if (!Data.IsDragging)
        {
            if (!Data.DragsAtOnce && Vector2.Distance(at, Data.PressPosition) < PointerInput.DragThreshold)
                return;
            BeginDrag();
        }
        Dispatch.Send(Data.Dragged, UiEvent.Drag, Data);
    }

    public void Release(Vector2 at)
    {
        if (at != Data.Position)
            Move(at);
        var hit = HitTest.At(at);
        JustClosed.NoteTouch(hit, at);
        End(hit);
    }

    /// <summary>Cancels a press without a click, when the system takes the pointer away.</summary>
    public void Cancel() => End(null);

    void End(SceneObject hit)
    {
        Data.Delta = Vector2.Zero;
        Data.Hit = hit;
        var pressed = Data.Pressed;
        var dragged = Data.Dragged;
        var wasDragging = Data.IsDragging;
        Dispatch.Send(pressed, UiEvent.Up, Data);
        if (pressed != null && Dispatch.IsIn(Data.Hit, pressed))
            Dispatch.Send(pressed, UiEvent.Click, Data);
        else if (wasDragging)
            Dispatch.Send(Dispatch.FindHandler(Data.Hit, UiEvent.Drop), UiEvent.Drop, Data);
        if (wasDragging)
            Dispatch.Send(dragged, UiEvent.EndDrag, Data);
        Data.Pressed = Data.Dragged = null;
        Data.IsDragging = false;
    }

    public void Wheel(Vector2 at, Vector2 notches)
    {
        MoveTo(at);
        Data.Wheel = notches;
        Dispatch.Send(Dispatch.FindHandler(Data.Hit, UiEvent.Scroll), UiEvent.Scroll, Data);
        Data.Wheel = Vector2.Zero;
    }

    public void Leave()
    {
        Data.Hit = null;
        Hover();
    }

    public void Reset()
    {
        over.Clear();
        Data.Hit = null;
        Data.Pressed = null;
        Data.Dragged = null;
        Data.IsDragging = false;
    }

    void BeginDrag()
    {
        Data.IsDragging = true;
        if (!ReferenceEquals(Data.Pressed, Data.Dragged))
        {
            Dispatch.Send(Data.Pressed, UiEvent.Up, Data);
            Data.Pressed = null;
        }
        Dispatch.Send(Data.Dragged, UiEvent.BeginDrag, Data);
    }

    void MoveTo(Vector2 at)
    {
        Data.Delta = at - Data.Position;
        Data.Position = at;
        Data.Hit = HitTest.At(at);
        Hover();
    }

    void Hover()
    {
        left.Clear();
        left.AddRange(over);
        over.Clear();
        for (var o = Data.Hit; o != null; o = o.Parent)
            over.Add(o);
        foreach (var o in left)
            if (!over.Contains(o))
                Dispatch.Send(o, UiEvent.Exit, Data);
        // Handlers must not call this class again, but they may change the tree.
        for (var i = 0; i < over.Count; i++)
            if (!left.Contains(over[i]))
                Dispatch.Send(over[i], UiEvent.Enter, Data);
    }
}
