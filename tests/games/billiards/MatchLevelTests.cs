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

    static float ExperienceAfter(string outcome, int room, float experience)
    {
        var house = new MemoryHouse(new PlayerData { Experience = experience, Money = 20L * BilliardsRooms.Of(room).Stake });
        var visit = new TableVisit(house);
        visit.StartMatch(room);
        visit.Server.Next(outcome);
        return house.Player.Experience;
    }
}
