using System.Globalization;

namespace MobrixBase.Platform;

public enum PlatformType { Type_Pc, Type_Android, Type_Ios }

/// <summary>Everything that the module asks of the device and of the host app, and the host's messages back.</summary>
public static class PlatformAPI
{
    public const int type_Result_Succ = 0;
    public const int type_Result_Fail = 1;

    // The possible types in the host's messages, which have the form "type|field|value".
    public const string MobrixMessageType_orientation = "orientation";
    public const string MobrixMessageType_webparam = "webparam";
    public const string MobrixMessageType_webclose = "webclose";
    public const string MobrixMessageType_onDestroy = "onDestroy";
    public const string MobrixMessageType_onPause = "onPause";
    public const string MobrixMessageType_onResume = "onResume";
    public const string MobrixMessageType_cmdline = "cmdline";
    public const string MobrixMessageType_purchase = "purchase";

    static int m_iOsVersion_Int;
    static (string Object, string Method) receiver;

    /// <summary>Always reports Android, which is what servers and the host expect.</summary>
    public static int GetPlatForm() => (int)PlatformType.Type_Android;

    /// <summary>Names the object and the method that receive the host's messages, in place of the previous ones.</summary>
    public static void SetCallBack(string objectName, string methodName)
    {
        receiver = (objectName, methodName);
        PlatformAPI_Android._SetCallBack(objectName, methodName);
    }

    /// <summary>Passes a message of the host to the current receiver. Must be called on the main thread.</summary>
    public static void Receive(string message)
    {
        var target = receiver.Object == null ? null : SceneObject.Find(receiver.Object);
        if (target == null || !target.Call(receiver.Method, message))
            // Messages can contain the user's token, so only the type is logged.
            Log.Error($"No receiver for the host's message '{message.Split('|')[0]}'");
    }

    public static string GetMacAddress() => PlatformAPI_Android._GetMacAddress() is { Length: > 0 } address ? address : "null";

    /// <summary>"0" means landscape, "1" portrait.</summary>
    public static void SetScreenOrientation(string orientation)
    {
        if (orientation is "0" or "1")
            Screen.Turn(orientation == "1");
    }

    public static int GetScreenOrientation() => Screen.IsPortrait ? 1 : 0;

    public static void OpenWebView(string url, string title, bool flag, string extra) =>
        PlatformAPI_Android._OpenWebView(url, title + extra, flag ? "1" : "0");

    public static void OpenBrowser(string url) => PlatformAPI_Android._OpenBrowser(url);

    // Both are empty, because the host does this by itself.
    public static void HideKeyboard() { }
    public static void InAppPurchase(string orderId, string productId) { }

    public static string GetOsVersion() => PlatformAPI_Android._GetOsVersion();

    /// <summary>The version as a number: 810 for 8.1.0, 1000 for 10; 0 when the host names none.</summary>
    public static int GetOsVersion_Int() => m_iOsVersion_Int > 0 ? m_iOsVersion_Int : m_iOsVersion_Int = VersionToNumber(GetOsVersion());

    internal static int VersionToNumber(string version)
    {
        var parts = (version ?? "").Split('.');
        var number = 0;
        var weight = 100;
        for (var i = 0; i < Math.Min(3, parts.Length); i++, weight /= 10)
            if (int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out var part) && part is > 0 and < 1000)
                number += weight * part;
        return number;
    }

    public static string GetNetStatusName() => Device.Network switch { Reach.Local => "WIFI", Reach.Carrier => "GPRS", _ => "NONE" };
    public static int GetNetStatusID() => (int)Device.Network;

    /// <summary>The battery's charge in percent, at least 1.</summary>
    public static int GetBatteryLevel() => Math.Max(1, (int)(Device.Battery * 100));

    public static int GetBatteryCharging() => Device.Charging ? 1 : 0;

    public static string GetSelfAppVersion() => PlatformAPI_Android._GetSelfAppVersion();

    public static string GetV6IP(string address) => address + "&vip4";

    public static int GetPrivacyState(int type) =>
        int.TryParse(PlatformAPI_Android._GetPrivacyState(type), NumberStyles.Integer, CultureInfo.InvariantCulture, out var state)
            ? state
            : 0;

    public static string GetSysLanguageName() => PlatformAPI_Android._GetSysLanguageName();
    public static string GetCountryName() => PlatformAPI_Android._GetCountryName();
    public static string GetDeviceManufacturer() => PlatformAPI_Android._GetDeviceManufacturer();
    public static string GetDeviceUserName() => PlatformAPI_Android._GetDeviceUserName();
    public static void Vibrate(long milliseconds) => PlatformAPI_Android._Vibrate(milliseconds);
    public static void OpenActivity(string activity, string data) => PlatformAPI_Android._OpenActivity(activity, data);
    public static void SetupBilling(string payload, string productId) => PlatformAPI_Android._SetupBilling(payload, productId);
    public static void StopBilling(string result) => PlatformAPI_Android._StopBilling(result);
}
