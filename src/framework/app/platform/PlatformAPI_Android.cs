/*
 * Turns calls into the text messages of the bridge. Questions go through Ask and give their answer
 * at once, while orders go through Tell and return nothing, their results arriving later at
 * PlatformAPI.Receive. Answers are passed on unchanged, null included, so PlatformAPI has to deal
 * with a missing one.
 */
using System.Globalization;

namespace MobrixBase.Platform;

/// <summary>The host's operations under the names and with the arguments that the host knows.</summary>
public static class PlatformAPI_Android
{
    /// <summary>
    /// Starts as NoHost, which answers null and drops orders, so calls made before a bridge is set
    /// have no effect. A receiver named by then is not sent again when the bridge changes.
    /// </summary>
    public static IHostBridge Host { get; set; } = new NoHost();

    public static void _SetCallBack(string objectName, string methodName) => Host.Tell("SetCallBack", objectName, methodName);
    public static string _GetMacAddress() => Host.Ask("GetMacAddress");
    public static void _OpenWebView(string url, string title, string flag) => Host.Tell("OpenWebView", url, title, flag);
    public static void _OpenBrowser(string url) => Host.Tell("OpenBrowser", url);
    public static string _GetOsVersion() => Host.Ask("GetOsVersion");
    public static string _GetSelfAppVersion() => Host.Ask("GetSelfAppVersion");
    public static string _GetPrivacyState(int type) => Host.Ask("GetPrivacyState", type.ToString(CultureInfo.InvariantCulture));
    public static string _GetSysLanguageName() => Host.Ask("GetSysLanguageName");
    public static string _GetCountryName() => Host.Ask("GetCountryName");
    public static string _GetDeviceManufacturer() => Host.Ask("GetDeviceManufacturer");
    public static string _GetDeviceUserName() => Host.Ask("GetDeviceUserName");
    public static void _Vibrate(long milliseconds) => Host.Tell("Vibrate", milliseconds.ToString(CultureInfo.InvariantCulture));
    public static void _OpenActivity(string activity, string data) => Host.Tell("OpenActivity", activity, data);
    public static void _SetupBilling(string payload, string productId) => Host.Tell("SetupBilling", payload, productId);
    public static void _StopBilling(string result) => Host.Tell("StopBilling", result);
}
