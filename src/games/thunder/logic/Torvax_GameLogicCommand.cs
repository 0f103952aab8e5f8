using ProjectBase.Game.SCommon.Logic;

namespace Thunder;

/// <summary>Reads the thunder server's two notices.</summary>
public class Torvax_GameLogicCommand : CascadeCommand
{
    static Torvax_PlayerNode Player => GDUtil.MyPlay<Torvax_PlayerNode>();

    protected override string ChangeGameTypeMessage => PlayChangeGameTypeUI;

    public override void CallBackAuthenResOK() => Torvax_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case Torvax_FactoryMessage.GAME_INFO_NOTICE_MSG: HandleGameInfoMsg(pMsg); break;
            case Torvax_FactoryMessage.BASE_INFO_NOTICE_MSG: HandleBaseInfoMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public void HandleBaseInfoMsg(byte[] pMsg)
    {
        if (!TryDecode(pMsg, (BaseInfoNoticeDef notice) => RoundOf(notice).IsPlayable, out var entry))
            return;
        TakeEntry(entry.baseInfo, RoundOf(entry));
        Player.m_iFreeGameMultiple = entry.iFreeGameMultiple;
        var offset = XConvert.GetObjectSize<BaseInfoNoticeDef>();
        Player.m_listPrizeNote = PrizeNote.ReadAll(pMsg, entry.iPrizeNoteCount, ref offset);
        S_HistoryBigWin.ReadHistoryInfo(Player.iUserID);
    }

    public void HandleGameInfoMsg(byte[] pMsg)
    {
        if (!TryDecode<GameInfoNoticeDef>(pMsg, IsPlayable, out var board))
            return;
        Player.m_iFreeGameMultiple = board.iFreeGameMultiple;
        var series = (board.iFreeTimes, board.iFreeTotalRound, board.lFreeTotalWin);
        TakeBoard(RoundOf(board), board.iGameType, series, board.lScatterWin, board.fAddExp);
    }

    static bool IsPlayable(GameInfoNoticeDef notice) => notice.iGameType is MainGame or FreeGame && RoundOf(notice).IsPlayable;

    static CascadeRound RoundOf(BaseInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);

    static CascadeRound RoundOf(GameInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);
}
