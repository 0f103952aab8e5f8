using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The tiles of a scrolled list, one below the other. They come from the pool and go back to it.</summary>
sealed class TileList<T>(string poolKey, Vector3 firstPlace, float step) where T : Component
{
    /// <summary>Seconds between two tiles when a list is filled.</summary>
    public const float SecondsPerTile = 0.01f;

    readonly List<T> tiles = [];

    /// <summary>A tile beside the template, in that row. The scrolled content grows to hold it.</summary>
    public T Add(T template, int row, ScrollView view)
    {
        var made = Pool.GetScenode(poolKey, template.Object, true);
        TransformUtil.setChildParent(template.Object.Parent, made, false);
        made.LocalPosition = firstPlace - new Vector3(0, step * row, 0);
        view.Content.Size = view.Content.Size with { Y = step * (row + 1) };
        var tile = made.Get<T>();
        tiles.Add(tile);
        return tile;
    }

    public void Clear()
    {
        foreach (var tile in tiles)
            Pool.ReturnScenode(poolKey, tile.Object, true);
        tiles.Clear();
    }
}
