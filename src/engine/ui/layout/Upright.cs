using System.Numerics;

namespace Engine;

/// <summary>Another position, size or sprite for an object in portrait. In landscape it has those of the layout.</summary>
public sealed class Upright : Component
{
    public Vector2 At { get; set; }

    /// <summary>
    /// The anchor in portrait, as fractions of the parent: 0,1 is its upper left corner. Left out, it stays as in landscape.
    /// </summary>
    public Vector2 Anchor { get; set; } = new(float.NaN);

    /// <summary>The anchor and the pivot in portrait, as one value. Left out, both stay as in landscape.</summary>
    public Vector2 Pin { get; set; } = new(float.NaN);

    /// <summary>The size in portrait. Left out, it stays as in landscape.</summary>
    public Vector2 Size { get; set; }

    public float Scale { get; set; } = 1;
    public Sprite Sprite { get; set; }

    /// <summary>The object's state in landscape. A copy made in portrait inherits it.</summary>
    public Stand Lying { get; set; }

    public sealed record Stand(Vector2 At, Vector2 Min, Vector2 Max, Vector2 Pivot, Vector2 Size, Vector3 Scale, Sprite Sprite) : ICopied
    {
        object ICopied.Copy(Func<object, object> twin) => this;
    }

    protected override void OnCreate()
    {
        Lying ??= new Stand(
            Object.AnchoredPosition, Object.AnchorMin, Object.AnchorMax, Object.Pivot,
            Object.SizeDelta, Object.LocalScale, Object.Get<Image>()?.Sprite);
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroy() => Screen.Resized -= Arrange;

    void Arrange()
    {
        var upright = Screen.IsPortrait;
        var anchor = float.IsNaN(Anchor.X) ? Pin : Anchor;
        (Object.AnchorMin, Object.AnchorMax) = upright && !float.IsNaN(anchor.X) ? (anchor, anchor) : (Lying.Min, Lying.Max);
        Object.Pivot = upright && !float.IsNaN(Pin.X) ? Pin : Lying.Pivot;
        Object.SizeDelta = upright && Size != Vector2.Zero ? Size : Lying.Size;
        Object.AnchoredPosition = upright ? At : Lying.At;
        Object.LocalScale = upright ? new Vector3(Scale) : Lying.Scale;
        if (Sprite != null)
            Object.Get<Image>().Sprite = upright ? Sprite : Lying.Sprite;
    }
}
