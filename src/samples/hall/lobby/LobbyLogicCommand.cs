using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>Chooses the server to enter, and keeps the list of proxies fresh.</summary>
public class LobbyLogicCommand : Script, IGameLogicCommand
{
    const string LastGame = "LastGamePlayed";
    const int FirstGame = 10, MostProxies = 100;

    static GlobeData Data => GlobeData.GetInstance();

    public void UpdateFiftyMs() { }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.LinkSuccess:
                if (Data.IfGetProxyInfo())
                    BaseHttpSendMsg.SendGetProxyInfoReq(Data.GetNotConnectProxyIP());
                break;
            case GameDefine.PLAY_NOW:
                Data.SetEnterServerInfo(Data.FindCanPlayServerInfo(Prefs.GetInt(LastGame, FirstGame), GDUtil.myPlay.iMoney));
                break;
            case GameDefine.PLAY_GAME when msgContent is RoomItemInfo room:
                Data.SetEnterServerInfo(room.pHttpServerInfo);
                Prefs.SetInt(LastGame, room.iGameID);
                Prefs.Save();
                break;
            default:
                Log.Info($"LobbyLogicCommand HandleInsideMsg,msgType={strMsgType}");
                break;
        }
    }

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType == HttpMsgType.HANDLE_GET_NEW_PROXY_INFO)
            TakeProxies(new WebReply(pMsg));
        else
            Log.Info($"LobbyLogicCommand HandleNetMsg,msgType={iMsgType}");
    }

    static void TakeProxies(WebReply reply)
    {
        var proxies = reply.Next<HttpProxyInfoDef>(reply.Next<GetProxyInfoResDef>().iSize);
        if (!reply.IsOk || proxies.Count > MostProxies)
            return;
        Data.ClearProxyInfo();
        proxies.ForEach(Data.AddProxyInfo);
    }
}
