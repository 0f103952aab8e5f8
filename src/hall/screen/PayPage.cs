using ProjectBase.Common.Global;

namespace Hall;

/// <summary>The pay service's page for an order: play money, so the player only says whether he paid.</summary>
public sealed class PayPage : Panel
{
    const float WindowGone = 0.1f;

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

    protected override void OnShow() => App.Closing += CloseWindow;
    protected override void OnHide() => App.Closing -= CloseWindow;

    void Pay() => Answer(true);

    /// <summary>Closing the page counts as not paid, and the game is told.</summary>
    public override void Close() => Answer(false);

    void Answer(bool isPaid)
    {
        if (Unpaid == null)
            return;
        Unpaid.Pay(isPaid);
        // Hide this page only after the window has closed. Otherwise the hall behind it would be seen for a moment.
        Later(WindowGone, Hide);
    }

    /// <summary>Closes the window, which was opened only for this page.</summary>
    void CloseWindow()
    {
        if (Unpaid == null)
        {
            App.Quit();
            return;
        }
        Close();
        App.StayOpen();
    }

    static Visit Unpaid => HallScreen.Desk.Visit is { Unpaid: not null } visit ? visit : null;
}
