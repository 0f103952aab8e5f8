using System.Text;
using System.Text.Json;
using ProjectBase.Common.Global;

namespace Hall.Tests;

public sealed class PayServiceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Bank bank;
    readonly PayService pay;

    public PayServiceTests()
    {
        bank = new Bank(Path.Combine(folder, "save.json"));
        pay = new PayService(bank, () =>
        [
            new ProductInfo { szChargeID = "coins_1", szGetMoney = "1000", szGetMoneyEx = "" },
            new ProductInfo { szChargeID = "gems_1", szGetMoney = "20", iType = 1 },
        ])
        { Url = "http://pay" };
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void PaidPageCreditsOnce()
    {
        var answer = Ask("/order?costKey=coins_1&userId=1");
        Assert.Equal("0#00000001^&*http://pay/pay/00000001", answer);
        var order = pay.Find("http://pay/pay/00000001");
        pay.Pay(order);
        pay.Pay(order);
        Assert.Equal((Account.FreshMoney + 1000, 1), bank.Read(a => (a.Money, a.Recharges)));
        Assert.StartsWith("3#", Ask("/order?costKey=free_money"));
    }

    [Fact]
    public void StoreReceiptCreditsOnceAndOnlyItsOwnOrder()
    {
        Ask("/order?costKey=gems_1");
        Ask("/order?costKey=gems_1");
        var purchase = JsonDocument.Parse(pay.PayAtStore(pay.Find("00000001"))).RootElement;
        string receipt = purchase.GetProperty("originalJson").GetString(), signature = purchase.GetProperty("signature").GetString();

        // The purchase is saved before the game has sent its receipt.
        Assert.Equal(70, new Bank(Path.Combine(folder, "save.json")).Read(a => a.Gems));
        Assert.Equal("0#", Verify("00000001", receipt, signature));
        Assert.Equal("0#", Verify("00000001", receipt, signature));
        Assert.Equal(70, bank.Read(a => a.Gems));
        Assert.StartsWith("1#", Verify("00000002", receipt, signature));
        Assert.StartsWith("1#", Verify("00000001", receipt.Replace("00000001", "00000002"), signature));
        Assert.StartsWith("1#", Ask("/verify?orderNo=00000001&purchaseData=xyz"));
    }

    string Verify(string order, string receipt, string signature) =>
        Ask($"/verify?orderNo={order}&purchaseData={Hex(receipt)}&dataSignature={Hex(signature)}");

    static string Hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text));

    string Ask(string target)
    {
        var parts = target.Split('?');
        return Encoding.UTF8.GetString(pay.Answer(new WebAsk("GET", parts[0], parts[1], [], [])).Body);
    }
}
