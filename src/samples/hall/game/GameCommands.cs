using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Net;

namespace Sample;

/// <summary>The main socket. A real game adds its own messages to those that the base command knows.</summary>
public class GameLogicCommand : BaseGameLogicCommand;

/// <summary>The second socket: nothing is expected on it.</summary>
public class GameOtherLogicCommand() : SecondSocketCommand(nameof(GameOtherLogicCommand));

/// <summary>The game's own web connection; the sample sends nothing over it.</summary>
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
