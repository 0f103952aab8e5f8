namespace Slot_Base;

/// <summary>A multiplier that stands in for an orb's own label, so that it can fly away.</summary>
public class CascadeNumber : Script
{
    public Text m_textMultipleNum;

    public void SetMultipleNum(string text) => m_textMultipleNum.Text = text;

    /// <summary>Resets what the flight has changed, for the next orb.</summary>
    public virtual void ResetAni() { }
}
