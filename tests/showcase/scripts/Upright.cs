using System.Numerics;

namespace Showcase;

/// <summary>Another place and size for an object while the screen stands upright. Lying, it has those of the layout.</summary>
public sealed class Upright : Script
{
    public Vector2 At;
    public Vector2 Size;
    public float Scale = 1;

    Vector2 at, size;
    Vector3 scale;

    protected override void OnCreate()
    {
        (at, size, scale) = (Object.AnchoredPosition, Object.SizeDelta, Object.LocalScale);
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroy() => Screen.Resized -= Arrange;

    void Arrange()
    {
        var upright = Screen.IsPortrait;
        Object.AnchoredPosition = upright ? At : at;
        Object.SizeDelta = upright && Size != Vector2.Zero ? Size : size;
        Object.LocalScale = upright ? new Vector3(Scale) : scale;
    }
}
