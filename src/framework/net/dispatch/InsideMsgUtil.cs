using Engine;
using MobrixCommon.MsgIntercept.Interface;

namespace MobrixCommon.Util;

/// <summary>
/// Messages between the parts of a scene. A message is delivered before the call that posts it returns, also when it is posted while
/// another one is being handled.
/// </summary>
public static class InsideMsgUtil
{
    static readonly Dictionary<string, IHandleMsgDispatcher> handlers = [];
    static string defaultKey = "";

    public static void RegisterHandleMsgDispatcher(IHandleMsgDispatcher handleMsgDispatcher) =>
        handlers[handleMsgDispatcher.GetKey()] = handleMsgDispatcher;

    /// <summary>Registers a handler that also gets all messages that are posted without a key.</summary>
    public static void RegisterDefaultHandleMsgDispatcher(IHandleMsgDispatcher handleMsgDispatcher)
    {
        defaultKey = handleMsgDispatcher.GetKey();
        RegisterHandleMsgDispatcher(handleMsgDispatcher);
    }

    /// <summary>Whether the scene has started its message pump.</summary>
    public static bool HasDefaultHandler => handlers.ContainsKey(defaultKey);

    public static void SendInsideMsg(string msgKey, object content) => SendInsideMsg(msgKey, content, defaultKey);

    public static void SendInsideMsg(string msgKey, object content, string dispatcherKey)
    {
        if (!handlers.TryGetValue(dispatcherKey, out var handler))
        {
            Log.Error("InsideMsgUtil key not found，key=" + dispatcherKey);
            return;
        }
        handler.HandleInteralMsgDispatcher(msgKey, content);
    }
}
