using ProjectBase.Game.SCommon.Logic;
using ProjectBase.Game.SCommon.Msg;
using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>Processes the boards of a cascade game, and adds each win to the money when the effects show it.</summary>
public abstract class CascadeCommand<TEntry, TBoard> : Slot_Active_LogicCommand
    where TEntry : CascadeEntryNotice, new() where TBoard : CascadeBoardNotice, new()
{
    static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    /// <summary>The name of the game's message that changes between main game and free games. It contains the game type.</summary>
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
                // During free games the win is only part of their total.
                if (!Player.IsFreeGame)
                    Player.NoteMoney(Player.m_lScatterWin);
                break;
            case S_GameDefine.COLLECTCOIN:
                Player.NoteMoney(Player.iFreeTotalWin);
                break;
            case var _ when strMsgType == ChangeGameTypeMessage:
                if ((int)msgContent == FreeGame)
                    Player.EndSpinsUntilBonus();
                break;
            default:
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case SlotGameMessages.GAME_INFO_NOTICE_MSG: HandleGameInfoMsg(pMsg); break;
            case SlotGameMessages.BASE_INFO_NOTICE_MSG: HandleBaseInfoMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public void HandleBaseInfoMsg(byte[] pMsg)
    {
        if (!TryDecode(pMsg, notice => notice.Round.IsPlayable, out TEntry entry))
            return;
        var offset = entry.RecordSize;
        TakeEntry(entry, pMsg, ref offset);
        S_HistoryBigWin.ReadHistoryInfo(Player.iUserID);
    }

    public void HandleGameInfoMsg(byte[] pMsg)
    {
        if (TryDecode(pMsg, notice => notice.IsPlayable, out TBoard board))
            TakeBoard(board);
    }

    /// <summary>Processes the message for entering the game. Its board is only used when a spin is unfinished.</summary>
    /// <param name="offset">The offset in the message at which further records follow.</param>
    protected virtual void TakeEntry(TEntry entry, byte[] message, ref int offset)
    {
        var player = Player;
        var round = entry.Round;
        SetBaseInfoBase(entry.baseInfo);
        player.m_lTotalBet = player.GetTotalBet();
        Store(round);
        if (round.SpinWin <= 0)
        {
            player.m_szResult = GDUtil.TableItem<CascadeTableItem>().GetRandomInitialResult();
        }
        else
        {
            CalcPosFlag();
            // The server's number still includes the free game that is running.
            player.iFreeTimes = Math.Max(0, player.iFreeTimes - 1);
        }
        if (player.IsFreeGame)
            player.HoldBackWin(player.iFreeTotalWin);
    }

    /// <summary>Processes a board. The server books the win of a spin with its last board.</summary>
    protected virtual void TakeBoard(TBoard board)
    {
        var player = Player;
        var round = board.Round;
        var seriesGain = board.lFreeTotalWin - player.iFreeTotalWin;
        player.iFreeTimes = board.iFreeTimes;
        player.iFreeTotalRound = board.iFreeTotalRound;
        player.iFreeTotalWin = board.lFreeTotalWin;
        player.iGameType = board.iGameType;
        player.m_lScatterWin = board.ScatterWin;
        Store(round);
        CalcPosFlag();

        var isLast = round.Win == 0;
        var paidSpinWin = isLast ? player.MainGameWin + board.ScatterWin : 0;
        TakeResult(player.IsFreeGame ? seriesGain : paidSpinWin, board.fAddExp);
        if (isLast)
            CheckInsertBullMsg(paidSpinWin);
    }

    /// <summary>Marks the winning cells. The rule engine's last line contains all of them.</summary>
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
        player.m_szResult = round.Symbols;
        player.m_szPosItems = round.Multipliers;
        player.m_iRoundNum = round.Number;
        player.m_lRoundWin = round.Win;
        player.m_iRoundMultiple = round.Multiple;
        player.m_lSpinWin = round.SpinWin;
        player.m_iSpinMultiple = round.SpinMultiple;
    }
}
