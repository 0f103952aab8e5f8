/*
 * Hands the signs on all four sides to NodeScreenAdapter, each with its part of the shift, and
 * writes out the screen's shape. ShowShape runs once at the start and again with each change of
 * size, choosing the signs for the screen's direction. OnDestroy has to unsubscribe, since the
 * event belongs to Screen and would go on calling a destroyed page.
 */
using System.Numerics;

namespace Showcase;

/// <summary>
/// Signs at the edges of the screen: the longer it is, the further they move out, each by its own part of the extra length.
/// </summary>
public sealed class Edges : Script
{
    static readonly float[] parts = [0, 0.5f, 1];

    public List<SceneObject> Left, Right, Top, Bottom;
    public SceneObject Lying, Standing;
    public Text Shape, Extra;

    protected override void OnCreate()
    {
        // Each of the four lists needs at least three signs, in the order of parts.
        for (var i = 0; i < parts.Length; i++)
        {
            NodeScreenAdapter.SetAdapterInfo(Left[i], NodeScreenAdapter.DIR.LEFT, parts[i]);
            NodeScreenAdapter.SetAdapterInfo(Right[i], NodeScreenAdapter.DIR.RIGHT, parts[i]);
            NodeScreenAdapter.SetAdapterInfo(Top[i], NodeScreenAdapter.DIR.TOP, parts[i]);
            NodeScreenAdapter.SetAdapterInfo(Bottom[i], NodeScreenAdapter.DIR.BOTTOM, parts[i]);
        }
        Screen.Resized += ShowShape;
        ShowShape();
    }

    protected override void OnDestroy() => Screen.Resized -= ShowShape;

    void ShowShape()
    {
        float width = Screen.Width, height = Screen.Height;
        // Part 1 gives the largest shift. The side decides which axis carries it, so the larger of
        // X and Y is shown below.
        var farthest = NodeScreenAdapter.GetOffset(Screen.IsPortrait ? NodeScreenAdapter.DIR.TOP : NodeScreenAdapter.DIR.RIGHT, 1);
        // Long side over short side, so turning the screen changes nothing: 2400 by 1080 gives "20
        // : 9" either way.
        Shape.Text = FormattableString.Invariant($"{Math.Max(width, height) / Math.Min(width, height) * 9:0.#} : 9");
        Extra.Text = FormattableString.Invariant($"+{Math.Max(farthest.X, farthest.Y):0}");
        foreach (var sign in Left.Concat(Right).Append(Lying))
            sign.Active = !Screen.IsPortrait;
        foreach (var sign in Top.Concat(Bottom).Append(Standing))
            sign.Active = Screen.IsPortrait;
    }
}
