using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Net;

namespace Sample;

/// <summary>Handles the main connection. A real game adds its own messages here.</summary>
public class GameLogicCommand : BaseGameLogicCommand;

/// <summary>Handles the second connection, on which no messages are expected.</summary>
public class GameOtherLogicCommand() : SecondSocketCommand(nameof(GameOtherLogicCommand));

/// <summary>Handles the game's web connection, over which the sample sends nothing.</summary>
public class GameHttpLogicCommand : IGameLogicCommand
{
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey) { }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType is SocketStatusInfo.NotLink or SocketStatusInfo.Error)
            Log.Info((msgContent as SocketDetailInfo)?.errorContent ?? strMsgType);
    }

    public void UpdateFiftyMs() { }
}
