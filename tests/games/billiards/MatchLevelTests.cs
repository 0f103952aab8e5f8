using Servers;
using Servers.Slot;
using Servers.Table;
using Xunit.Abstractions;

namespace Billiards.Tests;

public sealed class MatchLevelTests(ITestOutputHelper output)
{
    const int HighestLevel = 100;

    /// <summary>At that level, a float's rounding error is at most 1 % of what one match brings.</summary>
    const double Rounding = 0.99;

    public static TheoryData<int> Rooms => [.. BilliardsRooms.All.Select(room => room.Room)];

    [Theory]
    [MemberData(nameof(Rooms))]
    public void LostMatchesCostMoreThanTheirLevelPaysAndNoLevelComesCheaperThanAtASlot(int room)
    {
        var stake = BilliardsRooms.Of(room).Stake;
        var lowestBet = new BetTable(lines: 1).Total(0);
        for (var level = 1; level <= HighestLevel; level++)
        {
            var award = 10_000L * (level + 1);
            var lost = stake / (ExperienceAfter("lose", room, level) - level);
            var won = stake / (ExperienceAfter("win", room, level) - level);
            var atSlot = lowestBet / Levels.Gain(new PlayerData { Experience = level }, lowestBet, lowestBet);
            Assert.True(lost > award, $"level {level}: {lost:N0} lost for {award:N0}");
            Assert.True(won >= Rounding * atSlot, $"level {level}: {won:N0} staked, {atSlot:N0} at a slot");
            Assert.True(ExperienceAfter("win", room, level + 0.95f) <= level + 1, $"level {level}: a match led past the next level");
            if (level is 1 or 2 or 5 or 10 or 30 or 60 or HighestLevel)
                output.WriteLine($"room {room}, level {level}: lost matches for {lost:N0}, award {award:N0}, slot {atSlot:N0}");
        }
    }

    /// <summary>
    /// Slots fill a level almost or lead past it, and matches are won and lost in between, in any order. An award is worth a third of the
    /// stakes of the level's own matches at most: so much do won ones earn at level 1.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rooms))]
    public void NoMixtureOfSlotsAndMatchesPaysItsStakesBack(int room)
    {
        const float almost = 0.001f;
        string[] steps = ["almost", "past", "win", "win", "lose", "lose"];
        var stake = BilliardsRooms.Of(room).Stake;
        var random = new Random(room);
        var best = 0.0;
        for (var level = 1; level <= HighestLevel; level++)
        {
            var house = new MemoryHouse(new PlayerData { Experience = level, Money = 30L * stake });
            var staked = 0L;
            for (var count = 0; count < 15; count++)
            {
                var before = house.Player;
                var step = steps[random.Next(steps.Length)];
                if (step is "win" or "lose")
                {
                    Play(house, room, step);
                    staked += stake;
                    var award = house.Player.Money - before.Money - (step == "win" ? stake : -stake);
                    Assert.True(3 * award <= staked, $"level {before.Level()}: {award:N0} for {staked:N0}");
                    best = Math.Max(best, (double)award / staked);
                }
                else
                {
                    var left = before.Level() + 1 - before.Experience;
                    house.Book(new Booking("spin") { Experience = step == "past" ? left + almost : Math.Max(0, left - almost) });
                }
                staked = house.Player.Level() > before.Level() ? 0 : staked;
            }
        }
        output.WriteLine($"room {room}: awards of up to {best:P1} of their stakes");
        Assert.True(best > 0);
    }

    static float ExperienceAfter(string outcome, int room, float experience)
    {
        var house = new MemoryHouse(new PlayerData { Experience = experience, Money = 20L * BilliardsRooms.Of(room).Stake });
        Play(house, room, outcome);
        return house.Player.Experience;
    }

    static void Play(IHouse house, int room, string outcome)
    {
        var visit = new TableVisit(house);
        visit.StartMatch(room);
        visit.Server.Next(outcome);
    }
}
