namespace Characters;

public class WQ_SpeedOverlay : ReelSpeedOverlay
{
    /// <summary>Stops at a text that is no number, and stays open.</summary>
    public override void Confirm()
    {
        if (Take(m_strA, ref FallingReel.m_strA) && Take(m_strB, ref FallingReel.m_strB) && Take(m_strC, ref FallingReel.m_strC))
            Close();
    }
}
