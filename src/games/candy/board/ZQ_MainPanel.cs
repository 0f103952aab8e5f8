using System.Numerics;

namespace Game_Logic.Zestorine.View.Panel;

/// <summary>The board, by day or by night. Above it a logo and a hint take turns, unless a free game's win is shown there.</summary>
public class ZQ_MainPanel : FallingBoard
{
    const float CaptionSeconds = 10, FadeSeconds = 0.3f;
    const float ShakeSeconds = 0.5f, ShakeStrength = 0.3f;

    public SceneObject m_objMainGameTypeUI, m_objFreeGameTypeUI;
    public CanvasGroup m_cgMainGameLogo, m_cgMainGameInfo, m_cgFreeGameLogo, m_cgFreeGameInfo, m_cgRoundWin;
    public Text m_textRoundWinNum;

    float m_fTipsStayTime;
    bool m_bRoundWin;

    public override void FillOffsetStart()
    {
        PlaySound(ZQ_SoundClip.zq_symbol_drop_1);
        base.FillOffsetStart();
    }

    public void ChangeToMainGameBg() => ShowArea(isFree: false);
    public void ChangeToFreeGameBg() => ShowArea(isFree: true);

    /// <summary>Whether the free games' area shows the spin's win in place of its captions.</summary>
    public void SetRoundWin(bool bRoundWin)
    {
        if (bRoundWin == m_bRoundWin)
            return;
        m_bRoundWin = bRoundWin;
        m_cgFreeGameLogo.Object.Active = m_cgFreeGameInfo.Object.Active = !bRoundWin;
        Tween.Stop(m_cgRoundWin.Object);
        Tween.Alpha(m_cgRoundWin, bRoundWin ? 1 : 0, FadeSeconds);
    }

    public void ShowRoundWin(long amount) => m_textRoundWinNum.Text = SlotUi.Money(amount);

    public void CountRoundWin(long from, long to, float seconds) => Tween.Number(Object, from, to, seconds, ShowRoundWin);

    public void ShakeRoundWin() => Tween.ShakeScale(m_textRoundWinNum.Object, ShakeSeconds, new Vector3(ShakeStrength));

    public void ShowMainGameTips()
    {
        if (m_objMainGameTypeUI.Active)
            ShowTips(m_cgMainGameLogo, m_cgMainGameInfo);
    }

    public void ShowFreeGameTips()
    {
        if (m_objFreeGameTypeUI.Active && !m_bRoundWin)
            ShowTips(m_cgFreeGameLogo, m_cgFreeGameInfo);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        ShowMainGameTips();
        ShowFreeGameTips();
    }

    protected override void OnColumnFollows(int started) => PlayNthSound(ZQ_SoundClip.zq_reel_stop_1, ZQ_SoundClip.zq_reel_stop_6, started);

    /// <summary>A new series must not open with the last win of the one before.</summary>
    void ShowArea(bool isFree)
    {
        m_objMainGameTypeUI.Active = !isFree;
        m_objFreeGameTypeUI.Active = isFree;
        SetRoundWin(false);
    }

    void ShowTips(CanvasGroup logo, CanvasGroup info)
    {
        m_fTipsStayTime += Time.Delta;
        if (m_fTipsStayTime < CaptionSeconds)
            return;
        m_fTipsStayTime = 0;
        var showsLogo = logo.Alpha > 0.99f;
        Tween.Alpha(logo, showsLogo ? 0 : 1, FadeSeconds);
        Tween.Alpha(info, showsLogo ? 1 : 0, FadeSeconds);
    }
}
