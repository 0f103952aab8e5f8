namespace Engine;

/// <summary>A switch. In a group, switching one on switches the others off.</summary>
public sealed class Toggle : Control
{
    bool isOn;

    public Toggle()
    {
        PressedScale = 0.96f;
        PressedTint = new Color(0.85f, 0.85f, 0.85f);
    }

    /// <summary>An object that is shown while the toggle is on.</summary>
    public SceneObject OnMark { get; set { field = value; ShowMarks(); } }

    /// <summary>An object that is shown while the toggle is off.</summary>
    public SceneObject OffMark { get; set { field = value; ShowMarks(); } }

    public ToggleGroup Group
    {
        get;
        set
        {
            if (field != null)
                field.Members.Remove(this);
            field = value;
            if (value != null)
                value.Members.Add(this);
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            ShowMarks();
            if (Object.IsBeingBuilt)
                return;
            if (value && Group != null)
                Group.Choose(this);
            Changed.Raise(value);
        }
    }

    /// <summary>Raised when the value has changed, also by code.</summary>
    public Handlers<bool> Changed { get; set; } = new();

    public override void OnEvent(UiEvent kind, UiEventData data)
    {
        base.OnEvent(kind, data);
        if (kind == UiEvent.Click && Interactable && !(isOn && Group != null && !Group.AllowsNone))
            IsOn = !isOn;
    }

    protected override void OnShow()
    {
        base.OnShow();
        ShowMarks();
        if (isOn && Group != null)
            Group.Choose(this);
    }

    protected override void OnDestroy() => Group = null;

    void ShowMarks()
    {
        if (OnMark != null)
            OnMark.Active = isOn;
        if (OffMark != null)
            OffMark.Active = !isOn;
    }
}
