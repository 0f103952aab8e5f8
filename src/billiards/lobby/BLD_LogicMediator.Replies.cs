/*
 * Reads three kinds of web reply and moves the lobby's entry forward. HandleRooms replaces the
 * stored rooms and servers, then requests the statistics if they are not known yet;
 * HandleStatistics stores those and tells the lobby panel that it can go on. If either fails
 * during entry, FailEntry tells the panel and shows a warning that leads out of the module. Failed
 * online counts are dropped without a message.
 */
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>The web service's replies. One that is cut short or makes no sense counts as failed, and nothing of it is stored.</summary>
public partial class BLD_LogicMediator
{
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        // A reply that arrives after DestoryInstance is dropped, unless a new mediator has been
        // made since.
        if (s_bldLogicInstance == null)
            return;
        switch (iMsgType)
        {
            case HttpMsgType.HANDLE_ALL_SERVER: HandleRooms(new WebReply(pMsg)); break;
            case HttpMsgType.HANDLE_USER_GAME_INFO: HandleStatistics(new WebReply(pMsg)); break;
            case HttpMsgType.HANDLE_GET_ROOM_ONLINE_NUM: HandleOnlineCounts(new WebReply(pMsg)); break;
        }
    }

    void HandleRooms(WebReply reply)
    {
        // The counts come first in the message and say how many rooms and servers to read after
        // them, so the order of these reads must not change.
        var counts = reply.Next<RoomInfoRes>();
        var rooms = reply.Next<HttpRoomTypeInfo>(counts.iRoomTypeNum);
        var servers = reply.Next<HttpServerInfo>(counts.iServerNum);
        rooms.ForEach(RoomChoice.FillMissingLimits);
        // Checked before anything is cleared, so a bad reply leaves the earlier rooms in place.
        // The missing limits are filled in first, so that they do not make a room count as
        // unreadable.
        if (!reply.IsOk || !rooms.TrueForAll(RoomChoice.HasReadableLimits))
        {
            FailEntry(reply.ErrorText, BLD_LobbyLayer.NoStatistics);
            return;
        }
        var data = GlobeData.GetInstance();
        data.ClearServerInfo();
        data.ClearRoomTypeInfo();
        rooms.ForEach(data.AddRoomTypeInfo);
        servers.ForEach(data.AddServerInfo);
        // The panel is not told yet: it goes on waiting until the statistics reply calls it.
        if (!BLD_PlayerNode.IsHaveGameInfo)
        {
            BaseHttpSendMsg.SendGetOneUserGameInfoReq();
            return;
        }
        // A panel that waits for rooms only ends its wait on this value and closes nothing, so the
        // box is closed here.
        m_lobbyMainUI.CallBack_GetRoomInfo(BLD_LobbyLayer.NoStatistics);
        Boxes.Close();
    }

    void HandleStatistics(WebReply reply)
    {
        // The inner read runs first and takes the header, whose size is the number of records that
        // follow.
        var games = reply.Next<OneUserGameInfoDef>(reply.Next<GetOneUserGameInfoResDef>().iSize);
        if (reply.IsOk)
            games.ForEach(BLD_PlayerNode.AddGameInfo);
        // After a match, the statistics are only requested to update the known ones.
        if (BLD_PlayerNode.IsHaveGameInfo)
            return;
        if (!reply.IsOk)
        {
            FailEntry(reply.ErrorText, BLD_LobbyLayer.StatisticsFailed);
            return;
        }
        // Set before the panel is called, because GetGameInfo returns null for a game without a
        // record until this is true, and a new player would then not be sent to his first table.
        BLD_PlayerNode.IsHaveGameInfo = true;
        Boxes.Close();
        ReportUsage(BLD_Define.HTTP_OK, 0, "");
        m_lobbyMainUI.CallBack_GetRoomInfo(BLD_LobbyLayer.StatisticsReceived);
    }

    void HandleOnlineCounts(WebReply reply)
    {
        var counts = reply.Next<RoomOnLineNumDef>(reply.Next<GetRoomOnLineNumResDef>().iSize);
        if (!reply.IsOk)
            return;
        counts.ForEach(BLD_RoomListLayer.SetOnlineNum);
        m_roomListLayer.RefreshOnlineNum();
    }

    /// <summary>Without rooms or statistics the only way leads back to the host.</summary>
    void FailEntry(string text, int outcome)
    {
        // The panel goes first, because in one of its states it closes the open box, which could
        // take the warning away.
        m_lobbyMainUI.CallBack_GetRoomInfo(outcome);
        Boxes.Warn(text, QuitGame);
    }

    internal static void ReportUsage(int value, int detail, string text) => BaseHttpSendMsg.SendRecordGameState(
        BLD_Define.BLD_BEHAVIOR_TYPE, value, 0, AppInfo.GetAppVersion_Int(), detail, text, AppBehaviorDefine.GetAgentShortTag());
}
