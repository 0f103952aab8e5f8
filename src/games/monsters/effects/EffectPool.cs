namespace PelmaRosk;

/// <summary>Short-lived effects, which are copies of the loaded object of their name and are used again.</summary>
static class EffectPool
{
    static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    /// <summary>Takes a hidden effect from the pool and places it below the parent, where it covers this point of the world.</summary>
    public static SceneObject Take([ContentName("asset")] string name, SceneObject parent, Vector3 at)
    {
        var effect = Pool.GetScenode(SlotAssets.Type, name, true);
        effect.Name = name;
        effect.Active = false;
        effect.SetParent(parent, false);
        effect.LocalScale = Vector3.One;
        effect.LocalRotation = Quaternion.Identity;
        effect.LocalPosition = PointIn(parent, at);
        return effect;
    }

    /// <summary>Shows an effect, and returns it to the pool after this many seconds.</summary>
    public static SceneObject Show([ContentName("asset")] string name, SceneObject parent, Vector3 at, float seconds)
    {
        var effect = Take(name, parent, at);
        effect.Active = true;
        effect.GetOrAdd<DelayFunc>().SetCallBack(() => Return(effect), seconds);
        return effect;
    }

    public static SceneObject Show(EffectType type, SceneObject parent, Vector3 at, float seconds) =>
        Show(type.ToString(), parent, at, seconds);

    public static void Return(SceneObject effect)
    {
        effect.Active = false;
        Pool.ReturnScenode(effect.Name, effect, true);
    }

    public static Vector3 PointIn(SceneObject parent, Vector3 inWorld) => parent.ToLocal(inWorld) with { Z = 0 };
}
