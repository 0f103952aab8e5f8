namespace GameLogic.Corvessa;

/// <summary>
/// The transition before an attack. It calls back after its opening and after each waiting loop, until it is told to close.
/// </summary>
public class VZ_BoomCut : KxAnimation
{
    const string Opening = "eff_boom_cutA", Waiting = "eff_boom_cutB", Closing = "eff_boom_cutC";

    /// <summary>The shots from the reels.</summary>
    public SceneObject reelShots;

    bool bWait;
    Action callBack;

    protected override void OnCreate()
    {
        RegisterAnimation();
        foreach (var clip in (string[])[Opening, Waiting, Closing])
        {
            RegisterAnimationEvent(clip, nameof(AnimationEvent), 0, null);
            SetAnimationWrapMode(clip, Wrap.Once);
        }
    }

    public void SetCallBack(Action call) => callBack = call;

    public void SetWait(bool value) => bWait = value;

    public void Play() => Play(Opening, 0, 1);

    public override void AnimationEvent(string parameter)
    {
        switch (parameter)
        {
            case Opening or Waiting when bWait:
                Play(Waiting, 0, 1);
                callBack?.Invoke();
                break;
            case Opening or Waiting:
                Play(Closing, 0, 1);
                break;
            case Closing:
                callBack?.Invoke();
                break;
        }
    }
}
