namespace Billiards;

/// <summary>The turn clock of both games: a number that counts down, and a ring that runs out with it.</summary>
public class EB_Timer : Script
{
    const int BeepFrom = 5;

    /// <summary>Whether reaching zero is reported. Every start sets it.</summary>
    public bool m_bSendTimeOut = true;

    ClipPlayer m_animation;
    Text m_textNum;
    int m_iNowTime;
    bool m_bAutoHide;

    protected override void OnCreate()
    {
        m_animation = Object.Child("bg").Get<ClipPlayer>();
        m_textNum = Object.Child("TextNum").Get<Text>();
        StopTimer();
    }

    /// <param name="iTimeBegin">The seconds that are left of a turn of <paramref name="iTimeTotal"/>.</param>
    public void PlayTimer(int iTimeBegin, int iTimeTotal, bool bAutoHide)
    {
        StopTimer();
        if (iTimeBegin < 1)
            return;
        Object.Active = true;
        m_bSendTimeOut = true;
        m_bAutoHide = bAutoHide;
        m_iNowTime = Math.Min(iTimeBegin, iTimeTotal);
        StartRing(iTimeTotal);
        SetTimerNum(m_iNowTime);
        Run(OnTimer_Refresh());
    }

    /// <summary>Hides the clock, which stops it. The seconds that are left can still be read, for the shot's message.</summary>
    public void StopTimer() => Object.Active = false;

    public int GetLeftTime() => m_iNowTime;

    public void SetTimerNum(int iNum) => m_textNum.Text = $"{iNum}";

    void StartRing(int total)
    {
        var ring = m_animation.Play();
        ring.Speed = ring.Length / (Math.Max(0, total) + 1);
        ring.Time = total > 0 ? (total - m_iNowTime) * ring.Length / total : 0;
        m_animation.Sample();
    }

    IEnumerator<Wait> OnTimer_Refresh()
    {
        do
        {
            yield return Wait.Seconds(1);
            SetTimerNum(--m_iNowTime);
            if (m_iNowTime is >= 0 and <= BeepFrom)
                BLD_SoundManage.PlayEffectSound("sound_8ball_countdown");
        }
        while (m_iNowTime > 0);
        if (m_bAutoHide)
            StopTimer();
        if (m_bSendTimeOut)
            TableUi.Post(EB_GameDefine.TIME_END);
    }
}
