using System.Numerics;

namespace Sample;

/// <summary>A marker that shows an object's place and size as a line, for as long as it is switched on.</summary>
public abstract class WireGizmo(Color color) : Script
{
    const float LineWidth = 0.025f;

    Polyline line;

    protected Vector3 Centre => Object.Position;
    protected Vector3 HalfSize => Object.WorldScale / 2;

    /// <summary>The points of the marker's line. The line has no gaps, but may run along the same edge twice.</summary>
    protected abstract IEnumerable<Vector3> Points();

    protected override void OnCreate()
    {
        line = new SceneObject("Marker", Object).Add<Polyline>();
        line.InWorld = true;
        line.Width = LineWidth;
        line.Color = color;
    }

    protected override void OnShow() => line.Enabled = true;

    protected override void OnHide() => line.Enabled = false;

    protected override void OnFrame()
    {
        line.Points.Clear();
        line.Points.AddRange(Points());
    }

    /// <summary>The points of a circle that starts at the first direction and turns towards the second.</summary>
    protected IEnumerable<Vector3> Circle(Vector3 from, Vector3 towards, int segments, float turns = 1) =>
        Enumerable.Range(0, (int)(segments * turns) + 1)
            .Select(i => MathF.Tau * i / segments)
            .Select(angle => Centre + (from * MathF.Cos(angle) + towards * MathF.Sin(angle)) * HalfSize.X);
}

public class GizmosCircle() : WireGizmo(new Color(0, 1, 1))
{
    public int nodeCounts = 12;

    protected override IEnumerable<Vector3> Points() => Circle(Object.Right, Object.Forward, Math.Max(1, nodeCounts));
}

public class GizmosCube() : WireGizmo(Color.White)
{
    /// <summary>A path along all twelve edges. Bits 0, 1 and 2 of a corner mean right, up and forward.</summary>
    static readonly int[] corners = [0, 1, 3, 2, 0, 4, 5, 1, 5, 7, 3, 7, 6, 2, 6, 4];

    protected override IEnumerable<Vector3> Points() => corners.Select(corner => Centre
        + Object.Right * HalfSize.X * Side(corner, 0)
        + Object.Up * HalfSize.Y * Side(corner, 1)
        + Object.Forward * HalfSize.Z * Side(corner, 2));

    static int Side(int corner, int bit) => (corner >> bit & 1) * 2 - 1;
}

public class GizmosLine() : WireGizmo(new Color(0, 0, 1))
{
    protected override IEnumerable<Vector3> Points() =>
        [Centre - Object.Right * HalfSize.X, Centre + Object.Right * HalfSize.X, Centre, Centre - Object.Forward * Object.WorldScale.Z];
}

public class GizmosNode() : WireGizmo(new Color(1, 1, 0))
{
    const int Segments = 32;

    // The second circle is a quarter turn longer, so that it ends where the third begins.
    protected override IEnumerable<Vector3> Points() =>
    [
        .. Circle(Vector3.UnitX, Vector3.UnitY, Segments),
        .. Circle(Vector3.UnitX, Vector3.UnitZ, Segments, turns: 1.25f),
        .. Circle(Vector3.UnitZ, Vector3.UnitY, Segments),
    ];
}
