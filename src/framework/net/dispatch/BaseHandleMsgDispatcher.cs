using MobrixCommon.MsgIntercept.Interface;

namespace MobrixCommon.MsgIntercept;

/// <summary>
/// Delivers each message to every command and then to every mediator. The lists are copied at creation,
/// so later changes to them have no effect.
/// </summary>
public class BaseHandleMsgDispatcher(IEnumerable<IGameLogicMediator> lisGameLogicMediators,
    IEnumerable<IGameLogicCommand> lisGameLogicCommands, string dispatcherKey) : IHandleMsgDispatcher
{
    IGameLogicMediator[] m_lisGameLogicMediators = [.. lisGameLogicMediators];
    IGameLogicCommand[] m_lisGameLogicCommands = [.. lisGameLogicCommands];

    public string GetKey() => dispatcherKey;

    /// <summary>Drops all receivers when their scene ends, since the key may stay registered.</summary>
    public void Clear()
    {
        m_lisGameLogicMediators = [];
        m_lisGameLogicCommands = [];
    }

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
