namespace PelmaRosk;

public partial class YR_GameLogicMediator
{
    const float HuntButtonScale = 0.7f;
    const int HuntButtonOrder = 41;
    static readonly Vector2 huntButtonShift = new(-112, -255);

    /// <summary>At its usual place the treasure hunt's button would hide the left monster, so it stands on the gate's pillar.</summary>
    public override void HandleVokrBaseNotice(int iPanelOrder)
    {
        base.HandleVokrBaseNotice(iPanelOrder);
        if (m_vokrEnterPanel == null)
            return;
        SlotUi.Place(m_vokrEnterPanel.Object, huntButtonShift, HuntButtonScale);
        m_vokrEnterPanel.Object.GetOrAdd<SortingOrder>().Order = HuntButtonOrder;
    }
}
