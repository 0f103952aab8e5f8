namespace PelmaRosk;

/// <summary>The rules of clusters, applied to the icons of the player's board.</summary>
public partial class YR_GlobalParams
{
    /// <summary>Finds the clusters in the order of their attacks, and works out their damage. Returns all of their icons.</summary>
    public static List<YR_Icon> EliminateLogic()
    {
        var player = Player;
        CheckIcons(player);
        var clusters = Cluster.FindAll(player.m_iResults);
        player.m_dicEliminateItmes = clusters.ConvertAll(cluster => IconsAt(cluster.Cells));
        player.lisEliminateItmes = [.. player.m_dicEliminateItmes.SelectMany(icons => icons)];
        if (clusters.Count > 0)
            player.GetItemsPos(clusters);
        CalcPosFlag();
        return player.lisEliminateItmes;
    }

    public static int GetBaseInfoLinkNum() => Cluster.FindAll(Player.m_iResults).Count;
    public static bool IsBoomResult() => Cluster.FindAll(Player.m_iResults).Exists(cluster => cluster.Symbol == BombId);
    public static bool IsResultFull() => !Player.m_iResults.Contains(EmptyCell);

    public static int StatisticsLogic(int[] values, int id) => values.AsSpan().Count(id);

    /// <summary>The board's icons of one symbol; null when they are too few for a cluster.</summary>
    public static List<YR_Icon> GetIdItmes(int id) =>
        StatisticsLogic(Player.m_iResults, id) < Cluster.SmallestSize ? null : IconsAt(Cluster.CellsOf(Player.m_iResults, id));

    /// <summary>The nearest row at or above this one that holds a symbol; -1 when there is none.</summary>
    public static int ItemPadding(int column, int row) => Player.m_iResults.AsSpan(column * Rows, row + 1).LastIndexOfAnyExcept(EmptyCell);

    /// <summary>What a cluster of bombs takes with it: its neighbours that are still there, except scatters.</summary>
    public static List<YR_Icon> GetBoomIcon(List<YR_Icon> bombs) =>
        IconsAt(Cluster.Around(ClusterOf(bombs).Cells)).FindAll(icon => icon.m_iResultIndex >= 0 && icon.m_iIconId != ScatterId);

    /// <summary>Lightning will strike the board. The answer is kept for the next result, which sets it off.</summary>
    public static bool IsFreeEliminate() => Player.m_bFreeEliminate = Player.IsFreeGame && !Player.m_iFreeFillItems.Contains(EmptyCell);

    public static Cluster ClusterOf(List<YR_Icon> icons) =>
        new(icons[0].m_iIconId, icons.Aggregate(0UL, (cells, icon) => cells | 1UL << icon.m_iResultIndex));

    /// <summary>
    /// Flags the cells of the found clusters. An entry notice has no such flags, but the first refill after it needs them.
    /// </summary>
    static void CalcPosFlag()
    {
        var player = Player;
        Array.Clear(player.m_szLastRoundPosFlags);
        foreach (var icon in player.lisEliminateItmes)
            player.m_szLastRoundPosFlags[icon.m_iResultIndex] = 1;
    }

    static List<YR_Icon> IconsAt(ulong cells) =>
        [.. Cluster.Each(cells).Select(cell => Player.m_pResultIcon[cell]).Where(icon => icon != null)];

    static void CheckIcons(YR_PlayerNode player)
    {
        for (var cell = 0; cell < CellCount; cell++)
        {
            var (icon, symbol) = (player.m_pResultIcon[cell], player.m_iResults[cell]);
            if (icon == null)
            {
                Log.Error("m_pResultIcon[i] == null");
                return;
            }
            if (icon.m_iIconId != symbol && player.m_lJpValue == 0)
                Log.Error($"结果数组物件不一致:m_iResults[{cell}]:{symbol}     m_pResultIcon[{cell}]{icon.m_iIconId}");
        }
    }
}
