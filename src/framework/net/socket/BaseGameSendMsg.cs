using MobrixBase.Platform;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Net;

/// <summary>Sends the socket messages that every game shares; the games' own senders derive from this.</summary>
public class BaseGameSendMsg
{
    /// <summary>The game's version, sent with every login. Each game sets its own.</summary>
    public static string m_strGameVersion = "V1.01";
    public static int m_iNewGameVer;

    public static void ResetGameStrVersion(string version) => m_strGameVersion = version;
    public static void ResetGameSelfVersion(int version) => m_iNewGameVer = version;

    /// <summary>Logs in on a new connection. The server with the player's unfinished game is named in the first login only.</summary>
    public static void SendAuthenReq(string key)
    {
        var player = GDUtil.myPlay;
        var parameters = GDUtil.globalParams;
        DispatcherUtil.SendMsg(FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef
        {
            iUserID = player.iUserID,
            iServerID = GlobeData.GetInstance().GetBlockServerID(true),
            szUserToken = player.szUserToken,
            szVersionNum = m_strGameVersion,
            cNewGameVer = (sbyte)m_iNewGameVer,
            cVipType = (sbyte)player.iVipType,
            cLoginType = (sbyte)PlatformAPI.GetPlatForm(),
            cNowVerType = (sbyte)parameters.m_iNowVerType,
            cLanguageType = (sbyte)parameters.m_iLanguageType,
        }, key);
    }

    public static void SendCommonKeepAliveMsg(string key) =>
        DispatcherUtil.SendMsg(FactoryMessage.KEEP_ALIVE_MSG, new CommonKeepAliveMsgDef(), key);

    public static void SendTestNetReq(string key, int type, int delay) =>
        DispatcherUtil.SendMsg(FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef { cType = (sbyte)type, iDelayTime = delay }, key);
}
