/// <summary>
/// Hands all pointer and key events of its object to whoever set a handler. While a control beside it takes no presses,
/// only the events that show where the pointer is come through.
/// </summary>
public class UIEventTriggerListener : Script, IUiHandler
{
    public Action<SceneObject, UiEventData> onPointerEnter, onPointerExit, onPointerDown, onPointerUp, onPointerClick;
    public Action<SceneObject, UiEventData> onInitializePotentialDrag, onBeginDrag, onDrag, onEndDrag, onDrop, onScroll;
    public Action<SceneObject, UiEventData> onDoselect, onUpdateSelected, onDeselect, onMove, onSubmit, onCancel;
    public Action<SceneObject> onClick;
    public Action<SceneObject, bool> onHover, onPress, onSelect;

    /// <summary>The control on the same object unless another one is bound.</summary>
    public Control m_selectable;

    public bool m_bHover { get; private set; }
    public bool m_bPressed { get; private set; }
    public bool m_bSelected { get; private set; }

    public bool interactable => m_selectable == null || m_selectable.Interactable;

    /// <summary>The object's listener, added when it is missing.</summary>
    public static UIEventTriggerListener Get(SceneObject go) => go.GetOrAdd<UIEventTriggerListener>();

    public void Clear()
    {
        onPointerEnter = onPointerExit = onPointerDown = onPointerUp = onPointerClick = null;
        onInitializePotentialDrag = onBeginDrag = onDrag = onEndDrag = onDrop = onScroll = null;
        onDoselect = onUpdateSelected = onDeselect = onMove = onSubmit = onCancel = null;
        onClick = null;
        onHover = onPress = onSelect = null;
    }

    protected override void OnCreate()
    {
        if (m_selectable == null)
            m_selectable = Object.Get<Control>();
    }

    bool IUiHandler.Handles(UiEvent kind) => true;

    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        if (IsForControl(kind) && !interactable)
            return;
        HandlerOf(kind)?.Invoke(Object, data);
        switch (kind)
        {
            case UiEvent.Enter: OnHover(interactable); break;
            case UiEvent.Exit: OnHover(false); break;
            case UiEvent.Down: OnPress(interactable); break;
            case UiEvent.Up: OnPress(false); break;
            case UiEvent.Select: OnSelect(interactable); break;
            case UiEvent.Deselect: OnSelect(false); break;
            case UiEvent.Click: onClick?.Invoke(Object); break;
        }
    }

    protected virtual void OnHover(bool isOver)
    {
        m_bHover = isOver;
        onHover?.Invoke(Object, isOver);
    }

    protected virtual void OnPress(bool isPressed)
    {
        m_bPressed = isPressed;
        onPress?.Invoke(Object, isPressed);
    }

    protected virtual void OnSelect(bool isSelected)
    {
        m_bSelected = isSelected;
        onSelect?.Invoke(Object, isSelected);
    }

    static bool IsForControl(UiEvent kind) =>
        kind is UiEvent.Click or UiEvent.ReadyToDrag or UiEvent.BeginDrag or UiEvent.Drag or UiEvent.Drop or UiEvent.Scroll or UiEvent.Move;

    Action<SceneObject, UiEventData> HandlerOf(UiEvent kind) => kind switch
    {
        UiEvent.Enter => onPointerEnter,
        UiEvent.Exit => onPointerExit,
        UiEvent.Down => onPointerDown,
        UiEvent.Up => onPointerUp,
        UiEvent.Click => onPointerClick,
        UiEvent.ReadyToDrag => onInitializePotentialDrag,
        UiEvent.BeginDrag => onBeginDrag,
        UiEvent.Drag => onDrag,
        UiEvent.EndDrag => onEndDrag,
        UiEvent.Drop => onDrop,
        UiEvent.Scroll => onScroll,
        UiEvent.Select => onDoselect,
        UiEvent.UpdateSelected => onUpdateSelected,
        UiEvent.Deselect => onDeselect,
        UiEvent.Move => onMove,
        UiEvent.Submit => onSubmit,
        UiEvent.Cancel => onCancel,
        _ => null,
    };
}
