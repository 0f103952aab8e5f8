/// <summary>Base of scripts that play a skeleton's animations and get its events. Without a skeleton, calls do nothing.</summary>
public abstract class KxSkeletonAnimation : Script
{
    public Skeleton skeletonAnimation { get; protected set; }

    protected virtual void RegisterSkeletonAnimation() => skeletonAnimation = Object.Get<Skeleton>();

    protected virtual void RegisterSkeletonAnimationEvent()
    {
        if (skeletonAnimation == null)
            return;
        skeletonAnimation.Begun += OnStart;
        skeletonAnimation.Gone += OnEnd;
        skeletonAnimation.Interrupted += OnInterrupt;
        skeletonAnimation.Completed += OnComplete;
        skeletonAnimation.Event += OnEvent;
    }

    /// <summary>Plays from the set-up pose, in place of whatever played.</summary>
    public virtual void Play([ContentName("animation")] string animationName, float timeScale, bool loop)
    {
        if (skeletonAnimation == null)
            return;
        skeletonAnimation.ClearTracks();
        skeletonAnimation.ToSetup();
        skeletonAnimation.TimeScale = timeScale;
        skeletonAnimation.Set(animationName, loop);
    }

    /// <summary>Scales the figure's width. A negative value mirrors the figure.</summary>
    public virtual void ScaleX(float scaleX)
    {
        if (skeletonAnimation != null)
            skeletonAnimation.ScaleX = scaleX;
    }

    public virtual void ScaleY(float scaleY)
    {
        if (skeletonAnimation != null)
            skeletonAnimation.ScaleY = scaleY;
    }

    public virtual void OnStart(SkeletonEntry trackEntry) { }
    public virtual void OnEnd(SkeletonEntry trackEntry) { }
    public virtual void OnInterrupt(SkeletonEntry trackEntry) { }
    public virtual void OnComplete(SkeletonEntry trackEntry) { }
    public virtual void OnEvent(SkeletonEntry trackEntry, ClipEvent e) { }
}
