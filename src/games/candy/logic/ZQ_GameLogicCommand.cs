using Game_Logic.Zestorine.Controller;
using ProjectBase.Game.SCommon.Logic;

namespace Game_Logic.Zestorine.Logic;

/// <summary>Reads the candy server's two notices.</summary>
public class ZQ_GameLogicCommand : CascadeCommand
{
    protected override string ChangeGameTypeMessage => PLAYCHANGEGAMETYPEUI;

    public override void CallBackAuthenResOK() => ZQ_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case ZQ_FactoryMessage.GAME_INFO_NOTICE_MSG: HandleGameInfoMsg(pMsg); break;
            case ZQ_FactoryMessage.BASE_INFO_NOTICE_MSG: HandleBaseInfoMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public void HandleBaseInfoMsg(byte[] pMsg)
    {
        if (!TryDecode(pMsg, (BaseInfoNoticeDef notice) => RoundOf(notice).IsPlayable, out var entry))
            return;
        TakeEntry(entry.baseInfo, RoundOf(entry));
        S_HistoryBigWin.ReadHistoryInfo(myPlay.iUserID);
    }

    public void HandleGameInfoMsg(byte[] pMsg)
    {
        if (!TryDecode(pMsg, (GameInfoNoticeDef notice) => notice.iGameType is MainGame or FreeGame && RoundOf(notice).IsPlayable, out var board))
            return;
        var series = (board.iFreeTimes, board.iFreeTotalRound, board.lFreeTotalWin);
        TakeBoard(RoundOf(board), board.iGameType, series, board.lScatterWin, board.fAddExp);
    }

    static CascadeRound RoundOf(BaseInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);

    static CascadeRound RoundOf(GameInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);
}
