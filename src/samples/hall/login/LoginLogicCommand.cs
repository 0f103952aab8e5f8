using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>The login chain. Each reply sends the next request: configuration, activation, version, login, user, rooms.</summary>
public partial class LoginLogicCommand : Script, IGameLogicCommand
{
    /// <summary>The password of the running login. It is stored only after the server has accepted it.</summary>
    string pendingPassword;

    /// <summary>The last reply. The mediator shows its error, if it has one.</summary>
    internal static WebReply LastReply { get; private set; }

    static GlobeData Data => GlobeData.GetInstance();
    static LG_PlayerNode Player => GDUtil.MyPlay<LG_PlayerNode>();
    static LocalUserLoginInfo Memory => LG_GlobalParams.Current.GetLocalUserLoginInfo();

    public void UpdateFiftyMs() { }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case GameDefine.ACCOUNT_LOGIN when msgContent == null:
                break;
            case SocketStatusInfo.LinkSuccess:
            case GameDefine.GUEST_LOGIN or GameDefine.ACCOUNT_LOGIN when Data.GetServerConfig().iIfGetGameConfig == 0:
                BaseHttpSendMsg.SendGetGameConfReq();
                break;
            case GameDefine.GUEST_LOGIN:
                LogInAsGuest();
                break;
            case GameDefine.ACCOUNT_LOGIN when msgContent is string[] and [var id, var password]:
                LogInWithAccount(id, password);
                break;
            default:
                Log.Info($"LoginLogicCommand HandleInsideMsg,msgType={strMsgType}");
                break;
        }
    }

    public static bool TryReadId(string text, out int id) => int.TryParse(text, out id) && id > 0;

    static void LogInAsGuest()
    {
        if (Memory.iGuestUserID > 0 && Memory.szGuestCode != "")
        {
            Player.iUserID = Memory.iGuestUserID;
            Log.Info($"Guest {Memory.iGuestUserID} logs in");
        }
        BaseHttpSendMsg.SendGuestLogin(Memory.szGuestCode);
    }

    void LogInWithAccount(string id, string password)
    {
        if (!TryReadId(id, out var userId))
            return;
        Player.iUserID = userId;
        pendingPassword = password;
        BaseHttpSendMsg.SendUserIDPwdLogin(Tools.StrToMD5(password), 0, "", 0);
    }

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        var reply = LastReply = new WebReply(pMsg);
        switch (iMsgType)
        {
            case HttpMsgType.HANDLE_GAME_CONFIG when reply.TryNext(out GameConfResDef configuration):
                TakeConfiguration(configuration);
                BaseHttpSendMsg.SendAppActivate();
                break;
            case HttpMsgType.HANDLE_APP_ACTIVATE:
                CheckVersionAfter(reply);
                break;
            case HttpMsgType.HANDLE_VERSION_CHECK when reply.TryNext(out CheckVersionResDef version):
                TakeVersion(version, reply);
                break;
            case HttpMsgType.HANDLE_GUEST_LOGIN when reply.TryNext(out GuestLoginResDef guest):
                if (guest.iUserID > 0 && !string.IsNullOrEmpty(guest.szGuestCode))
                {
                    Memory.iLastLoginType = LocalUserLoginInfo.Guest;
                    Memory.iGuestUserID = guest.iUserID;
                    Memory.szGuestCode = guest.szGuestCode;
                }
                AskForUser(guest.iUserID, guest.szUserToken);
                break;
            case HttpMsgType.HANDLE_USERID_PWD_LOGIN when reply.TryNext(out UserIDPwdLoginResDef account):
                Memory.iLastLoginType = LocalUserLoginInfo.Account;
                Memory.iAccountUserID = account.iUserID;
                Memory.szAccountPassword = pendingPassword;
                AskForUser(account.iUserID, account.szUserToken);
                break;
            case HttpMsgType.HANDLE_FB_THIRD_LOGIN when reply.TryNext(out ThirdLoginResDef external):
                AskForUser(external.iUserID, external.szUserToken);
                break;
            case HttpMsgType.HANDLE_USER_LOGIN when reply.TryNext(out UserLoginResDef user):
                TakeUser(user);
                BaseHttpSendMsg.SendHttpRoomInfoReq();
                break;
            case HttpMsgType.HANDLE_ALL_SERVER when reply.TryNext(out RoomInfoRes counts):
                TakeRooms(counts, reply);
                break;
        }
    }

    static void AskForUser(int userId, string token)
    {
        Player.iUserID = userId;
        Player.szUserToken = token;
        BaseHttpSendMsg.SendUserLogin();
    }

    static void TakeUser(UserLoginResDef user)
    {
        Player.Take(user);
        if (Data.GetUserInfoFlagOneBit(user.iLoginFlagOne, 2) == 1)
            Prefs.SetInt($"today_into_game_{Player.iUserID}", 0);
        LG_GlobalParams.Current.SaveUserLoginInfo();
    }

    static void TakeRooms(RoomInfoRes counts, WebReply reply)
    {
        var types = reply.Next<HttpRoomTypeInfo>(counts.iRoomTypeNum);
        var servers = reply.Next<HttpServerInfo>(counts.iServerNum);
        if (!reply.IsOk)
            return;
        Data.ClearServerInfo();
        Data.ClearRoomTypeInfo();
        types.ForEach(Data.AddRoomTypeInfo);
        servers.ForEach(Data.AddServerInfo);
    }
}
