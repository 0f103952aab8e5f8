/*
 * Routes the candy game's internal messages to its panels and keeps the round win display in step
 * with the cascade. ShowBoard hides the display at a spin's first round, RoundWin shows it and
 * counts it up, and the multiplier messages then raise it to the multiplied win. CheckContinueGame
 * restores it when a free game is resumed. The effect panel's free game steps reach this class by
 * posting messages, not by calling it.
 */
namespace Game_Logic.Zestorine.View.Mediator;

/// <summary>The candy game's view: the cascade's flow, and the display above the board in which a free game's win grows.</summary>
public class ZQ_GameLogicMediator : CascadeMediator
{
    static ZQ_GameLogicMediator ms_instance;

    public ZQ_MainPanel m_mainPanel;
    public ZQ_EffectPanel m_effectPanel;

    protected override FallingBoard Board => m_mainPanel;
    protected override CascadeEffectPanel Effects => m_effectPanel;

    public static new ZQ_GameLogicMediator GetInstance() => ms_instance ??= new();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case ONEMULTIPLENUMFLYEND:
                // The content is a multiplier: a spin win of 200 and a content of 5 show 1000.
                m_mainPanel.ShowRoundWin(Player.m_lSpinWin * (int)msgContent);
                m_mainPanel.ShakeRoundWin();
                m_effectPanel.PlayMultipleGlow();
                break;
            case ALLMULTIPLENUMFLY:
                m_bottomPanel.SetGoldRollTo(Player.iFreeTotalWin - Player.m_lScatterWin, 0);
                m_mainPanel.ShowRoundWin(Player.MultipliedSpinWin);
                break;
            case REFRESHFREETIMES:
                m_bottomPanel.RefreshFreeTimes();
                break;
            case PLAYCHANGEGAMETYPEUI:
                // On the way back to the main game the summary has already stopped the effect
                // sounds.
                if ((int)msgContent == FreeGame)
                    Sounds.StopAllEffectSound();
                ChangeGameType((int)msgContent);
                break;
            default:
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    protected override void OnEntryNotice()
    {
        Slot_Base_SpeedUp.GetInstance().Init();
        InitGame();
    }

    public void InitGame()
    {
        Slot_Base_LoadingPanel.GetInstance().ShowUI(false);
        m_topPanel.SetSound(true);
        InitPanels();
        CheckContinueGame();
    }

    public override void CheckContinueGame()
    {
        base.CheckContinueGame();
        if (!Player.IsFreeGame || Player.m_lSpinWin <= 0)
            return;
        m_mainPanel.SetRoundWin(true);
        m_mainPanel.ShowRoundWin(Player.m_lSpinWin);
    }

    public override void RoundWin()
    {
        base.RoundWin();
        if (!Player.IsFreeGame || Player.m_lRoundWin <= 0)
            return;
        m_mainPanel.SetRoundWin(true);
        // m_lSpinWin already includes this round: a spin win of 700 with a round win of 200 counts
        // from 500 to 700.
        m_mainPanel.CountRoundWin(Player.m_lSpinWin - Player.m_lRoundWin, Player.m_lSpinWin, RollTime);
    }

    protected override void SendStartRequest(int gameType) => ZQ_GameSendMsg.SendStartGameReq(gameType);

    protected override void ShowLook(int gameType)
    {
        if (gameType == FreeGame)
            m_mainPanel.ChangeToFreeGameBg();
        else
            m_mainPanel.ChangeToMainGameBg();
    }

    protected override void ShowBoard()
    {
        base.ShowBoard();
        // Later rounds keep the display, because their wins add to the same spin.
        if (Player.m_iRoundNum == 0)
            m_mainPanel.SetRoundWin(false);
    }
}
