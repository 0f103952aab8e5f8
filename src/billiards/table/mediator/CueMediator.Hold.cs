namespace Billiards;

/// <summary>
/// While something moves that the next message must not disturb, the server's messages wait.
/// Every hold has a time limit, so that an animation that never reports its end cannot freeze the table.
/// </summary>
public abstract partial class CueMediator
{
    /// <summary>Time limits in seconds. The one for a shot is longer than any shot that the message format allows.</summary>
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
