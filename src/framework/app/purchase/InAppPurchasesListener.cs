using System.Text.Json;
using MobrixBase.Platform;
using MobrixCommon.Util;

namespace ProjectBase.Common.Purchase;

/// <summary>The receipt that the store gives for a purchase.</summary>
public sealed record Purchase(string orderId, string originalJson, string signature);

/// <summary>Starts a purchase at the host's store and receives its result.</summary>
public class InAppPurchasesListener : Script
{
    protected string m_ProductId, m_Payload;

    /// <param name="error">Null when the store took the money.</param>
    public virtual void OnBillingSetupFinished(string payload, string purchaseJson, string signature, string error) { }

    /// <summary>Starts the purchase. From now on this object receives the host's messages.</summary>
    public void SetupBilling(string productId, string payload, List<string> allProductIds)
    {
        m_ProductId = productId;
        m_Payload = payload;
        PlatformAPI.SetCallBack(Object.Name, nameof(CallBackMobrixMessage));
        PlatformAPI.SetupBilling(payload, productId);
    }

    /// <summary>Ends the purchase: "0" after a verified one, "1" in all other cases.</summary>
    public void StopBilling(string result) => PlatformAPI.StopBilling(result);

    public void CallBackMobrixMessage(string text)
    {
        var fields = text.Split('|');
        if (fields[0] != PlatformAPI.MobrixMessageType_purchase || fields.Length < 2)
            return;
        Log.Info($"CallBackMobrixEvent res:{fields[0]}|{fields[1]}");
        if (fields[1] == "0" && fields.Length > 2 && Read(fields[2]) is { } purchase)
            OnBillingSetupFinished(purchase.orderId, purchase.originalJson, purchase.signature, null);
        else
            OnBillingSetupFinished(null, null, null, "Purchase failure.");
    }

    static Purchase Read(string hex)
    {
        try
        {
            return JsonSerializer.Deserialize<Purchase>(HexUtil.HexString2Bytes(hex));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
