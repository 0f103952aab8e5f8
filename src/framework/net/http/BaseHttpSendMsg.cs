using System.Globalization;
using MobrixBase.Platform;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Net;

/// <summary>Sends the framework's requests to the lobby's web service; the games' own senders derive from this.</summary>
public partial class BaseHttpSendMsg
{
    /// <summary>The message type reported for direct calls, which have none. Their failures are passed to the mediators only.</summary>
    protected const int NoType = -999;

    /// <summary>The key of the dispatcher for the next request; used once.</summary>
    static string m_strDispatcherKey = "";

    public static void UseDispatcherKey(string strKey) => m_strDispatcherKey = strKey;

    /// <summary>
    /// Gets the dispatcher key for a request: the one set for this request, or else the scene's. If there is neither, the player gets
    /// a message.
    /// </summary>
    public static bool GetUseDispatcherKey(out string strKey, int iMsgType)
    {
        strKey = m_strDispatcherKey;
        m_strDispatcherKey = "";
        if (string.IsNullOrEmpty(strKey) && GDUtil.allGlobalParams.TryGetValue(Scenes.ActiveName, out var parameters))
            strKey = parameters.m_strHttpKey;
        if (!string.IsNullOrEmpty(strKey))
            return true;
        Fail(iMsgType, GameDefine.HTTP_NO_DISPATCHER);
        Log.Error("strDispatcherKey null or empty");
        return false;
    }

    public static bool CheckNetStatusOK(int iMsgType)
    {
        if (PlatformAPI.GetNetStatusID() != 0)
            return true;
        Fail(iMsgType, GameDefine.HTTP_NET_STATUS_ERROR);
        return false;
    }

    static void Fail(int type, string status)
    {
        var text = GlobeText.GetBaseText(nameof(Tips.networkException), "Network anomaly,please try again later!");
        InsideMsgUtil.SendInsideMsg(GameDefine.NET_STATUS_ERROR, text);
        if (type != NoType)
            InsideMsgUtil.SendInsideMsg(status, new SocketDetailInfo { errorContent = text, reqType = type, reqHttpStatus = status });
    }

    protected static void Send(int type, WireRecord request)
    {
        if (GetUseDispatcherKey(out var key, type) && CheckNetStatusOK(type))
            DispatcherUtil.SendMsg(type, request, key);
    }

    public static void SendAppActivate() => Send(HttpMsgType.HANDLE_APP_ACTIVATE, new AppActivateReqDef
    {
        szBuff = PlatformAPI.GetPrivacyState(3) > 0 ? "1" : "0",
        szLanguageName = PlatformAPI.GetSysLanguageName(),
        szDeviceLanguageName = PlatformAPI.GetSysLanguageName(),
        szDeviceCountryCode = PlatformAPI.GetCountryName(),
        szDeviceBrand = PlatformAPI.GetDeviceManufacturer(),
        szDeviceModel = PlatformAPI.GetDeviceUserName(),
    });

    public static void SendCheckVerUpdateInfo() => Send(HttpMsgType.HANDLE_VERSION_CHECK, new LBMsgHeadDef());
    public static void SendGetGameConfReq() => Send(HttpMsgType.HANDLE_GAME_CONFIG, new LBMsgHeadDef());
    public static void SendRefreshInfull() => Send(HttpMsgType.HANDLE_REFRESH_INFULL, new LBMsgHeadDef());
    public static void SendGetRelief() => Send(HttpMsgType.HANDLE_USER_RELIEF, new LBMsgHeadDef());

    public static void SendFBThirdUserLogin(string openId, string openKey) =>
        Send(HttpMsgType.HANDLE_FB_THIRD_LOGIN, new FBThirdLoginReqDef { szThirdOpenID = openId, szThirdOpenKey = openKey });

    public static void SendGuestLogin(string guestCode) => Send(HttpMsgType.HANDLE_GUEST_LOGIN, new GuestLoginReqDef
    {
        szGuestCode = guestCode,
        szMobileName = PlatformAPI.GetDeviceUserName(),
        szAndroidId = "10",
        szGaid = "10",
        iCheckVersion = CheckVersion(),
    });

    public static void SendUserLogin() =>
        Send(HttpMsgType.HANDLE_USER_LOGIN, new UserLoginReqDef { szAndroidId = "10", szGaid = "10", iCheckVersion = CheckVersion() });

    /// <summary>Truncated in single precision, as the service expects: 1.05 gives 104.</summary>
    static int CheckVersion() =>
        float.TryParse(PlatformAPI.GetSelfAppVersion(), NumberStyles.Float, CultureInfo.InvariantCulture, out var version)
            ? (int)(version * 100f)
            : 0;

    public static void SendUserIDPwdLogin(string secondPwd, int type, string msgCode, int ifNewPhone) =>
        Send(HttpMsgType.HANDLE_USERID_PWD_LOGIN,
            new UserIDPwdLoginReqDef { szSecondPwd = secondPwd, iType = type, szMsgCode = msgCode, iIfNewPhone = ifNewPhone });

    public static void SendHttpRoomInfoReq() => Send(HttpMsgType.HANDLE_ALL_SERVER, new RoomInfoMsg());

    public static void SendGetRoomOnlineNum(int gameId) =>
        Send(HttpMsgType.HANDLE_GET_ROOM_ONLINE_NUM, new GetRoomOnLineNumReqDef { iGameID = gameId });

    public static void SendSetUserInfoReq(string nickName, int sex, int showId) =>
        Send(HttpMsgType.HANDLE_SET_USER_INFO, new SetUserInfoReqDef { szNickName = nickName, iSex = sex, iShowID = showId });

    public static void SendGetOneUserGameInfoReq() =>
        Send(HttpMsgType.HANDLE_USER_GAME_INFO, new GetOneUserGameInfoReqDef { iUserId = GDUtil.myPlay.iUserID });

    /// <summary>Asks for a new list of proxies and names up to five that could not be reached.</summary>
    public static void SendGetProxyInfoReq(List<int> notConnected)
    {
        var addresses = new int[5];
        for (var i = 0; i < Math.Min(addresses.Length, notConnected?.Count ?? 0); i++)
            addresses[i] = notConnected[i];
        Send(HttpMsgType.HANDLE_GET_NEW_PROXY_INFO, new GetProxyInfoReqDef { iNotConnectIP = addresses });
    }

    public static void SendGetUserURLReq(int userId) =>
        Send(HttpMsgType.HANDLE_GET_USER_URL, new GetUserURLReqDef { iSearchUserID = userId });

    public static void SendSearchUserInfoReq() =>
        Send(HttpMsgType.HANDLE_SEARCH_USERINFO, new SearchUserInfoReq { iSearchUserID = GDUtil.myPlay.iUserID });

    public static void SendGetOtherAwardReq(int type) => Send(HttpMsgType.HANDLE_GET_OTHER_AWARD, new GetOtherAwardReqDef { iType = type });

    public static void SendFindUserNowGame(int userId) =>
        Send(HttpMsgType.HANDLE_FIND_USER_NOW_GAME, new FindUserNowGameReq { iSearchUserID = userId });

    /// <summary>Sends a usage report; the answer is ignored.</summary>
    public static void SendRecordGameState(int iType, int iValue, int iGameID, int iA, int iB, string strC, string strD) =>
        Send(HttpMsgType.HANDLE_USER_GAME_STATE, new GameMobOrPCUserGameStateDef
        {
            iType = iType,
            iState = iValue,
            iGameID = iGameID,
            iBuffA = iA,
            iBuffB = iB,
            cBuffC = strC,
            cBuffD = strD,
        });
}
