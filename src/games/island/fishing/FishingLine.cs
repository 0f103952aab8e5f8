namespace GameLogic.Corvessa.Scripts;

/// <summary>Hangs the polyline beside it from its own object, the tip of a rod, to the float.</summary>
public sealed class FishingLine : Script
{
    const int Pieces = 12;

    /// <summary>How far the middle hangs down, as a part of the distance across.</summary>
    const float Sag = 0.14f;

    public SceneObject Float;

    Polyline line;

    protected override void OnCreate() => line = Object.Get<Polyline>();

    protected override void OnFrameEnd()
    {
        var from = Object.Position;
        var to = Float.Position;
        var sag = Sag * ((to - from) with { Y = 0 }).Length();
        line.Points.Clear();
        for (var i = 0; i <= Pieces; i++)
        {
            var along = i / (float)Pieces;
            line.Points.Add(Vector3.Lerp(from, to, along) - Vector3.UnitY * sag * 4 * along * (1 - along));
        }
    }
}
