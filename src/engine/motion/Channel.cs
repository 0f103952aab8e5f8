using System.Numerics;

namespace Engine;

/// <summary>A getter and a setter for one property that tweens animate, as up to four numbers.</summary>
sealed class Channel(Func<object, Vector4> read, Action<object, Vector4> write)
{
    public Vector4 Read(object target) => read(target);

    public void Write(object target, Vector4 value) => write(target, value);

    public static readonly Channel
        Position = Of<SceneObject>(o => new Vector4(o.Position, 0), (o, v) => o.Position = v.AsVector3()),
        LocalPosition = Of<SceneObject>(o => new Vector4(o.LocalPosition, 0), (o, v) => o.LocalPosition = v.AsVector3()),
        AnchoredPosition = Of<SceneObject>(o => new Vector4(o.AnchoredPosition, 0, 0), (o, v) => o.AnchoredPosition = v.AsVector2()),
        Size = Of<SceneObject>(o => new Vector4(o.Size, 0, 0), (o, v) => o.Size = v.AsVector2()),
        Scale = Of<SceneObject>(o => new Vector4(o.LocalScale, 0), (o, v) => o.LocalScale = v.AsVector3()),
        Turn = Of<SceneObject>(o => new Vector4(o.Turn), (o, v) => o.Turn = v.X),
        Color = Of<Graphic>(g => g.Color, (g, v) => g.Color = new Color(v.X, v.Y, v.Z, v.W)),
        Alpha = Of<Graphic>(g => new Vector4(g.Color.A), (g, v) => g.Color = g.Color.WithAlpha(v.X)),
        GroupAlpha = Of<CanvasGroup>(g => new Vector4(g.Alpha), (g, v) => g.Alpha = v.X),
        Fill = Of<Image>(i => new Vector4(i.FillAmount), (i, v) => i.FillAmount = v.X);

    static Channel Of<T>(Func<T, Vector4> read, Action<T, Vector4> write) =>
        new(target => read((T)target), (target, value) => write((T)target, value));
}
