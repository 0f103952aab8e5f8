using System.Numerics;
using Engine;

namespace Module;

/// <summary>
/// For walks. A slot's layout marks its figures, multipliers and meters by objects named "KeepClear": nothing that the hall adds
/// may lie on one of them.
/// </summary>
static class HallWidgets
{
    const string Mark = "KeepClear";

    static readonly string[] names =
    [
        "BtnHunt", "Above/Tip", "BtnActInfo", "Beside/Tips", "Slot_Base_BullPanel/Window/Track/Themed/Back", "WQ_BullPanel/Root/New/Back",
    ];

    public static void CheckPlaces()
    {
        var marks = Scenes.Top.SelectMany(Below).Where(o => o.Name == Mark).ToList();
        if (marks.Count == 0)
            throw new WalkException($"the game marks nothing as {Mark}");
        foreach (var widget in names.Select(WalkEyes.Find).OfType<SceneObject>())
            foreach (var mark in marks.Where(mark => Overlap(mark, widget)))
                throw new WalkException($"{widget.Path} lies on {mark.Path} at {mark.AnchoredPosition}");
    }

    static IEnumerable<SceneObject> Below(SceneObject o) => o.Active ? o.Children.SelectMany(Below).Prepend(o) : [];

    static bool Overlap(SceneObject a, SceneObject b)
    {
        var (low, high) = Pixels(a);
        var (otherLow, otherHigh) = Pixels(b);
        return low.X < otherHigh.X && otherLow.X < high.X && low.Y < otherHigh.Y && otherLow.Y < high.Y;
    }

    static (Vector2 Low, Vector2 High) Pixels(SceneObject o)
    {
        var camera = o.SeenBy();
        var (a, b) = (camera.ToScreen(o, o.RectMin), camera.ToScreen(o, o.RectMax));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }
}
