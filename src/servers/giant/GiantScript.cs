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
        ["no-win"] = wish => wish with { Prize = (0, 1) },
        ["win"] = wish => wish with { Prize = (1, Bets(6)) },
        ["mid-win"] = wish => wish with { Prize = (Bets(6), Bets(BigWin)) },
        ["big-win"] = wish => wish with { Prize = (Bets(BigWin), Bets(MegaWin)) },
        ["mega-win"] = wish => wish with { Prize = (Bets(MegaWin), Bets(SuperWin)) },
        ["super-win"] = wish => wish with { Prize = (Bets(SuperWin), Bets(NoLimit)) },
        ["three-lines"] = wish => wish.And((_, lines) => lines.szItems.Count == 3),
        ["five-of-a-kind"] = wish => wish.And((_, lines) => lines.szItems.Exists(item => item.iLineType == Columns)),
        ["wild"] = wish => wish.And((board, _) => board.HasWild),
        ["no-wild"] = wish => wish.And((board, _) => !board.HasWild),
        ["low-wild"] = wish => wish.And((board, _) => WindowCells.Any(cell => cell % Rows == Rows - 1 && board.Symbols[cell] == Wild)),
        ["badges"] = wish => wish.And((board, _) => board.Marks.Contains(2) && board.Marks.Contains(3)),
        ["near-win"] = wish => wish.WithScatters(ScattersForFreeGames - 1),
        ["free-games"] = wish => wish.WithScatters(ScattersForFreeGames),
        ["shrimp"] = wish => wish with { Bag = Shrimp },
        ["salt"] = wish => wish with { Bag = Salt },
        ["needle"] = wish => wish with { Bag = Needle },
        ["seed"] = wish => wish with { Bag = Seed },
        ["last-spin"] = wish => wish with { EndsFreeGame = true },
    };

    public int Bag { get; private init; } = NoBag;
    public int Scatters { get; private init; }
    public bool EndsFreeGame { get; private init; }

    /// <summary>In unit bets.</summary>
    (int From, int Below) Prize { get; init; } = (0, Bets(BigWin));
    Func<GiantBoard, Slot_Base_PrizeResult, bool>[] Tests { get; init; } = [];

    public static GiantScript? Parse(string text)
    {
        var parts = text.Split('+');
        return parts.All(words.ContainsKey) ? parts.Aggregate(new GiantScript(), (wish, word) => words[word](wish)) : null;
    }

    public bool Accepts(GiantBoard board, Slot_Base_PrizeResult lines) =>
        lines.lItemPrize >= Prize.From && lines.lItemPrize < Prize.Below && Tests.All(test => test(board, lines));

    GiantScript And(Func<GiantBoard, Slot_Base_PrizeResult, bool> test) => this with { Tests = [.. Tests, test] };
    GiantScript WithScatters(int count) => And((_, lines) => lines.iScatterCount == count) with { Scatters = count };

    static int Bets(int totalBets) => totalBets * GiantOdds.Lines;
}
