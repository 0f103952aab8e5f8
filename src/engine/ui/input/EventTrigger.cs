/*
 * Keeps one list of handlers for each kind of event, in an array that On and the named properties
 * share. Reading a property makes the list if it is missing, and assigning one replaces it.
 * Handles is true for each kind, so Dispatch.FindHandler climbs no further than this object while
 * the component is visible, and Dispatch.Send hands the event to OnEvent.
 */
namespace Engine;

/// <summary>
/// Handles every event of its object, even without listeners, so that none reaches the objects
/// behind it or its parents.
/// </summary>
public sealed class EventTrigger : Component, IUiHandler
{
    /// <summary>
    /// The event's number is the index, so Cancel must stay the highest kind: a higher one would be
    /// out of range.
    /// </summary>
    readonly Handlers<UiEventData>[] all = new Handlers<UiEventData>[(int)UiEvent.Cancel + 1];

    /// <summary>The handlers of that event.</summary>
    public Handlers<UiEventData> On(UiEvent kind) => all[(int)kind] ??= new();

    public Handlers<UiEventData> Enter { get => On(UiEvent.Enter); set => Set(UiEvent.Enter, value); }
    public Handlers<UiEventData> Exit { get => On(UiEvent.Exit); set => Set(UiEvent.Exit, value); }
    public Handlers<UiEventData> Down { get => On(UiEvent.Down); set => Set(UiEvent.Down, value); }
    public Handlers<UiEventData> Up { get => On(UiEvent.Up); set => Set(UiEvent.Up, value); }
    public Handlers<UiEventData> Click { get => On(UiEvent.Click); set => Set(UiEvent.Click, value); }
    public Handlers<UiEventData> ReadyToDrag { get => On(UiEvent.ReadyToDrag); set => Set(UiEvent.ReadyToDrag, value); }
    public Handlers<UiEventData> BeginDrag { get => On(UiEvent.BeginDrag); set => Set(UiEvent.BeginDrag, value); }
    public Handlers<UiEventData> Drag { get => On(UiEvent.Drag); set => Set(UiEvent.Drag, value); }
    public Handlers<UiEventData> EndDrag { get => On(UiEvent.EndDrag); set => Set(UiEvent.EndDrag, value); }
    public Handlers<UiEventData> Drop { get => On(UiEvent.Drop); set => Set(UiEvent.Drop, value); }
    public Handlers<UiEventData> Scroll { get => On(UiEvent.Scroll); set => Set(UiEvent.Scroll, value); }
    public Handlers<UiEventData> Select { get => On(UiEvent.Select); set => Set(UiEvent.Select, value); }
    public Handlers<UiEventData> UpdateSelected { get => On(UiEvent.UpdateSelected); set => Set(UiEvent.UpdateSelected, value); }
    public Handlers<UiEventData> Deselect { get => On(UiEvent.Deselect); set => Set(UiEvent.Deselect, value); }
    public Handlers<UiEventData> Move { get => On(UiEvent.Move); set => Set(UiEvent.Move, value); }
    public Handlers<UiEventData> Submit { get => On(UiEvent.Submit); set => Set(UiEvent.Submit, value); }
    public Handlers<UiEventData> Cancel { get => On(UiEvent.Cancel); set => Set(UiEvent.Cancel, value); }

    /// <summary>
    /// Replaces the whole list, so earlier listeners are lost unless the new one holds them; after
    /// null, On makes a fresh list.
    /// </summary>
    void Set(UiEvent kind, Handlers<UiEventData> handlers) => all[(int)kind] = handlers;

    bool IUiHandler.Handles(UiEvent kind) => true;

    /// <summary>
    /// Reads the slot and not On, so an event that nobody listens to allocates nothing.
    /// </summary>
    void IUiHandler.OnEvent(UiEvent kind, UiEventData data) => all[(int)kind]?.Raise(data);
}
