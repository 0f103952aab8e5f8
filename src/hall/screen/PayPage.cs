using ProjectBase.Common.Global;

namespace Hall;

/// <summary>The pay service's page for an order: play money, so the player only says whether he paid.</summary>
public sealed class PayPage : Panel
{
    public Text Goods, Price;
    public SceneObject Coins, Gems;

    public void Ask()
    {
        var product = HallScreen.Desk.Visit.Unpaid.Product;
        var isGems = product.iType == 1;
        Coins.Active = !isGems;
        Gems.Active = isGems;
        Goods.Text = HallTexts.Get(isGems ? "payGems" : "payCoins", HallTexts.Money(PayService.Amount(product)));
        Price.Text = product.szShowPrice;
        Open();
    }

    void Pay() => Answer(true);

    /// <summary>However the page is left, the game hears of it.</summary>
    public override void Close() => Answer(false);

    void Answer(bool isPaid)
    {
        Object.Active = false;
        HallScreen.Desk.Visit?.Pay(isPaid);
    }
}
