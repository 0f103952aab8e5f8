/*
 * Shows one product's coins, price and picture, and sends that product off to be bought on a
 * click. SetProductInfo must have run before the click, since Buy passes on what it stored.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One tile of the shop.</summary>
public class VZ_Product : Script
{
    const int GoldPictures = 6;

    static readonly Vector3 amountPlace = new(0, -42, 0);

    public Text textGetMoney, textGetMoneyEx, textPrice;
    public Image imageGold;
    public Button btnBuy;

    ProductInfo productInfo;

    protected override void OnStart() => btnBuy.Click.Add(Buy);

    public void SetProductInfo(ProductInfo info)
    {
        productInfo = info;
        // An amount that is not a whole number shows as 0.
        textGetMoney.Text = MoneyText(long.TryParse(info.szGetMoney, out var coins) ? coins : 0, Abbreviated);
        textGetMoney.Object.LocalPosition = amountPlace;
        textGetMoneyEx.Object.Active = false;
        textPrice.Text = info.szShowPrice;
        // Ids outside 1 to 6 take the nearest picture: 9 shows the sixth.
        imageGold.Sprite = UISpriteAtlas.GetSprite($"tuvelo_shop_gold{Math.Clamp(info.iID, 1, GoldPictures)}");
        imageGold.SetNativeSize();
    }

    void Buy()
    {
        PlaySound("ui_button_click");
        SlotUi.PostToHttp(GameDefine.BUY_PRODUCT, productInfo);
    }
}
