namespace Engine;

/// <summary>
/// Plays the states of a controller on the objects below it. Each showing, and each switching on, starts it afresh: everything
/// is put back, then the entry state begins, or whichever was played meanwhile.
/// </summary>
public sealed class StateMachine : PosePlayer
{
    sealed class Layer(Controller.Layer states)
    {
        public readonly Controller.Layer States = states;
        public readonly Playhead[] Heads = [.. states.States.Select(s => new Playhead(s.Clip))];
        public int Current = -1;
        /// <summary>Played while nobody could see it.</summary>
        public bool Waits;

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

    /// <summary>Of all layers; 0 stands still, below 0 runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The name of the state that plays, or was the last to; null before the first.</summary>
    public string StateOf(int layer = 0) => At(layer)?.State?.Name;

    /// <summary>Where it is in lengths of its clip; it may be set.</summary>
    public Playhead HeadOf(int layer = 0) => At(layer)?.Head;

    public bool Has(string state, int layer = 0) => At(layer) is { } at && Index(at, state) >= 0;

    /// <summary>
    /// Begins a state, a running one too, at a part of its length, and shows that at once. On a hidden object it waits for the
    /// showing. A name that the controller doesn't have is an error in the log, and changes nothing.
    /// </summary>
    public void Play([ContentName("clip")] string state, int layer = 0, float part = 0)
    {
        if (At(layer) is not { } at || Index(at, state) is not (>= 0 and var index))
        {
            Log.Error($"{Object.Path} has no state '{state}'");
            return;
        }
        Start(at, index, part);
        at.Waits = !IsActive || !Object.ActiveInTree;
    }

    /// <summary>Stays set until a transition uses it or it is reset.</summary>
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

    public bool GetBool([ContentName("switch")] string name) => switches.Contains(name);

    /// <summary>Goes on by so many seconds at once; with 0 it only shows where it stands.</summary>
    public void Evaluate(float seconds = 0)
    {
        foreach (var layer in Layers)
        {
            if (layer.Head is not { } head)
                continue;
            head.Follow();
            if (seconds != 0)
                Step(layer, seconds * Speed);
            else
                PoseOf(head.Clip).Apply(head.Time);
        }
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
            layer.Head?.Leave();
    }

    void Begin()
    {
        Bind();
        Rest?.Apply();
        foreach (var layer in Layers)
        {
            if (layer.Waits)
                Start(layer, layer.Current, layer.Head.Part);
            else
                Start(layer, Array.IndexOf(layer.States.States, layer.States.Entry), 0);
            layer.Waits = false;
        }
    }

    void Start(Layer layer, int state, float part)
    {
        layer.Head?.Leave();
        Release(layer);
        layer.Current = state;
        layer.Head.Part = part;
        var pose = PoseOf(layer.Head.Clip);
        pose.Tie();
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
        Follow(layer, false, 0);
        if (layer.Head is not { } head)
            return;
        var wasOver = head.IsOver;
        var passed = Playhead.Passed.Count;
        var left = head.Step(seconds);
        var ended = wasOver || Playhead.Passed.IndexOf(null, passed) >= 0;
        if (!wasOver || head.Wrap == Wrap.Hold)
            PoseOf(head.Clip).Apply(head.Time);
        if (Tell(passed, head) && ended)
            Follow(layer, true, left);
    }

    /// <summary>Takes the first transition whose condition holds.</summary>
    void Follow(Layer layer, bool atEnd, float left)
    {
        if (layer.State is not { } state)
            return;
        foreach (var way in state.Ways)
        {
            if (way.AtEnd != atEnd
                || (way.Trigger != null && !triggers.Contains(way.Trigger))
                || (way.If != null && !switches.Contains(way.If))
                || (way.Unless != null && switches.Contains(way.Unless)))
                continue;
            if (way.Trigger != null)
                triggers.Remove(way.Trigger);
            // Running backwards, a state begins at its end.
            Start(layer, Array.IndexOf(layer.States.States, way.To), (left != 0 ? left : Speed) < 0 ? 1 : 0);
            if (!atEnd)
                return;
            layer.Head.Follow();
            // A clip without length that leads to itself would never let go.
            if (layer.Head.Length > 0)
                Step(layer, left);
            return;
        }
    }
}
