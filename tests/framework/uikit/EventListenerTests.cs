namespace Framework.Tests.UiKit;

public sealed class EventListenerTests : IDisposable
{
    public void Dispose() => Loop.End();

    [Theory]
    [InlineData(true, "Enter hover:True Exit hover:False Down press:True Up press:False Click click ReadyToDrag BeginDrag Drag EndDrag Drop Scroll Select select:True UpdateSelected Deselect select:False Move Submit Cancel")]
    [InlineData(false, "Enter hover:False Exit hover:False Down press:False Up press:False EndDrag Select select:False UpdateSelected Deselect select:False Submit Cancel")]
    public void EachEventReachesItsHandler(bool interactable, string expected)
    {
        var o = new SceneObject("button");
        o.Add<Button>().Interactable = interactable;
        var listener = UIEventTriggerListener.Get(o);
        Assert.Same(listener, UIEventTriggerListener.Get(o));
        var heard = new List<string>();
        listener.onPointerEnter = Hear("Enter");
        listener.onPointerExit = Hear("Exit");
        listener.onPointerDown = Hear("Down");
        listener.onPointerUp = Hear("Up");
        listener.onPointerClick = Hear("Click");
        listener.onInitializePotentialDrag = Hear("ReadyToDrag");
        listener.onBeginDrag = Hear("BeginDrag");
        listener.onDrag = Hear("Drag");
        listener.onEndDrag = Hear("EndDrag");
        listener.onDrop = Hear("Drop");
        listener.onScroll = Hear("Scroll");
        listener.onDoselect = Hear("Select");
        listener.onUpdateSelected = Hear("UpdateSelected");
        listener.onDeselect = Hear("Deselect");
        listener.onMove = Hear("Move");
        listener.onSubmit = Hear("Submit");
        listener.onCancel = Hear("Cancel");
        listener.onClick = _ => heard.Add("click");
        listener.onHover = (_, on) => heard.Add($"hover:{on}");
        listener.onPress = (_, on) => heard.Add($"press:{on}");
        listener.onSelect = (_, on) => heard.Add($"select:{on}");

        foreach (var kind in Enum.GetValues<UiEvent>())
            ((IUiHandler)listener).OnEvent(kind, new UiEventData());
        Assert.Equal(expected, string.Join(" ", heard));

        ((IUiHandler)listener).OnEvent(UiEvent.Down, new UiEventData());
        heard.Clear();
        listener.Clear();
        Assert.Equal(interactable, listener.m_bPressed);
        foreach (var kind in Enum.GetValues<UiEvent>())
            ((IUiHandler)listener).OnEvent(kind, new UiEventData());
        Assert.Empty(heard);

        Action<SceneObject, UiEventData> Hear(string name) => (go, _) => heard.Add(go == o ? name : "stranger");
    }
}
