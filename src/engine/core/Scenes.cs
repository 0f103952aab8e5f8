namespace Engine;

/// <summary>Where scenes come from.</summary>
public interface ISceneSource
{
    bool Has(string scene);

    /// <summary>Puts the scene's objects at the top of the tree.</summary>
    void Build(string scene);
}

/// <summary>The one active scene and the objects at its top.</summary>
public static class Scenes
{
    static SceneLoad wanted;

    internal static readonly List<SceneObject> Roots = [];

    public static ISceneSource Source { get; set; }

    /// <summary>A field, because it is read several hundred times a frame.</summary>
    public static string ActiveName = "";

    public static IReadOnlyList<SceneObject> Top => Roots;

    public static bool Exists(string scene) => Source != null && Source.Has(scene);

    /// <summary>
    /// Changes the scene at the start of the next frame: every OnDestroy of the old one has ended
    /// before the new one creates anything. Objects that stay are carried over.
    /// </summary>
    public static SceneLoad Load([ContentName("scene")] string scene)
    {
        if (!Exists(scene))
            Log.Error($"There is no scene named '{scene}'");
        else
            wanted = new SceneLoad(scene);
        return wanted;
    }

    internal static void Step()
    {
        if (wanted is { } load)
            Change(load);
    }

    static void Change(SceneLoad load)
    {
        wanted = null;
        Clear(false);
        ActiveName = load.Scene;
        Log.Guard(() => Source.Build(load.Scene));
        load.IsDone = true;
    }

    /// <summary>Destroys the scene's objects, or all objects; also those that OnDestroy hooks create meanwhile.</summary>
    internal static void Clear(bool everything)
    {
        const int mostRounds = 10;
        for (var round = 0; round < mostRounds && Roots.Exists(MustGo); round++)
            foreach (var root in Roots.ToArray().Where(MustGo))
                root.DestroyNow();

        bool MustGo(SceneObject root) => everything || !root.Stays;
    }
}

public sealed class SceneLoad(string scene)
{
    public string Scene { get; } = scene;
    public bool IsDone { get; internal set; }
}
