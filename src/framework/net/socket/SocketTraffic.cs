using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace MobrixCommon.Net;

/// <summary>Reports a socket's messages to <see cref="Traffic"/>. Periodic messages do not count as game activity.</summary>
static class SocketTraffic
{
    /// <summary>The type of the slots' jackpot message, which the servers broadcast every few seconds.</summary>
    const int JackpotBroadcast = 0xE002;

    /// <param name="socket">The dispatcher key of the socket that sends.</param>
    public static void Sent(string socket, int type, byte[] body)
    {
        if (OnlyListens(socket))
            return;
        if (type is not (FactoryMessage.KEEP_ALIVE_MSG or FactoryMessage.NETWORK_TEST_MSG))
            Traffic.Sent(type);
        else if (type == FactoryMessage.NETWORK_TEST_MSG && XConvert.TryToObject(body, out NetWorkTestDef test)
            && test.cType == NetWorkTestDef.Probe)
            Traffic.SentProbe();
    }

    public static void Received(int type)
    {
        if (type == FactoryMessage.NETWORK_TEST_MSG)
            Traffic.ReceivedProbe();
        else if (type is not (FactoryMessage.KEEP_ALIVE_MSG or FactoryMessage.COMM_BULL_MSG or JackpotBroadcast))
            Traffic.Received();
    }

    /// <summary>Whether this is a game's second socket, on which the server answers nothing, not even the login.</summary>
    static bool OnlyListens(string socket) =>
        GDUtil.allGlobalParams.TryGetValue(Scenes.ActiveName, out var parameters) && parameters.m_strAllKey == socket;
}
