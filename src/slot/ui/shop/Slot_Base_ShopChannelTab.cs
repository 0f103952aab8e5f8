/*
 * Lights one tab and has the panel list that group's channels. A click, or the panel's ShowTabs,
 * calls OnClick_Tab, which dims all tabs through the panel, lights this one and passes on m_iId.
 * That id must be one of the panel's group constants.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>A group of payment channels in portrait.</summary>
public class Slot_Base_ShopChannelTab : Script
{
    /// <summary>The opacity of the background and of the name when the tab is not chosen.</summary>
    const float DimPlate = 0.156f, DimName = 0.65f;

    public Image m_imgDi, m_imgTip, m_imgName;
    public SceneObject m_objArrow;
    public Button m_btnClick;
    public int m_iId;
    public Slot_Base_ShopChannelPanel m_shopChannelPanel;

    protected override void OnCreate() => m_btnClick.Click.Add(OnClick_Tab);

    protected override void OnStart()
    {
        Show(true, m_imgName);
        VerticalChannelTab();
    }

    public void Light()
    {
        // HideAll dims this tab as well, so it must come before SetLit(true).
        m_shopChannelPanel.HideAll();
        SetLit(true);
    }

    /// <summary>
    /// Dims the tab and hides its arrow, but the tab stays on screen; ShowTabs decides which tabs
    /// are shown.
    /// </summary>
    public void Hide() => SetLit(false);

    public void OnClick_Tab()
    {
        Light();
        m_shopChannelPanel.SetChannelById(m_iId);
    }

    void SetLit(bool lit)
    {
        m_imgDi.Color = Color.White.WithAlpha(lit ? 1 : DimPlate);
        m_imgName.Color = Color.White.WithAlpha(lit ? 1 : DimName);
        m_objArrow.Active = lit;
    }

    void VerticalChannelTab()
    {
        UISpriteFrame.SetSpriteByBorder("QV_ty_tips_yq", m_imgDi, 15, 10, 16, 15);
        SetHostSprite(m_imgTip, "QV_shop_czyq_free_5");
        // Ids other than SmsGroup and OtherGroup get the third name picture, which is how the
        // wallet tab finds its own.
        SetHostSprite(m_imgName, m_iId switch
        {
            Slot_Base_ShopChannelPanel.SmsGroup => "QV_shop_czyq_01",
            Slot_Base_ShopChannelPanel.OtherGroup => "QV_shop_czyq_02",
            _ => "QV_shop_czyq_03",
        });
        SetHostSprite(m_objArrow.Get<Image>(), "QV_ty_tips_yq_03");
        m_objArrow.Turn = -90;
    }
}
