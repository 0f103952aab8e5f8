/// <summary>Makes one delayed call and then removes itself.</summary>
public sealed class DelayFunc : Script
{
    Action callBack;

    /// <summary>Sets the call and its delay. A pending call is replaced.</summary>
    public void SetCallBack(Action call, float time)
    {
        callBack = call;
        Cancel(Call);
        Later(time, Call);
    }

    void Call()
    {
        callBack?.Invoke();
        // Stays if the call has set another one.
        if (!IsPending(Call))
            DestroyNow();
    }
}
