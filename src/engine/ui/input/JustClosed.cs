using System.Numerics;

namespace Engine;

/// <summary>
/// Where a panel or a show has just closed, what lay beneath it takes no press for half a second: a double click, or a press that
/// came too late, was not meant for it. What opens next takes presses at once. A panel that a press has closed keeps only that
/// press's place: the player goes on elsewhere. So does a loading picture, and without a press it keeps nothing. What was never drawn
/// closes nothing.
/// A layout falls under this rule wherever its graphics take touches, which they do unless they are marked touchable="false".
/// </summary>
public static class JustClosed
{
    const double Seconds = 0.5;

    /// <summary>How far the second half of a double click may land from the first, in millimetres.</summary>
    const float DoubleClickReach = 9;

    /// <summary>
    /// A box in the world, as flat as its canvas, that took presses until it closed. Parent and index say where it was in the tree.
    /// With a press, only what lies around that place on the screen counts.
    /// </summary>
    record struct Cover(
        SceneObject Parent, int Index, int Frame, long ShownCount, double ClosedAt, Camera Camera, int Order, Vector3 Min, Vector3 Max,
        Vector2? Press = null)
    {
        public readonly bool Holds(Vector3 at) => at.X >= Min.X && at.Y >= Min.Y && at.X <= Max.X && at.Y <= Max.Y;

        public readonly bool IsAt(Vector2 screen)
        {
            if (Press is { } place && Vector2.Distance(place, screen) > DoubleClickReach * PointerInput.PixelsPerMillimetre)
                return false;
            var (from, along) = Camera.Ray(screen);
            return Holds(from + along * ((Min.Z - from.Z) / along.Z));
        }
    }

    static readonly List<Cover> covers = [];

    /// <summary>Where and when the pointer last went down or up on something, and how many objects had been shown by then.</summary>
    static (Vector2 At, double Time, long ShownCount) touch;

    /// <summary>Off for games in which a closed panel must delay no move.</summary>
    public static bool Enabled { get; set; } = true;

    internal static void Reset()
    {
        covers.Clear();
        touch = default;
        Enabled = true;
    }

    /// <summary>Remembers a press, and its release again, because a panel closes at either.</summary>
    internal static void NoteTouch(SceneObject hit, Vector2 at)
    {
        if (hit != null)
            touch = (at, Time.AwakeExact, SceneObject.ShownCount);
    }

    /// <summary>Remembers where an object and all below it took presses, just before it is hidden or destroyed.</summary>
    internal static void Note(SceneObject closing)
    {
        ForgetOld();
        var first = covers.Count;
        // What nobody could see, such as a mere lock on a panel that is still moving, is no panel that closes.
        if (Enabled && !Collect(closing, closing, first))
            covers.RemoveRange(first, covers.Count - first);
        var press = PressOn(closing, first);
        if (press is null && closing.Get<ILoadingPicture>() is not null)
            covers.RemoveRange(first, covers.Count - first);
        for (var i = 0; i < covers.Count; i++)
        {
            if (i >= first)
                covers[i] = covers[i] with { Press = press };
            // What closed within it a moment ago now counts as part of it, since its own parent may be destroyed.
            else if (Dispatch.IsIn(covers[i].Parent, closing))
                covers[i] = covers[i] with { Parent = closing.Parent, Index = closing.Index, Press = press ?? covers[i].Press };
        }
    }

    /// <summary>The place of the press that may have closed a panel: one on it, less than half a second ago.</summary>
    static Vector2? PressOn(SceneObject closing, int first)
    {
        if (Time.AwakeExact - touch.Time >= Seconds || closing.ShownAt > touch.ShownCount)
            return null;
        for (var i = first; i < covers.Count; i++)
            if (covers[i].IsAt(touch.At))
                return touch.At;
        return null;
    }

    /// <summary>Whether the object that a touch would hit lay beneath something there that has just closed.</summary>
    internal static bool Covered(SceneObject hit, Vector2 at, float depth, int order)
    {
        ForgetOld();
        foreach (var cover in covers)
            if (cover.IsAt(at) && LayBeneath(hit, Dispatch.FindHandler(hit, UiEvent.Down) ?? hit, depth, order, cover))
                return true;
        return false;
    }

    /// <summary>Whether a button, if it were shown now, would take no press on some part of it.</summary>
    public static bool KeepsPressesFrom(SceneObject button)
    {
        ForgetOld();
        if (covers.Count == 0 || button.SeenBy() is not { } camera)
            return false;
        var order = button.GetAbove<IOrdered>()?.Order ?? 0;
        Vector2 a = camera.ToScreen(button, button.RectMin), b = camera.ToScreen(button, button.RectMax);
        foreach (var cover in covers)
        {
            var nearest = Vector2.Clamp(cover.Press ?? (a + b) / 2, Vector2.Min(a, b), Vector2.Max(a, b));
            if (cover.IsAt(nearest) && LayBeneath(button, button, camera.Depth, order, cover))
                return true;
        }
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

    /// <summary>Adds the covers of a closing tree, the first of them at that index. Returns whether anything in it was drawn.</summary>
    static bool Collect(SceneObject o, SceneObject closing, int first)
    {
        if (!o.ActiveInTree || o.ShownInFrame == Time.Frame)
            return false;
        var isSeen = false;
        foreach (var component in o.ComponentList)
        {
            if (component is not Graphic { Visible: true } graphic)
                continue;
            isSeen |= graphic.Color.A > 0;
            if (graphic.Touchable && graphic.Contains((o.RectMin + o.RectMax) / 2))
                Add(o, closing, first);
        }
        foreach (var child in o.ChildList)
            isSeen |= Collect(child, closing, first);
        return isSeen;
    }

    static void Add(SceneObject o, SceneObject closing, int first)
    {
        var (min, max) = Box(o);
        // Most panels have a shade or a frame that covers all that their other parts do.
        for (var i = first; i < covers.Count; i++)
            if (covers[i].Holds(min) && covers[i].Holds(max))
                return;
        IOrdered layer = null;
        for (var at = o; at is not null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { Visible: true, Touchable: false })
                return;
            if (layer is null && !ReferenceEquals(at, o) && at.Get<Mask>() is { Visible: true })
            {
                var (maskMin, maskMax) = Box(at);
                (min, max) = (Vector3.Max(min, maskMin), Vector3.Min(max, maskMax));
            }
            layer ??= at.Get<IOrdered>();
        }
        if (o.GetAbove<Canvas>()?.SeenBy is { Target: null } camera)
            covers.Add(new Cover(closing.Parent, closing.Index,
                Time.Frame, SceneObject.ShownCount, Time.AwakeExact, camera, layer.Order, min, max));
    }

    static (Vector3 Min, Vector3 Max) Box(SceneObject o)
    {
        var (min, max) = (o.RectMin, o.RectMax);
        Vector3 a = o.ToWorld(new(min, 0)), b = o.ToWorld(new(max, 0));
        Vector3 c = o.ToWorld(new(min.X, max.Y, 0)), d = o.ToWorld(new(max.X, min.Y, 0));
        return (Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d)), Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d)));
    }

    static bool LayBeneath(SceneObject hit, SceneObject pressed, float depth, int order, in Cover cover)
    {
        // Only what opens after the closing is new. What was hidden behind the panel, and is back just before that, lay beneath it.
        for (var at = pressed.Parent; at is not null; at = at.Parent)
            if (at.ShownAt > cover.ShownCount)
                return false;
        // A button that appears alone belongs to the panel that lay there, unless it takes turns with the one that closed.
        if ((pressed.ShownInFrame >= cover.Frame || !pressed.ActiveInTree) && ReferenceEquals(pressed.Parent, cover.Parent))
            return false;
        var compared = (depth, order).CompareTo((cover.Camera.Depth, cover.Order));
        return compared < 0 || (compared == 0 && IsEarlier(hit, cover.Parent, cover.Index));
    }

    /// <summary>
    /// Whether an object comes in the tree before the place that the parent and the index name. All that is above that place does.
    /// </summary>
    static bool IsEarlier(SceneObject o, SceneObject parent, int index)
    {
        SceneObject passed = null;
        while (true)
        {
            for (var at = o; at is not null; at = at.Parent)
                if (ReferenceEquals(at.Parent, parent))
                    return at.Index < index || ReferenceEquals(at, passed);
            (passed, parent, index) = (parent, parent.Parent, parent.Index);
        }
    }
}
