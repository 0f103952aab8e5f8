using MobrixBase.Platform;
using MobrixCommon.Net;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace ProjectBase.Common.Net;

/// <summary>Calls that go straight to an address of the server profile: no head, no signature.</summary>
public partial class BaseHttpSendMsg
{
    const string HtmlType = "text/html;charset=utf-8";

    /// <summary>Places an order and waits up to 10 s for the answer. The callback gets null when there is none.</summary>
    public static void SendGetOrderIDReq(ComVacInfo order, Action<byte[]> callBack) => Get(ServerProfiles.GetHttpVacURL(), callBack,
        ("costKey", order.szCostKey), ("userId", order.iUserID), ("mac", order.szMac), ("infullType", order.iVacType),
        ("platform", order.iPlatform), ("version", order.szVersion), ("agentId", order.iAgentID), ("gameId", order.iGameID),
        ("extendParam", order.szExtendParam), ("languageType", order.iLanguageType), ("countryId", order.iCountryID));

    /// <summary>
    /// Lets the payment service verify and credit a store purchase. The purchase data and the signature are sent as hex.
    /// </summary>
    public static void SendGoogleVacData(string orderNo, string purchaseData, string signature, Action<byte[]> callBack) =>
        Get(ServerProfiles.GetInfullNoticeURL(), callBack, ("orderNo", orderNo),
            ("purchaseData", purchaseData), ("dataSignature", signature));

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
            answer = CSimpleHttp.HttpGet($"{url}?{ToQuery(values)}", HtmlType);
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException
            or InvalidOperationException or UriFormatException)
        {
            // The URL is not logged: its query names the user and the product.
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
            PostData = ToQuery(
                ("type", type), ("mac", PlatformAPI.GetMacAddress()), ("userId", GDUtil.myPlay.iUserID),
                ("agentId", AgentProfiles.GetAgentID()), ("deviceType", Device.Model), ("osVersion", PlatformAPI.GetOsVersion()),
                ("clientVersion", PlatformAPI.GetSelfAppVersion()), ("exInfo", Hex(extraInfo)), ("errMsg", Hex(message))),
        };
        report.AsyncVisit(ServerProfiles.GetCommErrLogURL());
    }

    static string ToQuery(params (string Name, object Value)[] values) =>
        string.Join("&", values.Select(v => $"{v.Name}={Uri.EscapeDataString(FormattableString.Invariant($"{v.Value}"))}"));

    static string Hex(string text) => HexUtil.ConvertStringToHex(text ?? "");
}
