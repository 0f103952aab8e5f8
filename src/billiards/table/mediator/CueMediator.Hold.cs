namespace Billiards;

/// <summary>
/// While something moves that the next message must not disturb, the server's messages wait.
/// Every hold has a time limit, so that an animation that never reports its end cannot freeze the table.
/// </summary>
public abstract partial class CueMediator
{
    /// <summary>Seconds. No shot lasts longer than its packet's 16-bit times reach.</summary>
    const float AnimationLimit = 8, ShotLimit = 45;

    float? holdEnds;

    void Hold(float limit = AnimationLimit)
    {
        holdEnds = Time.Now + limit;
        Sender.LockMsg();
    }

    void Release()
    {
        holdEnds = null;
        Sender.UnLockMsg();
    }

    void EndOverdueHold()
    {
        if (!(Time.Now >= holdEnds))
            return;
        if (IsListening && !m_bEnterBackGround)
            Log.Error("Messages were held beyond their limit");
        Release();
    }
}
