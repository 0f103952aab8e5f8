using System.Numerics;

namespace Engine;

/// <summary>
/// Who gets what the pointer does. A press climbs from the graphic that was hit to the nearest object that handles presses,
/// a drag to the nearest that handles drags; both stay with them wherever the pointer goes.
/// A click needs the release on the pressed object, and is lost once another object took the drag.
/// </summary>
sealed class Pointer
{
    // What the pointer is over, from the object that was hit up to the top.
    readonly List<SceneObject> over = [], left = [];

    public UiEventData Data { get; } = new();

    public void Press(Vector2 at)
    {
        Go(at);
        Data.PressPosition = at;
        Data.IsDragging = Data.DragsAtOnce = false;
        Selection.Select(Dispatch.Climb(Data.Hit, UiEvent.Select), Data);
        Data.Pressed = Dispatch.Climb(Data.Hit, UiEvent.Down);
        Data.Dragged = Dispatch.Climb(Data.Hit, UiEvent.Drag);
        Dispatch.Send(Data.Pressed, UiEvent.Down, Data);
        Dispatch.Send(Data.Dragged, UiEvent.ReadyToDrag, Data);
    }

    public void Move(Vector2 at)
    {
        Go(at);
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
        End(HitTest.At(at));
    }

    /// <summary>The system took the pointer away in the middle of a press, which then is no click.</summary>
    public void LetGo() => End(null);

    void End(SceneObject hit)
    {
        Data.Delta = Vector2.Zero;
        Data.Hit = hit;
        var (pressed, dragged, wasDragging) = (Data.Pressed, Data.Dragged, Data.IsDragging);
        Dispatch.Send(pressed, UiEvent.Up, Data);
        if (pressed != null && Dispatch.IsIn(Data.Hit, pressed))
            Dispatch.Send(pressed, UiEvent.Click, Data);
        else if (wasDragging)
            Dispatch.Send(Dispatch.Climb(Data.Hit, UiEvent.Drop), UiEvent.Drop, Data);
        if (wasDragging)
            Dispatch.Send(dragged, UiEvent.EndDrag, Data);
        Data.Pressed = Data.Dragged = null;
        Data.IsDragging = false;
    }

    public void Wheel(Vector2 at, Vector2 notches)
    {
        Go(at);
        Data.Wheel = notches;
        Dispatch.Send(Dispatch.Climb(Data.Hit, UiEvent.Scroll), UiEvent.Scroll, Data);
        Data.Wheel = Vector2.Zero;
    }

    public void Leave()
    {
        Data.Hit = null;
        Hover();
    }

    public void Forget()
    {
        over.Clear();
        (Data.Hit, Data.Pressed, Data.Dragged, Data.IsDragging) = (null, null, null, false);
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

    void Go(Vector2 at)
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
        // Handlers may not call back into here, but they may change the tree.
        for (var i = 0; i < over.Count; i++)
            if (!left.Contains(over[i]))
                Dispatch.Send(over[i], UiEvent.Enter, Data);
    }
}
