namespace PelmaRosk;

/// <summary>The shared settings, with another first quality, and with the tick in the middle of the chosen button.</summary>
public class YR_SettingPanel : Slot_Base_SettingPanel
{
    /// <summary>High quality, because the figures' outlines need its anti-aliasing.</summary>
    protected override int FirstQuality => High;

    public override void SetTickPos(SceneObject tranPar)
    {
        base.SetTickPos(tranPar);
        m_imgSelect.Object.LocalPosition = Vector3.Zero;
    }
}
