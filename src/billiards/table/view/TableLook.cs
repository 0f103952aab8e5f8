using System.Numerics;
using MobrixBase.AssetLoad;

namespace Billiards;

/// <summary>What tells one game's table view from the other's.</summary>
/// <param name="Table">The table's template.</param>
/// <param name="Light">The template that is shown over the table while a match runs.</param>
/// <param name="AimMarkers">The template with the aim lines and circles.</param>
public sealed record TableLook(
    [ContentName("asset")] string Table, [ContentName("asset")] string Light, [ContentName("asset")] string AimMarkers, BallTray Tray)
{
    /// <summary>A shown copy of a loaded template.</summary>
    public static SceneObject Make([ContentName("asset")] string template, string name, SceneObject parent)
    {
        var copy = TableUi.Template(template).Copy(parent);
        copy.Name = name;
        copy.Active = true;
        return copy;
    }
}

/// <summary>The rail in which pocketed balls line up: along -x from its entry, round a quarter circle, then along -z.</summary>
public sealed record BallTray(Vector3 Entry, Vector3 BendStart, Vector3 BendEnd, Vector3 End)
{
    /// <summary>The place of a ball in the tray. Balls line up from the far end towards the bend.</summary>
    public Vector3 Slot(int ballsBefore, float radius) => End with { Z = End.Z + 2 * radius * ballsBefore };

    public Vector3 InBend(float degrees) => BendStart with { Z = BendEnd.Z } + Outwards(degrees) * MathF.Abs(BendStart.Z - BendEnd.Z);

    /// <summary>The direction from the bend's centre to the ball. In the bend, the ball also rolls about this axis.</summary>
    public static Vector3 Outwards(float degrees) => new(-MathF.Sin(degrees * Angles.Degree), 0, MathF.Cos(degrees * Angles.Degree));
}
