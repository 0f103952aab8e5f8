namespace Giant;

/// <summary>Copies of the effect panel's templates. A hidden copy is free to be used again.</summary>
static class EffectPool
{
    static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    public static T CreateEffect<T>(T template, Vector3 at) where T : Component, new() => Pool.CreatePoolObject<T>(template.Object, at);
    public static SceneObject CreateEffect(SceneObject template, Vector3 at) => Pool.CreatePoolObject<PooledEffect>(template, at).Object;

    /// <summary>Shows an effect for a whole reel. The offset is added to the reel's middle and to the template's anchor.</summary>
    public static void CreateOnReel(SceneObject template, int column, Vector2 offset) =>
        MoveToReel(CreateEffect(template, SlotUi.ScreenCentre), column, offset);

    public static T CreateOnReel<T>(T template, int column, Vector2 offset) where T : Component, new()
    {
        var copy = CreateEffect(template, SlotUi.ScreenCentre);
        MoveToReel(copy.Object, column, offset);
        return copy;
    }

    /// <summary>All copies, shown and hidden.</summary>
    public static List<T> GetList<T>(T template) where T : Component => Pool.GetList<T>(template.Object) ?? [];

    public static void HideAll(Component template) => Pool.ClearList(template.Object);

    static void MoveToReel(SceneObject effect, int column, Vector2 offset) =>
        effect.AnchoredPosition = offset + Vector2.UnitX * (column - BagColumn) * ReelDistance;
}
