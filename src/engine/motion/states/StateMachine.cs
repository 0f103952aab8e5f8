namespace Engine;

/// <summary>
/// Plays the states of a controller on the objects below it. Each time it is shown or enabled, it restores the rest pose and starts
/// at the entry state, or at the state that was set while it was hidden.
/// </summary>
public sealed class StateMachine : PosePlayer
{
    sealed class Layer(Controller.Layer states)
    {
        public readonly Controller.Layer States = states;
        public readonly Playhead[] Heads = [.. states.States.Select(s => new Playhead(s.Clip))];
        public int Current = -1;
        /// <summary>A state was set while the object was hidden; it starts when the object is shown.</summary>
        public bool IsPending;

        public Controller.State State => Current < 0 ? null : States.States[Current];
        public Playhead Head => Current < 0 ? null : Heads[Current];
    }

    readonly HashSet<string> triggers = [], switches = [];
    Layer[] layers;

    public Controller Controller
    {
        get;
        set
        {
            field = value;
            foreach (var layer in layers ?? [])
                Release(layer);
            layers = null;
            if (IsActive)
                Begin();
        }
    }

    /// <summary>The speed of all layers; 0 stands still, below 0 runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The name of the layer's current or last state; null before the first.</summary>
    public string StateOf(int layer = 0) => At(layer)?.State?.Name;

    /// <summary>The playhead of a layer's current state; its time may be set.</summary>
    public Playhead HeadOf(int layer = 0) => At(layer)?.Head;

    /// <summary>
    /// Starts or restarts a state at a normalised time and applies its pose at once. On a hidden object it starts when that is
    /// shown. A name that the controller doesn't have is an error in the log, and changes nothing.
    /// </summary>
    public void Play([ContentName("clip")] string state, int layer = 0, float part = 0)
    {
        if (At(layer) is not { } at || Index(at, state) is not (>= 0 and var index))
        {
            Log.Error($"{Object.Path} has no state '{state}'");
            return;
        }
        Start(at, index, part);
        at.IsPending = !IsActive || !Object.ActiveInTree;
    }

    /// <summary>Sets a trigger, which stays set until a transition uses it or it is reset.</summary>
    public void SetTrigger([ContentName("trigger")] string trigger)
    {
        CheckCondition(trigger);
        triggers.Add(trigger);
    }

    public void ResetTrigger([ContentName("trigger")] string trigger) => triggers.Remove(trigger);

    public void SetBool([ContentName("switch")] string name, bool on)
    {
        CheckCondition(name);
        if (on)
            switches.Add(name);
        else
            switches.Remove(name);
    }

    void CheckCondition(string name)
    {
        if (Controller != null && !Controller.Conditions.Contains(name))
            Log.Error($"{Object.Path}: no transition of {Controller.Name} asks for '{name}'");
    }

    Layer[] Layers => layers ??= Controller == null ? [] : [.. Controller.Layers.Select(l => new Layer(l))];

    Layer At(int layer) => layer >= 0 && layer < Layers.Length ? layers[layer] : null;

    static int Index(Layer layer, string state) => Array.FindIndex(layer.States.States, s => s.Name == state);

    internal override IEnumerable<Clip> AllClips => Controller == null ? [] : Controller.Clips;

    protected override void OnShow()
    {
        base.OnShow();
        Begin();
    }

    protected override void OnHide()
    {
        base.OnHide();
        foreach (var layer in Layers)
            layer.Head?.Abandon();
    }

    void Begin()
    {
        Bind();
        Rest?.Apply();
        foreach (var layer in Layers)
        {
            if (layer.IsPending)
                Start(layer, layer.Current, layer.Head.Part);
            else
                Start(layer, Array.IndexOf(layer.States.States, layer.States.Entry), 0);
            layer.IsPending = false;
        }
    }

    void Start(Layer layer, int state, float part)
    {
        layer.Head?.Abandon();
        Release(layer);
        layer.Current = state;
        layer.Head.Part = part;
        var pose = PoseOf(layer.Head.Clip);
        pose.Bind();
        if (IsActive)
            pose.Apply(layer.Head.Time);
    }

    void Release(Layer layer)
    {
        if (layer.Head is { } head)
            PoseOf(head.Clip).Release();
    }

    private protected override void Step(float seconds)
    {
        // A called script may hide the object or exchange the controller.
        var all = Layers;
        for (var i = 0; i < all.Length && IsActive && all == layers && Speed != 0; i++)
            Step(all[i], seconds * Speed);
    }

    void Step(Layer layer, float seconds)
    {
        TakeTransition(layer, false, 0);
        if (layer.Head is not { } head)
            return;
        var wasOver = head.IsOver;
        var passed = Playhead.Passed.Count;
        var left = head.Step(seconds);
        var ended = wasOver || Playhead.Passed.IndexOf(null, passed) >= 0;
        if (!wasOver || head.Wrap == Wrap.Hold)
            PoseOf(head.Clip).Apply(head.Time);
        // In a long frame the clip may end right after an event that has set a trigger. The trigger comes first, as in short frames.
        if (RaiseEvents(passed, head) && ended && !TakeTransition(layer, false, 0))
            TakeTransition(layer, true, left);
    }

    /// <summary>Takes the first transition whose condition holds; false when there is none.</summary>
    bool TakeTransition(Layer layer, bool atEnd, float left)
    {
        if (layer.State is not { } state)
            return false;
        foreach (var transition in state.Transitions)
        {
            if (transition.AtEnd != atEnd
                || (transition.Trigger != null && !triggers.Contains(transition.Trigger))
                || (transition.If != null && !switches.Contains(transition.If))
                || (transition.Unless != null && switches.Contains(transition.Unless)))
                continue;
            if (transition.Trigger != null)
                triggers.Remove(transition.Trigger);
            // Running backwards, a state begins at its end.
            var isBackwards = (left != 0 ? left : Speed) < 0;
            Start(layer, Array.IndexOf(layer.States.States, transition.To), isBackwards ? 1 : 0);
            if (!atEnd)
                return true;
            layer.Head.AdvanceThisFrame();
            // A clip of length 0 that leads to itself would recurse forever.
            if (layer.Head.Length > 0)
                Step(layer, left);
            return true;
        }
        return false;
    }
}
