/*
 * Turns two reply types of the activity's web connection into inside messages. The payload goes on
 * as undecoded bytes, so whoever handles the inside message must parse it. Changes of the
 * connection's state arrive through HandleInsideMsg and are only logged.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>Passes the replies of the activity's web service on to the game's own command and mediator.</summary>
public class Slot_Active_HttpLogicCommand : Script, IGameLogicCommand
{
    static readonly Dictionary<string, string> eventNames = new()
    {
        [SocketStatusInfo.NotLink] = "SOCKET_NOT_LINK",
        [SocketStatusInfo.Error] = "SOCKET_ERROR",
        [SocketStatusInfo.LinkSuccess] = "SOCKET_LINK_SUCCESS",
        [SocketStatusInfo.Closed] = "SOCKET_CLOSE",
    };

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType == Slot_Active_HttpMsg.HANDLE_GET_SLOT_ACT_RANK)
            InsideMsgUtil.SendInsideMsg(Slot_Active_GameDefine.HTTP_HANDLE_GET_SLOT_ACT_RANK, pMsg);
        else if (iMsgType == Slot_Active_HttpMsg.HANDLE_GET_SLOT_ACT_BULL)
            InsideMsgUtil.SendInsideMsg(Slot_Active_GameDefine.HTTP_HANDLE_GET_SLOT_ACT_BULL, pMsg);
    }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The lookup doubles as a filter: a message type that is not a key of the table is ignored
        // without a log entry.
        if (eventNames.TryGetValue(strMsgType, out var name))
            Log.Info($"SlotActiveHttp {name}");
    }

    public void UpdateFiftyMs() { }
}
