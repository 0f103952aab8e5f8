using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace MobrixCommon.Net;

/// <summary>Reports a socket's messages to <see cref="Traffic"/>. Periodic messages do not count as game activity.</summary>
static class SocketTraffic
{
    /// <summary>The slots' jackpot value, which their servers broadcast every few seconds.</summary>
    const int JackpotBroadcast = 0xE002;

    public static void Sent(int type, byte[] body)
    {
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
}
