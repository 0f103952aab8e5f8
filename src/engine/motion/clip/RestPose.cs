using System.Numerics;

namespace Engine;

/// <summary>
/// The state of the objects below a player before it animated them; clips are relative to it. A copy made during an
/// animation inherits it, or it would take the current pose for the rest pose.
/// </summary>
public sealed class RestPose : ICopied
{
    readonly Dictionary<(SceneObject Part, TrackKind Property), RestValue> values = [];

    internal RestValue Of(SceneObject part, TrackKind property)
    {
        if (!values.TryGetValue((part, property), out var value))
            values[(part, property)] = value = Posing.Read(part, Posing.Target(part, property), property);
        return value;
    }

    /// <summary>Restores the recorded state of all objects.</summary>
    internal void Apply()
    {
        foreach (var ((part, property), value) in values)
            if (part != null)
                Posing.Write(part, Posing.Target(part, property), property, value);
    }

    object ICopied.Copy(Func<object, object> twin)
    {
        var copy = new RestPose();
        foreach (var ((part, property), value) in values)
            if (part != null)
                copy.values[((SceneObject)twin(part), property)] = value;
        return copy;
    }
}

readonly record struct RestValue(Vector4 Value, Sprite Sprite = null);

/// <summary>Reads and writes the properties of an object that clips animate.</summary>
static class Posing
{
    /// <summary>
    /// The component that a track writes to. Alpha must fade the children too, so an object with children
    /// gets a CanvasGroup.
    /// </summary>
    public static Component Target(SceneObject part, TrackKind property) => property switch
    {
        TrackKind.Sprite or TrackKind.Fill => part.Get<Image>(),
        TrackKind.Color => part.Get<Graphic>(),
        TrackKind.Alpha when part.Get<CanvasGroup>() is { } group => group,
        TrackKind.Alpha when part.Children.Count == 0 && part.Get<Graphic>() is { } graphic => graphic,
        TrackKind.Alpha => part.Add<CanvasGroup>(),
        _ => null,
    };

    public static RestValue Read(SceneObject part, Component target, TrackKind property) => property switch
    {
        TrackKind.Move => new(new Vector4(part.AnchoredPosition, part.LocalPosition.Z, 0)),
        TrackKind.Scale => new(new Vector4(part.LocalScale, 1)),
        TrackKind.Turn => new(part.LocalRotation.AsVector4()),
        TrackKind.Color => new(target is Graphic g ? g.Color : Color.White),
        TrackKind.Alpha => new(new Vector4(target is CanvasGroup group ? group.Alpha : ((Graphic)target).Color.A)),
        TrackKind.Fill => new(new Vector4(target is Image i ? i.FillAmount : 1)),
        TrackKind.Sprite => new(default, target is Image i ? i.Sprite : null),
        _ => new(new Vector4(part.Active ? 1 : 0)),
    };

    public static void Write(SceneObject part, Component target, TrackKind property, in RestValue to)
    {
        var value = to.Value;
        switch (property)
        {
            case TrackKind.Move:
                part.AnchoredPosition = value.AsVector2();
                if (part.LocalPosition.Z != value.Z)
                    part.LocalPosition = part.LocalPosition with { Z = value.Z };
                break;
            case TrackKind.Scale:
                part.LocalScale = value.AsVector3();
                break;
            case TrackKind.Turn:
                part.LocalRotation = value.AsQuaternion();
                break;
            case TrackKind.Color when target is Graphic graphic:
                graphic.Color = new Color(value.X, value.Y, value.Z, graphic.Color.A);
                break;
            case TrackKind.Alpha when target is CanvasGroup group:
                group.Alpha = value.X;
                break;
            case TrackKind.Alpha when target is Graphic graphic:
                graphic.Color = graphic.Color.WithAlpha(value.X);
                break;
            case TrackKind.Fill when target is Image image:
                image.FillAmount = value.X;
                break;
            case TrackKind.Sprite when target is Image image:
                image.Sprite = to.Sprite;
                break;
            case TrackKind.Active:
                part.Active = value.X > 0.5f;
                break;
        }
    }
}
