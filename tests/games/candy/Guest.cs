using Game_Logic.Zestorine.Msg;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers;
using Servers.Candy;

namespace Candy.Tests;

/// <summary>One visit to a candy server of its own, message by message.</summary>
sealed class Guest : Client
{
    public const int Unit = 100, Lines = 20, Bet = Unit * Lines;

    readonly List<(int Type, byte[] Body)> received = [];

    public Guest(IHouse house, int seed = 1)
    {
        Server = new CandyServer(house);
        Server.Seed(seed);
        Say(FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef { iUserID = house.Player.UserId, szUserToken = "token" });
        Entry = Last<BaseInfoNoticeDef>(ZQ_FactoryMessage.BASE_INFO_NOTICE_MSG);
    }

    public CandyServer Server { get; }
    public BaseInfoNoticeDef Entry { get; }
    public bool WasSentAway => received.Exists(message => message.Type == FactoryMessage.COMMON_KICKOUT_MSG);

    public override void Send(int type, byte[] message) => received.Add((type, message));
    public override void Close() { }

    /// <summary>Null when no board comes back.</summary>
    public GameInfoNoticeDef Ask(int gameType, int unit = Unit, int count = 1, int lines = Lines)
    {
        Say(ZQ_FactoryMessage.GAME_START_REQ_MSG, new GameStartReq { iGameType = gameType, iUnitBet = unit, iBetNum = count, iLineNum = lines });
        return Last<GameInfoNoticeDef>(ZQ_FactoryMessage.GAME_INFO_NOTICE_MSG);
    }

    /// <summary>The last board of a whole spin.</summary>
    public GameInfoNoticeDef Spin(int gameType, string script)
    {
        Server.Next(script);
        var board = Ask(gameType);
        while (board.lRoundWin > 0)
            board = Ask(gameType);
        return board;
    }

    void Say(int type, WireRecord record)
    {
        received.Clear();
        Server.Receive(this, type, XConvert.ToByte(record));
    }

    T Last<T>(int type) where T : WireRecord, new() =>
        received.FindLast(message => message.Type == type).Body is { } body ? XConvert.ToObject<T>(body) : null;
}
