using ProjectBase.Game.SCommon.Logic;

namespace PelmaRosk;

public class YR_GameSendMsg : S_GameSendMsg
{
    /// <summary>The game type of a request that must wait until all queued notices are handled.</summary>
    static int? heldRequest;

    public static void SendStartGameReq(int iType)
    {
        var player = YR_PlayerNode.Current;
        player.m_lLastTotalWin = 0;
        if (player.m_lisGameInfoNoticeDef.Count > 0)
        {
            Log.Error("m_lisGameInfoNoticeDef，不允许发送新消息");
            heldRequest = iType;
            return;
        }
        heldRequest = null;
        SendStartRequest(new GameStartReqDef(), iType);
    }

    /// <summary>Sends the waiting request, once the queue of notices is empty.</summary>
    public static void SendHeldRequest()
    {
        if (heldRequest is { } type)
            SendStartGameReq(type);
    }
}
