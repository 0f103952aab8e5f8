/*
 * Shows a product's price, amount and picture, and buys it on a click. The shop panel reuses rows,
 * so SetProductInfo can run many times, while OnStart attaches the handler and sets the fixed
 * pictures.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>One row of the shop.</summary>
public class Slot_Base_ShopProduct : Script
{
    const int Pictures = 6, Coins = 0;

    public Image m_imgGold, m_imgDi, m_imgBuyDi;
    public Button m_btnBuy;
    public Text m_textPrice, m_textGetMoney;
    ProductInfo productInfo;

    protected override void OnStart()
    {
        m_btnBuy.Click.Add(OnClickBuy);
        if (IsWide)
            HorizontalShop();
        else
            VerticalShop();
    }

    public void SetProductInfo(ProductInfo product)
    {
        productInfo = product;
        m_textPrice.Text = product.szShowPrice;
        m_textGetMoney.Text = ShopWindow.Grouped(product.szGetMoney);
        // There are six pictures for each type, so id 9 uses picture 6 and id 0 uses picture 1.
        var picture = Math.Clamp(product.iID, 1, Pictures);
        SetHostSprite(m_imgGold, product.iType == Coins ? $"QV_shop_jb{picture}" : $"QV_shop_zs{picture}");
        if (product.iType == Coins)
            SetGoldPos(picture);
    }

    public void SetGoldPos(int n)
    {
        // Applies when the screen is at least as wide as it is high. Pictures 5 and 6 are raised
        // by 4 and 6; the others stay at 0.
        if (Screen.Height <= Screen.Width && n is >= 1 and <= Pictures)
            m_imgGold.Object.LocalPosition = new Vector3(-323, n switch { 5 => 4, 6 => 6, _ => 0 }, 0);
    }

    /// <summary>
    /// Reads the field at the time of the click, so a reused row buys the product it shows now.
    /// </summary>
    public void OnClickBuy() => ShopWindow.Buy(productInfo);

    void HorizontalShop()
    {
        UISpriteFrame.SetSpriteByBorder("QV_lb_shop_db1", m_imgDi, 11, 12, 11, 12);
        SetHostSprite(m_imgBuyDi, "QV_lb_btn_lv_big");
    }

    void VerticalShop()
    {
        SetHostSprite(m_imgDi, "slot_base_shop_bg_product");
        UISpriteFrame.SetSprite("QV_lb_btn_lv", m_imgBuyDi, false);
    }
}
