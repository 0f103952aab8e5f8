using Servers;
using Servers.Table;
using Xunit.Abstractions;
using static Billiards.EB_FactoryMessage;

namespace Billiards.Tests;

public sealed class SnookerFrameTests(ITestOutputHelper output)
{
    /// <summary>
    /// The number of frames in each room. For a long run: MATCHES=25 dotnet test tests/games/billiards --filter SnookerFrame.
    /// </summary>
    static readonly int frames = int.Parse(Environment.GetEnvironmentVariable("MATCHES") ?? "1");

    /// <summary>Counts a frame's points independently of the rules under test, from the heads of the shots' messages alone.</summary>
    sealed class ScoreSheet
    {
        int reds = 10, nextColour = 2, running, visit;
        bool isAfterRed, hasBrokenOff;

        public int[] Scores { get; } = [0, 0];
        public int[] BestBreaks { get; } = [0, 0];

        /// <summary>Each player's longest run of pots, as the result screen counts it: 8 stands only for a cleared table.</summary>
        public int[] Runs { get; } = [0, 0];
        public bool IsOver { get; private set; }
        public int Pots { get; private set; }

        /// <summary>The most points that the player at the table can still make.</summary>
        public int Left => 8 * reds + Enumerable.Range(nextColour, 8 - nextColour).Sum();
        public int Fouls { get; private set; }
        public bool IsBreakOffFoul { get; private set; }
        public List<int> ChosenColours { get; } = [];

        public void Mark(EB_HitResultInfoDef shot)
        {
            Assert.False(IsOver);
            var seat = shot.cTableNumExtra;
            var hit = Value(shot.cFirstHitIndex);
            var dropped = Enumerable.Range(0, 17).Where(id => (shot.uiIntoPocketInfo >> id & 1) != 0).Select(Value).ToList();
            var due = isAfterRed ? Math.Max(hit, 2) : reds > 0 ? 1 : nextColour;
            var isFoul = hit != due || dropped.Exists(value => value != due);
            var points = isFoul ? 0 : dropped.Sum();
            var wasLastBlack = !isAfterRed && due == 7;

            Scores[seat] += points;
            Scores[1 - seat] += isFoul ? dropped.Concat([hit, due, 4]).Max() : 0;
            running = points > 0 ? running + points : 0;
            BestBreaks[seat] = Math.Max(BestBreaks[seat], running);
            visit = points > 0 ? visit + dropped.Count : 0;
            Runs[seat] = visit >= 8 && wasLastBlack && Scores[0] != Scores[1] ? 8 : Math.Max(Runs[seat], visit == 8 ? 9 : visit);
            Pots += Math.Sign(points);
            Fouls += isFoul ? 1 : 0;
            IsBreakOffFoul |= isFoul && !hasBrokenOff;
            hasBrokenOff = true;
            if (points > 0 && isAfterRed)
                ChosenColours.Add(due);
            else if (points > 0 && due is > 1 and < 7)
                nextColour++;
            reds -= dropped.Count(value => value == 1);
            isAfterRed = points > 0 && due == 1;
            IsOver = wasLastBlack && (isFoul || points > 0) && Scores[0] != Scores[1];
        }

        static int Value(int id) => id <= 10 ? Math.Sign(id) : id - 9;
    }

    [Theory]
    [InlineData(37001)]
    [InlineData(37002)]
    [InlineData(37003)]
    [InlineData(37004)]
    public void ComputerPlayersEndTheirFramesWithTheScoreOfASeparateCount(int room)
    {
        var stake = BilliardsRooms.Of(room).Stake;
        var sheets = new List<ScoreSheet>();
        var shots = 0;
        var conceded = 0;
        for (var frame = 0; frame < frames; frame++)
        {
            var house = new MemoryHouse(new PlayerData { Money = 10L * stake });
            using var table = new ComputerTable(house, room, new SnookerComputer(), seed: 100 * room + frame);
            var result = table.Await<SNK_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
            Assert.Empty(table.Faults);

            var sheet = new ScoreSheet();
            var played = table.Heard.All<EB_HitResultInfoDef>(EB_HIT_RESULT_INFO_MSG);
            played.ForEach(sheet.Mark);
            var isConceded = result.cLossType == (int)SNK_GameResultServerDef.LossType.LT_SURRENDER;
            Assert.Equal(!isConceded, sheet.IsOver);
            // Nobody gives up while a foul or two could help him.
            Assert.True(!isConceded || sheet.Scores[result.cWinPos] - sheet.Scores[1 - result.cWinPos] > sheet.Left + 8);
            Assert.Equal(sheet.Scores, result.iGameScore);
            Assert.Equal(sheet.BestBreaks, result.cHighestComboScore);
            Assert.Equal(sheet.Runs, result.cMaxBallPotComboNum.Select(run => (int)run));
            Assert.Equal(sheet.Scores.Max(), sheet.Scores[result.cWinPos]);
            Assert.Equal(10L * stake + (result.cWinPos == table.PersonSeat ? stake : -stake), house.Player.Money);
            Assert.Equal(sheet.BestBreaks[table.PersonSeat], house.Player.Statistics.GetValueOrDefault("37.bestBreak"));
            sheets.Add(sheet);
            conceded += isConceded ? 1 : 0;
            shots += played.Count;
        }
        var bestBreaks = sheets.ConvertAll(sheet => sheet.BestBreaks.Max());
        var colours = sheets.SelectMany(sheet => sheet.ChosenColours).CountBy(value => value).OrderBy(count => count.Key);
        output.WriteLine($"room {room}: {frames} frames ({conceded} conceded), {shots} shots, {sheets.Sum(sheet => sheet.Pots)} pots, "
            + $"{sheets.Sum(sheet => sheet.Fouls)} fouls, "
            + $"{sheets.Count(sheet => sheet.IsBreakOffFoul)} of them on the break-off, "
            + $"best break {bestBreaks.Average():0} on average and {bestBreaks.Max()} at most, "
            + $"colours after a red {string.Join(' ', colours)}");
    }

    [Theory]
    [InlineData("their-break", 88)]
    [InlineData("taken-spot", 292)]
    public void AFrameGoesOnOnANewServer(string layout, int resumeLength)
    {
        var house = new MemoryHouse(new PlayerData { Money = 10_000_000 });
        byte[] before;
        using (var table = new ComputerTable(house, 37003, new SnookerComputer()))
        {
            table.Await<SNK_GameStartServerDef>(EB_GAME_START_SERVER_MSG);
            table.Server.Next(layout);
            before = LastResume(table);
        }
        using var again = new ComputerTable(house, 37003, new SnookerComputer());
        Assert.Equal(resumeLength, before.Length);
        Assert.Equal(before[24..], LastResume(again)[24..]);
        again.Await<SNK_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
        Assert.Empty(again.Faults);
    }

    [Fact]
    public void TheLastBlacksBreakIsSeenBeforeTheResult()
    {
        const double Badge = 1.5;

        using var table = new ComputerTable(new MemoryHouse(new PlayerData { Money = 10_000_000 }), 37003, new SnookerComputer());
        table.Await<SNK_GameStartServerDef>(EB_GAME_START_SERVER_MSG);
        foreach (var line in new[] { "they-pot", "last-black", "their-turn" })
            table.Server.Next(line);
        table.Await<EB_HitResultInfoDef>(EB_HIT_RESULT_INFO_MSG);
        table.Wait(Badge);
        Assert.DoesNotContain(table.Heard.Received, message => message.Type == EB_GAME_RESULT_SERVER_MSG);
        Assert.Equal(7, table.Await<SNK_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG).cHighestComboScore[1 - table.PersonSeat]);
    }

    [Fact]
    public void ATimeOutOnTheLastBlackEndsTheFrame()
    {
        var house = new MemoryHouse(new PlayerData { Money = 10_000_000 });
        using var table = new ComputerTable(house, 37003, new SnookerComputer());
        table.Await<SNK_GameStartServerDef>(EB_GAME_START_SERVER_MSG);
        foreach (var line in new[] { "last-black", "they-wait", "their-turn" })
            table.Server.Next(line);
        var result = table.Await<SNK_GameResultServerDef>(EB_GAME_RESULT_SERVER_MSG);
        Assert.Equal((table.PersonSeat, 52, (sbyte)SNK_GameResultServerDef.LossType.LT_FOUL_ONLY_BLACK),
            (result.cWinPos, result.iGameScore[table.PersonSeat], result.cLossType));
        Assert.Equal((12_000_000, 1), (house.Player.Money, house.Player.Statistics["37.wins"]));
    }

    static byte[] LastResume(ComputerTable table) =>
        table.Heard.Received.Last(sent => sent.Type == AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG).Body;
}
