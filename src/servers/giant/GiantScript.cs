using Slot_Base;
using static Giant.KD_GameDefine;

namespace Servers.Giant;

/// <summary>
/// What script mode wants of one spin: words of the table below joined by "+", as in "shrimp+badges" or "last-spin+big-win".
/// It brings no bag and no scatter that it does not name, and no big win. A bag that stays comes whatever the script says.
/// </summary>
sealed record GiantScript
{
    const int BigWin = 10, MegaWin = 25, SuperWin = 50, NoLimit = 1_000_000;

    static readonly Dictionary<string, Func<GiantScript, GiantScript>> words = new()
    {
        ["no-win"] = wanted => wanted with { Prize = (0, 1) },
        ["win"] = wanted => wanted with { Prize = (1, Bets(6)) },
        ["mid-win"] = wanted => wanted with { Prize = (Bets(6), Bets(BigWin)) },
        ["big-win"] = wanted => wanted with { Prize = (Bets(BigWin), Bets(MegaWin)) },
        ["mega-win"] = wanted => wanted with { Prize = (Bets(MegaWin), Bets(SuperWin)) },
        ["super-win"] = wanted => wanted with { Prize = (Bets(SuperWin), Bets(NoLimit)) },
        ["three-lines"] = wanted => wanted.And((_, lines) => lines.szItems.Count == 3),
        ["five-of-a-kind"] = wanted => wanted.And((_, lines) => lines.szItems.Exists(item => item.iLineType == Columns)),
        ["wild"] = wanted => wanted.And((board, _) => board.HasWild),
        ["no-wild"] = wanted => wanted.And((board, _) => !board.HasWild),
        ["low-wild"] = wanted => wanted.And((board, _) => WindowCells.Any(cell => cell % Rows == Rows - 1 && board.Symbols[cell] == Wild)),
        ["badges"] = wanted => wanted.And((board, _) => board.Marks.Contains(2) && board.Marks.Contains(3)),
        ["near-win"] = wanted => wanted.WithScatters(ScattersForFreeGames - 1),
        ["free-games"] = wanted => wanted.WithScatters(ScattersForFreeGames),
        ["shrimp"] = wanted => wanted with { Bag = Shrimp },
        ["salt"] = wanted => wanted with { Bag = Salt },
        ["needle"] = wanted => wanted with { Bag = Needle },
        ["seed"] = wanted => wanted with { Bag = Seed },
        ["last-spin"] = wanted => wanted with { EndsFreeGame = true },
    };

    public int Bag { get; private init; } = NoBag;
    public int Scatters { get; private init; }
    public bool EndsFreeGame { get; private init; }

    /// <summary>The range of the spin's win, in unit bets.</summary>
    (int From, int Below) Prize { get; init; } = (0, Bets(BigWin));
    Func<GiantBoard, Slot_Base_PrizeResult, bool>[] Tests { get; init; } = [];

    public static GiantScript? Parse(string text)
    {
        var parts = text.Split('+');
        return parts.All(words.ContainsKey) ? parts.Aggregate(new GiantScript(), (wanted, word) => words[word](wanted)) : null;
    }

    public bool Accepts(GiantBoard board, Slot_Base_PrizeResult lines) =>
        lines.lItemPrize >= Prize.From && lines.lItemPrize < Prize.Below && Tests.All(test => test(board, lines));

    GiantScript And(Func<GiantBoard, Slot_Base_PrizeResult, bool> test) => this with { Tests = [.. Tests, test] };
    GiantScript WithScatters(int count) => And((_, lines) => lines.iScatterCount == count) with { Scatters = count };

    static int Bets(int totalBets) => totalBets * GiantOdds.Lines;
}
