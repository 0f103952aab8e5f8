using System.Numerics;

namespace Engine;

/// <summary>Another place, size or picture for an object while the screen stands upright. Lying, it has those of the layout.</summary>
public sealed class Upright : Component
{
    public Vector2 At { get; set; }

    /// <summary>As parts of the parent: 0,1 is its upper left corner. Left out, it stays.</summary>
    public Vector2 Anchor { get; set; } = new(float.NaN);

    /// <summary>Anchor and pivot in one. Left out, both stay.</summary>
    public Vector2 Pin { get; set; } = new(float.NaN);

    /// <summary>Left out, the size stays.</summary>
    public Vector2 Size { get; set; }

    public float Scale { get; set; } = 1;
    public Sprite Sprite { get; set; }

    (Vector2 At, Vector2 Min, Vector2 Max, Vector2 Pivot, Vector2 Size, Vector3 Scale, Sprite Sprite) lying;

    protected override void OnCreate()
    {
        lying = (Object.AnchoredPosition, Object.AnchorMin, Object.AnchorMax, Object.Pivot, Object.SizeDelta, Object.LocalScale, Object.Get<Image>() is { } image ? image.Sprite : null);
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroy() => Screen.Resized -= Arrange;

    void Arrange()
    {
        var upright = Screen.IsPortrait;
        var anchor = float.IsNaN(Anchor.X) ? Pin : Anchor;
        (Object.AnchorMin, Object.AnchorMax) = upright && !float.IsNaN(anchor.X) ? (anchor, anchor) : (lying.Min, lying.Max);
        Object.Pivot = upright && !float.IsNaN(Pin.X) ? Pin : lying.Pivot;
        Object.SizeDelta = upright && Size != Vector2.Zero ? Size : lying.Size;
        Object.AnchoredPosition = upright ? At : lying.At;
        Object.LocalScale = upright ? new Vector3(Scale) : lying.Scale;
        if (Sprite != null)
            Object.Get<Image>().Sprite = upright ? Sprite : lying.Sprite;
    }
}
