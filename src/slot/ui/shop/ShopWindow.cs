using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// Base of all panels with products. It starts purchases, and the host reports the end of a payment page to it, even when it is hidden.
/// </summary>
public abstract class ShopWindow : Script
{
    /// <summary>Buys a product in the host's store, or through a payment channel that the player chooses.</summary>
    public static void Buy(ProductInfo product)
    {
        PlayClick();
        if (AgentProfiles.GetIfShowGooglePay() >= 1)
            PostToHttp("buyProduct", product);
        else
            Post(S_GameDefine.SHOWSHOPCHANNELPANEL, product);
    }

    /// <summary>Writes an amount with a comma between groups of three digits, as the shop's settings have it.</summary>
    public static string Grouped(string digits)
    {
        for (var at = digits.Length - 3; at > 0; at -= 3)
            digits = digits.Insert(at, ",");
        return digits;
    }

    public void CallBackMobrixMessage(string text)
    {
        if (text.Split('|') is not [var type, _, var value, ..])
            return;
        // Messages of other types can contain the user's token and must not be logged.
        if (type is not (PlatformAPI.MobrixMessageType_orientation or PlatformAPI.MobrixMessageType_webparam))
            return;
        Log.Info("CallBackMobrixEvent res:" + text);
        if (type == PlatformAPI.MobrixMessageType_orientation)
            PlatformAPI.SetScreenOrientation(value);
        else
            PostToHttp("buyCloseWebView", value switch { "codapayComplete" => 1, "codapayClose" => 0, _ => -1 });
    }

    protected void ListenToHost() => PlatformAPI.SetCallBack(Object.Name, nameof(CallBackMobrixMessage));
}
