namespace Engine;

/// <summary>A scene as it is written: the objects at its top, each with what is below it.</summary>
public sealed class SceneFile(Node tree, ILinks links) : Asset
{
    /// <summary>Puts the objects at the top of the scene.</summary>
    public void Build() => Layout.BuildScene(tree, links);

    public static SceneFile Read(Node tree, ILinks links) => new(tree, links);
}
