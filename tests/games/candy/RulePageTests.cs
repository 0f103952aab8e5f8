/*
 * Compares the numbers in the candy game's texts and panel layouts with the odds and the pay table
 * the server uses. Written pulls the numbers out of a text or a layout element, and each test sets
 * them against the server's values in the order in which they are written, so changed odds fail
 * here until the pages follow.
 */
using Servers.Candy;
using Servers.Slot;
using Slot_Base;
using static Game_Logic.Zestorine.ZQ_GameDefine.ZQ_BonusMultipleMax;

namespace Candy.Tests;

/// <summary>What the rule pages and the awards promise is what the server plays.</summary>
public sealed class RulePageTests
{
    static readonly CascadeOdds odds = CandyOdds.Odds;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTextsNameTheServersNumbers(int language)
    {
        var rule = RuleText.Load<Slot_Base_GameRule>(typeof(CandyServer));
        // One number in the title stands for every plain symbol, so all of them must begin to pay
        // at the same count.
        for (var symbol = CascadeBoard.FirstPlain; symbol <= CascadeBoard.LastPlain; symbol++)
            Assert.Equal([Enumerable.Range(1, CascadeBoard.Cells).First(count => rule.GetPay(symbol, count) > 0)], Text("payTitle"));
        Assert.Equal([CascadeOdds.ScattersToTrigger, odds.FreeGames], Text("infoMain"));
        Assert.Equal([CascadeOdds.ScattersToTrigger, odds.FreeGames], Text("free1"));
        // The index of the first prize that is not 0, plus one: prizes 0, 0, 5 give three
        // scatters.
        var fewestThatPay = rule.m_szScatterPrizes.AsSpan().IndexOfAnyExcept(0) + 1;
        Assert.Equal([CascadeOdds.ScattersToRetrigger, odds.MoreFreeGames, fewestThatPay], Text("free2"));
        Assert.Equal([odds.Free.Orbs.Values.Max()], Text("infoFree"));

        double[] Text(string key) => Written.InText($"candy/zq/texts/zq_game_text_{language}.txt", key);
    }

    [Fact]
    public void TheLayoutsShowThem()
    {
        Assert.Equal([odds.FreeGames], Written.InElement("candy/zq/panels/ZQ_Eff_GetFree.xml", "Count"));
        Assert.Equal([odds.MoreFreeGames], Written.InElement("candy/zq/panels/ZQ_Eff_GetFreeAgain.xml", "Count"));
        // The two comparisons yield one key for each size. Sorting first matters, because GroupBy
        // keeps the order of first appearance and the layout lists the ranges from small to large.
        var sizes = odds.Free.Orbs.Values.Order().GroupBy(factor => (factor > (int)ZQ_SMALL, factor > (int)ZQ_MEDIUM));
        var ranges = sizes.SelectMany(size => new double[] { size.Min(), size.Max() });
        Assert.Equal(ranges, Written.InElement("candy/zq/panels/ZQ_RulePanel.xml", "Bonbons"));
    }
}
