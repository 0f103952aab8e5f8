/// <summary>
/// Base of scripts that move their object by the states of a controller, each named after its clip; whatever is missing does nothing.
/// A derived script must call the register method first, in its <c>OnCreate</c>.
/// </summary>
public abstract class KxAnimator : Script
{
    public StateMachine animator { get; protected set; }

    public IReadOnlyList<Clip> animationClip { get; protected set; } = [];

    protected virtual void RegisterAnimator()
    {
        animator = Object.Get<StateMachine>();
        animationClip = animator == null || animator.Controller == null ? [] : animator.Controller.Clips;
    }

    /// <summary>
    /// Calls an operation of the object's scripts whenever the clip comes to that second, or to its end for 0 or less.
    /// It is given the text, or the clip's name without one.
    /// </summary>
    protected virtual void RegisterAnimationEvent(int clipIndex, [ContentName("operation")] string functionName,
        float time, string stringParameter) =>
        ClipAt(clipIndex)?.AddEvent(this, functionName, time, stringParameter);

    protected virtual void RegisterAnimationEvent([ContentName("clip")] string name, [ContentName("operation")] string functionName,
        float time, string stringParameter) =>
        ClipOf(name)?.AddEvent(this, functionName, time, stringParameter);

    /// <summary>Starts a state at a fraction of its length and applies the pose at once.</summary>
    public virtual void Play(int clipIndex, int layer, float normalizedTime) => Play(ClipAt(clipIndex), layer, normalizedTime, 1);

    public virtual void Play([ContentName("clip")] string name, int layer, float normalizedTime) =>
        Play(ClipOf(name), layer, normalizedTime, 1);

    /// <summary>Plays a state backwards from its end.</summary>
    public virtual void Revert(int clipIndex, int layer) => Play(ClipAt(clipIndex), layer, 1, -1);

    public virtual void Revert([ContentName("clip")] string name, int layer) => Play(ClipOf(name), layer, 1, -1);

    /// <summary>Override to get the events registered under this name.</summary>
    public virtual void AnimationEvent(string parameter) { }

    protected override void OnDestroy()
    {
        foreach (var clip in animationClip)
            clip.RemoveEvents(this);
    }

    void Play(Clip clip, int layer, float part, float speed)
    {
        if (clip == null || animator == null)
            return;
        animator.Speed = speed;
        animator.Play(clip.Name, layer, part);
        // Enabled only now: enabling it earlier would show the entry state.
        animator.Enabled = true;
    }

    Clip ClipAt(int index) => index >= 0 && index < animationClip.Count ? animationClip[index] : null;

    Clip ClipOf(string name)
    {
        var found = animationClip.FirstOrDefault(clip => clip.Name == name);
        if (found == null && animator != null)
            Log.Error($"{Object.Path} has no clip '{name}'");
        return found;
    }
}
