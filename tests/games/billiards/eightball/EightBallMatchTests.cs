/*
 * Plays eight-ball matches on the real server with real physics, and checks the messages the
 * person hears against the rules and the money. Whole matches between computer players are judged
 * by WinnerByTheBook, which works from the shots alone. The other tests mostly use Staged, which
 * seats an Onlooker that never plays by itself and then gives the server script lines through
 * Next, in order. A table has to have started its match before script lines are given, and each
 * one is disposed of by the test that made it.
 */
using System.Numerics;
using MobrixCommon.Util;
using Servers;
using Servers.Table;
using Xunit.Abstractions;
using static Billiards.AG_FactoryMessage;
using static Billiards.EB_FactoryMessage;
using static Billiards.EB_HitServerDef;

namespace Billiards.Tests;

public sealed class EightBallMatchTests(ITestOutputHelper output)
{
    const int CheapRoom = 33001;

    /// <summary>
    /// The number of matches in each room. For a long run: MATCHES=50 dotnet test tests/games/billiards --filter EightBallMatch.
    /// </summary>
    static readonly int matches = int.Parse(Environment.GetEnvironmentVariable("MATCHES") ?? "6");

    /// <summary>Gets ready, and leaves the playing to the test.</summary>
    sealed class Onlooker : TableComputer
    {
        /// <summary>
        /// Drops the messages of the game, so the computer's seat makes no shot of its own accord
        /// and the script decides what happens.
        /// </summary>
        protected override void OnGameMessage(int type, byte[] message) { }
    }

    /// <summary>
    /// The bounds on the share of pots rise from room to room, so each room's computer must play
    /// within its own range of strength.
    /// </summary>
    [Theory]
    [InlineData(33001, 0.25, 0.65)]
    [InlineData(33002, 0.45, 0.9)]
    [InlineData(33003, 0.6, 1)]
    [InlineData(33004, 0.72, 1)]
    public void ComputerPlayersEndTheirMatchesLegallyAndNoCoinIsLost(int room, double leastPotShare, double mostPotShare)
    {
        var stake = BilliardsRooms.Of(room).Stake;
        var shots = 0;
        var pots = 0;
        var fouls = 0;
        var early = 0;
        var cleared = 0;
        for (var match = 0; match < matches; match++)
        {
            var house = House(10L * stake);
            // The seed differs from match to match but stays the same from run to run, so a
            // failing match can be played again.
            using var table = new ComputerTable(house, room, new EightBallComputer(), seed: room + match);
            var start = table.Await<EB_GameStartServerDef>(EB_GAME_START_SERVER_MSG);
            var result = table.Await<EB_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
            Assert.Empty(table.Faults);

            var turns = table.Heard.All<EB_HitServerDef>(EB_HIT_SERVER_MSG);
            var played = table.Heard.All<EB_HitResultInfoDef>(EB_HIT_RESULT_INFO_MSG);
            // Each announced turn must be answered by exactly one shot from the same seat. The
            // counts below rely on this pairing.
            Assert.Equal(turns.Select(turn => turn.cTableNumExtra), played.Select(shot => shot.cTableNumExtra));
            Assert.Equal(WinnerByTheBook(turns[^1], played), result.cWinPos);
            // The money at the start is already less the stake, so the winner gets two stakes, his
            // own and the other's, and the loser nothing.
            Assert.Equal(start.liPlayerMoney.Select((money, seat) => money + (seat == result.cWinPos ? 2L * stake : 0)), result.liNewMoney);
            Assert.Equal(10L * stake + (result.cWinPos == table.PersonSeat ? stake : -stake), house.Player.Money);
            Assert.Equal(result.liNewMoney[1 - table.PersonSeat], table.Opponent.House.Player.Money);

            // The break is left out, as the share of pots is about later shots only.
            shots += played.Count - 1;
            // Each turn message tells of the shot before it. Skipping two drops the opening one
            // and the one that tells of the break. No turn follows the last shot, so it is added
            // by hand: 1 if it won the match, 0 if it ended with a foul.
            pots += turns.Skip(2).Count(turn => turn.cComboNum > 1) + 1 - result.cEndWithFoul;
            fouls += turns.Count(turn => turn.cWhiteBallState is InHand or BehindLine);
            early += result.cEndWithFoul;
            // A run of 8 is a whole group and the black without a miss.
            cleared += result.cMaxBallPotComboNum.Max() == 8 ? 1 : 0;
        }
        output.WriteLine(
            $"{matches} matches, {shots} later shots: {pots} pots, {fouls} fouls, {early} fouls on the black, {cleared} cleared");
        Assert.InRange((double)pots / shots, leastPotShare, mostPotShare);
    }

    /// <summary>
    /// A plain miss passes the turn with the cue ball left where it lies. Each foul gives it to the
    /// person in hand, and only running out of time is also marked in cHitState.
    /// </summary>
    [Theory]
    [InlineData("they-miss", PlayOn, 0)]
    [InlineData("they-scratch", InHand, 0)]
    [InlineData("they-no-hit", InHand, 0)]
    [InlineData("they-wrong-ball", InHand, 0)]
    [InlineData("they-no-cushion", InHand, 0)]
    [InlineData("they-wait", InHand, TimedOut)]
    public void ScriptModeBringsEachFoul(string order, int cueBall, int hitState)
    {
        using var table = Staged(House(), "spread", order, "their-turn");
        var turn = table.Await<EB_HitServerDef>(EB_HIT_SERVER_MSG);
        Assert.Equal((table.PersonSeat, cueBall, hitState), (turn.cTableNumExtra, turn.cWhiteBallState, turn.cHitState));
        Assert.Empty(table.Faults);
    }

    /// <summary>
    /// Potting the black wins for the computer with loss type 0. The computer's own loss has type
    /// 2, and its third time-out in a row has type 4.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "they-pot", "their-black")]
    [InlineData(true, 2, "spread", "they-lose", "their-turn")]
    [InlineData(true, 4, "spread", "they-wait", "they-wait", "they-wait", "their-turn")]
    public void ScriptModeBringsEachEndingAndARematchFollows(bool personWins, int lossType, params string[] script)
    {
        using var table = Staged(House(), script);
        var result = table.Await<EB_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
        Assert.Equal((personWins, lossType), (result.cWinPos == table.PersonSeat, result.cLossType));

        table.Send(GAME_READY_REQ_MSG, new GamePlayerReadyReqDef());
        // The rematch must bring a full rack: the black at index 4 and 15 different balls.
        var rack = table.Await<EB_GameStartServerDef>(EB_GAME_START_SERVER_MSG).cBallIndex;
        Assert.Equal((8, 15), (rack[4], rack.Distinct().Count()));
    }

    [Fact]
    public void ACleanSweepIsBookedAtOnceAndItsBannerIsSeenBeforeTheResult()
    {
        const double Banner = 1.5;

        var house = House();
        using var table = Staged(house, "they-pot", "their-black");
        var replay = table.Await<EB_HitResultInfoDef>(EB_HIT_RESULT_INFO_MSG);
        // Bit n of the pocket mask stands for ball n, so 0x100 is the black.
        Assert.Equal(0x100u, replay.uiIntoPocketInfo & 0x100);
        // The match is already counted while its last shot is only being replayed, so leaving
        // during the banner cannot undo it.
        Assert.Equal(1, house.Player.Statistics["33.games"]);
        table.Wait(Banner);
        Assert.DoesNotContain(table.Heard.Received, message => message.Type == EB_GAME_RESULT_SERVER_MSG);
        // The winner's longest run is his seven balls and the black.
        Assert.Equal(8, table.Await<EB_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG).cMaxBallPotComboNum[1 - table.PersonSeat]);
    }

    [Fact]
    public void AMatchGoesOnFromTheSameTableOnANewServer()
    {
        var house = House();
        byte[] before;
        // The block ends the first table before the second one opens on the same house, which then
        // has only the kept match to go on from.
        using (var table = Staged(house, "spread", "they-miss", "their-turn"))
        {
            table.Await<EB_HitServerDef>(EB_HIT_SERVER_MSG);
            // These 192 bytes are the balls' resting places after the last shot. The resume
            // message carries the same layout as its last 192 bytes, so the two can be compared
            // byte by byte.
            before = table.Heard.Received.Last(message => message.Type == EB_HIT_RESULT_INFO_MSG).Body[32..224];
        }
        using var again = new ComputerTable(house, CheapRoom, new EightBallComputer());
        Assert.Equal(before, again.Heard.Received.Single(message => message.Type == GAME_AGAIN_LOGIN_MSG).Body[^192..]);
        // Besides the balls, the ownership of the groups must be carried over.
        Assert.Equal(again.PersonSeat, again.Heard.All<EB_HitServerDef>(EB_HIT_SERVER_MSG).Single().cPlayerOfSmallNumBall);
        again.Await<EB_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
        Assert.Empty(again.Faults);
    }

    /// <summary>
    /// One honest shot is spoiled in a different way in each case. The server either passes it on
    /// or answers with the table as it really stands.
    /// </summary>
    [Theory]
    [InlineData("honest", true)]
    [InlineData("out of turn", false)]
    [InlineData("cut short", false)]
    [InlineData("claims a pot", false)]
    [InlineData("hits a ball that is gone", false)]
    [InlineData("from another table", false)]
    [InlineData("starts with a ball elsewhere", false)]
    public void OnlyASensibleShotIsPassedOn(string kind, bool isTaken)
    {
        using var table = Staged(House(), "spread", kind == "out of turn" ? "their-turn" : "my-turn");
        var physics = PhysicsManager.Create(TableKind.EightBall);
        var resumed = table.Heard.Received.Last(message => message.Type == GAME_AGAIN_LOGIN_MSG).Body;
        // The shot must start from the server's own layout. It is read from the end of the resume
        // message, and positions are scaled back by the table's step.
        var poses = ShotPaths.ReadPoses(resumed.AsSpan()[^192..], physics.Table);
        // Without this the physics keeps the layout it was created with, which is not the one on
        // the server.
        if (kind != "from another table")
            physics.Arrange(Array.ConvertAll(poses, pose => pose.Place(physics.Table.PositionStep)));
        if (kind == "starts with a ball elsewhere")
            physics.GetBallByID(1).Position += new Vector3(0.03f, 0, 0);
        physics.Play(new Stroke(Vector2.UnitY, Power: 0.05f));
        var shot = ShotPaths.Pack(physics);
        // Sets bit 1, claiming ball 1 as potted, though the played paths show no such pot.
        shot = kind == "claims a pot" ? shot with { Pocketed = 0b10 } : shot;
        var head = EB_HitResultInfoDef.Of(table.PersonSeat, firstHit: kind == "hits a ball that is gone" ? 7 : 0, shot);
        byte[] message = [.. XConvert.ToByte(head), .. shot.Body];

        // Older resume messages are removed, so one found afterwards can only be an answer to the
        // shot.
        table.Heard.Received.RemoveAll(sent => sent.Type == GAME_AGAIN_LOGIN_MSG);
        table.Send(EB_MOVE_WHITE_BALL_INFO_MSG, new EB_MoveWhiteBallInfoDef { cTableNumExtra = (sbyte)table.PersonSeat, cMoveState = 2 });
        // Dropping a single byte is enough to make the length wrong.
        table.Server.Receive(table.Heard, EB_HIT_RESULT_INFO_MSG, kind == "cut short" ? message[..^1] : message);
        // Intersect gives each type once. The cue ball's move is in the list so that the test also
        // fails if it is sent back to the person.
        var answers = table.Heard.Received.Select(sent => sent.Type)
            .Intersect([EB_MOVE_WHITE_BALL_INFO_MSG, EB_HIT_RESULT_INFO_MSG, GAME_AGAIN_LOGIN_MSG]);
        Assert.Equal([isTaken ? EB_HIT_RESULT_INFO_MSG : GAME_AGAIN_LOGIN_MSG], answers);
    }

    /// <summary>
    /// Some compliments are answered, but at most half: 1 to 6 out of 12. The person's own phrases
    /// are left out by seat.
    /// </summary>
    [Fact]
    public void TheComputerPlayerThanksForSomeCompliments()
    {
        const int Compliments = 12, NiceShot = 1, ThankYou = 2;

        using var table = Staged(House(), "spread");
        for (var i = 0; i < Compliments; i++)
        {
            table.Send(GAME_CHAT_MSG, new GameChatInfoDef { cChatType = GameChatInfoDef.QuickPhrase, cIndex = NiceShot, szContent = "" });
            table.Wait(seconds: 5);
        }
        var answers = table.Heard.All<GameChatInfoDef>(GAME_CHAT_MSG).Where(chat => chat.cTableNumExtra != table.PersonSeat);
        Assert.InRange(answers.Count(chat => chat is { cChatType: GameChatInfoDef.QuickPhrase, cIndex: ThankYou }), 1, Compliments / 2);
    }

    static MemoryHouse House(long money = 1_000_000) => new(new PlayerData { Money = money });

    /// <summary>
    /// Waits for the match to start, as the script lines act on a running match. The caller must
    /// dispose of the table.
    /// </summary>
    static ComputerTable Staged(IHouse house, params string[] script)
    {
        var table = new ComputerTable(house, CheapRoom, new Onlooker());
        table.Await<EB_GameStartServerDef>(EB_GAME_START_SERVER_MSG);
        foreach (var line in script)
            table.Server.Next(line);
        return table;
    }

    /// <summary>From the shots alone: the black falls once, last, and wins only cleanly and after a whole group.</summary>
    static int WinnerByTheBook(EB_HitServerDef lastTurn, List<EB_HitResultInfoDef> shots)
    {
        // Joins the masks of all shots but the last into one mask of the balls that were gone
        // before it.
        var goneBefore = shots[..^1].Aggregate(0u, (gone, shot) => gone | shot.uiIntoPocketInfo);
        var last = shots[^1];
        Assert.Equal((0u, 0x100u), (goneBefore & 0x100, last.uiIntoPocketInfo & 0x100));
        var solidsOwner = lastTurn.cPlayerOfSmallNumBall;
        // 0xFE is balls 1 to 7 and 0xFE00 balls 9 to 15. On a table still open either group will
        // do; otherwise it must be the shooter's own.
        uint[] groups = solidsOwner < 0 ? [0xFE, 0xFE00] : [solidsOwner == last.cTableNumExtra ? 0xFEu : 0xFE00];
        // With 0xFE gone before, a last shot of 0x100 that hits the 8 first wins for the owner of
        // the solids. With 0x101 the cue ball fell too, and the other seat wins.
        var wins = groups.Any(group => (goneBefore & group) == group) && last.cFirstHitIndex == 8 && (last.uiIntoPocketInfo & 1) == 0;
        return wins ? last.cTableNumExtra : 1 - last.cTableNumExtra;
    }
}
