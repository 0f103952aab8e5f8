namespace Engine;

/// <summary>An animation that a skeleton plays, or will.</summary>
public sealed class SkeletonEntry
{
    internal SkeletonEntry(string name, SkeletonData.Animation animation, bool loops, float delay)
    {
        Animation = name;
        Source = animation;
        Delay = delay;
        // A missing animation ends at once, so that code waiting for its end goes on.
        Head = new Playhead(animation?.Clip ?? new Clip([], [], 0)) { Wrap = Wrap.Hold };
        if (loops && animation != null)
            Head.Wrap = animation.Clip.Wrap == Wrap.PingPong ? Wrap.PingPong : Wrap.Loop;
    }

    internal readonly SkeletonData.Animation Source;
    internal readonly Playhead Head;
    internal readonly float Delay;
    /// <summary>Seconds since it began.</summary>
    internal float Age;

    public string Animation { get; }
    public bool Loops => Head.Wrap != Wrap.Hold;
    public float Length => Head.Length;
    public float Time { get => Head.Time; set => Head.Time = value; }

    /// <summary>Whether the animation has played to its end; a looping one never has.</summary>
    public bool IsOver => Head.IsOver;

    /// <summary>Called each time the animation reaches its end.</summary>
    public Action<SkeletonEntry> Completed;

    /// <summary>Called at each event of the animation.</summary>
    public Action<SkeletonEntry, ClipEvent> Event;

    /// <summary>Called when the animation is no longer the current one.</summary>
    public Action<SkeletonEntry> Gone;
}
