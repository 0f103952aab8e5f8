using static S_GameDefine;
using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// Controls a cascade spin: first the old board falls out, then the request is sent. Each answer contains one board. The first board
/// falls in completely; the later ones replace the winning cells of the board before.
/// </summary>
public abstract class CascadeMediator : SlotGameMediator
{
    protected const float NetLateSeconds = 1;

    protected static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    protected abstract FallingBoard Board { get; }
    protected abstract CascadeEffectPanel Effects { get; }
    protected sealed override Slot_Base_EffectPanel EffectPanel => Effects;

    /// <summary>Sends the request for a new spin or for its next board. Both use the same message.</summary>
    protected abstract void SendStartRequest(int gameType);

    /// <summary>Changes the game's look between main game and free games.</summary>
    protected abstract void ShowLook(int gameType);

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case STOPSPIN:
                m_bottomPanel.ShowStopBtn(StopGrey);
                Board.SetHandStop();
                break;
            case AllFALLDOWNSTOP:
                Effects.SetTimerOfNet(NetLateSeconds);
                SendStartRequest(Player.m_iReqType);
                Slot_Base_SpeedUp.GetInstance().BuryPoint();
                break;
            case REQNEXTROUND: SendStartRequest(Player.iGameType); break;
            case FILLOFFSETSTART: Board.FillOffsetStart(); break;
            case PLAYSCATTERAPPEAR: Effects.PlayScatterAppear((int)msgContent); break;
            case PLAYBONUSAPPEAR: Effects.PlayBonusAppear((int)msgContent); break;
            case CHECKROUNDWIN: RoundWin(); break;
            case MAINGAMESPINWIN or COLLECTCOIN: RollMoney(); break;
            case ADDSCATTERWIN:
                m_bottomPanel.SetGoldRollAdd(Player.m_lScatterWin, RollTime);
                RollMoney();
                break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        Effects.AllRollStop();
    }

    /// <summary>
    /// Called when a board has landed. The bottom bar counts its win up; at the first win of a paid spin it starts from 0.
    /// </summary>
    public virtual void RoundWin()
    {
        var player = Player;
        var isFirstWin = player.m_lRoundWin > 0 ? player.m_iRoundNum == 0 : player.m_lSpinWin <= 0 && player.m_lScatterWin > 0;
        if (isFirstWin && !player.IsFreeGame)
            m_bottomPanel.ShowGold(0);
        m_bottomPanel.SetGoldRollAdd(player.m_lRoundWin, RollTime);
    }

    /// <summary>
    /// Called on entering the game: shows the unfinished game that the server has stored, and asks the player to continue it.
    /// </summary>
    public virtual void CheckContinueGame()
    {
        var player = Player;
        var isInSeries = player.iFreeTotalRound >= 1;
        ChangeGameType(isInSeries ? FreeGame : MainGame);
        if (player.m_lSpinWin > 0)
        {
            m_bottomPanel.ShowGold(player.iFreeTotalWin + player.m_lSpinWin - player.m_lRoundWin);
            Effects.ReconnectPlay();
            OfferResume(S_GameText.Line28, ClickContinueReconnect);
        }
        else if (isInSeries)
        {
            OfferResume(S_GameText.Line2, ClickContinueFreeGame);
        }
    }

    public virtual void ClickContinueReconnect()
    {
        Player.NoteSpinStart();
        m_bottomPanel.SetGoldRollAdd(Player.m_lRoundWin, RollTime);
        InsideMsgUtil.SendInsideMsg(REQNEXTROUND, null);
    }

    /// <summary>Shows the bars, the board and the effects, and initialises the panels that all cascade games have.</summary>
    protected void InitPanels()
    {
        m_topPanel.ShowUI(true, 0, null);
        Board.ShowUI(true, 0, null);
        m_bottomPanel.ShowUI(true, 0, null);
        Effects.ShowUI(true, 0, null);
        m_topPanel.InitPanel();
        Board.InitPanel();
        m_bottomPanel.InitPanel();
        Effects.InitPanel();
        m_rulePanel.InitPanel();
        m_shopChannelPanel.InitPanel();
        InitBulletin();
    }

    protected virtual void InitBulletin() => m_bullPanel.InitPanel();

    /// <summary>Changes music, look and counter between main game and free games.</summary>
    protected void ChangeGameType(int gameType)
    {
        Effects.PlayMusic(gameType);
        ShowGameType(gameType);
    }

    /// <summary>Changes look and counter, but not the music.</summary>
    protected void ShowGameType(int gameType)
    {
        ShowLook(gameType);
        if (gameType == FreeGame)
            m_bottomPanel.ShowGold(Player.iFreeTotalWin);
        m_bottomPanel.ShowFreeTimes(gameType == FreeGame);
    }

    protected sealed override void OnResultNotice() => ShowBoard();

    protected virtual void ShowBoard()
    {
        if (Player.m_iRoundNum != 0)
        {
            Effects.ClearLine();
            return;
        }
        Effects.CloseOrCancelNetLate();
        Board.FillDownStart();
        Effects.CheckAttachActCoin();
        m_bottomPanel.ShowStopBtn(StopOffered);
    }

    protected override void StartSpin(int requestType)
    {
        Board.FallDownStart();
        Effects.ClearAllPlay();
    }

    protected override void EndRun() => ReleaseButtons(Player.m_lSpinWin);
}
