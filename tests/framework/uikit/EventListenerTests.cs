/*
 * Sends every UiEvent value to a UIEventTriggerListener and compares the order in which its
 * handlers are heard. Each handler adds a word to one list, so the joined text shows which
 * handlers ran, in which order, and with which flag. The same events are then sent again after
 * Clear to show that no handler is left.
 */
namespace Framework.Tests.UiKit;

public sealed class EventListenerTests : IDisposable
{
    public void Dispose() => Loop.End();

    /// <summary>
    /// A button that is not interactable drops clicks, scrolling, moves, drops and all drag events
    /// but the end of a drag. Hover, press and select handlers still run, but their flag is always
    /// False.
    /// </summary>
    [Theory]
    [InlineData(true,
        "Enter hover:True Exit hover:False Down press:True Up press:False Click click ReadyToDrag BeginDrag Drag EndDrag Drop Scroll "
        + "Select select:True UpdateSelected Deselect select:False Move Submit Cancel")]
    [InlineData(false,
        "Enter hover:False Exit hover:False Down press:False Up press:False EndDrag "
        + "Select select:False UpdateSelected Deselect select:False Submit Cancel")]
    public void EachEventReachesItsHandler(bool interactable, string expected)
    {
        var o = new SceneObject("button");
        o.Add<Button>().Interactable = interactable;
        var listener = UIEventTriggerListener.Get(o);
        // A second Get returns the listener already on the object, so handlers set through either
        // call end up in one place.
        Assert.Same(listener, UIEventTriggerListener.Get(o));
        var heard = new List<string>();
        listener.onPointerEnter = (go, _) => Note(go, "Enter");
        listener.onPointerExit = (go, _) => Note(go, "Exit");
        listener.onPointerDown = (go, _) => Note(go, "Down");
        listener.onPointerUp = (go, _) => Note(go, "Up");
        listener.onPointerClick = (go, _) => Note(go, "Click");
        listener.onInitializePotentialDrag = (go, _) => Note(go, "ReadyToDrag");
        listener.onBeginDrag = (go, _) => Note(go, "BeginDrag");
        listener.onDrag = (go, _) => Note(go, "Drag");
        listener.onEndDrag = (go, _) => Note(go, "EndDrag");
        listener.onDrop = (go, _) => Note(go, "Drop");
        listener.onScroll = (go, _) => Note(go, "Scroll");
        listener.onDoselect = (go, _) => Note(go, "Select");
        listener.onUpdateSelected = (go, _) => Note(go, "UpdateSelected");
        listener.onDeselect = (go, _) => Note(go, "Deselect");
        listener.onMove = (go, _) => Note(go, "Move");
        listener.onSubmit = (go, _) => Note(go, "Submit");
        listener.onCancel = (go, _) => Note(go, "Cancel");
        listener.onClick = _ => heard.Add("click");
        listener.onHover = (_, on) => heard.Add($"hover:{on}");
        listener.onPress = (_, on) => heard.Add($"press:{on}");
        listener.onSelect = (_, on) => heard.Add($"select:{on}");

        // Enum.GetValues goes by numeric value, so the expected text follows the values of
        // UiEvent. Changing them changes the order heard here.
        foreach (var kind in Enum.GetValues<UiEvent>())
            ((IUiHandler)listener).OnEvent(kind, new UiEventData());
        Assert.Equal(expected, string.Join(" ", heard));

        ((IUiHandler)listener).OnEvent(UiEvent.Down, new UiEventData());
        heard.Clear();
        listener.Clear();
        // Clear removes the handlers but not the pressed state, which the Down event above sets
        // only on an interactable button.
        Assert.Equal(interactable, listener.m_bPressed);
        foreach (var kind in Enum.GetValues<UiEvent>())
            ((IUiHandler)listener).OnEvent(kind, new UiEventData());
        Assert.Empty(heard);

        // Checks that the handler is given the object the listener sits on.
        void Note(SceneObject go, string name) => heard.Add(go == o ? name : "wrong object");
    }
}
