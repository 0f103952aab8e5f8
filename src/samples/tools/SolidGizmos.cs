using System.Numerics;

namespace Sample;

/// <summary>A marker that shows an object's place and size as a body along the world's axes, whatever the object's rotation.</summary>
public abstract class SolidGizmo : Script
{
    SceneObject marker;

    protected abstract Vector3 Size { get; }
    protected virtual Quaternion Rotation => Quaternion.Identity;

    /// <summary>Adds the marker's graphic, with a size of 1.</summary>
    protected abstract void AddGraphic(SceneObject marker);

    protected override void OnShow()
    {
        marker = new SceneObject("Marker");
        AddGraphic(marker);
    }

    protected override void OnHide()
    {
        if (marker != null)
            marker.Destroy();
    }

    protected override void OnFrame()
    {
        marker.Position = Object.Position;
        marker.LocalRotation = Rotation;
        marker.LocalScale = Size;
    }
}

/// <summary>A marker in the form of a flat square on the ground.</summary>
public class GizmosQuad : SolidGizmo
{
    protected override Vector3 Size => Object.WorldScale with { Z = 1 };
    protected override Quaternion Rotation => Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    protected override void AddGraphic(SceneObject marker)
    {
        marker.Add<Image>().Color = new Color(0, 1, 0);
        marker.Size = Vector2.One;
    }
}

public class GizmosSphere : SolidGizmo
{
    /// <summary>A white ball with a diameter of 1.</summary>
    public FigureData Ball;

    protected override Vector3 Size => new(Object.WorldScale.X);

    protected override void AddGraphic(SceneObject marker)
    {
        var figure = marker.Add<Figure>();
        figure.Data = Ball;
        figure.Color = new Color(1, 0, 0);
    }
}
