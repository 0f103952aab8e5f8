/*
 * Compares the numbers in the rule texts and on the choice cards with those the server plays by.
 * The reels and multiples are not read from a table but gathered from many drawn boards, while pay
 * lengths and free spins are asked from the rule and the odds.
 */
using System.Xml.Linq;
using Servers.Giant;
using Servers.Slot;
using Tests;
using static Giant.KD_GameDefine;

namespace Giant.Tests;

/// <summary>What the rule pages and the awards promise is what the server plays.</summary>
public sealed class RulePageTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheTextsNameTheServersNumbers(int language)
    {
        var (board, random) = (new GiantBoard(), new Random(1));
        var (wildReels, scatterReels, multiples) = (new SortedSet<double>(), new SortedSet<double>(), new SortedSet<double>());
        // A thousand boards are drawn so that each possible reel and multiple turns up. The fixed
        // seed gives the same boards in every run.
        for (var spin = 0; spin < 1000; spin++)
        {
            board.Draw(Shrimp, FreeGame, null, random);
            board.DrawScatters(GiantOdds.ScatterChance, Columns, random);
            wildReels.UnionWith(ReelsWith(Wild));
            scatterReels.UnionWith(ReelsWith(Scatter));
            // A mark of 1 is a plain wild and multiplies nothing, so only higher ones are compared
            // with the text.
            multiples.UnionWith(board.Marks.Where(mark => mark > 1).Select(mark => (double)mark));
        }
        Assert.Equal(wildReels, Text("wildRule"));
        Assert.Equal(scatterReels, Text("scatterRule"));
        Assert.Equal(multiples, Text("shrimpRule"));
        Assert.Equal([multiples.Max], Text("shrimpChoice"));

        var rule = RuleText.Load<KD_GameRule>(typeof(GiantServer));
        foreach (var symbol in GiantOdds.Symbols.Values)
        {
            var payingLengths = Enumerable.Range(1, Columns).Where(reels => rule.GetPay(symbol, reels) > 0);
            // The text names the paying lengths first and the return last. One text serves all
            // symbols, so they must all pay from the same lengths.
            Assert.Equal([.. payingLengths, GiantServerTests.PromisedReturn], Text("waysRule"));
        }

        IEnumerable<double> ReelsWith(int symbol) =>
            BoardCells.Where(cell => board.Symbols[cell] == symbol).Select(cell => cell / Rows + 1.0);
        double[] Text(string key) => Written.InText($"giant/kelvadra/texts/kd_game_text_{language}.txt", key);
    }

    [Fact]
    public void TheCardsAndTheAddedSpinsShowThem()
    {
        var served = KD_GetFree.Choices.Select(choice => (choice.Bag, Spins: GiantOdds.FreeSpins(choice.Bag))).ToList();
        var cards = Elements("effects/GiantChoices.xml", "Use")
            .Select(card => ((int)Enum.Parse<IconId>((string)card.Attribute("holds"), true), (int)card.Attribute("spins")));
        // Bags and spins must match in order too, as the two sequences are compared item by item.
        Assert.Equal(served, cards);
        var drawn = (string)Elements("pictures/kd_getfreenum.xml", "Repeat").Single().Attribute("of");
        Assert.Equal(served.Select(choice => choice.Spins), drawn.Split(',').Select(int.Parse));
    }

    static IEnumerable<XElement> Elements(string file, string kind) =>
        XDocument.Load(Path.Combine(Sources.Root, "content/giant/kelvadra", file)).Descendants(kind);
}
