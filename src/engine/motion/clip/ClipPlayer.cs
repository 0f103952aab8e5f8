namespace Engine;

/// <summary>
/// Plays clips from a list on the objects below it, one at a time. In a layout a clip may stand inside it:
/// <c>&lt;with&gt;&lt;ClipPlayer&gt;&lt;pop-in delay="0.2" /&gt;&lt;/ClipPlayer&gt;&lt;/with&gt;</c>.
/// </summary>
public sealed class ClipPlayer : PosePlayer, IReadsContent
{
    Playhead[] states = [];
    Playhead current;
    ClipPose lastPose;

    public List<Clip> Clips { get; set; } = [];

    /// <summary>Plays the first clip each time it is shown.</summary>
    public bool PlayOnShow { get; set; } = true;

    /// <summary>Whether a clip runs; one that was played once and is over does not.</summary>
    public bool IsPlaying => current != null;

    /// <summary>The clip that runs, or null.</summary>
    public Playhead Current => current;

    /// <summary>The time, speed and wrap mode of each clip; null when there is none.</summary>
    public Playhead this[int index]
    {
        get
        {
            if (index < 0 || index >= Clips.Count)
                return null;
            if (states.Length < Clips.Count)
                Array.Resize(ref states, Clips.Count);
            if (states[index]?.Clip != Clips[index])
                states[index] = new Playhead(Clips[index]);
            return states[index];
        }
    }

    public Playhead this[string clip] => this[Clips.FindIndex(c => c.Name == clip)];

    public bool Has(string clip) => Clips.Exists(c => c.Name == clip);

    /// <summary>Plays from the start and applies the first pose at once. On a hidden object it starts when that is shown.</summary>
    public Playhead Play([ContentName("clip")] string clip) => Play(LogIfMissing(this[clip], clip));

    public Playhead Play(int index = 0) => Play(this[index]);

    /// <summary>Stops the running clip. The objects keep their current pose.</summary>
    public void Stop()
    {
        current?.Abandon();
        current = null;
    }

    /// <summary>Applies the running clip's pose at once, for code that has set its time.</summary>
    public void Sample()
    {
        if (current != null)
            PoseOf(current.Clip).Apply(current.Time);
    }

    Playhead Play(Playhead state)
    {
        Stop();
        if (state != null)
            Start(state, 0);
        return state;
    }

    void Start(Playhead state, float time)
    {
        current = state;
        state.Time = time;
        lastPose?.Release();
        lastPose = PoseOf(state.Clip);
        lastPose.Bind();
        if (IsActive)
            Sample();
    }

    Playhead LogIfMissing(Playhead state, string clip)
    {
        if (state == null)
            Log.Error($"{Object.Path} has no clip '{clip}'");
        return state;
    }

    internal override IEnumerable<Clip> AllClips => Clips;

    void IReadsContent.ReadContent(Node node, ILinks links)
    {
        var clip = new Node("clip") { File = node.File, Line = node.Line };
        clip.Children.AddRange(node.Children);
        Clips.Add(ClipReader.Read(clip, links));
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (IsPlaying)
            Start(current, current.Time);
        else if (PlayOnShow && Clips.Count > 0)
            Play();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Stop();
    }

    private protected override void Step(float seconds)
    {
        if (current is not { } state)
            return;
        var passed = Playhead.Passed.Count;
        state.Step(seconds);
        Sample();
        if (RaiseEvents(passed, state) && state.IsOver && state.Wrap != Wrap.Hold)
            Stop();
    }
}
