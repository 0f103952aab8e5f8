using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Web;
using ProjectBase.Common.Global;

namespace Hall;

/// <summary>An order at the pay service. Play money: whoever presses "paid" has paid.</summary>
public sealed record Order(string Number, ProductInfo Product)
{
    public bool IsPaid { get; set; }
}

/// <summary>
/// The pay service: takes orders, gives their pay page, checks what the store says and credits each order once.
/// Knows no transport.
/// </summary>
public sealed class PayService(Bank bank, Func<IEnumerable<ProductInfo>> products)
{
    readonly Lock gate = new();
    readonly Dictionary<string, Order> orders = [];
    readonly byte[] key = RandomNumberGenerator.GetBytes(32);
    int last;

    /// <summary>Where the pay pages are; set once the server runs.</summary>
    public string Url { get; set; } = "";

    public WebAnswer Answer(WebAsk ask)
    {
        var query = HttpUtility.ParseQueryString(ask.Query);
        return ask.Path switch
        {
            "/order" => WebAnswer.Text(TakeOrder(query["costKey"])),
            "/verify" => WebAnswer.Text(Verify(query["orderNo"], query["purchaseData"], query["dataSignature"])),
            "/errors" => LogReport(ask),
            _ => WebAnswer.Missing,
        };
    }

    /// <summary>The order with this number or pay page, or null.</summary>
    public Order Find(string numberOrPage)
    {
        lock (gate)
            return orders.GetValueOrDefault(numberOrPage[(numberOrPage.LastIndexOf('/') + 1)..]);
    }

    /// <summary>The player paid at the store: gives the store's receipt, which the game shows to <see cref="Verify"/>.</summary>
    public string PayAtStore(Order order)
    {
        Pay(order);
        var receipt = JsonSerializer.Serialize(new { productId = order.Product.szChargeID, order = order.Number });
        return JsonSerializer.Serialize(new { orderId = order.Number, originalJson = receipt, signature = Sign(receipt) });
    }

    string TakeOrder(string costKey)
    {
        var product = products().FirstOrDefault(p => p.szChargeID == costKey);
        if (product == null || (IsGift(product) && bank.Read(a => a.GiftsLeft()) == 0))
            return "3#" + HallTexts.Get("offerGone");
        lock (gate)
        {
            var order = new Order((++last).ToString("D8", CultureInfo.InvariantCulture), product);
            orders[order.Number] = order;
            return $"0#{order.Number}^&*{Url}/pay/{order.Number}";
        }
    }

    string Verify(string number, string purchaseHex, string signatureHex)
    {
        if (Text(purchaseHex) is not { } receipt || Text(signatureHex) != Sign(receipt) || Find(number ?? "") is not { IsPaid: true } order
            || !receipt.Contains($"\"{order.Number}\"", StringComparison.Ordinal))
            return "1#The store does not know this purchase.";
        return "0#";
    }

    /// <summary>The player pressed "paid". The goods are credited at once, so that a crash afterwards cannot lose them.</summary>
    public void Pay(Order order)
    {
        lock (gate)
        {
            if (order.IsPaid)
                return;
            order.IsPaid = true;
        }
        var amount = Amount(order.Product);
        if (order.Product.iType == 1)
            bank.Update(a =>
            {
                CountPurchase(a);
                a.Gems += (int)amount;
            });
        else
            bank.Give(amount, $"bought {order.Product.szChargeID}", CountPurchase);

        void CountPurchase(Account a)
        {
            a.Recharges++;
            a.VipLevel = Math.Max(a.VipLevel, Account.VipSteps.Count(needed => a.Recharges >= needed));
            a.ActivityCoins += order.Product.iGetActiCoin;
            if (IsGift(order.Product))
                a.TakeGift();
        }
    }

    static bool IsGift(ProductInfo product) => product.iLibaoUIType > 0;

    static WebAnswer LogReport(WebAsk ask)
    {
        var form = HttpUtility.ParseQueryString(Encoding.UTF8.GetString(ask.Body));
        Log.Warning($"The module reports: {Text(form["errMsg"])}");
        return WebAnswer.Text("");
    }

    string Sign(string receipt) => Convert.ToHexString(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(receipt)));

    /// <summary>The coins or gems that it brings, extra ones included.</summary>
    public static long Amount(ProductInfo product) => Amount(product.szGetMoney) + Amount(product.szGetMoneyEx);

    static long Amount(string text) =>
        long.TryParse((text ?? "").Replace(",", ""), NumberStyles.None, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    static string Text(string hex)
    {
        try { return hex == null ? null : Encoding.UTF8.GetString(Convert.FromHexString(hex)); }
        catch (FormatException) { return null; }
    }
}
