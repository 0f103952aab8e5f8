using Engine;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace MobrixCommon.Util;

/// <summary>The dispatchers of this process by key. All messages are sent through this class.</summary>
public static class DispatcherUtil
{
    static readonly Dictionary<string, IDispatcher> dispatchers = [];

    /// <summary>Replaces an earlier dispatcher under the same key without closing it.</summary>
    public static void RegisterDispatcher(string strKey, IDispatcher dispatcher) => dispatchers[strKey] = dispatcher;

    /// <summary>Registers the dispatcher of a scene's main connection.</summary>
    public static void RegisterDefaultDispatcher(string strKey, IDispatcher dispatcher) => RegisterDispatcher(strKey, dispatcher);

    public static IDispatcher GetDispatcher(string strKey) => dispatchers.GetValueOrDefault(strKey);

    public static int SendMsg(int msgType, WireRecord obj, string strDispatcherKey) =>
        GetDispatcher(strDispatcherKey)?.SendMsg(obj, msgType) ?? 0;

    public static void SendMsg(int msgType, IReadOnlyList<WireRecord> objs, string strDispatcherKey) =>
        GetDispatcher(strDispatcherKey)?.SendMsg(objs, msgType);

    public static int SendMsg(int msgType, byte[] data, string strDispatcherKey) =>
        GetDispatcher(strDispatcherKey)?.SendMsg(data, msgType) ?? 0;

    public static void LockMsg(string strKey) => GetDispatcher(strKey)?.LockMsg();

    public static void UnLockMsg(string strKey) => GetDispatcher(strKey)?.UnlockMsg();

    /// <summary>Closes and removes every dispatcher, even if one of them throws.</summary>
    public static void DestoryAllDispatcher()
    {
        var all = dispatchers.Values.ToArray();
        dispatchers.Clear();
        foreach (var dispatcher in all)
        {
            try
            {
                dispatcher.Close();
            }
            catch (Exception e)
            {
                // Logged as an error: an exception would send the player back to the host.
                Log.Error($"{dispatcher.GetType().Name} failed to close: {e}");
            }
        }
    }
}
