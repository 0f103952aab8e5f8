namespace PelmaRosk;

/// <summary>The shared settings, with the tick in the middle of the chosen quality's button.</summary>
public class YR_SettingPanel : Slot_Base_SettingPanel
{
    public override void SetTickPos(SceneObject tranPar)
    {
        base.SetTickPos(tranPar);
        m_imgSelect.Object.LocalPosition = Vector3.Zero;
    }
}
