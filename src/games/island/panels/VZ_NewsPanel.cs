/*
 * Lists the shared raid entries from top to bottom in their stored order. Opening and closing both
 * stop a running fill and return its tiles; opening then starts a new fill that adds a tile at a
 * time.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Who stole from the player or attacked the island; the newest stands at the bottom.</summary>
public class VZ_NewsPanel : IslandWindow
{
    public Image imageNoNews;
    public VZ_NewsInfo pNewsInfo;
    public ScrollView pScrollRect;

    readonly TileList<VZ_NewsInfo> lisNewsInfo = new("NewsInfo", firstPlace: new Vector3(58, 415, 0), step: 180);

    protected override void OnCreate()
    {
        base.OnCreate();
        SlotUi.Show(false, imageNoNews, pNewsInfo);
    }

    public override void ShowUI(bool value, int depth, object objEx)
    {
        // The fill stops before the tiles are cleared, or it could add more to the emptied list.
        StopAll();
        lisNewsInfo.Clear();
        base.ShowUI(value, depth, objEx);
        if (!value)
            return;
        // Works on a copy, so raids that arrive meanwhile do not disturb the loop.
        Run(FillList([.. Globals.lisGameStealAttackData]));
        imageNoNews.Object.Active = Globals.lisGameStealAttackData.Count == 0;
        PlaySound("ui_news_open");
    }

    IEnumerator<Wait> FillList(GameStealAttackDataDef[] news)
    {
        for (var row = 0; row < news.Length; row++)
        {
            lisNewsInfo.Add(pNewsInfo, row, pScrollRect).SetNewsInfo(news[row]);
            yield return Wait.Seconds(TileList<VZ_NewsInfo>.SecondsPerTile);
        }
        pScrollRect.Position = Vector2.Zero;
    }
}
