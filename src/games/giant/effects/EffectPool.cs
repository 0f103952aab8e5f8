namespace Giant;

/// <summary>Copies of the effect panel's templates. A hidden copy is free to be used again.</summary>
static class EffectPool
{
    static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    public static T CreateEffect<T>(T template, Vector3 at) where T : Component, new() => Pool.CreatePoolObject<T>(template.Object, at);
    public static SceneObject CreateEffect(SceneObject template, Vector3 at) => Pool.CreatePoolObject<PooledEffect>(template, at).Object;

    /// <summary>For effects that belong to a whole reel: the offset is from that reel's middle, and from the template's anchor.</summary>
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
