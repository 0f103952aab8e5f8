using static PelmaRosk.YR_FactoryMessage;
using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>
/// The first showing of the game, the offer to go on with an unfinished one, and what takes the game's place for a while.
/// </summary>
public partial class YR_GameLogicMediator
{
    const string FirstVisitKey = "YR_IIFIRSTGAME", TipDaysKey = "YR_CgTipDayCount", TipDateKey = "YR_lastPopupDate";
    const int MostTipDays = 3;

    /// <summary>The content of the message about the downloaded video, when the tip on leaving has started the download.</summary>
    const int ByExitTip = 1;

    void HandleNetInitGame()
    {
        Slot_Base_SpeedUp.GetInstance().Init();
        // No spin, video or treasure hunt begins before the monsters have entered.
        Player.NoteSpinStart();
        if (!YR_CGManager.GetInstance().TryAutoPlay())
            InitGame();
    }

    void InitGame()
    {
        Slot_Base_LoadingPanel.GetInstance().ShowUI(false);
        Show(false, m_cgPanel);
        Show(true, m_bgPanel, m_topPanel, m_bottomPanel, m_effectPanel, m_gamePanel, m_highEffectPanel);
        InitPanels();
        if (Prefs.GetInt(FirstVisitKey) != 0)
        {
            Monsters.PlayCurMonstersIdle2();
        }
        else
        {
            Prefs.SetInt(FirstVisitKey, 1);
            Messaging.PostPair(SetMonsterShow, BossIndex, true);
        }
        HandleInsideSetMainOrFree();
        CheckContinuGame();
        EnterRoom();
    }

    void InitPanels()
    {
        m_bgPanel.InitPanel(YR_GameController.GetInstance().GetMonsterCamera(), m_gamePanel.m_objLedge);
        CameraRig.InitCamPos(Player.m_iMonstersIndex);
        Monsters.SetMonsters(Player.m_iMonstersIndex);
        m_topPanel.InitPanel();
        m_topPanel.m_objTipMask.SetParent(m_gamePanel.m_objTipPlace, false);
        m_gamePanel.InitPanel();
        m_exitCgTip.InitPanel();
        m_bottomPanel.InitPanel();
        m_effectPanel.InitPanel();
        m_highEffectPanel.InitPanel();
        m_rulePanel.InitPanel();
        // The panel sends the quality level, and the first such message creates Leo.
        m_settingPanel.InitPanel();
        m_bullPanel.InitPanel();
        m_shopChannelPanel.InitPanel();
        Leo.InitPanel();
    }

    /// <summary>The bar shows the win without the open board's, which is counted when that board has played.</summary>
    void CheckContinuGame()
    {
        var player = Player;
        var isOpen = player.m_iMsgFill == Refill;
        var openWin = isOpen ? player.m_lTotalWin : 0;
        player.IsSearchDue = isOpen || !player.IsFreeGame;
        if (player.IsFreeGame)
        {
            Messaging.CloseGate();
            m_bottomPanel.ShowGold(Math.Max(0, player.iFreeTotalWin - openWin));
            OfferResume(S_GameText.Line2, ContinueFreeGame);
            m_bottomPanel.ShowFreeTimes(true);
        }
        else if (isOpen)
        {
            player.m_bIsContinueMsg = true;
            m_bottomPanel.ShowGold(Math.Max(0, player.m_lAllWin - openWin));
            OfferResume(S_GameText.Line28, ContinueMainGame);
        }
    }

    static void ContinueFreeGame()
    {
        Messaging.OpenGate();
        if (Player.m_iMsgFill == NewSpin)
            Post(AUTOSPIN, SpinRequest.Free);
        else
            Post(PlayEliminateItem);
    }

    static void ContinueMainGame()
    {
        Player.m_bIsContinueMsg = false;
        Messaging.OpenGate();
    }

    bool HandleVideoMsg(string key, object content)
    {
        switch (key)
        {
            case AutoPlayCG:
                Show(true, m_cgPanel);
                m_cgPanel.PlayCG1();
                break;
            case StartCG: Slot_Base_LoadingPanel.GetInstance().ShowUI(false); break;
            case StopCG: EndVideo(wasAskedFor: ((bool[])content)[0], wasSkipped: ((bool[])content)[1]); break;
            case YR_GameDefine.ClickPlayCG: ClickPlayCG((bool)content); break;
            case SucDownLoadCg when content is ByExitTip: ((YR_RulePanel)m_rulePanel).ShowPlay(); break;
            case SucDownLoadCg: m_exitCgTip.ShowPlay(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Hidden panels stand still, so the video must not begin in the middle of a spin.</summary>
    void ClickPlayCG(bool bPlay)
    {
        if (bPlay && !Player.IsAtRest)
        {
            m_rulePanel.ShowUI(false);
            ShowTopTip();
            return;
        }
        Show(bPlay, m_cgPanel);
        Show(!bPlay, m_topPanel, m_bottomPanel);
        ShowBattle(!bPlay);
        if (!bPlay)
        {
            MonsterSounds.PlayMusic();
            return;
        }
        Sounds.StopBackGroundMusic();
        Sounds.StopAllEffectSound();
        m_cgPanel.ClickPlayCG();
    }

    void EndVideo(bool wasAskedFor, bool wasSkipped)
    {
        OpeningVideo.ReportEnd(wasSkipped);
        if (wasAskedFor)
            ClickPlayCG(false);
        else
            InitGame();
    }

    public override void HandleVokrEnter()
    {
        base.HandleVokrEnter();
        ShowBattle(false);
    }

    public override void ExitWaBao()
    {
        base.ExitWaBao();
        ShowBattle(true);
    }

    /// <summary>
    /// Shows or hides the battle. The monsters stay active, invisible and silent, because they would play their entrance again.
    /// </summary>
    void ShowBattle(bool shown)
    {
        Show(shown, m_effectPanel, m_bgPanel, m_gamePanel);
        SideMask.Active = shown;
        YR_GameController.GetInstance().GetMonsterCamera().Enabled = shown;
        Player.m_bIsAllowPlayVoice = shown;
    }

    /// <summary>Called when the player wants to leave. Offers the video instead, once a day on three days.</summary>
    public void HandleInsideExitGameCheckMsg()
    {
        var today = Time.Utc.ToLocalTime().ToString("yyyy-MM-dd");
        var days = Prefs.GetInt(TipDaysKey);
        if (YR_CGManager.GetInstance().GetDownLoadSuc() || days >= MostTipDays || Prefs.GetText(TipDateKey, "") == today)
        {
            Post("exit");
            return;
        }
        m_exitCgTip.InitState();
        Show(true, m_exitCgTip);
        Prefs.SetInt(TipDaysKey, days + 1);
        Prefs.SetText(TipDateKey, today);
        Prefs.Save();
    }
}
