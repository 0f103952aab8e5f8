namespace PelmaRosk;

/// <summary>One digit of the jackpot's multiplier: a window on a strip of the ten digits, 0 at its top, or a lock.</summary>
public class YR_FrameLock : Script
{
    const int Still = -1, LastDigit = 9;
    const float RollSeconds = 3;

    /// <summary>Measures as parts of the strip's height.</summary>
    const float DigitHeight = 0.1f, WrapAt = 0.9f, m_fOffestsValue = 0.015f;

    public SceneObject m_objLock;

    int m_iRollNum = Still;
    float m_fRollValue;

    /// <summary>Looked up at each use, because the bar sets digits before this object is first shown.</summary>
    RawImage Strip => Object.Get<RawImage>();

    protected override void OnFrame()
    {
        if (m_iRollNum == Still)
            return;
        m_fRollValue += Time.Delta;
        Strip.Offset = new Vector2(0, m_fRollValue);
        if (m_fRollValue >= WrapAt)
            m_fRollValue = 0;
    }

    public void SetFrameNum(int iNum) => Strip.Offset = new Vector2(0, m_fOffestsValue + (LastDigit - iNum) * DigitHeight);

    public void SetRoll(int iNum)
    {
        m_iRollNum = iNum;
        Later(RollSeconds, () => Land(iNum));
    }

    public void SetJpRoll(int iNum) => SetFrameNum(iNum);

    public void SetLock(bool bShow)
    {
        m_objLock.Active = bShow;
        Strip.Enabled = !bShow;
    }

    public bool GetLock() => m_objLock.Active;
    public int GetRollNum() => m_iRollNum;

    void Land(int digit)
    {
        SetFrameNum(digit);
        m_iRollNum = Still;
        m_fRollValue = 0;
    }
}
