/*
 * Shows one pack's coins and price on a card, and a press hands the pack to the shop layer.
 * InitInfo must run before a press, because it stores the pack and the layer that the press uses.
 */
using System.Globalization;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>One coin pack in the shop.</summary>
public class BLD_ShopProduct : Script
{
    ProductInfo m_productInfo;
    Text m_textMoney, m_textPrice;
    Image m_imgGoldIcon;
    BLD_ShopLayer m_shopLayer;

    protected override void OnCreate()
    {
        Object.Get<Button>().Click.Add(OnClick_Buy);
        m_textMoney = Object.Child("TextGetMoney").Get<Text>();
        m_textPrice = Object.Child("TextPrice").Get<Text>();
        m_imgGoldIcon = Object.Child("ImgCoin").Get<Image>();
        m_textMoney.Text = m_textPrice.Text = "";
    }

    /// <param name="strCoinImageName">Empty keeps the template's picture.</param>
    public void InitInfo(ProductInfo productInfo, string strCoinImageName, BLD_ShopLayer shopLayer)
    {
        Object.Name = "product_item_" + productInfo.szShowPrice;
        m_productInfo = productInfo;
        m_shopLayer = shopLayer;
        // The two amounts are added and shown as one sum: 1000 and 200 appear as 1200.
        m_textMoney.Text = CommonMethod.MoneyString(Coins(productInfo.szGetMoney) + Coins(productInfo.szGetMoneyEx));
        m_textPrice.Text = productInfo.szShowPrice;
        if (!string.IsNullOrEmpty(strCoinImageName))
            CommonMethod.ChangeSpriteFromAssets(m_imgGoldIcon, strCoinImageName, true);
    }

    public void OnClick_Buy()
    {
        BLD_SoundManage.PlayBtnSound();
        m_shopLayer.CallBack_Buy(m_productInfo);
    }

    /// <summary>
    /// Text that is missing or not a plain whole number counts as 0, so a pack without extra coins
    /// still shows its base amount. Group separators are not accepted: "1,000" gives 0.
    /// </summary>
    static long Coins(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var coins) ? coins : 0;
}
