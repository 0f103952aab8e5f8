namespace GameLogic.Corvessa;

/// <summary>Clouds that hide a change of place. They either pass over the screen, or stay closed until they are told to open.</summary>
public class VZ_CloundLoading : KxAnimator
{
    public const string Passing = "eff_clound_loading", Closing = "eff_clound_loadingA", Opening = "eff_clound_loadingB";

    const float AskEvery = 0.5f;

    Action callBack;

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(Passing, nameof(AnimationEvent), 0, null);
        RegisterAnimationEvent(Closing, nameof(AnimationEvent), 0, null);
        RegisterAnimationEvent(Opening, nameof(AnimationEvent), 0, null);
    }

    public void SetCallBack(Action call) => callBack = call;

    public void SetCallBack(Action call, float time)
    {
        callBack = call;
        Cancel(DelayEvent);
        Later(time, DelayEvent);
    }

    public void Play([ContentName("clip")] string name, bool cancelInvoke)
    {
        if (cancelInvoke)
            Cancel(DelayEvent);
        Play(name, 0, 0);
    }

    public override void AnimationEvent(string parameter)
    {
        if (parameter == Closing)
        {
            Cancel(DelayEvent);
            Every(0, AskEvery, DelayEvent);
        }
        else if (parameter == Opening)
            DelayEvent();
    }

    public void DelayEvent() => callBack?.Invoke();
}
