namespace Engine;

/// <summary>
/// A piece of a scene object. All hooks may fail: the exception is logged and the frame goes on.
/// Order: bound fields are set, OnCreate, OnShow, and from the next frame OnStart, OnFrame, OnFrameEnd.
/// A destroyed component equals null, so compare with == and never with ?. or ??.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    bool destroyed;
    // OnCreate has returned. OnShow waits for that, even if OnCreate switches the component or its object on.
    bool ready;
    internal bool Created, Started, Visible;
    internal int FrameIndex = -1, FrameEndIndex = -1, StartIndex = -1, FocusIndex = -1;
    internal readonly Hooks Hooks;

    protected Component() => Hooks = Hooks.Of(GetType());

    /// <summary>The object that owns this component.</summary>
    public SceneObject Object { get; internal set; }

    /// <summary>The component's own switch; it runs only while this is on and its object is shown.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || destroyed)
                return;
            enabled = value;
            UpdateVisible();
        }
    }

    /// <summary>Whether the component is created, enabled and on a shown object.</summary>
    [Runtime] public bool IsActive => Visible;

    protected virtual void OnCreate() { }
    protected virtual void OnShow() { }
    protected virtual void OnStart() { }
    protected virtual void OnFrame() { }
    protected virtual void OnFrameEnd() { }
    protected virtual void OnHide() { }
    protected virtual void OnDestroy() { }

    /// <summary>
    /// Called with false when the app is minimised or hidden, and with true when it is back. The same value may be repeated.
    /// A component that is created meanwhile gets the false right after OnCreate.
    /// </summary>
    protected virtual void OnFocus(bool focused) { }

    /// <summary>Destroys the component at the end of the frame; until then it keeps working.</summary>
    public void Destroy() => Loop.DestroyLater(this);

    public void DestroyNow()
    {
        if (destroyed)
            return;
        Object.RemoveComponent(this);
        End();
    }

    public static bool operator ==(Component a, Component b) => ReferenceEquals(a, b) || (IsGone(a) && IsGone(b));
    public static bool operator !=(Component a, Component b) => !(a == b);
    public override bool Equals(object other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    static bool IsGone(Component c) => c is null || c.destroyed;

    /// <summary>Called when the object is shown, and when the component is added to a shown object.</summary>
    internal void Activate()
    {
        if (destroyed)
            return;
        if (!Created)
        {
            Created = true;
            if (Hooks.Focus)
                Loop.Focused.Add(this);
            Run(Hook.Create);
            if (Hooks.Focus && Loop.IsAway)
                Run(Hook.FocusLost);
            ready = true;
        }
        UpdateVisible();
    }

    void UpdateVisible()
    {
        var shown = enabled && Object.ActiveInTree;
        if (ready && !destroyed && Visible != shown)
            SetVisible(shown);
    }

    internal void Deactivate()
    {
        if (Visible)
            SetVisible(false);
        OnObjectHidden();
    }

    /// <summary>Called when the object is hidden, but not when only this component is disabled.</summary>
    private protected virtual void OnObjectHidden() { }

    /// <summary>Runs OnHide and OnDestroy and marks the component as destroyed.</summary>
    internal void End()
    {
        if (destroyed)
            return;
        if (Visible)
            SetVisible(false);
        OnObjectHidden();
        if (Created)
        {
            // Cleared first, in case OnDestroy destroys the component again.
            Created = false;
            Run(Hook.Destroy);
        }
        Loop.Focused.Remove(this);
        OnEnded();
        destroyed = true;
    }

    private protected virtual void OnEnded() { }

    void SetVisible(bool on)
    {
        Visible = on;
        if (on)
        {
            if (Started)
                JoinFrames();
            else
                Loop.Starting.Add(this);
            Run(Hook.Show);
            return;
        }
        Loop.Starting.Remove(this);
        Loop.Frames.Remove(this);
        Loop.FrameEnds.Remove(this);
        Run(Hook.Hide);
    }

    internal void Start()
    {
        Started = true;
        Run(Hook.Start);
        if (Visible)
            JoinFrames();
    }

    void JoinFrames()
    {
        if (Hooks.Frame)
            Loop.Frames.Add(this);
        if (Hooks.FrameEnd)
            Loop.FrameEnds.Add(this);
    }

    internal void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Create: OnCreate(); break;
                case Hook.Show: OnShow(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Frame: OnFrame(); break;
                case Hook.FrameEnd: OnFrameEnd(); break;
                case Hook.Hide: OnHide(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.FocusLost: OnFocus(false); break;
                case Hook.FocusGained: OnFocus(true); break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
