/*
 * Holds the character game's rule pages, tips and orb page against the odds and the rule text its
 * server plays by. The expected numbers come from the odds or from searching the pay table for the
 * counts at which a prize changes, and Written supplies the numbers the player reads. All three
 * languages must show the same ones.
 */
using Servers.Characters;
using Servers.Slot;
using Slot_Base;

namespace Characters.Tests;

/// <summary>What the rule pages and the tips promise is what the server plays.</summary>
public sealed class RulePageTests
{
    static readonly CascadeOdds odds = CharacterOdds.Odds;
    static readonly Slot_Base_GameRule rule = RuleText.Load<Slot_Base_GameRule>(typeof(CharacterServer));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTextsNameTheServersNumbers(int language)
    {
        // Taken from the first plain symbol only; the test of the pay cards makes sure that the
        // others begin at the same count.
        var fewest = CountsThatPayMore(CascadeBoard.FirstPlain).First();
        Assert.Equal([fewest], Text("WQ_RulePage1_1"));
        Assert.Equal([fewest], Text("tipPays"));
        Assert.Equal([CascadeOdds.ScattersToTrigger], Text("WQ_RulePage1_Scatter"));
        Assert.Equal([CascadeOdds.ScattersToTrigger, odds.FreeGames], Text("WQ_RulePage3_MainGame_1"));
        Assert.Equal([CascadeOdds.ScattersToTrigger, odds.FreeGames], Text("tipScatter"));
        Assert.Equal([CascadeOdds.ScattersToRetrigger, odds.MoreFreeGames, FewestScattersThatPay], Text("WQ_RulePage3_FreeGame_1"));
        Assert.Equal([odds.Main.Orbs.Values.Max()], Text("tipOrb"));

        double[] Text(string key) => Written.InText($"characters/qw/texts/qw_game_text_{language}.txt", key);
    }

    [Fact]
    public void TheOrbPageShowsTheRangeOfEachColour()
    {
        var shown = Written.InElement("characters/qw/panels/WQ_RulePanel.xml", "Orbs");
        // The page has one set of ranges for both games, so the main and the free reels must agree
        // in the lowest and highest orb of each tier. Sorting first puts the tiers in ascending
        // order.
        foreach (var reels in new[] { odds.Main, odds.Free })
            Assert.Equal(shown, reels.Orbs.Values.Order().GroupBy(OrbTiers.Of).SelectMany(tier => new double[] { tier.Min(), tier.Max() }));
    }

    /// <summary>The cards read their prizes from the rule text, but have fixed rows for 8-9, 10-11 and 12+.</summary>
    [Fact]
    public void PrizesRiseWhereThePayCardsHaveTheirRows()
    {
        // The list must be exactly this: a further change at 13 or more would have no row on the
        // card.
        for (var symbol = CascadeBoard.FirstPlain; symbol <= CascadeBoard.LastPlain; symbol++)
            Assert.Equal([8, 10, 12], CountsThatPayMore(symbol));
    }

    /// <summary>
    /// The prize for one scatter stands at index 0, hence the plus one.
    /// AsSpan().IndexOfAnyExcept(0) finds the first count that pays at all.
    /// </summary>
    static int FewestScattersThatPay => rule.m_szScatterPrizes.AsSpan().IndexOfAnyExcept(0) + 1;

    /// <summary>
    /// Compares each count from 2 to the full board with the count below it. If 7 pay nothing and 8
    /// and 9 pay the same, 8 is listed and 9 is not. Any difference counts, a fall as well as a
    /// rise.
    /// </summary>
    static IEnumerable<int> CountsThatPayMore(int symbol) =>
        Enumerable.Range(2, CascadeBoard.Cells - 1).Where(count => rule.GetPay(symbol, count) != rule.GetPay(symbol, count - 1));
}
