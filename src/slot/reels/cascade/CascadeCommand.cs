using ProjectBase.Game.SCommon.Msg;
using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>Keeps a cascade game's boards, and adds each win to the money at the moment at which the effects show it.</summary>
public abstract class CascadeCommand : Slot_Active_LogicCommand
{
    static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    /// <summary>The game's message for the change of its look; it carries the game type.</summary>
    protected abstract string ChangeGameTypeMessage { get; }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case REQNEXTROUND:
                Player.NoteLastRound();
                break;
            case MAINGAMESPINWIN:
                Player.NoteMoney(Player.MainGameWin);
                break;
            case ADDSCATTERWIN:
                // In a series it is part of the total.
                if (!Player.IsFreeGame)
                    Player.NoteMoney(Player.m_lScatterWin);
                break;
            case S_GameDefine.COLLECTCOIN:
                Player.NoteMoney(Player.iFreeTotalWin);
                break;
            case var _ when strMsgType == ChangeGameTypeMessage:
                if ((int)msgContent == FreeGame && Player.iAutoSpinTimes == Slot_Base_BottomPanel.SpinsUntilBonus)
                    Player.iAutoSpinTimes = 0;
                break;
            default:
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    /// <summary>The entry notice. Its board counts only when a spin is still open.</summary>
    protected void TakeEntry(BaseInfoBase info, CascadeRound round)
    {
        var player = Player;
        SetBaseInfoBase(info);
        player.m_lTotalBet = player.GetTotalBet();
        Store(round);
        if (round.SpinWin <= 0)
        {
            player.m_szResult = GDUtil.TableItem<CascadeTableItem>().GetRandomInitialResult();
        }
        else
        {
            CalcPosFlag();
            // The server still counts the free game that is under way.
            player.iFreeTimes = Math.Max(0, player.iFreeTimes - 1);
        }
        if (player.IsFreeGame)
            player.HoldBackWin(player.iFreeTotalWin);
    }

    /// <summary>The notice of one board. The server books a spin's win with its last one.</summary>
    protected void TakeBoard(CascadeRound round, int gameType, (int Left, int Awarded, long Win) series, long scatterWin, float addedExperience)
    {
        var player = Player;
        var seriesWinBefore = player.iFreeTotalWin;
        (player.iFreeTimes, player.iFreeTotalRound, player.iFreeTotalWin) = series;
        player.iGameType = gameType;
        player.m_lScatterWin = scatterWin;
        Store(round);
        CalcPosFlag();

        var isLast = round.Win == 0;
        var paidSpinWin = isLast ? player.MainGameWin + scatterWin : 0;
        TakeResult(player.IsFreeGame ? series.Win - seriesWinBefore : paidSpinWin, addedExperience);
        if (isLast)
            OfferToBulletin(paidSpinWin);
    }

    /// <summary>The rule engine's last prize line holds the cells of all others.</summary>
    public void CalcPosFlag()
    {
        var rule = Slot_Base_GameRule.GetInstance();
        rule.ParseGameInfo(Player.m_szResult, Player.iGameType, Player.m_szPosItems);
        if (rule.m_listPrizeLines.Count == 0)
            Array.Clear(Player.m_szPosFlags);
        else
            rule.m_listPrizeLines[^1].CopyTo(0, Player.m_szPosFlags, 0, CellCount);
    }

    static void Store(CascadeRound round)
    {
        var player = Player;
        (player.m_szResult, player.m_szPosItems) = (round.Symbols, round.Multipliers);
        (player.m_iRoundNum, player.m_lRoundWin, player.m_iRoundMultiple) = (round.Number, round.Win, round.Multiple);
        (player.m_lSpinWin, player.m_iSpinMultiple) = (round.SpinWin, round.SpinMultiple);
    }
}
