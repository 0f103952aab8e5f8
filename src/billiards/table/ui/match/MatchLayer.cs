using static Billiards.CueTableItem;

namespace Billiards;

/// <summary>The waiting screen: counts the time until an opponent sits down, then plays the versus animation and hands over.</summary>
public class MatchLayer : Script
{
    /// <summary>The least time that the screen shows before the versus animation, and that animation's length.</summary>
    const float OpeningSeconds = 1, VersusSeconds = 3;

    /// <summary>The share of a wide screen's extra room by which a back button moves outwards.</summary>
    public const float BackEdgeShare = 0.6f;

    EB_Match_PlayerInfo m_selfInfo, m_otherInfo;
    Button m_btnQuit;
    SceneObject m_goMatching, m_goVSAni;
    Text m_textTime;
    AudioSource m_soundMatching;
    bool m_bAniShowEnd, m_bGameStart;
    int m_iMatchTime;

    protected override void OnCreate()
    {
        m_selfInfo = Object.Child("Self_Info").Add<EB_Match_PlayerInfo>();
        m_otherInfo = Object.Child("Other_Info").Add<EB_Match_PlayerInfo>();
        m_btnQuit = Object.Child("Btn_Back").Get<Button>();
        m_btnQuit.Click.Add(OnClick_Quit);
        NodeScreenAdapter.SetAdapterInfo(m_btnQuit.Object, NodeScreenAdapter.DIR.LEFT, BackEdgeShare);
        m_goMatching = Object.Child("Matching");
        m_textTime = Object.Child("Matching/BgTime/TextTime").Get<Text>();
        m_goVSAni = Object.Child("vs");
        m_soundMatching = TableUi.AddSoundSource(Object);
        m_soundMatching.Clip = TableUi.Sound("sound_8ball_matching");
        m_soundMatching.Loops = true;
        Hide();
    }

    public void Show()
    {
        if (IsShow())
            return;
        m_goVSAni.Active = m_bAniShowEnd = m_bGameStart = false;
        m_soundMatching.Enabled = TableUi.IsSoundOn;
        Object.Active = m_goMatching.Active = m_btnQuit.Object.Active = true;
        m_selfInfo.ClearPlayerInfo();
        m_otherInfo.ClearPlayerInfo();
        SetTime(0);
        Run(CountTime());
        Run(Open());
    }

    public void Hide() => Object.Active = false;

    public bool IsShow() => Object.Active;

    public void AddPlayerNode(int iLocalTablePos)
    {
        if (!IsShow() || TableUi.Player(iLocalTablePos) is not { } player)
            return;
        if (iLocalTablePos == OtherSeat)
            m_soundMatching.Enabled = false;
        CardOf(iLocalTablePos).SetPlayerInfo(player);
    }

    public void RemovePlayerNode(int iLocalTablePos)
    {
        if (iLocalTablePos == OtherSeat)
            m_soundMatching.Enabled = TableUi.IsSoundOn;
        if (iLocalTablePos is OtherSeat or OwnSeat)
            CardOf(iLocalTablePos).ClearPlayerInfo();
    }

    /// <summary>Does nothing, because this screen doesn't show who is ready.</summary>
    public void SetPlayerReady(int iLocalTablePos, bool bReady) { }

    /// <summary>Plays the versus animation when the server has started the match. The player can't go back from here.</summary>
    public void GameStart()
    {
        m_btnQuit.Object.Active = m_soundMatching.Enabled = false;
        m_bGameStart = true;
        if (m_bAniShowEnd)
            BeginGameStart();
    }

    public void SetTime(int iTime)
    {
        m_iMatchTime = iTime;
        m_textTime.Text = $"{iTime / 60:D2}:{iTime % 60:D2}";
    }

    EB_Match_PlayerInfo CardOf(int localSeat) => localSeat == OwnSeat ? m_selfInfo : m_otherInfo;

    void BeginGameStart()
    {
        m_goMatching.Active = false;
        Stop(nameof(CountTime));
        Run(PlayVersus());
    }

    IEnumerator<Wait> CountTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            SetTime(m_iMatchTime + 1);
        }
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(OpeningSeconds);
        m_bAniShowEnd = true;
        if (m_bGameStart)
            BeginGameStart();
    }

    IEnumerator<Wait> PlayVersus()
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_matched");
        m_goVSAni.Active = true;
        yield return Wait.Seconds(VersusSeconds);
        CueMediator.Current.CallBack_GameStart();
    }

    void OnClick_Quit()
    {
        if (m_bGameStart)
            return;
        BLD_SoundManage.PlayBtnSound();
        TableUi.Post(EB_GameDefine.CLICK_QUIT);
    }
}
