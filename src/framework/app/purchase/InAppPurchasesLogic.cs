using System.Globalization;
using System.Text;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Purchase;

/// <summary>
/// The purchase flow: order at the pay service, pay at the host's store or on a pay page, then
/// poll the web service until the money is credited. Scenes that sell use it as their HTTP command.
/// </summary>
public class InAppPurchasesLogic : InAppPurchasesListener, IGameLogicCommand
{
    const int StorePay = 1, FirstForeignPay = 115, LastForeignPay = 199;
    const int RefreshSeconds = 6, LongestRefresh = 90;
    const int VerifyAttempts = 5, VerifyPause = 3;
    const int NoOrder = 0, OrderWaitsForTip = 1, OrderIsDue = 2;

    protected bool m_bRefreshInfull;
    protected long m_iLastRefreshTime;
    protected int m_iRefreshTimes;

    /// <summary>The order request blocks, so it waits one tick for the tip box to be drawn.</summary>
    protected int m_iSendGetOrderIDState;
    protected ComVacInfo m_pComVacInfo = new();

    static bool isAtPayment, hasPaid;

    /// <summary>
    /// Whether the player is paying, or has paid and the money has not reached the game yet. Until then the game's balance may be too low.
    /// </summary>
    public static bool AwaitsCredit => isAtPayment || hasPaid;

    static string OrderFailedText => Text(Tips.failToGetOrder, "Failed to get order information.");

    public virtual void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType, msgContent)
        {
            case (GameDefine.BUY_PRODUCT, ProductInfo product): DoSendGetOrderID(product); break;
            case (GameDefine.BUY_PRODUCT, ComVacInfo order): DoSendGetOrderID(order); break;
            case (GameDefine.BUY_CLOSE_WEBVIEW, int result): CallBack_BackFromWebView(result, "", ""); break;
        }
    }

    public virtual void DoSendGetOrderID(ProductInfo product) => Order(product.szChargeID, StorePay);

    public virtual void DoSendGetOrderID(ComVacInfo order) => Order(order.szCostKey, order.iVacType);

    void Order(string costKey, int payType)
    {
        CMsgBox.ShareMsgBox().Show(Text(Tips.getOrder, "Getting order..."), MsgBoxType.MESSAGE_TIP);
        SetComVacInfo(costKey, payType);
        m_iSendGetOrderIDState = OrderWaitsForTip;
    }

    public virtual void SetComVacInfo(string costKey, int payType)
    {
        var parameters = GDUtil.globalParams;
        m_pComVacInfo.iUserID = GDUtil.myPlay.iUserID;
        m_pComVacInfo.iGameID = GlobeData.GetInstance().GetEnterServerInfo().iGameID;
        m_pComVacInfo.iAgentID = AgentProfiles.GetAgentID();
        m_pComVacInfo.szCostKey = costKey;
        m_pComVacInfo.iVacType = payType;
        m_pComVacInfo.iPlatform = PlatformAPI.GetPlatForm();
        m_pComVacInfo.szVersion = parameters.szVersion;
        m_pComVacInfo.szMac = PlatformAPI.GetMacAddress();
        m_pComVacInfo.iLanguageType = parameters.m_iLanguageType;
        m_pComVacInfo.iCountryID = parameters.m_iCountryID;
        m_pComVacInfo.szExtendParam = "empty";
    }

    public virtual void UpdateFiftyMs()
    {
        if (m_iSendGetOrderIDState == OrderWaitsForTip)
        {
            m_iSendGetOrderIDState = OrderIsDue;
        }
        else if (m_iSendGetOrderIDState == OrderIsDue)
        {
            m_iSendGetOrderIDState = NoOrder;
            BaseHttpSendMsg.SendGetOrderIDReq(m_pComVacInfo, HandleGetOrderID);
        }
        var now = Time.Utc.Ticks / TimeSpan.TicksPerSecond;
        if (!m_bRefreshInfull || now - m_iLastRefreshTime < RefreshSeconds)
            return;
        m_iLastRefreshTime = now;
        BaseHttpSendMsg.SendRefreshInfull();
        m_iRefreshTimes++;
    }

    protected void HandleGetOrderID(byte[] reply)
    {
        var (code, payload) = SplitReply(reply);
        if (code != "0")
        {
            Warn(payload == "" ? OrderFailedText : payload);
            return;
        }
        var pieces = payload.Split("^&*");
        var type = m_pComVacInfo.iVacType;
        isAtPayment = true;
        if (type == StorePay)
            SetupBilling(m_pComVacInfo.szCostKey, pieces[0], ShopProfiles.GetAllProductID());
        else if (type is >= FirstForeignPay and <= LastForeignPay)
            Warn($"{Text(Tips.connectFail)}\nErr Code[T{type}]");
        else if (pieces.Length > 1 && pieces[1] != "")
            PlatformAPI.OpenWebView(pieces[1], Text(Tips.shopTitle), true, "");
        else
            Warn($"{Text(Tips.connectFail)}\nErr Code[-99]");
    }

    public override void OnBillingSetupFinished(string payload, string purchaseJson, string signature, string error)
    {
        if (error != null)
        {
            StopBilling("1");
            Warn(error);
            return;
        }
        Run(Verify(payload, HexUtil.ConvertStringToHex(purchaseJson ?? ""), HexUtil.ConvertStringToHex(signature ?? "")));
    }

    /// <summary>The player has already paid, so the request is retried until the service really answers.</summary>
    IEnumerator<Wait> Verify(string order, string data, string signature)
    {
        for (var attempt = 1; attempt <= VerifyAttempts; attempt++)
        {
            byte[] answer = null;
            BaseHttpSendMsg.SendGoogleVacData(order, data, signature, reply => answer = reply);
            // A reply without a numeric code is not the service's: a captive portal's page, for example.
            if (int.TryParse(SplitReply(answer).Code, CultureInfo.InvariantCulture, out var code) && code != -1)
            {
                HandleGoogleVacData(answer);
                yield break;
            }
            yield return Wait.Seconds(VerifyPause);
        }
        // The purchase is not lost: the store keeps it open and will return its receipt again. Nobody should pay a second time.
        hasPaid = true;
        Warn(Text(Tips.getChargeResultTimeOut));
    }

    public virtual void HandleGoogleVacData(byte[] reply)
    {
        isAtPayment = false;
        var (code, payload) = SplitReply(reply);
        if (code == "0")
        {
            StopBilling("0");
            DoBeginRefreshInfull();
            return;
        }
        StopBilling("1");
        if (code == "2")
            return;
        var reason = payload.Split('#')[0];
        Warn(reason == "" ? OrderFailedText : reason);
    }

    /// <summary>Called when the payment page was closed: 1 paid, 0 not paid, -1 unknown; then the player is asked.</summary>
    public virtual void CallBack_BackFromWebView(int result, string confirmName, string cancelName)
    {
        if (result == 1)
        {
            DoBeginRefreshInfull();
        }
        else if (result == -1)
        {
            CMsgBox.ShareMsgBox().Show(Text(Tips.askIfPayOK), MsgBoxType.MESSAGE_ASK, OnAsk_PayOK, OnAsk_PayFailed);
            CMsgBox.ShareMsgBox().SetMsgBoxBtnName(confirmName, cancelName, "");
        }
        else
        {
            Warn(Text(Tips.payFail));
        }
    }

    protected void OnAsk_PayOK() => DoBeginRefreshInfull();

    protected void OnAsk_PayFailed() => isAtPayment = false;

    protected void DoBeginRefreshInfull()
    {
        var text = Text(Tips.getChargeResult);
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_TIP_TIMER, OnRefreshInfullTimeOut, iCDTime: LongestRefresh);
        m_iRefreshTimes = 0;
        m_bRefreshInfull = true;
        isAtPayment = false;
        hasPaid = true;
    }

    protected void OnRefreshInfullTimeOut()
    {
        m_bRefreshInfull = false;
        Warn(Text(Tips.getChargeResultTimeOut));
    }

    public virtual void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType == HttpMsgType.HANDLE_REFRESH_INFULL)
            HandleRefreshInfull(pMsg);
    }

    public virtual void HandleRefreshInfull(byte[] pMsg)
    {
        var at = 0;
        if (XConvert.ToObject<CommonRes>(pMsg, ref at).iResult != 0)
        {
            m_bRefreshInfull = false;
            m_iRefreshTimes = 0;
            Warn(XConvert.ToObject<CommonError>(pMsg, ref at).szEorrContent);
            return;
        }
        var player = GDUtil.myPlay;
        if (!XConvert.TryToObject(pMsg.AsSpan(at), out RefreshInfullRes now)
            || !long.TryParse(now.szMoneyNum, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var money)
            || (now.iTotalInfullNum == player.iTotalInfullNum && money == player.iMoney))
            return;
        m_bRefreshInfull = false;
        hasPaid = false;
        var change = ((long)now.iTotalInfullNum - player.iTotalInfullNum, money - player.iMoney);
        player.iMoney = money;
        player.iTotalInfullNum = now.iTotalInfullNum;
        player.iChargeFlagOne = now.iChargeFlagOne;
        player.iGemValue = now.iGemValue;
        InsideMsgUtil.SendInsideMsg(GameDefine.BUY_SUCC, change);
    }

    /// <summary>Splits the payment service's answer into its code and the rest; both are empty when there was no answer.</summary>
    static (string Code, string Payload) SplitReply(byte[] reply)
    {
        var text = reply == null ? "" : Encoding.UTF8.GetString(reply);
        var end = text.IndexOf('#');
        return end < 0 ? (text, "") : (text[..end], text[(end + 1)..]);
    }

    static string Text(Tips key, string defaultText = null) => GlobeText.GetBaseText(key.ToString(), defaultText);

    /// <summary>Tells the player why nothing was bought.</summary>
    static void Warn(string text)
    {
        isAtPayment = false;
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING);
    }
}
