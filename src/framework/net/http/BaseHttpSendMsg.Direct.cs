using System.Text;
using MobrixBase.Platform;
using MobrixCommon.Net;
using ProjectBase.Common.Global;

namespace ProjectBase.Common.Net;

/// <summary>Calls that go straight to an address of the server profile: no head, no signature.</summary>
public partial class BaseHttpSendMsg
{
    const string HtmlType = "text/html;charset=utf-8";

    /// <summary>Takes an order; holds its caller for up to 10 s. The answer is null when none came.</summary>
    public static void SendGetOrderIDReq(ComVacInfo order, Action<byte[]> callBack) => Get(ServerProfiles.GetHttpVacURL(), callBack,
        ("costKey", order.szCostKey), ("userId", order.iUserID), ("mac", order.szMac), ("infullType", order.iVacType),
        ("platform", order.iPlatform), ("version", order.szVersion), ("agentId", order.iAgentID), ("gameId", order.iGameID),
        ("extendParam", order.szExtendParam), ("languageType", order.iLanguageType), ("countryId", order.iCountryID));

    /// <summary>Has a store purchase checked and credited. Purchase and signature come as hex.</summary>
    public static void SendGoogleVacData(string orderNo, string purchaseData, string signature, Action<byte[]> callBack) =>
        Get(ServerProfiles.GetInfullNoticeURL(), callBack, ("orderNo", orderNo), ("purchaseData", purchaseData), ("dataSignature", signature));

    static void Get(string url, Action<byte[]> callBack, params (string, object)[] values)
    {
        if (!CheckNetStatusOK(NoType))
        {
            callBack("-1#"u8.ToArray());
            return;
        }
        byte[] answer = null;
        try
        {
            answer = CSimpleHttp.HttpGet($"{url}?{Join(values)}", HtmlType);
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UriFormatException)
        {
            // Not the address: its query tells who buys what.
            Log.Error($"The pay service does not answer: {e.Message}");
        }
        callBack(answer);
    }

    /// <summary>Reports a failure in the background.</summary>
    public static void SendExceptionData(int type, string message, string extraInfo)
    {
        if (string.IsNullOrEmpty(message) || !CheckNetStatusOK(NoType))
            return;
        var report = new CSimpleHttp
        {
            Connection = ConnectionType.POST,
            PostData = Join(("type", type), ("mac", PlatformAPI.GetMacAddress()), ("userId", GDUtil.myPlay.iUserID), ("agentId", AgentProfiles.GetAgentID()),
                ("deviceType", Device.Model), ("osVersion", PlatformAPI.GetOsVersion()), ("clientVersion", PlatformAPI.GetSelfAppVersion()),
                ("exInfo", Hex(extraInfo)), ("errMsg", Hex(message))),
        };
        report.AsyncVisit(ServerProfiles.GetCommErrLogURL());
    }

    static string Join(params (string Name, object Value)[] values) =>
        string.Join("&", values.Select(v => $"{v.Name}={Uri.EscapeDataString(FormattableString.Invariant($"{v.Value}"))}"));

    static string Hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text ?? ""));
}
