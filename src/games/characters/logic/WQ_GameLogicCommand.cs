namespace Characters;

/// <summary>Reads the server's notices, and keeps the help and the characters' progress.</summary>
public class WQ_GameLogicCommand : OrbCommand<BaseInfoNoticeDef, GameInfoNoticeDef>
{
    static WQ_PlayerNode Player => WQ_PlayerNode.Current;

    protected override string ChangeGameTypeMessage => PlayChangeGameTypeUI;

    public override void CallBackAuthenResOK() => WQ_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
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
        if (iMsgType == WQ_FactoryMessage.EQUIP_MODEL_NOTICE_MSG)
            HandleEquipModelNoticeMsg(pMsg);
        else
            base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
    }

    protected override void TakeEntry(BaseInfoNoticeDef entry, byte[] message, ref int offset)
    {
        base.TakeEntry(entry, message, ref offset);
        var characters = Player.m_modelData;
        characters.m_modelServer.InitData(entry.iOwnModelCount, message, ref offset);
        characters.InitEquipModelId(entry.iEquipModel);
        characters.InitExpModelId(entry.iExpModelId);
        // The red point of an account that was started over.
        if (!characters.m_modelServer.HasUnlocked)
            WQ_GlobalParams.SetShowRedPoint(0);
    }

    protected override void TakeBoard(GameInfoNoticeDef board)
    {
        Player.m_iAllowUseModelHelp = board.iAllowUseModelHelp;
        Player.m_modelData.SetExpProgress(board.iExpModelId, board.iExp);
        base.TakeBoard(board);
        // Noted with the spin's first board: the player may leave before he is told.
        if (Player.m_iRoundNum == 0 && Player.m_modelData.HasJustUnlocked)
            WQ_GlobalParams.SetShowRedPoint(WQ_GlobalParams.Untold);
    }

    public void HandleEquipModelNoticeMsg(byte[] pMsg)
    {
        if (XConvert.TryToObject(pMsg, out EquipModelNotice notice) && notice.iEquipResult == EquipModelNotice.Equipped)
            Player.m_modelData.EquipSuc(notice.iEquipIdNotice);
    }
}
