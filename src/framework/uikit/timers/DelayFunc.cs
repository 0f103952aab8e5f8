/// <summary>One call after a time; then the component goes.</summary>
public sealed class DelayFunc : Script
{
    Action callBack;

    /// <summary>In place of a call that still waits.</summary>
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
