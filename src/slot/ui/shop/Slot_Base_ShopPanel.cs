/*
 * Lists the products of the chosen tab in rows copied from one template. ShowUI starts on the coin
 * tab, and each tab click goes through ChooseTab, which switches the tab pictures, refills the
 * rows and moves the arrow. The rows handle their own purchases; the panel registers for the
 * host's messages when it opens. OnStart sets the pictures for the orientation, and m_iShopType
 * holds the current tab.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The shop inside a game, with a tab for coins and one for diamonds.</summary>
public class Slot_Base_ShopPanel : ShopWindow
{
    /// <summary>
    /// The values are also the list numbers given to ShopProfiles.GetChargeInfo.
    /// </summary>
    const int Coins = 0, Diamonds = 1;

    /// <summary>The buttons. A tab is a button only while it is not chosen; the chosen one is shown as an image.</summary>
    public Button m_btnBack, m_btnTabCoin, m_btnTabDiam;
    public Image m_imgTabCoin, m_imgTabDiam;
    public SceneObject m_objProductPre;

    // Only in the landscape layout.
    public Image m_imgBg, m_imgBg_2, m_imgBg_3, m_imgDi, m_imgLight_1, m_imgLight_2, m_imgCoin;

    // Only in the portrait layout.
    public Image m_imgBgV, m_imgLine, m_imgArrow, m_imgArrow2;

    readonly List<Slot_Base_ShopProduct> m_listProduct = [];
    int m_iShopType;

    protected override void OnCreate()
    {
        // The template stays hidden and is not part of m_listProduct; its parent holds the rows.
        m_objProductPre.Active = false;
        m_btnBack.Click.Add(ClickBack);
        m_btnTabCoin.Click.Add(ClickTabCoin);
        m_btnTabDiam.Click.Add(ClickTabDiam);
    }

    protected override void OnStart()
    {
        // Runs before the layout methods, because HorizontalShop may hide m_imgBg_2 and m_imgBg_3
        // again.
        Show(IsWide, m_imgBg, m_imgBg_2, m_imgBg_3, m_imgDi, m_imgLight_1, m_imgLight_2, m_imgCoin);
        Show(!IsWide, m_imgBgV, m_imgLine);
        if (IsWide)
            HorizontalShop();
        else
            VerticalShop();
    }

    public void ShowUI()
    {
        // With a third-party channel set, the shop does not open at all.
        if (AgentProfiles.GetThirdVacType() != 0)
            return;
        // Resets the tab and fills the rows before the window appears. It also plays the click
        // sound at each opening.
        ClickTabCoin();
        Object.Active = true;
        ListenToHost();
    }

    public void ClickTabCoin() => ChooseTab(Coins);

    public void ClickTabDiam() => ChooseTab(Diamonds);

    public void ClickBack()
    {
        PlayClick();
        Object.Active = false;
    }

    /// <summary>
    /// Shows the arrow of the chosen tab in portrait; in landscape both are hidden.
    /// </summary>
    public void OpenTabArrow()
    {
        Show(!IsWide && m_iShopType == Coins, m_imgArrow);
        Show(!IsWide && m_iShopType == Diamonds, m_imgArrow2);
    }

    void ChooseTab(int type)
    {
        PlayClick();
        // Must be set before the two calls below, which read it.
        m_iShopType = type;
        // Each line pairs a tab's image with the other tab's button: for coins, the coin image and
        // the diamond button are shown, and the next line hides the opposite pair.
        Show(type == Coins, m_imgTabCoin, m_btnTabDiam);
        Show(type == Diamonds, m_imgTabDiam, m_btnTabCoin);
        ShowShopInfo();
        OpenTabArrow();
    }

    void ShowShopInfo()
    {
        // Puts the list back to its start, so that a new tab does not open at the old scroll
        // position.
        m_objProductPre.Parent.AnchoredPosition = Vector2.Zero;
        // The first entry of each list is not a product.
        var products = ShopProfiles.GetChargeInfo(m_iShopType).Skip(1)
            .Where(product => !string.IsNullOrEmpty(product.szChargeID) && product.iShowMinVersion <= GDUtil.globalParams.iVersion)
            .ToList();
        // Rows are added when needed and kept. After 5 products, a tab with 3 refills the first
        // three rows and hides the last two.
        while (m_listProduct.Count < products.Count)
            m_listProduct.Add(m_objProductPre.Copy(m_objProductPre.Parent).Get<Slot_Base_ShopProduct>());
        for (var i = 0; i < m_listProduct.Count; i++)
        {
            m_listProduct[i].Object.Name = $"Product{i}";
            if (i < products.Count)
                m_listProduct[i].SetProductInfo(products[i]);
            Show(i < products.Count, m_listProduct[i]);
        }
    }

    void HorizontalShop()
    {
        SetHostSprite(m_btnBack.Object.Get<Image>(), "QV_lb_close");
        SetHostSprite(m_btnTabCoin.Object.Get<Image>(), "QV_shop_title_jb1");
        SetHostSprite(m_btnTabDiam.Object.Get<Image>(), "QV_shop_title_zs1");
        SetHostSprite(m_imgTabCoin, "QV_shop_title_jb2");
        SetHostSprite(m_imgTabDiam, "QV_shop_title_zs2");
        UISpriteFrame.SetSprite("QV_shop_bg", m_imgBg, false);
        UISpriteFrame.SetSpriteByBorder("QV_ty_tips_bg_01", m_imgDi, 10, 10, 10, 10);
        SetHostSprite(m_imgLight_1, "QV_rank_title_light");
        SetHostSprite(m_imgLight_2, "QV_rank_title_light");
        // Replaces what OnStart set for these two pictures: they stay visible unless IfGlobalApk
        // is true.
        Show(!GDUtil.GlobalParams<S_GlobalParams>().IfGlobalApk(), m_imgBg_2, m_imgBg_3);
        UISpriteFrame.SetSprite("QV_lb_shop_dona_1", m_imgBg_2, false);
        UISpriteFrame.SetSprite("QV_lb_shop_bg_3", m_imgBg_3, false);
    }

    void VerticalShop()
    {
        SetHostSprite(m_btnBack.Object.Get<Image>(), "QV_shop_fh");
        SetHostSprite(m_btnTabCoin.Object.Get<Image>(), "QV_shop_sb_title_jb1");
        SetHostSprite(m_btnTabDiam.Object.Get<Image>(), "QV_shop_sb_title_zs1");
        SetHostSprite(m_imgTabCoin, "QV_shop_sb_title_jb2");
        SetHostSprite(m_imgTabDiam, "QV_shop_sb_title_zs2");
        UISpriteFrame.SetSprite("QV_shop_sb_bg", m_imgBgV, false);
        SetHostSprite(m_imgLine, "QV_shop_fgx");
        SetHostSprite(m_imgArrow, "QV_shop_xz");
        SetHostSprite(m_imgArrow2, "QV_shop_xz");
    }
}
