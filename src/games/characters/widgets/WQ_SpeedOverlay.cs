namespace Characters;

public class WQ_SpeedOverlay : ReelSpeedOverlay
{
    /// <summary>
    /// Applies the values and closes. When a text is not a number, it stays open and the further values are not applied.
    /// </summary>
    public override void Confirm()
    {
        if (Take(m_strA, ref FallingReel.m_strA) && Take(m_strB, ref FallingReel.m_strB) && Take(m_strC, ref FallingReel.m_strC))
            Close();
    }
}
