using System.Numerics;

namespace Engine;

/// <summary>Something that a player can press or drag now, and a pixel where a touch gets through to it.</summary>
sealed record Touchable(string Path, Vector2 At, bool Drags);

static class Touchables
{
    const int Tries = 3;

    /// <summary>Tries random points of each target, so that a table is touched all over, and its middle last.</summary>
    public static List<Touchable> Find(Random random)
    {
        var found = new List<Touchable>();
        foreach (var root in Scenes.Top)
            Search(root, random, found);
        return found;
    }

    static void Search(SceneObject o, Random random, List<Touchable> found)
    {
        if (!o.ActiveInTree)
            return;
        var drags = Handles(o, UiEvent.Drag);
        if ((drags || Handles(o, UiEvent.Down)) && FindTouchPoint(o, drags ? UiEvent.Drag : UiEvent.Down, random) is { } at)
            found.Add(new Touchable(o.Path, at, drags));
        foreach (var child in o.Children)
            Search(child, random, found);
    }

    static bool Handles(SceneObject o, UiEvent kind)
    {
        foreach (var component in o.ComponentList)
            if (component.Visible && component is IUiHandler handler and not Control { Interactable: false } && handler.Handles(kind))
                return true;
        return false;
    }

    static Vector2? FindTouchPoint(SceneObject o, UiEvent kind, Random random)
    {
        if (o.SeenBy() is not { } camera)
            return null;
        for (var i = 0; i < Tries; i++)
        {
            var part = i == Tries - 1 ? new Vector2(0.5f) : new Vector2(random.NextSingle(), random.NextSingle());
            var at = camera.ToScreen(o, o.RectMin + (o.RectMax - o.RectMin) * part);
            if (ReferenceEquals(Dispatch.FindHandler(HitTest.At(at), kind), o))
                return at;
        }
        return null;
    }
}
