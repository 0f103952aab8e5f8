using Engine;
using MobrixCommon.MsgIntercept.Interface;

namespace MobrixCommon.Util;

/// <summary>
/// Messages between the parts of a scene. One is delivered before the call returns, also when
/// it is posted while another is being handled.
/// </summary>
public static class InsideMsgUtil
{
    static readonly Dictionary<string, IHandleMsgDispatcher> handlers = [];
    static string defaultKey = "";

    public static void RegisterHandleMsgDispatcher(IHandleMsgDispatcher handleMsgDispatcher) =>
        handlers[handleMsgDispatcher.GetKey()] = handleMsgDispatcher;

    /// <summary>The same, and messages posted without a key go to this handler from now on.</summary>
    public static void RegisterDefaultHandleMsgDispatcher(IHandleMsgDispatcher handleMsgDispatcher)
    {
        defaultKey = handleMsgDispatcher.GetKey();
        RegisterHandleMsgDispatcher(handleMsgDispatcher);
    }

    /// <summary>False until the scene has started its message pump.</summary>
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
