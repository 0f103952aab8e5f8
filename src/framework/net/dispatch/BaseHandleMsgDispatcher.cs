using MobrixCommon.MsgIntercept.Interface;

namespace MobrixCommon.MsgIntercept;

/// <summary>
/// Tells each message to every command and then to every mediator. Who is told is settled at
/// creation: later changes to the lists given here do not reach it.
/// </summary>
public class BaseHandleMsgDispatcher(IEnumerable<IGameLogicMediator> lisGameLogicMediators,
    IEnumerable<IGameLogicCommand> lisGameLogicCommands, string dispatcherKey) : IHandleMsgDispatcher
{
    IGameLogicMediator[] m_lisGameLogicMediators = [.. lisGameLogicMediators];
    IGameLogicCommand[] m_lisGameLogicCommands = [.. lisGameLogicCommands];

    public string GetKey() => dispatcherKey;

    /// <summary>Their scene is gone: nobody is told anything any more, though the key may still be in use.</summary>
    public void Forget() => (m_lisGameLogicMediators, m_lisGameLogicCommands) = ([], []);

    public void HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen)
    {
        foreach (var command in m_lisGameLogicCommands)
            command.HandleNetMsg(iMsgType, pMsg, iLen, dispatcherKey);
        foreach (var mediator in m_lisGameLogicMediators)
            mediator.HandleNetMsg(iMsgType, pMsg, iLen, dispatcherKey);
    }

    public void HandleInteralMsgDispatcher(string strMsg, object content)
    {
        foreach (var command in m_lisGameLogicCommands)
            command.HandleInsideMsg(strMsg, content);
        foreach (var mediator in m_lisGameLogicMediators)
            mediator.HandleInsideMsg(strMsg, content);
    }
}
