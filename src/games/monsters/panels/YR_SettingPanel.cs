namespace PelmaRosk;

/// <summary>The shared settings, but for the first quality and the tick, which sits in the middle of the chosen one's button.</summary>
public class YR_SettingPanel : Slot_Base_SettingPanel
{
    /// <summary>The figures' outlines need its smooth edges.</summary>
    protected override int FirstQuality => High;

    public override void SetTickPos(SceneObject tranPar)
    {
        base.SetTickPos(tranPar);
        m_imgSelect.Object.LocalPosition = Vector3.Zero;
    }
}
