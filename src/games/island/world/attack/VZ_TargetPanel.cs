/*
 * Builds a scrolling list of victims when the window opens and gives its rows back to the pool
 * when it closes. ShowUI passes the requested TARGET to Fill, which adds the rows and then sets
 * the title, the empty notice, the arrow and the content height from their number. lisTargetInfo
 * is the shared state: its count places the next row, and its entries are what ReturnRows hands
 * back.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Other victims to choose during an attack: those who raided the player, or the player's friends.</summary>
public sealed class VZ_TargetPanel : IslandWindow
{
    public enum TARGET { REVENGE, FRIEND }

    const string PoolKey = "TargetInfo";
    const int RowsInView = 5, MostRevenges = 20;
    const float RowX = 302, FirstRowY = -67, RowStep = 139;

    public Image imageFriendTitle, imageRevengeTitle, imageNoTargets, imageNoArrow;
    public Text textNoTargets;
    public VZ_TargetInfo pTargetInfo;

    readonly List<VZ_TargetInfo> lisTargetInfo = [];

    SceneObject Content => pTargetInfo.Object.Parent;

    protected override void OnCreate()
    {
        base.OnCreate();
        SlotUi.Show(false, imageFriendTitle, imageRevengeTitle, pTargetInfo);
    }

    public override void ShowUI(bool value, int depth, object objEx)
    {
        if (!value)
            ReturnRows();
        else if (objEx is TARGET kind)
            Fill(kind);
        base.ShowUI(value, depth, objEx);
    }

    public void SetRevengeTarget()
    {
        // Rows already in the list count towards the limit of 20, so an empty list takes up to 20
        // records.
        foreach (var record in Revenges(Globals.lisGameStealAttackData).Take(MostRevenges - lisTargetInfo.Count))
            AddRow().SetRevengeInfo(record);
    }

    public void SetFriendTarget()
    {
        foreach (var record in Friends(Globals.lisCorvessaFriend))
            AddRow().SetFriendInfo(record);
    }

    /// <summary>One record for each raider, the first that shows buildings if there is one.</summary>
    public static IEnumerable<GameStealAttackDataDef> Revenges(IEnumerable<GameStealAttackDataDef> news)
    {
        // The sort is stable and puts true before false, and DistinctBy keeps the first record of
        // each user. A raider with an empty record followed by a built one is therefore kept with
        // the built one.
        var raiders = news.OrderByDescending(record => HasBuildings(record.szGameInfo)).DistinctBy(record => record.iUserID);
        return BuiltFirst(raiders, record => record.szGameInfo);
    }

    public static IEnumerable<CorvessaFriendDef> Friends(IEnumerable<CorvessaFriendDef> friends) =>
        BuiltFirst(friends, friend => friend.szGameInfo);

    /// <summary>All who have buildings; then as many of the others as it takes to fill the view.</summary>
    static IEnumerable<T> BuiltFirst<T>(IEnumerable<T> players, Func<T, string> islandOf)
    {
        var byBuildings = players.ToLookup(player => HasBuildings(islandOf(player)));
        // With 2 built islands and 6 others, 3 of the others are added to make 5. With 7 built
        // islands, Take(-2) adds none and all 7 stay.
        return byBuildings[true].Concat(byBuildings[false].Take(RowsInView - byBuildings[true].Count()));
    }

    static bool HasBuildings(string island) => IslandState.Parse(island).HasBuildings();

    void Fill(TARGET kind)
    {
        if (kind == TARGET.REVENGE)
        {
            SetRevengeTarget();
            textNoTargets.Text = GlobeText.GetGameText("noNews", "Temporarily\nno!");
        }
        else
        {
            SetFriendTarget();
            textNoTargets.Text = GlobeText.GetGameText("noFriend", "I want\nmore friends");
        }
        SlotUi.Show(kind == TARGET.REVENGE, imageRevengeTitle);
        SlotUi.Show(kind == TARGET.FRIEND, imageFriendTitle);
        SlotUi.Show(lisTargetInfo.Count == 0, imageNoTargets);
        SlotUi.Show(lisTargetInfo.Count > RowsInView, imageNoArrow);
        // The height follows the rows, so 3 rows give 417. It has to be set after the rows have
        // been added.
        Content.SizeDelta = Content.SizeDelta with { Y = lisTargetInfo.Count * RowStep };
        // Puts the content back to its start, wherever the previous list was scrolled to.
        Content.AnchoredPosition = Vector2.Zero;
    }

    VZ_TargetInfo AddRow()
    {
        var row = Pool.GetScenode(PoolKey, pTargetInfo.Object, true);
        row.Name = $"{PoolKey}{lisTargetInfo.Count + 1}";
        row.SetParent(Content, false);
        row.Active = true;
        // The count is still this row's index here, so it must be added to the list afterwards:
        // the first row lies at -67, the second at -206.
        SlotUi.Place(row, new Vector2(RowX, FirstRowY - RowStep * lisTargetInfo.Count), 1);
        lisTargetInfo.Add(row.Get<VZ_TargetInfo>());
        return lisTargetInfo[^1];
    }

    /// <summary>
    /// Clearing the list after the return makes the next opening start again at the first position
    /// and keeps a row from being returned twice.
    /// </summary>
    void ReturnRows()
    {
        foreach (var row in lisTargetInfo)
            Pool.ReturnScenode(PoolKey, row.Object, true);
        lisTargetInfo.Clear();
    }
}
