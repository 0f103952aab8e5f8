namespace Engine;

/// <summary>Children along the longer side: side by side on a wide screen, one below the other on a high one.</summary>
public sealed class TurningLayout : LineLayout
{
    protected override int Axis => Object.Size.X >= Object.Size.Y ? 0 : 1;
}
