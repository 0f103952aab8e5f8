using System.Text.Json;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using Servers.Table;

namespace Billiards.Tests;

/// <summary>The least that a table needs: the players shoot in turn, and the fifth shot wins. Every message carries a seat.</summary>
public sealed class PracticeMatch : Match
{
    public const int Started = 0xA010, Turn = 0xA011, Shot = 0xA014, TimeIsUp = 0xA016, Result = 0xA020;

    const int WinningShot = 5;

    int shots;

    public override string Save() => JsonSerializer.Serialize(shots);

    public override void Load(string saved) => shots = JsonSerializer.Deserialize<int>(saved);

    public override int SetUp() => Random.Next(2);

    public override void Start()
    {
        SendBoth(Started, new CommonMsgDef());
        SendBoth(Turn, new CommonMsgDef { iResult = Shooter });
    }

    public override void Resume(int seat)
    {
        Send(seat, AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG, ResumeHead());
        Send(seat, Turn, new CommonMsgDef { iResult = Shooter });
    }

    public override void OnMessage(int seat, int type, byte[] message)
    {
        if (type == TimeIsUp && XConvert.TryToObject(message, out CommonMsgDef report))
            ReportTimeOut(report.iResult);
        if (type != Shot || seat != Shooter)
            return;
        if (++shots == WinningShot)
            Finish(seat);
        else
            OnTimeOut();
    }

    public override void OnTimeOut()
    {
        BeginTurn(Other(Shooter));
        SendBoth(Turn, new CommonMsgDef { iResult = Shooter });
    }

    public override void SendResult(int seat, MatchResult result)
    {
        var outcome = new CommonMsgDef { iResult = result.Winner ?? -1 };
        var own = result.Seats[seat];
        Send(seat, Result, outcome, new RefreshUserInfoResDef { liMoney = own.Money, iType = (int)own.Afterwards });
    }
}

/// <summary>Shoots at once, and is always ready for another match.</summary>
public sealed class PracticeComputer : TableComputer
{
    protected override void OnGameMessage(int type, byte[] message)
    {
        if (type == PracticeMatch.Turn && XConvert.ToObject<CommonMsgDef>(message).iResult == Seat)
            Send(PracticeMatch.Shot, new CommonMsgDef());
        else if (type == PracticeMatch.Result)
            GetReady();
    }
}
