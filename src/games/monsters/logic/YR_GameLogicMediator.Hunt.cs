namespace PelmaRosk;

/// <summary>At its usual place the treasure hunt's button would hide the left monster, so it stands on the gate's pillar.</summary>
public partial class YR_GameLogicMediator
{
    const float HuntButtonScale = 0.7f;
    const int HuntButtonOrder = 41;

    /// <summary>The board stands on the screen's lower edge, so the button is measured from there too.</summary>
    static readonly Vector2 huntAnchor = new(0.5f, 0), huntPlace = new(-112, 450);

    /// <summary>The tip hangs below the button, as narrow as the pillar and with letters of their full size.</summary>
    static readonly Vector2 huntTipPlace = new(-5, -140), huntTipSize = new(76, 100);

    public override void HandleVokrBaseNotice(int iPanelOrder)
    {
        base.HandleVokrBaseNotice(iPanelOrder);
        if (m_vokrEnterPanel == null)
            return;
        var button = m_vokrEnterPanel.Object;
        button.AnchorMin = button.AnchorMax = huntAnchor;
        button.AnchoredPosition = huntPlace;
        button.LocalScale = new Vector3(HuntButtonScale);
        button.GetOrAdd<SortingOrder>().Order = HuntButtonOrder;

        var tip = button.Child("Root/Group/Tip");
        tip.Size = huntTipSize;
        SlotUi.Place(tip, huntTipPlace, 1 / HuntButtonScale);
    }
}
