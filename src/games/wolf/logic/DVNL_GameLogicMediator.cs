/*
 * Drives the panels through a spin and answers the messages that reels, effects and buttons post.
 * StartSpin clears the effects, sets the reels rolling and sends the request; OnResultNotice then
 * offers the stop button. RollerStop hears of each column, and at the last one the main panel
 * posts that all have stopped; EndRun finally releases the buttons. The panels are fields of one
 * shared instance, which the scene fills before the entry notice uses them.
 */
using static S_GameDefine;

namespace Wolf;

/// <summary>Turns the server's notices and the scene's messages into calls on the panels.</summary>
public partial class DVNL_GameLogicMediator : SlotGameMediator
{
    static DVNL_GameLogicMediator ms_instance;

    /// <summary>
    /// DVNL_GameScene.InitAsset assigns these. The methods here use them without a null check, so
    /// no message may be handled before that.
    /// </summary>
    public DVNL_MainPanel m_mainPanel;
    public DVNL_EffectPanel m_effectPanel;

    static DVNL_PlayerNode Player => DVNL_PlayerNode.Current;

    protected override Slot_Base_EffectPanel EffectPanel => m_effectPanel;

    /// <summary>
    /// Creates the instance on the first call and returns the same one afterwards, so the scene and
    /// later callers share its panels.
    /// </summary>
    public static new DVNL_GameLogicMediator GetInstance() => ms_instance ??= new();

    protected override void OnEntryNotice()
    {
        Slot_Base_SpeedUp.GetInstance().Init();
        InitGame();
    }

    protected override void OnResultNotice()
    {
        // By now the result is known, so a stop asked for by hand has symbols to land on.
        m_bottomPanel.ShowStopBtn(StopOffered);
        m_mainPanel.SetAutoStop(LineMainPanel.FirstStop);
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // Each cast must match the boxed payload: int for cells, columns and game types, long for
        // a cell's win, float for the seconds of a shake. Messages not listed go to the base
        // class.
        switch (strMsgType)
        {
            case STOPSPIN: StopByHand(); break;
            case ROLLSTOP: RollerStop((int)msgContent); break;
            case PLAYWILDAPPEAR: m_effectPanel.PlayWildAppear((int)msgContent); break;
            case PLAYSCATTERAPPEAR: m_effectPanel.PlayScatterAppear((int)msgContent); break;
            case ATTACHACTCOIN: m_effectPanel.AttachActCoin((int)msgContent); break;
            case ROUNDWIN: RoundWin(); break;
            case ADDGRIDWIN: GridWin((long)msgContent); break;
            case COLLECTCOIN: RollMoney(); break;
            case REFRESHFREETIMES: m_bottomPanel.RefreshFreeTimes(); break;
            case PLAYCHANGEGAMETYPEUI: ChangeBars((int)msgContent); break;
            case SWITCHTOFREEGAMEBG: m_mainPanel.ChangeToFreeGameBg(); break;
            case SWITCHTOMAINGAMEBG: m_mainPanel.ChangeToMainGameBg(); break;
            case PLAYWOLFAPPEAR: m_mainPanel.PlayBianLangAppear(); break;
            case PLAYWOLFDISAPPEAR: DismissWolf((int)msgContent); break;
            case PLAYWOLFPAY: LaughAtScatters(); break;
            case SHAKEPANEL: Shake((float)msgContent); break;
            case CHANGEBET: ShowBet((int)msgContent); break;
            case CHANGEQUALITY: ChangeQuality((int)msgContent); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    protected override void StartSpin(int requestType)
    {
        m_effectPanel.ClearAllEffect();
        m_mainPanel.StartRoll();
        // A request other than SpinRequest.Free is sent as a main game.
        DVNL_GameSendMsg.SendStartGameReq(requestType == SpinRequest.Free ? FreeGame : MainGame);
        Slot_Base_SpeedUp.GetInstance().BuryPoint();
    }

    protected override void EndRun()
    {
        // The winning lines loop only after a main game round; the buttons are released in either
        // case.
        if (!Player.IsFreeGame)
            m_effectPanel.PlayLineLoop();
        ReleaseButtons(Player.m_lAllWin);
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        m_effectPanel.AllRollStop();
    }

    void StopByHand()
    {
        m_bottomPanel.ShowStopBtn(StopGrey);
        m_mainPanel.SetHandStop();
    }

    void RollerStop(int column)
    {
        // The main panel ends the roll before the effect panel hears of the last column.
        if (column == DVNL_TableItem.ms_iMaxColOrder)
            m_mainPanel.AllRollStop();
        m_effectPanel.RollerStop(column);
    }

    /// <summary>In a free game only the win counts up; the money follows at the game's end.</summary>
    void RoundWin()
    {
        // In the main game the bottom bar is set to 0 before the win is passed to it. In a free
        // game it keeps what it shows, and the top bar is left alone.
        var win = Player.m_lAllWin;
        if (!Player.IsFreeGame)
        {
            m_topPanel.SetGoldRollAdd(win, RollTime);
            m_bottomPanel.ShowGold(0);
        }
        m_bottomPanel.SetGoldRollAdd(win, RollTime);
    }

    void GridWin(long amount)
    {
        // A cell that pays nothing starts no count.
        if (amount > 0)
            m_bottomPanel.SetGoldRollAdd(amount, RollTime);
    }

    void ChangeBars(int gameType)
    {
        // Entering the free game silences the effects and shows the total so far, but starts no
        // music here; the way back starts the main game's music.
        if (gameType == FreeGame)
        {
            Sounds.StopAllEffectSound();
            m_bottomPanel.ShowGold(Player.iFreeTotalWin);
        }
        else
            m_effectPanel.PlayMusic(MainGame);
        m_bottomPanel.ShowFreeTimes(gameType == FreeGame);
    }

    /// <summary>Sends the wolf away. After a near win that has won free games, he stays until the award.</summary>
    void DismissWolf(int occasion)
    {
        // AfterAward sends him away in any case. After a near win he goes if IsGetFreeGame is
        // false and stays if it is true.
        if (occasion == AfterAward || !m_effectPanel.IsGetFreeGame())
            m_mainPanel.PlayBianLangDisappear();
    }

    void LaughAtScatters()
    {
        PlaySound(DVNL_SoundClip.dvnl_getfree_wolflaugh);
        m_mainPanel.PlayBianLangPay();
    }

    void Shake(float seconds)
    {
        // Both panels get the same duration, so the effects do not go on shaking after the reels
        // have come to rest.
        m_mainPanel.DoShake(seconds);
        m_effectPanel.DoShake(seconds);
    }

    /// <summary>Shows the new bet. The jackpots flash unless it was lowered.</summary>
    void ShowBet(int step)
    {
        ChangeBet();
        // A step of 0 or 1 replays the frames, and -1 does not. The values below are rewritten for
        // any step, since they depend on the bet index.
        if (step is 0 or 1)
            m_mainPanel.PlayJpFrameBg();
        m_mainPanel.SetJpText();
    }
}
