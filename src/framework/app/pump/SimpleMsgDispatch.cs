/*
 * Joins one network connection to the game logic that handles its messages. The caller gives the
 * settings to Init, adds commands and mediators and then calls StartAction, which builds the
 * handler and the dispatcher, registers both and starts the timer. From then on a tick empties the
 * dispatcher's two queues into the handler and then runs the two lists.
 */
using MobrixBase.Platform;
using MobrixCommon.MsgIntercept;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;

namespace ProjectBase.Common.Net;

/// <summary>
/// The message pump of one connection. Every 0.05 s it delivers the received messages and then the connection events,
/// first to the commands and then to the mediators, and ticks them all.
/// </summary>
public sealed class SimpleMsgDispatch : Script
{
    const float Period = 0.05f;

    readonly List<IGameLogicMediator> m_lisGameLogicMediator = [];
    readonly List<IGameLogicCommand> m_lisGameLogicCommand = [];
    public DispatcherInfo m_dispatcherInfo;
    IDispatcher m_dispatcher;
    BaseHandleMsgDispatcher m_handleMsgDispatcher;

    public void Init(DispatcherInfo info) => m_dispatcherInfo = info;

    public void AddCommand(IGameLogicCommand command) => m_lisGameLogicCommand.Add(command);
    public void AddCommand(IEnumerable<IGameLogicCommand> commands) => m_lisGameLogicCommand.AddRange(commands);
    public void AddMediator(IGameLogicMediator mediator) => m_lisGameLogicMediator.Add(mediator);
    public void AddMediator(IEnumerable<IGameLogicMediator> mediators) => m_lisGameLogicMediator.AddRange(mediators);

    /// <summary>
    /// Connects and starts ticking. Commands and mediators added later are ticked but get no messages.
    /// The default pump also gets the inside messages that name no key.
    /// </summary>
    public void StartAction(bool bIsDefault)
    {
        var info = m_dispatcherInfo;
        // The SINGLE kind talks to a virtual server and can't be built without one. Returning
        // here, before the timer starts, keeps UpdateFiftyMS from running with a null
        // m_dispatcher.
        if (info.m_type == DispathcerType.SINGLE && info.m_virtualServer == null)
        {
            Log.Error("single mode: virtual server is null");
            return;
        }
        m_handleMsgDispatcher = new BaseHandleMsgDispatcher(m_lisGameLogicMediator, m_lisGameLogicCommand, info.m_dispatcherKey);
        m_dispatcher = info.m_type switch
        {
            DispathcerType.SINGLE => Single(info),
            DispathcerType.HTTP => Http(info),
            _ => Socket(info),
        };
        if (bIsDefault)
        {
            InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(m_handleMsgDispatcher);
            DispatcherUtil.RegisterDefaultDispatcher(info.m_dispatcherKey, m_dispatcher);
        }
        else
        {
            InsideMsgUtil.RegisterHandleMsgDispatcher(m_handleMsgDispatcher);
            DispatcherUtil.RegisterDispatcher(info.m_dispatcherKey, m_dispatcher);
        }
        // Started last, because RefreshNetMsg uses m_dispatcher and m_handleMsgDispatcher without
        // a null check.
        Every(0, Period, UpdateFiftyMS);
    }

    static SingleDispatcher Single(DispatcherInfo info)
    {
        var dispatcher = new SingleDispatcher(info.m_virtualServer);
        dispatcher.Connect(info.m_strIp, info.m_iPort, null, false);
        return dispatcher;
    }

    /// <summary>
    /// Not static like its two siblings, since this dispatcher is added to the pump's own object
    /// instead of being created with new.
    /// </summary>
    HttpDispatcher Http(DispatcherInfo info)
    {
        var dispatcher = Object.Add<HttpDispatcher>();
        dispatcher.SetUseDPlus(info.m_bUseDPlus, true, false);
        dispatcher.SetDPlusIP(info.m_dicDPlusIP);
        dispatcher.Init(info.m_dispatcherKey, info.m_aesDec, info.m_httpDataPack, info.m_logicDataBale);
        dispatcher.Connect(info.m_strURL, info.m_strBakURL, null);
        return dispatcher;
    }

    static SocketDispatcher Socket(DispatcherInfo info)
    {
        // A static member, so the assignment counts for the whole class and not for this
        // connection alone. It is set before Connect, as are the proxy settings below.
        SocketDispatcher.GetIpAddrInfo = PlatformAPI.GetV6IP;
        var dispatcher = new SocketDispatcher(info.m_dispatcherKey, info.m_aesDec, info.m_dataBale, info.m_logicDataBale);
        dispatcher.SetProxyServerInfo(info.m_vcProxyInfo, info.m_strIntranetIp, (int)info.m_iIntranetPort);
        dispatcher.Connect(info.m_strIp, info.m_iPort, null, false);
        return dispatcher;
    }

    /// <summary>
    /// The handler is still null if the pump is destroyed before StartAction, or after it returned
    /// early.
    /// </summary>
    protected override void OnDestroy() => m_handleMsgDispatcher?.Clear();

    void UpdateFiftyMS()
    {
        // Messages come first, so the ticks below work with the state that the newest messages
        // left.
        RefreshNetMsg();
        // Reading Count anew on each turn lets a command add another during the tick, which would
        // make a foreach throw. The new one is then ticked in the same pass.
        for (var i = 0; i < m_lisGameLogicCommand.Count; i++)
            m_lisGameLogicCommand[i].UpdateFiftyMs();
        for (var i = 0; i < m_lisGameLogicMediator.Count; i++)
            m_lisGameLogicMediator[i].UpdateFiftyMs();
    }

    void RefreshNetMsg()
    {
        // Empties the queue instead of taking one message per tick: a burst of 40 would otherwise
        // take 40 × 0.05 = 2 s to deliver.
        while (m_dispatcher.GetMsg() is { } message)
            m_handleMsgDispatcher.HandleMsgDispatcher(message.iMsgType, message.pMsg, message.iLen);
        // Drained after the messages, so data that came in just before a disconnect is handled
        // before the disconnect itself.
        while (m_dispatcher.GetSocketStatus() is { } status)
            m_handleMsgDispatcher.HandleInteralMsgDispatcher(status.m_strMsgType, status.m_content);
    }
}
