/*
 * Turns two types of socket message into inside messages for the scene. HandleNetMsg picks a
 * handler by message type and leaves other types to the base class. A jackpot's value travels
 * inside its message, whereas a bulletin is queued on the player node and then only announced,
 * without content.
 */
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic.VO;
using ProjectBase.Game.SCommon.Msg;

namespace Slot_Base;

/// <summary>The second connection: big wins of other players, and the grand jackpot. Its errors are only logged.</summary>
public class Slot_Base_GameOtherLogicCommand() : SecondSocketCommand("KD_GameOtherLogicCommand")
{
    const int BigWinBulletin = 3;
    const int ShortestUrl = 4;

    static readonly int[] gamesMissingInGlobalBuild = [77, 81];

    S_GlobalParams m_global => GDUtil.GlobalParams<S_GlobalParams>();
    S_PlayerNode m_player => GDUtil.MyPlay<S_PlayerNode>();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case S_FactoryMessage.GAME_JP_INFO_MSG: HandleJpInfoMsg(pMsg); break;
            case FactoryMessage.COMM_BULL_MSG: HandleCommBullNotice(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public void HandleJpInfoMsg(byte[] szMsg)
    {
        if (XConvert.TryToObject(szMsg, out JPInfoNoticeDef jackpot))
            InsideMsgUtil.SendInsideMsg(S_GameDefine.JPINFO, jackpot.iBonusGrandValue);
    }

    public void HandleCommBullNotice(byte[] pMsg)
    {
        // The type is checked only after a successful conversion; unreadable messages and other
        // bulletin types end here without a trace.
        if (!XConvert.TryToObject(pMsg, out CommBullMsgDef bulletin) || bulletin.cOtherType != BigWinBulletin)
            return;
        if (gamesMissingInGlobalBuild.Contains(bulletin.iGameID) && m_global.IfGlobalApk())
            return;
        // The player's own win was already added when its result arrived.
        if (bulletin.iUserID != m_player.iUserID || !m_player.AllowInsertSelfBull())
        {
            // With an image URL of 5 or more characters, the name is cut at its first space: "Ann
            // Lee" becomes "Ann". A null URL or name changes nothing.
            if (bulletin.szImgUrl?.Length > ShortestUrl)
                bulletin.szNickName = bulletin.szNickName?.Split(' ')[0];
            m_player.m_listCommBullMsg.Add(bulletin);
        }
        // Sent even when the player's own win was not added above, so it does not prove that the
        // list has grown.
        InsideMsgUtil.SendInsideMsg(S_GameDefine.SHOWBULLPANEL, null);
    }
}
