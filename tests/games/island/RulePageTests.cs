using System.Globalization;
using System.Xml.Linq;
using GameLogic.Corvessa;
using Tests;
using static Servers.Island.IslandOdds;

namespace Island.Tests;

/// <summary>What the rule pages promise is what the server pays.</summary>
public sealed class RulePageTests
{
    const string Pages = "island/vz_game/panels/VZ_RulePanel.xml";

    [Fact]
    public void ThePagesShowTheServersPays()
    {
        var rows = ((string[])["ThreeSacks", "ThreeCoins", "EachSack", "EachCoin"]).SelectMany(row => Written.InElement(Pages, row));
        Assert.Equal(((int[])[ThreeSacksPay, ThreeCoinsPay, SackPay, CoinPay]).Select(InTotalBets), rows);

        var fish = (string)XDocument.Load(Path.Combine(Sources.Root, "content", Pages)).Descendants("Repeat").Single().Attribute("of");
        var shown = fish.Split(',').Select(value => double.Parse(value, CultureInfo.InvariantCulture));
        Assert.Equal(Enumerable.Range(1, 8).Select(FishValue).Select(InTotalBets), shown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTextsNameTheServersNumbers(int language)
    {
        Assert.Equal(BarFull / BarStep, FirstNumber("ruleShark"));
        Assert.Equal(HammersWon, FirstNumber("ruleHammer"));
        Assert.Equal(StarsWon, FirstNumber("ruleStar"));
        Assert.Equal([AttackAwards.Values.Min(), AttackAwards.Values.Max()], Numbers("ruleAttack"));
        var coinDigs = Digs.Values.Where(dig => dig < IslandCodes.HammerDig).Select(dig => dig - IslandCodes.CoinDig);
        Assert.Equal([coinDigs.Min(), coinDigs.Max()], Numbers("ruleSteal"));

        double[] Numbers(string key) => Written.InText($"island/vz_game_base/vz_game_text_{language}.txt", key);
        double FirstNumber(string key) => Numbers(key)[0];
    }

    static double InTotalBets(int unitBets) => (double)unitBets / Lines;
}
