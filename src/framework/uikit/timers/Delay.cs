/// <summary>Keeps its object hidden for a time, each time that it is shown.</summary>
public sealed class Delay : Script
{
    public float delayTime = 1;

    /// <summary>Whether the object is being shown after its delay; the next time it is shown, a new delay starts.</summary>
    bool m_bFlag;

    protected override void OnStart() => InvokeDelayFunc1();

    protected override void OnShow()
    {
        if (!m_bFlag)
            return;
        m_bFlag = false;
        Later(0, InvokeDelayFunc1);
    }

    void InvokeDelayFunc1()
    {
        Later(delayTime, DelayFunc);
        Object.Active = false;
    }

    void DelayFunc()
    {
        Object.Active = true;
        m_bFlag = true;
    }
}
