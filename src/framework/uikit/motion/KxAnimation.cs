/// <summary>
/// Base of scripts that move their object by clips, named by their place in the list or by name; whatever is missing does nothing.
/// A derived script must call the register method first, in its <c>OnCreate</c>.
/// </summary>
public abstract class KxAnimation : Script
{
    public ClipPlayer mAnimation { get; protected set; }

    public List<Clip> mAnimationClip { get; protected set; } = [];

    protected virtual void RegisterAnimation()
    {
        mAnimation = Object.Get<ClipPlayer>();
        mAnimationClip = mAnimation == null ? [] : mAnimation.Clips;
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
        RegisterAnimationEvent(IndexOf(name), functionName, time, stringParameter);

    protected virtual void SetAnimationWrapMode(int clipIndex, Wrap wrapMode)
    {
        if (ClipAt(clipIndex) is { } clip)
            clip.Wrap = wrapMode;
    }

    protected virtual void SetAnimationWrapMode([ContentName("clip")] string name, Wrap wrapMode) =>
        SetAnimationWrapMode(IndexOf(name), wrapMode);

    public void SetAnimationSpeed(int clipIndex, float speed)
    {
        if (ClipAt(clipIndex) != null)
            mAnimation[clipIndex].Speed = speed;
    }

    public void SetAnimationSpeed([ContentName("clip")] string name, float speed) => SetAnimationSpeed(IndexOf(name), speed);

    /// <summary>Plays a clip from that second and applies the pose at once. A negative speed runs backwards.</summary>
    public virtual void Play(int clipIndex, float time, float speed)
    {
        if (ClipAt(clipIndex) == null)
            return;
        var state = mAnimation.Play(clipIndex);
        state.Time = time;
        state.Speed = speed;
        // Enabled only now: enabling it earlier would show the clip that starts by itself.
        mAnimation.Enabled = true;
        mAnimation.Sample();
    }

    public virtual void Play([ContentName("clip")] string name, float time, float speed) => Play(IndexOf(name), time, speed);

    /// <summary>Plays a clip from a time that is counted back from the clip's end.</summary>
    public virtual void Revert(int clipIndex, float time, float speed)
    {
        if (ClipAt(clipIndex) is { } clip)
            Play(clipIndex, clip.Length - time, speed);
    }

    public virtual void Revert([ContentName("clip")] string name, float time, float speed) => Revert(IndexOf(name), time, speed);

    /// <summary>Override to get the events registered under this name.</summary>
    public virtual void AnimationEvent(string parameter) { }

    protected override void OnDestroy() => mAnimationClip.ForEach(clip => clip.RemoveEvents(this));

    Clip ClipAt(int index) => index >= 0 && index < mAnimationClip.Count ? mAnimationClip[index] : null;

    int IndexOf(string name)
    {
        var index = mAnimationClip.FindIndex(clip => clip.Name == name);
        if (index < 0 && mAnimation != null)
            Log.Error($"{Object.Path} has no clip '{name}'");
        return index;
    }
}
