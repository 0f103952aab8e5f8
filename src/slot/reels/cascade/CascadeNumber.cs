namespace Slot_Base;

/// <summary>A copy of an orb's multiplier label, which can fly away from the orb.</summary>
public class CascadeNumber : Script
{
    public Text m_textMultipleNum;

    public void SetMultipleNum(string text) => m_textMultipleNum.Text = text;

    /// <summary>Resets the changes made by the flight, so that the number can be used again.</summary>
    public virtual void ResetAni() { }
}
