using ProjectBase.Game.SCommon.Logic;

namespace PelmaRosk;

public class YR_GameSendMsg : S_GameSendMsg
{
    /// <summary>The game type of a request that waits for the queue of notices to empty.</summary>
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

    /// <summary>For when the queue has become empty.</summary>
    public static void SendHeldRequest()
    {
        if (heldRequest is { } type)
            SendStartGameReq(type);
    }
}
