using PelmaRosk;
using static PelmaRosk.YR_GameDefine;

namespace Servers.Monsters;

/// <summary>
/// What a scripted spin brings: words joined by "+". Its boards are laid out, and then played and paid like any other.
/// One of <see cref="boards"/>; or "pair" or "boss", which cascade until the front pair or the boss has fallen.
/// Besides: "scatters" (four), "shield" (once the boss stands alone), and in free games "last-spin",
/// and "lightning", once for each board that it strikes.
/// </summary>
public sealed class MonsterScript
{
    const char Any = '.';
    const string Pair = "pair", Boss = "boss", Scatters = "scatters", Shield = "shield", Lightning = "lightning", LastSpin = "last-spin";
    const string Calm = "...... ...... ...... ...... ...... ......";

    /// <summary>A board of nine clusters that are too small to call a hero. The last one is where the scatters are placed.</summary>
    const string Barrage = "334433 334433 445544 445544 334433 334433";
    const string ScatterBlock = "...... ...... ...... ...... ....00 ....00";

    /// <summary>Column by column, each from the top.</summary>
    static readonly Dictionary<string, string[]> boards = new()
    {
        ["lose"] = [],
        ["win"] = [Block('3')],
        ["colours"] = ["33.44. 33.44. ...... 55.66. 55.66. 7777.."],
        ["cascade"] = [Barrage, Block('7')],
        ["bombs"] = ["...... .22... .22... ...... 66.... 66...."],
        ["hero-3"] = [Hero('3')],
        ["hero-4"] = [Hero('4')],
        ["hero-5"] = [Hero('5')],
        ["hero-6"] = [Hero('6')],
        ["hero-7"] = [Hero('7')],
        ["big-win"] = ["333333 333333 ...... ...... ...... ......"],
        ["mega-win"] = ["333333 333333 ...... 333333 333333 ......"],
        ["super-win"] = ["333333 333333 444444 444444 333333 333333"],
    };

    static readonly int[] colours = [3, 4, 5, 6, 7];

    readonly string[] words;
    readonly Queue<string> layouts;
    int played;

    /// <summary>The number of dead monsters at which the cascade ends; null before the first board.</summary>
    int? goal;

    MonsterScript(string[] words)
    {
        this.words = words;
        layouts = new(words.SelectMany(word => boards.GetValueOrDefault(word, [])));
    }

    public bool EndsSeries => Has(LastSpin);

    /// <summary>Null when a word is unknown.</summary>
    public static MonsterScript? Parse(string text)
    {
        var words = text.Split('+');
        var isKnown = words.All(word => boards.ContainsKey(word) || word is Pair or Boss or Scatters or Shield or Lightning or LastSpin);
        return isKnown ? new MonsterScript(words) : null;
    }

    public BoardOrder NextBoard(BattleState state, Random random)
    {
        var isFirst = played++ == 0;
        return new BoardOrder(board => Fill(board, state, isFirst, random), Has(Shield), played <= words.AsSpan().Count(Lightning));
    }

    bool Has(string word) => words.Contains(word);

    void Fill(int[] board, BattleState state, bool isFirst, Random random)
    {
        var dead = state.CountDead();
        goal ??= Has(Boss) ? MonsterCount : Has(Pair) ? Math.Min(BossIndex, dead / 2 * 2 + 2) : 0;
        if (isFirst && Has(Scatters))
            Lay(board, ScatterBlock);
        Lay(board, dead < goal && state.FreeMultiplier == 0 ? Barrage : layouts.TryDequeue(out var layout) ? layout : Calm);
        foreach (var cell in Cluster.Each(Cluster.CellsOf(board, EmptyCell)))
            FillCalmly(board, cell, random);
    }

    /// <summary>Places the layout's symbols into the empty cells.</summary>
    static void Lay(int[] board, string layout)
    {
        foreach (var (cell, symbol) in layout.Replace(" ", "").Index())
            if (symbol != Any && board[cell] == EmptyCell)
                board[cell] = symbol - '0';
    }

    /// <summary>Fills a cell with a random colour that forms no cluster with its neighbours. One of the five always fits.</summary>
    static void FillCalmly(int[] board, int cell, Random random)
    {
        do
            board[cell] = colours[random.Next(colours.Length)];
        while (Cluster.At(board, cell).Size >= Cluster.SmallestSize);
    }

    /// <summary>A block of four at the top of the board, so that nothing can fall on it and join it.</summary>
    static string Block(char symbol) => "xx.... xx.... ...... ...... ...... ......".Replace('x', symbol);

    /// <summary>Three clusters of four, then one of six.</summary>
    static string Hero(char symbol) => "xx.xx. xx.xx. ...... xxx.x. xxx.x. ....xx".Replace('x', symbol);
}
