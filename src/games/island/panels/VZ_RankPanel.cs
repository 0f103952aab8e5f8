/*
 * Brings the player's entry in the shared ranking up to date, then shows it below and the sorted
 * list above. Opening and closing both stop a running fill and return its lines to the pool.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The ranking by stars, with the player's own line below it.</summary>
public class VZ_RankPanel : IslandWindow
{
    /// <summary>
    /// Below zero, so that VZ_RankInfo shows dashes for the place.
    /// </summary>
    const int NotRanked = -1;

    public VZ_RankInfo pRankInfo, pMyRankInfo;
    public SceneObject objNoRanking;
    public ScrollView pScrollRect;

    readonly TileList<VZ_RankInfo> lisRankInfo = new("RankInfo", firstPlace: new Vector3(326, -71, 0), step: 152);

    protected override void OnCreate()
    {
        base.OnCreate();
        objNoRanking.Active = false;
        pRankInfo.Object.Active = false;
    }

    public override void ShowUI(bool value, int depth, object objEx)
    {
        StopAll();
        lisRankInfo.Clear();
        base.ShowUI(value, depth, objEx);
        if (!value)
            return;
        var ranking = Globals.lisCorvessaRank;
        // Changes the records themselves, so it must run before the own line is filled and the
        // list is sorted by rank.
        UpdateOwnStars(ranking);
        pMyRankInfo.SetRankInfo(ranking.FindLast(entry => entry.iUserID == Player.iUserID) ?? UnrankedPlayer());
        Run(FillList([.. ranking.OrderBy(entry => entry.iRankNum)]));
        objNoRanking.Active = ranking.Count == 0;
        PlaySound("ui_news_open");
    }

    /// <summary>Updates the player's stars and place in the ranking, which may be a quarter of an hour old.</summary>
    static void UpdateOwnStars(List<CorvessaRankDef> ranking)
    {
        if (ranking.FindLast(entry => entry.iUserID == Player.iUserID) is not { } own)
            return;
        own.iStar = Player.iStar;
        var ahead = ranking.Where(entry => entry.iRankNum > 0 && entry.iRankNum < own.iRankNum);
        // Passes the nearest rival first, so each one overtaken drops a single place. From rank 5
        // with 80 stars, past 70 at rank 4 and 60 at rank 3, the player ends at 3 and they at 5
        // and 4. The sort reads all rivals before the first swap, so changing ranks here does not
        // upset the loop.
        foreach (var passed in ahead.Where(entry => entry.iStar < own.iStar).OrderByDescending(entry => entry.iRankNum))
            (passed.iRankNum, own.iRankNum) = (own.iRankNum, passed.iRankNum);
    }

    static CorvessaRankDef UnrankedPlayer() => new()
    {
        iRankNum = NotRanked,
        iStar = Player.iStar,
        iUserID = Player.iUserID,
        szNickName = Player.szNickName,
        iShowID = Player.iShowID,
        iSexType = Player.iSexType,
        szBuff1 = "",
    };

    IEnumerator<Wait> FillList(CorvessaRankDef[] sorted)
    {
        for (var row = 0; row < sorted.Length; row++)
        {
            // Entries without a positive rank get no line in the list.
            if (sorted[row].iRankNum <= 0)
                continue;
            lisRankInfo.Add(pRankInfo, row, pScrollRect).SetRankInfo(sorted[row]);
            yield return Wait.Seconds(TileList<VZ_RankInfo>.SecondsPerTile);
        }
    }
}
