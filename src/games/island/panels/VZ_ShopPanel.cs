using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The coin products of the shop profile, two in a row.</summary>
public class VZ_ShopPanel : IslandWindow
{
    const int CoinProducts = 0;
    const float ColumnX = 160, FirstRowY = 300, RowStep = 380;

    public Text textMoney;
    public VZ_Product pProduct;
    public ScrollView pScrollRect;

    readonly List<VZ_Product> lisProduct = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        pProduct.Object.Active = false;
    }

    public override void ShowUI(bool value, int depth, object objEx)
    {
        if (value)
        {
            SetMoney(Player.iMoney);
            if (lisProduct.Count == 0)
                CreateProducts();
        }
        base.ShowUI(value, depth, objEx);
    }

    public void SetMoney(long iMoney) => textMoney.Text = MoneyText(iMoney);

    /// <summary>The profile's first entry is never sold here; the player's purse stands in its place.</summary>
    void CreateProducts()
    {
        var products = ShopProfiles.GetChargeInfo(CoinProducts);
        for (var index = 1; index < products.Count; index++)
        {
            var info = products[index];
            if (string.IsNullOrEmpty(info.szChargeID) || info.iShowMinVersion > Globals.iVersion)
                continue;
            var row = index / 2;
            var tile = pProduct.Object.Copy();
            tile.Name = $"Product{index}";
            TransformUtil.setChildParent(pProduct.Object.Parent, tile, false);
            tile.LocalPosition = new Vector3(index % 2 == 0 ? -ColumnX : ColumnX, FirstRowY - RowStep * row, 0);
            var product = tile.Get<VZ_Product>();
            product.SetProductInfo(info);
            lisProduct.Add(product);
            pScrollRect.Content.Size = pScrollRect.Content.Size with { Y = RowStep * (row + 1) };
        }
    }
}
