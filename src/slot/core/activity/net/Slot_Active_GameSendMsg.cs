/*
 * Builds the treasure hunt's requests from the shared table and player nodes and sends them under
 * the main connection's key. Head reads the hunt's settings, which are null until the server
 * announces the hunt, so nothing may be sent before then. Both requests start the wait for an
 * answer, and opening chests also updates the player's hunt data.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The treasure hunt's requests on the game's main socket.</summary>
public static class Slot_Active_GameSendMsg
{
    public const int OpenAll = -1;

    public static Slot_Active_TableItem m_table => GDUtil.TableItem<Slot_Active_TableItem>();
    public static Slot_Active_PlayerNode m_playerNode => GDUtil.MyPlay<Slot_Active_PlayerNode>();
    public static Slot_Active_GlobalParams m_global => GDUtil.GlobalParams<Slot_Active_GlobalParams>();

    public static void SendEnterVokrReq()
    {
        var request = new SlotActUserEnterReqDef { msgActHeadInfo = Head() };
        DispatcherUtil.SendMsg(Slot_Active_GameMsg.SLOT_ACT_USER_ENTER_REQ, request, m_global.m_strMainKey);
        m_playerNode.AwaitsActivity = true;
    }

    /// <param name="iOpenType">The chest, or <see cref="OpenAll"/>.</param>
    public static void SendOpenBkReq(int iOpenType)
    {
        var player = m_playerNode.m_vokrData;
        var request = new WaBaoActGameStartReqDef { msgActHeadInfo = Head(), iPos = iOpenType, iBetIndex = player.m_iBetIndex };
        DispatcherUtil.SendMsg(Slot_Active_GameMsg.WABAO_ACT_GAME_START_REQ, request, m_global.m_strMainKey);
        // This starts a wait of 8 real seconds. AwaitsActivity then turns false by itself, while
        // ActivityIsUnanswered stays true until the property is set to false.
        m_playerNode.AwaitsActivity = true;
        player.m_iOpenReqEd = 1;
        player.m_fOpenReqTime = Time.Now;
        player.m_iAllowChangeBet = 0;
        // Opening all chests also writes an array of zeros, one per chest, as the open state under
        // this hunt's id.
        if (iOpenType == OpenAll)
            player.WriteVokrBkOpenState(m_table.m_vokrData.m_iId, new int[VokrSymbols.Chests]);
    }

    static ActMsgHeadDef Head()
    {
        var hunt = m_table.m_vokrData;
        return new ActMsgHeadDef { iActivityID = hunt.m_iId, iActivityType = hunt.m_iTypeId, iActivityNumber = hunt.m_iStageId };
    }
}
