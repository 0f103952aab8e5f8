using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// A panel that sells: it starts purchases, and hears from the host how the pay page ended, also when it is hidden by then.
/// </summary>
public abstract class ShopWindow : Script
{
    /// <summary>Through the host's store, or by a channel that the player chooses first.</summary>
    public static void Buy(ProductInfo product)
    {
        PlayClick();
        if (AgentProfiles.GetIfShowGooglePay() >= 1)
            PostToHttp("buyProduct", product);
        else
            Post(S_GameDefine.SHOWSHOPCHANNELPANEL, product);
    }

    /// <summary>An amount as the shop's settings write it, with a comma before each three digits from the right.</summary>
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
        // Other types may carry the user's token, which is not for the log.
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
