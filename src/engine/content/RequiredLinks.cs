namespace Engine;

static class RequiredLinks
{
    /// <summary>
    /// The asset of that kind and name; throws a <see cref="ContentException"/> at the element when there is none.
    /// A sprite's picture gets ready to be drawn.
    /// </summary>
    public static T Require<T>(this ILinks links, string kind, string name, Node element) where T : class
    {
        var found = links?.Find($"{kind}:{name}") as T ?? throw element.Error($"there is no {kind} '{name}'");
        (found as Sprite)?.Texture?.Prepare();
        return found;
    }
}
