using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// Script mode of the cascade games: one spin, described by words joined with "+", as in <c>chain-2+orb-100+scatters-3</c>.
/// <code>
/// lose, win, chain-N                no, one or N winning boards
/// big-win, mega-win, super-win      so much, orbs counted in
/// scatters-N, free-games            N scatters, or as many as win free games
/// orb-N                             an orb with that multiplier; the word may come several times
/// </code>
/// What is not asked for does not come: no other orb, no free games, and without orbs no big win. The boards are still drawn
/// and paid by the game's rules: spins are tried until one fits.
/// </summary>
sealed class CascadeScript
{
    const int MostTries = 500_000;
    const int SmallestWin = 8, LargestPlanted = 13, LongestChain = 8, MostOrbs = 6;

    static readonly string[] grades = ["big-win", "mega-win", "super-win"];

    readonly List<int> orbs = [];
    int? chain, scatters;
    int grade;
    bool winsFreeGames;

    /// <summary>Null when a word is unknown.</summary>
    public static CascadeScript? Parse(string text)
    {
        var script = new CascadeScript();
        return text.Split('+').All(script.Take) ? script : null;
    }

    /// <summary>All boards of a spin that fits; none, and an error in the log, when the game's odds give no such spin.</summary>
    /// <param name="start">Empty, but for the orbs that the spin begins with.</param>
    public Queue<CascadeBoard> FindBoards(
        CascadeBoard start, Slot_Base_GameRule rule, CascadeReels reels, int gameType, BetTable bets, Random random)
    {
        var needed = CascadeOdds.ScattersNeeded(gameType);
        if (winsFreeGames)
            scatters = needed;
        if (grade == 0)
            chain ??= orbs.Count > 0 ? 1 : 0;

        var isPossible = orbs.Count == 0 || reels.Symbols.Holds(CascadeBoard.Orb);
        for (var tries = 0; isPossible && tries < MostTries; tries++)
        {
            var boards = new Queue<CascadeBoard>();
            var board = PlaceWanted(start.Copy(), random);
            var win = PlayToEnd(board, boards);
            var hasScatters = scatters == null ? board.CountScatters() < needed : board.CountScatters() == scatters;
            var hasOrbs = board.SumOrbs() == start.SumOrbs() + orbs.Sum();
            if (hasScatters && hasOrbs && (chain ?? boards.Count - 1) == boards.Count - 1 && FitsGrade(win, bets))
                return boards;
        }
        Log.Error("No spin fits the script");
        return [];

        long PlayToEnd(CascadeBoard board, Queue<CascadeBoard> boards)
        {
            for (var win = 0L; ;)
            {
                board.Fill(reels, random);
                boards.Enqueue(board.Copy());
                var result = rule.Evaluate(board.Symbols, gameType, board.Multipliers);
                if (result.lItemPrize == 0)
                    return win;
                win += result.lItemPrize;
                board.Remove(result.szPosFlags);
            }
        }
    }

    bool Take(string word)
    {
        var dash = word.LastIndexOf('-');
        var (name, number) = int.TryParse(word[(dash + 1)..], out var parsed) ? (word[..(dash + 1)], parsed) : (word, 0);
        switch (name)
        {
            case "lose": chain = 0; break;
            case "win": chain = 1; break;
            case "chain-" when number <= LongestChain: chain = number; break;
            case "scatters-" when number <= CascadeBoard.Columns: scatters = number; break;
            case "free-games": winsFreeGames = true; break;
            case "orb-" when number > 0 && orbs.Count < MostOrbs: orbs.Add(number); break;
            case var _ when grades.Contains(name): grade = Array.IndexOf(grades, name) + 1; break;
            default: return false;
        }
        return true;
    }

    bool FitsGrade(long units, BetTable bets)
    {
        var totalBets = units * Math.Max(1, orbs.Sum()) / bets.Lines;
        return (grade == 0 && orbs.Count > 0) || bets.BigWinGrades.Count(least => totalBets >= least) == grade;
    }

    /// <summary>Places the script's scatters, orbs and first win, which random boards would bring too seldom.</summary>
    CascadeBoard PlaceWanted(CascadeBoard board, Random random)
    {
        foreach (var column in Shuffled(CascadeBoard.Columns, random).Take(scatters ?? 0))
            board.Symbols[column * CascadeBoard.Rows + random.Next(board.CountEmptyIn(column))] = CascadeBoard.Scatter;

        var free = new Queue<int>(Shuffled(CascadeBoard.Cells, random).Where(cell => board.Symbols[cell] == CascadeBoard.Empty));
        foreach (var multiplier in orbs)
        {
            var cell = free.Dequeue();
            board.Symbols[cell] = CascadeBoard.Orb;
            board.Multipliers[cell] = multiplier;
        }
        if (chain == 0)
            return board;
        var symbol = random.Next(CascadeBoard.FirstPlain, CascadeBoard.LastPlain + 1);
        foreach (var cell in free.Take(random.Next(SmallestWin, LargestPlanted + 1)))
            board.Symbols[cell] = symbol;
        return board;
    }

    static int[] Shuffled(int count, Random random)
    {
        var numbers = Enumerable.Range(0, count).ToArray();
        random.Shuffle(numbers);
        return numbers;
    }
}
