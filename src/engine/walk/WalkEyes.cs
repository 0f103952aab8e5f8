using System.Numerics;

namespace Engine;

/// <summary>Finds visible objects for a walk, by paths whose beginning may be left out.</summary>
public static class WalkEyes
{
    /// <summary>The one shown object at this path; null when there is none. Two of them are a fault of the walk.</summary>
    public static SceneObject Find(string path)
    {
        var parts = path.Split('/');
        SceneObject found = null;
        foreach (var root in Scenes.Top)
            Search(root, parts, path, ref found);
        return found;
    }

    /// <summary>Whether OnStart has run on the object and above it. Many panels hide themselves there, so they don't count before.</summary>
    public static bool IsSetUp(SceneObject o)
    {
        for (; o is not null; o = o.Parent)
            if (o.Components.Any(component => component.IsActive && !component.Started))
                return false;
        return true;
    }

    /// <summary>The text on the object or below it, without tags.</summary>
    public static string TextOf(SceneObject o) =>
        string.Join(" ", o.GetAllBelow<TextBlock>().Select(t => System.Text.RegularExpressions.Regex.Replace(t.Text, "<[^>]*>", "")));

    /// <summary>The object's middle in pixels.</summary>
    public static Vector2 Middle(SceneObject o)
    {
        var middle = (o.RectMin + o.RectMax) / 2;
        return o.SeenBy() is { } camera ? camera.ToScreen(o, middle) : throw new WalkException($"no camera shows {o.Path}");
    }

    /// <summary>Real pixels for one unit of the object's canvas.</summary>
    public static float Scale(SceneObject o) => o.GetAbove<Canvas>()?.PixelScale ?? 1;

    /// <summary>What is in the way of a touch at that pixel; null when the touch reaches the object or something in it.</summary>
    public static string InTheWay(SceneObject o, Vector2 at)
    {
        if (at.X < 0 || at.Y < 0 || at.X >= Screen.Width || at.Y >= Screen.Height)
            return "the edge of the screen";
        var hit = HitTest.At(at);
        if (Dispatch.IsIn(hit, o))
            return null;
        // A plain picture on a button passes its touch on to the button above it.
        if (hit is not null && o.GetAbove<Control>() is { } control && Dispatch.IsIn(hit, control.Object))
            return null;
        return hit is null ? "nothing that takes touches" : hit.Path;
    }

    static void Search(SceneObject o, string[] parts, string path, ref SceneObject found)
    {
        if (!o.ActiveInTree)
            return;
        if (Ends(o, parts))
        {
            if (found is not null)
                throw new WalkException($"{path} is at two places: {found.Path} and {o.Path}");
            found = o;
        }
        foreach (var child in o.Children)
            Search(child, parts, path, ref found);
    }

    static bool Ends(SceneObject o, string[] parts)
    {
        for (var i = parts.Length - 1; i >= 0; i--, o = o.Parent)
            if (o is null || o.Name != parts[i])
                return false;
        return true;
    }
}
