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
    // Its OnCreate has ended: whatever that switched, OnShow comes after it.
    bool ready;
    internal bool Created, Started, Visible;
    internal int FramePlace = -1, FrameEndPlace = -1, StartPlace = -1, FocusPlace = -1;
    internal readonly Hooks Hooks;

    protected Component() => Hooks = Hooks.Of(GetType());

    /// <summary>The object that this is a piece of.</summary>
    public SceneObject Object { get; internal set; }

    /// <summary>Switched on by itself; what counts is this and the object being shown.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || destroyed)
                return;
            enabled = value;
            Follow();
        }
    }

    /// <summary>Enabled, on a shown object, and created.</summary>
    [Runtime] public bool IsActive => Visible;

    protected virtual void OnCreate() { }
    protected virtual void OnShow() { }
    protected virtual void OnStart() { }
    protected virtual void OnFrame() { }
    protected virtual void OnFrameEnd() { }
    protected virtual void OnHide() { }
    protected virtual void OnDestroy() { }

    /// <summary>False when the app is minimised or hidden, true when it is back; may repeat.</summary>
    protected virtual void OnFocus(bool focused) { }

    /// <summary>Goes at the end of the frame; until then it works on.</summary>
    public void Destroy() => Loop.DestroyLater(this);

    public void DestroyNow()
    {
        if (destroyed)
            return;
        Object.Forget(this);
        End();
    }

    public static bool operator ==(Component a, Component b) => ReferenceEquals(a, b) || (IsGone(a) && IsGone(b));
    public static bool operator !=(Component a, Component b) => !(a == b);
    public override bool Equals(object other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    static bool IsGone(Component c) => c is null || c.destroyed;

    /// <summary>The object became shown, or this was just added to a shown one.</summary>
    internal void Wake()
    {
        if (destroyed)
            return;
        if (!Created)
        {
            Created = true;
            if (Hooks.Focus)
                Loop.Focused.Add(this);
            Run(Hook.Create);
            ready = true;
        }
        Follow();
    }

    void Follow()
    {
        var shown = enabled && Object.ActiveInTree;
        if (ready && !destroyed && Visible != shown)
            Turn(shown);
    }

    internal void Sleep()
    {
        if (Visible)
            Turn(false);
        Hidden();
    }

    /// <summary>The object was hidden, which ends more than switching this component off does.</summary>
    private protected virtual void Hidden() { }

    /// <summary>Everything that ends with the component, after its object let go of it.</summary>
    internal void End()
    {
        if (destroyed)
            return;
        if (Visible)
            Turn(false);
        Hidden();
        if (Created)
        {
            // Once, even when it destroys itself in there.
            Created = false;
            Run(Hook.Destroy);
        }
        Loop.Focused.Remove(this);
        Ended();
        destroyed = true;
    }

    private protected virtual void Ended() { }

    void Turn(bool on)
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
