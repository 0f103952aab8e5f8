namespace Slot_Base;

/// <summary>One cell of a <see cref="FallingReel"/>. The same objects serve every board; only what they show changes.</summary>
public abstract class FallingCell : Script
{
    /// <summary>
    /// Whether the cell shows its next symbol already. False from the start of a spin, or from the cell's removal, until then.
    /// </summary>
    public bool m_bSetInfo;

    /// <summary>The cell's height in its column, in local units.</summary>
    public float Y
    {
        get => Object.LocalPosition.Y;
        set => Object.LocalPosition = Object.LocalPosition with { Y = value };
    }

    /// <summary>Finds the child objects of the cell. Called once, before the cell shows anything.</summary>
    public virtual void Init() { }

    public bool GetSetInfoState() => m_bSetInfo;

    public virtual void ClearInfo() => m_bSetInfo = false;
}
