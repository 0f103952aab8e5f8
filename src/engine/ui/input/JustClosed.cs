using System.Numerics;

namespace Engine;

/// <summary>
/// Where a panel or a show has just closed, what lay beneath it takes no press for half a second: a double click, or a press that
/// came too late, was not meant for it. What opens next takes presses at once.
/// A layout falls under this rule wherever its graphics take touches, which they do unless they are marked touchable="false".
/// </summary>
public static class JustClosed
{
    const double Seconds = 0.5;

    /// <summary>
    /// A part of the screen, in pixels, where something took presses until it closed. Parent and index say where it was in the tree.
    /// </summary>
    record struct Cover(SceneObject Parent, int Index, int Frame, double ClosedAt, (float, int) Order, Vector2 Min, Vector2 Max);

    static readonly List<Cover> covers = [];

    /// <summary>Off for games in which a closed panel must delay no move.</summary>
    public static bool Enabled { get; set; } = true;

    internal static void Reset()
    {
        covers.Clear();
        Enabled = true;
    }

    /// <summary>Remembers where an object and all below it took presses, just before it is hidden or destroyed.</summary>
    internal static void Note(SceneObject closing)
    {
        ForgetOld();
        // What closed within it a moment ago now counts as part of it, since its own parent may be destroyed.
        for (var i = 0; i < covers.Count; i++)
            if (Dispatch.IsIn(covers[i].Parent, closing))
                covers[i] = covers[i] with { Parent = closing.Parent, Index = closing.Index };
        var before = covers.Count;
        // What nobody could see, such as a mere lock on a panel that is still moving, is no panel that closes.
        if (Enabled && !Collect(closing, closing))
            covers.RemoveRange(before, covers.Count - before);
    }

    /// <summary>Whether the object that a touch would hit lay beneath something there that has just closed.</summary>
    internal static bool Covered(SceneObject hit, Vector2 at, (float, int) order)
    {
        ForgetOld();
        foreach (var cover in covers)
            if (at.X >= cover.Min.X && at.Y >= cover.Min.Y && at.X <= cover.Max.X && at.Y <= cover.Max.Y && LayBeneath(hit, order, cover))
                return true;
        return false;
    }

    static void ForgetOld()
    {
        var count = 0;
        while (count < covers.Count && Time.AwakeExact - covers[count].ClosedAt >= Seconds)
            count++;
        if (count > 0)
            covers.RemoveRange(0, count);
    }

    /// <summary>Returns whether anything in the tree is drawn.</summary>
    static bool Collect(SceneObject o, SceneObject closing)
    {
        var isSeen = false;
        if (!o.ActiveInTree)
            return isSeen;
        foreach (var component in o.ComponentList)
        {
            if (component is not Graphic { Visible: true } graphic)
                continue;
            isSeen |= graphic.Color.A > 0;
            if (graphic.Touchable && graphic.Contains((o.RectMin + o.RectMax) / 2))
                Add(o, closing);
        }
        foreach (var child in o.ChildList)
            isSeen |= Collect(child, closing);
        return isSeen;
    }

    static void Add(SceneObject o, SceneObject closing)
    {
        if (o.GetAbove<Canvas>()?.SeenBy is not { Target: null } camera)
            return;
        var (min, max) = Box(o, camera);
        IOrdered layer = null;
        for (var at = o; at is not null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { Visible: true, Touchable: false })
                return;
            if (layer is null && !ReferenceEquals(at, o) && at.Get<Mask>() is { Visible: true })
            {
                var (maskMin, maskMax) = Box(at, camera);
                (min, max) = (Vector2.Max(min, maskMin), Vector2.Min(max, maskMax));
            }
            layer ??= at.Get<IOrdered>();
        }
        covers.Add(new Cover(closing.Parent, closing.Index, Time.Frame, Time.AwakeExact, (camera.Depth, layer.Order), min, max));
    }

    static (Vector2 Min, Vector2 Max) Box(SceneObject o, Camera camera)
    {
        var (min, max) = (o.RectMin, o.RectMax);
        Vector2 a = camera.ToScreen(o, min), b = camera.ToScreen(o, max);
        Vector2 c = camera.ToScreen(o, new Vector2(min.X, max.Y)), d = camera.ToScreen(o, new Vector2(max.X, min.Y));
        return (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    static bool LayBeneath(SceneObject hit, (float, int) order, in Cover cover)
    {
        var pressed = Dispatch.FindHandler(hit, UiEvent.Down) ?? hit;
        for (var at = pressed.Parent; at is not null; at = at.Parent)
            if (at.ShownInFrame >= cover.Frame)
                return false;
        // A button that appears alone belongs to the panel that lay there, unless it takes turns with the one that closed.
        if (pressed.ShownInFrame >= cover.Frame && ReferenceEquals(pressed.Parent, cover.Parent))
            return false;
        var compared = order.CompareTo(cover.Order);
        return compared < 0 || (compared == 0 && IsEarlier(hit, cover.Parent, cover.Index));
    }

    /// <summary>Whether an object comes in the tree before the place that the parent and the index name.</summary>
    static bool IsEarlier(SceneObject o, SceneObject parent, int index)
    {
        SceneObject below = null;
        while (true)
        {
            for (var at = o; at is not null; at = at.Parent)
                if (ReferenceEquals(at.Parent, parent))
                    return at.Index < index || ReferenceEquals(at, below);
            (below, parent, index) = (parent, parent.Parent, parent.Index);
        }
    }
}
