using Servers.Wolf;
using static Wolf.DVNL_GameDefine;

namespace Wolf.Tests;

/// <summary>What the rule pages and the awards promise is what the server plays.</summary>
public sealed class RulePageTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTextsNameTheServersNumbers(int language)
    {
        Assert.Equal([ScattersNeeded(MainGame), WolfOdds.FreeSpins, ScattersNeeded(FreeGame), WolfOdds.MoreFreeSpins], Text("scatterRule"));
        Assert.Equal([SpecialCellBets], Text("marksRule"));
        var wildReels = Enumerable.Range(1, Columns).Where(reel => WolfOdds.Reel(MainGame, reel - 1).Holds(Wild));
        Assert.Equal(wildReels.Select(reel => (double)reel), Text("wildRule"));
        foreach (var (level, key) in new[] { (Straw, "strawPrize"), (Wood, "woodPrize"), (Brick, "brickPrize") })
        {
            var bets = WolfOdds.Prizes(level).Values.Select(prize => (double)prize / WolfOdds.Lines);
            var plain = bets.Where(multiple => !Enum.IsDefined((DVNL_JPValue)multiple)).ToList();
            Assert.Equal([plain.Min(), plain.Max()], Text(key));
        }

        double[] Text(string key) => Written.InText($"wolf/dvnl/texts/dvnl_game_text_{language}.txt", key);
    }

    [Fact]
    public void ThePicturesShowThem()
    {
        const string pictures = "wolf/dvnl/pictures/wolf-frames.xml";
        Assert.Equal([WolfOdds.FreeSpins], Written.InElement(pictures, "wolf-award-count"));
        Assert.Equal([WolfOdds.MoreFreeSpins], Written.InElement(pictures, "wolf-award-more"));
        var jackpots = Enum.GetValues<DVNL_JPValue>().Select(jackpot => (double)jackpot);
        Assert.Equal(jackpots, Written.InElement("wolf/dvnl/panels/DVNL_RulePanel.xml", "Houses"));
    }
}
