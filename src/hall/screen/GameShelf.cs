using System.Numerics;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Hall;

/// <summary>A tile for each game that there is.</summary>
public sealed class GameShelf : Script
{
    public SceneObject Tile;

    /// <summary>The parent of the tiles. Its own parent is the area that they may fill.</summary>
    public SceneObject Shelf;

    readonly List<GameTile> tiles = [];

    static bool ShowsDrafts => HallScreen.Desk.Profile == "test";

    /// <summary>The games that are built, in the order of the hall's list. Games that are not in the list come last.</summary>
    public static IEnumerable<int> Choose(IEnumerable<int> built, IEnumerable<GameInfo> listed)
    {
        var order = listed.OrderBy(game => game.iOrderNum).Select(game => game.iGameID).ToList();
        return built.Distinct().OrderBy(game => order.IndexOf(game) is >= 0 and var place ? place : int.MaxValue).ThenBy(game => game);
    }

    protected override void OnCreate()
    {
        GDUtil.init();
        GDUtil.globalParams.m_iLanguageType = HallScreen.Desk.Bank.Read(a => a.Language);
        GameProfiles.LoadAssetConfig();
        var shown = GameConfig.All.Where(game => ShowsDrafts || !GameConfig.Find(game).IsDraft);
        foreach (var game in Choose(shown, GameProfiles.m_vcGameInfo))
        {
            var tile = Tile.Copy(Shelf);
            tile.Name = $"Game{game}";
            tile.Get<GameTile>().Show(game, PictureOf(game));
            tile.Active = true;
            tiles.Add(tile.Get<GameTile>());
        }
    }

    /// <summary>The picture that the game ships as "Tiles/ID", or null.</summary>
    static Sprite PictureOf(int game)
    {
        var shipped = $"Tiles/{game}";
        return Packaged.Contains(shipped) ? ((SceneObject)Packaged.Load(shipped)).Get<Image>().Sprite : null;
    }

    /// <summary>Arranges the tiles only now, because their area has no size before.</summary>
    protected override void OnStart()
    {
        Shelf.Parent.Resized += Arrange;
        Arrange(Shelf.Parent);
        for (var i = 0; i < tiles.Count; i++)
            tiles[i].Appear(i);
    }

    void Arrange(SceneObject room)
    {
        var rows = TileRows.In(room.Size, tiles.Count, Tile.Size);
        Shelf.Size = new Vector2(room.Size.X, rows.Height);
        for (var i = 0; i < tiles.Count; i++)
        {
            tiles[i].Object.AnchoredPosition = rows.At(i);
            tiles[i].Object.LocalScale = new Vector3(rows.Scale);
        }
    }
}
