using System.Numerics;

namespace Engine;

/// <summary>One thing of an object that movements read and write, as up to four numbers.</summary>
sealed class Channel(Func<object, Vector4> read, Action<object, Vector4> write)
{
    public Vector4 Read(object target) => read(target);

    public void Write(object target, Vector4 value) => write(target, value);

    public static readonly Channel
        Position = OfObject(o => new Vector4(o.Position, 0), (o, v) => o.Position = v.AsVector3()),
        LocalPosition = OfObject(o => new Vector4(o.LocalPosition, 0), (o, v) => o.LocalPosition = v.AsVector3()),
        AnchoredPosition = OfObject(o => new Vector4(o.AnchoredPosition, 0, 0), (o, v) => o.AnchoredPosition = v.AsVector2()),
        Size = OfObject(o => new Vector4(o.Size, 0, 0), (o, v) => o.Size = v.AsVector2()),
        Scale = OfObject(o => new Vector4(o.LocalScale, 0), (o, v) => o.LocalScale = v.AsVector3()),
        Turn = OfObject(o => new Vector4(o.Turn), (o, v) => o.Turn = v.X),
        Rotation = OfObject(o => Vector(o.LocalRotation), (o, v) => o.LocalRotation = new Quaternion(v.X, v.Y, v.Z, v.W));

    static Vector4 Vector(Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    static Channel OfObject(Func<SceneObject, Vector4> read, Action<SceneObject, Vector4> write) =>
        new(target => read((SceneObject)target), (target, value) => write((SceneObject)target, value));
}
