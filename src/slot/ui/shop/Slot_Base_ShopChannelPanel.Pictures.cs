/*
 * Holds the image fields of the channel window and the two methods that fill them. InitPanel calls
 * one of the two, depending on the orientation, after it has switched on the matching background.
 * VerticalShop also records where the tabs stand, which the rest of the class relies on.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// Sets the pictures, which all come from the host. There is a window for each orientation, whose root is its background.
/// </summary>
public partial class Slot_Base_ShopChannelPanel
{
    /// <summary>
    /// InitPanel uses m_imgBg and m_imgBg_V in both orientations to switch the windows, so both
    /// must be assigned. The other images are needed just in their own layout.
    /// </summary>
    public Image m_imgBg, m_imgTitle, m_imgTitleBg, m_imgTitleLine, m_imgTitleLine_2;
    public Image m_imgSMS, m_imgLainnya, m_imgEWallet;
    public Image m_imgDi_SMS, m_imgDi_EWallet, m_imgDi_Lainnya;
    public Image m_imgFree, m_imgFree_2, m_imgFree_3;
    public Image m_imgBg_V, m_imgBg2_V, m_imgNameBg_V, m_imgTitle_V;

    void HorizontalShop()
    {
        SetHostSprite(m_btnBack.Object.Get<Image>(), "QV_lb_close");
        UISpriteFrame.SetSprite("QV_shop_cz_bg", m_imgBg, false);
        SetHostSprite(m_imgTitle, "QV_shop_cz_title");
        SetHostSprite(m_imgTitleBg, "QV_set_title_di");
        SetHostSprite(m_imgTitleLine, "QV_shop_cz_title_line");
        SetHostSprite(m_imgTitleLine_2, "QV_shop_cz_title_line");
        SetHostSprite(m_imgSMS, "QV_shop_cz_word1");
        SetHostSprite(m_imgLainnya, "QV_shop_cz_word2");
        SetHostSprite(m_imgEWallet, "QV_shop_cz_word3");
        foreach (var frame in new[] { m_imgDi_SMS, m_imgDi_EWallet, m_imgDi_Lainnya })
            UISpriteFrame.SetSpriteByBorder("QV_shop_cz_info_bg", frame, 20, 50, 20, 50);
        foreach (var badge in new[] { m_imgFree, m_imgFree_2, m_imgFree_3 })
            SetHostSprite(badge, "QV_shop_cz_jiaobiao");
    }

    void VerticalShop()
    {
        SetHostSprite(m_btnBack.Object.Get<Image>(), "QV_ty_tips_btn_close");
        UISpriteFrame.SetSpriteByBorder("QV_ty_tips_bg", m_imgBg_V, 22, 21, 19, 21);
        UISpriteFrame.SetSpriteByBorder("QV_ty_tips_bg_01", m_imgBg2_V, 16, 12, 11, 13);
        UISpriteFrame.SetSpriteByBorder("QV_ty_tips_bg_01_name", m_imgNameBg_V, 20, 16, 15, 18);
        SetHostSprite(m_imgTitle_V, "QV_shop_cz_title");
        // Must run before ShowTabs moves a tab. The array also tells ShowUI that the window is in
        // portrait, since it stays null in landscape.
        m_arrTabPositions = Array.ConvertAll(Tabs, tab => tab.Object.LocalPosition);
    }
}
