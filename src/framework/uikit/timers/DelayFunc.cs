/// <summary>Makes one delayed call and then removes itself.</summary>
public sealed class DelayFunc : Script
{
    Action callBack;

    /// <summary>Replaces a call that is still pending.</summary>
    public void SetCallBack(Action call, float time)
    {
        callBack = call;
        Cancel(Call);
        Later(time, Call);
    }

    void Call()
    {
        callBack?.Invoke();
        // The call may have set the next one.
        if (!IsPending(Call))
            DestroyNow();
    }
}
