/*
 * Fills the web service's requests from the hunt's settings and the player's data and sends them
 * through one helper under the activity's own connection key. The ranking and big-win requests
 * need the hunt to be announced, because they read its settings. A ranking request also leaves its
 * time and the stage's state in the player's stage data.
 */
using MobrixCommon.Util;
using MobrixCommon.VO;
using static Slot_Base.Slot_Active_GameSendMsg;

namespace Slot_Base;

/// <summary>The requests to the activity's own web service.</summary>
public static class Slot_Active_HttpSendMsg
{
    const int MostPlaces = 1000;
    const string WantedPlaces = "1-100,200,500,1000";

    public static void SendRankDataReq(int iStage)
    {
        var hunt = m_table.m_vokrData;
        // Stages count from 1 and the list from 0, so stage 1 is entry 0; a stage of 0 would throw
        // here.
        var stage = m_playerNode.m_vokrData.m_listStageData[iStage - 1];
        // For stage 2 of a hunt whose m_iStageId is 7, iPeriod is 2 + 10 × 7 = 72. The two numbers
        // stay separable only while the stage is below 10. An own number of 0 is sent as 1.
        Send(Slot_Active_HttpMsg.HANDLE_GET_SLOT_ACT_RANK, new GetSlotActRankReqDef
        {
            iMaxRankNum = MostPlaces,
            iPeriod = iStage + 10 * hunt.m_iStageId,
            iSerial = stage.m_iMyNo == 0 ? 1 : stage.m_iMyNo,
            iActivityId = hunt.m_iId,
            strRankIds = WantedPlaces,
        });
        stage.m_fReqRankTime = Time.Real;
        stage.m_iReqRankState = hunt.GetStageState(iStage);
        stage.m_iRankNoticeEd = 0;
    }

    /// <summary>Requests the records of big wins, which are the same for all stages.</summary>
    public static void SendBullDataReq(int iStage) => Send(Slot_Active_HttpMsg.HANDLE_GET_SLOT_ACT_BULL,
        new VokrBullDataReqDef { iActivityId = m_table.m_vokrData.m_iId, iPeriod = m_table.m_vokrData.m_iStageId });

    public static void SendActEntranceDataReq() => Send(Slot_Active_HttpMsg.HANDLE_GET_SLOT_ACT_ENTRANCE, new SlotActEntranceReqDef
    {
        iUserId = m_playerNode.iUserID,
        iActivityId = Slot_Base_CocosProfiles.GetInstance().m_iActivityId,
        iUserType = Slot_Active_ActEntrance.IsTestUser ? 1 : 0,
    });

    static void Send(int type, WireRecord request) => DispatcherUtil.SendMsg(type, request, Slot_Active_GlobalParams.ms_strHttpKey);
}
