namespace Engine;

/// <summary>What clip players and state machines share: clips that move the objects below them.</summary>
public abstract class PosePlayer : Component, IPlayer
{
    readonly Dictionary<Clip, ClipPose> poses = new(ReferenceEqualityComparer.Instance);

    /// <summary>The state of the objects before this player moved them, recorded when the player is created.</summary>
    public RestPose Rest { get; set; }

    int IPlayer.RosterIndex { get; set; } = -1;

    void IPlayer.Play(float seconds) => Step(seconds);

    private protected abstract void Step(float seconds);

    internal abstract IEnumerable<Clip> AllClips { get; }

    protected override void OnCreate() => Bind();

    /// <summary>Looks up the objects that the clips animate, and records their rest pose.</summary>
    private protected void Bind()
    {
        foreach (var clip in AllClips)
            PoseOf(clip);
    }

    protected override void OnShow() => Players.Add(this);

    protected override void OnHide() => Players.Remove(this);

    private protected ClipPose PoseOf(Clip clip)
    {
        if (!poses.TryGetValue(clip, out var pose))
            poses[clip] = pose = new ClipPose(Object, clip, Rest ??= new RestPose());
        return pose;
    }

    /// <summary>
    /// Calls the events that a playhead passed, from index <paramref name="from"/> on, on this object's scripts.
    /// False when one of them made this player play something else.
    /// </summary>
    private protected bool RaiseEvents(int from, Playhead head)
    {
        var passed = Playhead.Passed;
        var generation = head.Generation;
        for (var i = from; i < passed.Count && head.Generation == generation; i++)
        {
            if (passed[i] is not { IsWanted: true } e)
                continue;
            if (!Object.Call(e.Name, e.Text ?? head.Name))
                Log.Error($"{Object.Path}: no script has the operation '{e.Name}' that clip {head.Name} calls");
        }
        passed.RemoveRange(from, passed.Count - from);
        return head.Generation == generation;
    }
}
