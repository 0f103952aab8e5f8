namespace PelmaRosk;

/// <summary>The shared message box, with its buttons a little higher.</summary>
public class YR_MsgBoxPanel : Slot_Base_MsgBoxPanel
{
    const float ButtonY = -94;

    protected override Vector3 BesideCancel => base.BesideCancel with { Y = ButtonY };
    protected override Vector3 Alone => new(0, ButtonY, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_btnCancel.Object.LocalPosition = m_btnCancel.Object.LocalPosition with { Y = ButtonY };
    }
}
