using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Pooled objects of the fishing bonus carry their pool key as their name.</summary>
static class SeaPool
{
    /// <summary>A copy of a hidden template, shown beside it.</summary>
    public static SceneObject TakeBeside(SceneObject template)
    {
        var copy = Pool.GetScenode(template.Name, template, true);
        Place(copy, template.Name, template.Parent);
        return copy;
    }

    public static void Place(SceneObject pooled, string key, SceneObject parent)
    {
        pooled.Name = key;
        pooled.SetParent(parent, false);
        pooled.LocalPosition = default;
        pooled.LocalRotation = Quaternion.Identity;
        pooled.LocalScale = Vector3.One;
        pooled.Active = true;
    }

    public static void Return(SceneObject pooled) => Pool.ReturnScenode(pooled.Name, pooled, true);
}
