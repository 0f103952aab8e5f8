using ProjectBase.Game.SCommon.Logic;

namespace Characters;

/// <summary>Reads the server's notices, and keeps the help and the characters' progress.</summary>
public class WQ_GameLogicCommand : CascadeCommand
{
    static WQ_PlayerNode Player => WQ_PlayerNode.Current;

    protected override string ChangeGameTypeMessage => PlayChangeGameTypeUI;

    public override void CallBackAuthenResOK() => WQ_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case CHECKROUNDWIN when Player.m_lRoundWin == 0 && Player.m_modelData.HasJustUnlocked:
                WQ_GlobalParams.SetShowRedPoint(1);
                break;
            case ShowCalMulNum when !Player.IsFreeGame: Player.NoteMoney(Player.MainGameWin); break;
            case UseModelHelp: Player.UseModelHelpFixData(); break;
            case S_GameDefine.ALLROLLSTOP: Player.m_iUseModelHelp = 0; break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    public override void ReqSpin(int iReqType)
    {
        base.ReqSpin(iReqType);
        if (Player.m_iReqType == SpinRequest.None && Player.GetIfUseModelHelp())
            Player.DropModelHelp();
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case WQ_FactoryMessage.GAME_INFO_NOTICE_MSG: HandleGameInfoMsg(pMsg); break;
            case WQ_FactoryMessage.BASE_INFO_NOTICE_MSG: HandleBaseInfoMsg(pMsg); break;
            case WQ_FactoryMessage.EQUIP_MODEL_NOTICE_MSG: HandleEquipModelNoticeMsg(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public void HandleBaseInfoMsg(byte[] pMsg)
    {
        if (!TryDecode(pMsg, (BaseInfoNoticeDef notice) => RoundOf(notice).IsPlayable, out var entry))
            return;
        var player = Player;
        var offset = XConvert.GetObjectSize<BaseInfoNoticeDef>();
        TakeEntry(entry.baseInfo, RoundOf(entry));
        player.m_iFreeGameMultiple = entry.iFreeGameMultiple;
        player.m_listPrizeNote = PrizeNote.ReadAll(pMsg, entry.iPrizeNoteCount, ref offset);
        player.m_modelData.m_modelServer.InitData(entry.iOwnModelCount, pMsg, ref offset);
        player.m_modelData.InitEquipModelId(entry.iEquipModel);
        player.m_modelData.InitExpModelId(entry.iExpModelId);
        S_HistoryBigWin.ReadHistoryInfo(player.iUserID);
    }

    public void HandleGameInfoMsg(byte[] pMsg)
    {
        if (!TryDecode<GameInfoNoticeDef>(pMsg, IsPlayable, out var board))
            return;
        var player = Player;
        player.m_iFreeGameMultiple = board.iFreeGameMultiple;
        player.m_iAllowUseModelHelp = board.iAllowUseModelHelp;
        player.m_modelData.SetExpProgress(board.iExpModelId, board.iExp);
        var series = (board.iFreeTimes, board.iFreeTotalRound, board.lFreeTotalWin);
        TakeBoard(RoundOf(board), board.iGameType, series, board.lScatterWin, board.fAddExp);
    }

    public void HandleEquipModelNoticeMsg(byte[] pMsg)
    {
        if (XConvert.TryToObject(pMsg, out EquipModelNotice notice) && notice.iEquipResult == EquipModelNotice.Equipped)
            Player.m_modelData.EquipSuc(notice.iEquipIdNotice);
    }

    static bool IsPlayable(GameInfoNoticeDef notice) => notice.iGameType is MainGame or FreeGame && RoundOf(notice).IsPlayable;

    static CascadeRound RoundOf(BaseInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);

    static CascadeRound RoundOf(GameInfoNoticeDef n) =>
        new(n.szResult, n.szPosItems, n.iRoundNum, n.lRoundWin, n.iRoundMultiple, n.lSpinWin, n.iSpinMultiple);
}
