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
/// The whole way of a purchase: an order at the pay service, the money at the host's store or on a pay page, and then
/// asking the web service until the credit is seen. Scenes that sell use it as their web command.
/// </summary>
public class InAppPurchasesLogic : InAppPurchasesListener, IGameLogicCommand
{
    const int StorePay = 1, FirstForeignPay = 115, LastForeignPay = 199;
    const int RefreshSeconds = 6, LongestRefresh = 90;
    const int VerifyAttempts = 5, VerifyPause = 3;

    protected bool m_bRefreshInfull;
    protected long m_iLastRefreshTime;
    protected int m_iRefreshTimes;

    /// <summary>0 none, 1 armed, 2 goes out with the next tick: by then the tip is on the screen, which the request holds still.</summary>
    protected int m_iSendGetOrderIDState;
    protected ComVacInfo m_pComVacInfo = new();

    /// <summary>The player has paid, and the money has not reached the game yet: its balance may be too low.</summary>
    public static bool AwaitsCredit { get; private set; }

    public virtual void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType, msgContent)
        {
            case ("buyProduct", ProductInfo product): DoSendGetOrderID(product); break;
            case ("buyProduct", ComVacInfo order): DoSendGetOrderID(order); break;
            case ("buyCloseWebView", int result): CallBack_BackFromWebView(result, "", ""); break;
        }
    }

    public virtual void DoSendGetOrderID(ProductInfo product) => Order(product.szChargeID, StorePay);

    public virtual void DoSendGetOrderID(ComVacInfo order) => Order(order.szCostKey, order.iVacType);

    void Order(string costKey, int payType)
    {
        CMsgBox.ShareMsgBox().Show(Text(Tips.getOrder, "Getting order..."), MsgBoxType.MESSAGE_TIP);
        SetComVacInfo(costKey, payType);
        m_iSendGetOrderIDState = 1;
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
        if (m_iSendGetOrderIDState == 1)
        {
            m_iSendGetOrderIDState = 2;
        }
        else if (m_iSendGetOrderIDState == 2)
        {
            m_iSendGetOrderIDState = 0;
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
        var (code, payload) = Cut(reply);
        if (code != "0")
        {
            Warn(payload == "" ? Text(Tips.failToGetOrder, "Failed to get order information.") : payload);
            return;
        }
        var pieces = payload.Split("^&*");
        var type = m_pComVacInfo.iVacType;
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
        Run(Verify(payload, Hex(purchaseJson), Hex(signature)));
    }

    /// <summary>The player has paid: only the service may refuse him, so silence is asked again.</summary>
    IEnumerator<Wait> Verify(string order, string data, string signature)
    {
        for (var attempt = 1; attempt <= VerifyAttempts; attempt++)
        {
            byte[] answer = null;
            BaseHttpSendMsg.SendGoogleVacData(order, data, signature, reply => answer = reply);
            // Codes are numbers. Anything else is the page of somebody on the way, such as a hotel's login.
            if (int.TryParse(Cut(answer).Code, CultureInfo.InvariantCulture, out var code) && code != -1)
            {
                HandleGoogleVacData(answer);
                yield break;
            }
            yield return Wait.Seconds(VerifyPause);
        }
        // The store keeps the purchase open and hands its receipt out again.
        Warn(Text(Tips.failToGetOrder, "Failed to get order information."));
    }

    public virtual void HandleGoogleVacData(byte[] reply)
    {
        var (code, payload) = Cut(reply);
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
        Warn(reason == "" ? Text(Tips.failToGetOrder, "Failed to get order information.") : reason);
    }

    /// <summary>The pay page closed: 1 paid, 0 not, -1 nobody knows, so the player is asked.</summary>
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

    protected void OnAsk_PayFailed() { }

    protected void DoBeginRefreshInfull()
    {
        CMsgBox.ShareMsgBox().Show(Text(Tips.getChargeResult), MsgBoxType.MESSAGE_TIP_TIMER, OnRefreshInfullTimeOut, null, false, LongestRefresh);
        m_iRefreshTimes = 0;
        m_bRefreshInfull = true;
        AwaitsCredit = true;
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
        AwaitsCredit = false;
        var change = ((long)now.iTotalInfullNum - player.iTotalInfullNum, money - player.iMoney);
        player.iMoney = money;
        player.iTotalInfullNum = now.iTotalInfullNum;
        player.iChargeFlagOne = now.iChargeFlagOne;
        player.iGemValue = now.iGemValue;
        InsideMsgUtil.SendInsideMsg("buySucc", change);
    }

    /// <summary>Code and rest of a pay service's answer; both empty when there was none.</summary>
    static (string Code, string Payload) Cut(byte[] reply)
    {
        var text = reply == null ? "" : Encoding.UTF8.GetString(reply);
        var end = text.IndexOf('#');
        return end < 0 ? (text, "") : (text[..end], text[(end + 1)..]);
    }

    static string Hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text ?? ""));

    static string Text(Tips key, string missing = null) => GlobeText.GetBaseText(key.ToString(), missing);

    static void Warn(string text) => CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING);
}
