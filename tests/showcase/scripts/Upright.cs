using System.Numerics;

namespace Showcase;

/// <summary>Another place for an object while the screen stands upright. Lying, it has that of the layout.</summary>
public sealed class Upright : Script
{
    /// <summary>As parts of the screen, so that all share what a long one has more.</summary>
    public Vector2 Anchor = new(0.5f);
    public Vector2 At;

    (Vector2 Anchor, Vector2 At) lying;

    protected override void OnCreate()
    {
        lying = (Object.AnchorMin, Object.AnchoredPosition);
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroy() => Screen.Resized -= Arrange;

    void Arrange()
    {
        var (anchor, at) = Screen.IsPortrait ? (Anchor, At) : lying;
        Object.AnchorMin = Object.AnchorMax = anchor;
        Object.AnchoredPosition = at;
    }
}
