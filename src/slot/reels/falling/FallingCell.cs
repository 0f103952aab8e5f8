namespace Slot_Base;

/// <summary>One cell of a <see cref="FallingReel"/>. The same objects serve every board; only what they show changes.</summary>
public abstract class FallingCell : Script
{
    /// <summary>False from the start of a spin, or from the cell's removal, until it has taken its next symbol.</summary>
    public bool m_bSetInfo;

    /// <summary>Its local height in the column.</summary>
    public float Y
    {
        get => Object.LocalPosition.Y;
        set => Object.LocalPosition = Object.LocalPosition with { Y = value };
    }

    /// <summary>Finds its own parts; called once, before it shows anything.</summary>
    public virtual void Init() { }

    public bool GetSetInfoState() => m_bSetInfo;

    public virtual void ClearInfo() => m_bSetInfo = false;
}
