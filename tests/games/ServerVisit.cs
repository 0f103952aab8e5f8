using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers;

namespace Tests;

/// <summary>One visit to a game server of its own, message by message. It keeps the answers to the last request.</summary>
abstract class ServerVisit<TServer> : Client where TServer : GameService
{
    readonly Dictionary<int, byte[]> answers = [];

    protected ServerVisit(TServer server, PlayerData player, int seed)
    {
        Server = server;
        server.Seed(seed);
        Ask(FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef { iUserID = player.UserId, szUserToken = "token" });
    }

    public TServer Server { get; }
    public bool WasKickedOut => answers.ContainsKey(FactoryMessage.COMMON_KICKOUT_MSG);

    public override void Send(int type, byte[] message) => answers[type] = message;
    public override void Close() { }

    public void Ask(int type, WireRecord request)
    {
        answers.Clear();
        Server.Receive(this, type, XConvert.ToByte(request));
    }

    /// <summary>Null when no such answer comes, as for a refused request.</summary>
    public T Ask<T>(int type, WireRecord request, int answer) where T : WireRecord, new()
    {
        Ask(type, request);
        return Heard<T>(answer);
    }

    public T Heard<T>(int type, int offset = 0) where T : WireRecord, new() =>
        answers.TryGetValue(type, out var message) && message.Length > offset ? XConvert.ToObject<T>(message.AsSpan(offset)) : null;

    /// <summary>Reads several records that follow each other in one answer.</summary>
    protected List<T> Heard<T>(int type, int count, ref int offset) where T : WireRecord, new() =>
        XConvert.ToList<T>(answers[type], count, ref offset);

    /// <summary>Sets the script for the next spin; null for a random one.</summary>
    protected void Script(string script)
    {
        if (script != null)
            Server.Next(script);
    }
}
