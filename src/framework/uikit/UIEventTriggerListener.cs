/// <summary>
/// Forwards the pointer and key events of its object to the handlers that are set. While the object's control is not
/// interactable, clicks, drags, drops, scrolls and moves are suppressed.
/// </summary>
public class UIEventTriggerListener : Script, IUiHandler
{
    public delegate void VoidDelegate(SceneObject go);
    public delegate void BoolDelegate(SceneObject go, bool state);
    public delegate void PointerEventDataDelegate(SceneObject go, UiEventData eventData);
    public delegate void BaseEventDataDelegate(SceneObject go, UiEventData eventData);

    public PointerEventDataDelegate onPointerEnter, onPointerExit, onPointerDown, onPointerUp, onPointerClick;
    public PointerEventDataDelegate onInitializePotentialDrag, onBeginDrag, onDrag, onEndDrag, onDrop, onScroll;
    public BaseEventDataDelegate onDoselect, onUpdateSelected, onDeselect, onMove, onSubmit, onCancel;
    public VoidDelegate onClick;
    public BoolDelegate onHover, onPress, onSelect;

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
        switch (kind)
        {
            case UiEvent.Enter: OnPointerEnter(data); break;
            case UiEvent.Exit: OnPointerExit(data); break;
            case UiEvent.Down: OnPointerDown(data); break;
            case UiEvent.Up: OnPointerUp(data); break;
            case UiEvent.Click: OnPointerClick(data); break;
            case UiEvent.ReadyToDrag: OnInitializePotentialDrag(data); break;
            case UiEvent.BeginDrag: OnBeginDrag(data); break;
            case UiEvent.Drag: OnDrag(data); break;
            case UiEvent.EndDrag: OnEndDrag(data); break;
            case UiEvent.Drop: OnDrop(data); break;
            case UiEvent.Scroll: OnScroll(data); break;
            case UiEvent.Select: OnSelect(data); break;
            case UiEvent.UpdateSelected: OnUpdateSelected(data); break;
            case UiEvent.Deselect: OnDeselect(data); break;
            case UiEvent.Move: OnMove(data); break;
            case UiEvent.Submit: OnSubmit(data); break;
            case UiEvent.Cancel: OnCancel(data); break;
        }
    }

    public virtual void OnPointerEnter(UiEventData data)
    {
        onPointerEnter?.Invoke(Object, data);
        OnHover(Object, interactable);
    }

    public virtual void OnPointerExit(UiEventData data)
    {
        onPointerExit?.Invoke(Object, data);
        OnHover(Object, false);
    }

    public virtual void OnPointerDown(UiEventData data)
    {
        onPointerDown?.Invoke(Object, data);
        OnPress(Object, interactable);
    }

    public virtual void OnPointerUp(UiEventData data)
    {
        onPointerUp?.Invoke(Object, data);
        OnPress(Object, false);
    }

    public virtual void OnSelect(UiEventData data)
    {
        onDoselect?.Invoke(Object, data);
        OnSelect(Object, interactable);
    }

    public virtual void OnDeselect(UiEventData data)
    {
        onDeselect?.Invoke(Object, data);
        OnSelect(Object, false);
    }

    public virtual void OnPointerClick(UiEventData data)
    {
        if (!interactable)
            return;
        onPointerClick?.Invoke(Object, data);
        onClick?.Invoke(Object);
    }

    public virtual void OnInitializePotentialDrag(UiEventData data) => IfInteractable(onInitializePotentialDrag, data);
    public virtual void OnBeginDrag(UiEventData data) => IfInteractable(onBeginDrag, data);
    public virtual void OnDrag(UiEventData data) => IfInteractable(onDrag, data);
    public virtual void OnDrop(UiEventData data) => IfInteractable(onDrop, data);
    public virtual void OnScroll(UiEventData data) => IfInteractable(onScroll, data);
    public virtual void OnEndDrag(UiEventData data) => onEndDrag?.Invoke(Object, data);
    public virtual void OnUpdateSelected(UiEventData data) => onUpdateSelected?.Invoke(Object, data);
    public virtual void OnSubmit(UiEventData data) => onSubmit?.Invoke(Object, data);
    public virtual void OnCancel(UiEventData data) => onCancel?.Invoke(Object, data);

    public virtual void OnMove(UiEventData data)
    {
        if (interactable)
            onMove?.Invoke(Object, data);
    }

    public virtual void OnHover(SceneObject go, bool isOver)
    {
        if (!Enabled)
            return;
        m_bHover = isOver;
        onHover?.Invoke(Object, isOver);
    }

    public virtual void OnPress(SceneObject go, bool isPressed)
    {
        if (!Enabled)
            return;
        m_bPressed = isPressed;
        onPress?.Invoke(Object, isPressed);
    }

    public virtual void OnSelect(SceneObject go, bool isSelected)
    {
        if (!Enabled)
            return;
        m_bSelected = isSelected;
        onSelect?.Invoke(Object, isSelected);
    }

    void IfInteractable(PointerEventDataDelegate handler, UiEventData data)
    {
        if (interactable)
            handler?.Invoke(Object, data);
    }
}
