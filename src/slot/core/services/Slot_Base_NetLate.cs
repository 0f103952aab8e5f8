/// <summary>The small wheel that turns while the network is slow.</summary>
public class Slot_Base_NetLate : Script
{
    /// <summary>Degrees a second, anticlockwise.</summary>
    public float m_fSpeed = -250;

    protected override void OnFrame() => Object.Turn += m_fSpeed * Time.Delta;
}
