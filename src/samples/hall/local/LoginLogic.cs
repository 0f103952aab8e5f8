using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>A login server that accepts any guest as the user "TEST", knows no accounts and offers one room.</summary>
public class LoginLogic : LocalWebServer
{
    const int UserId = 10000, Game = 76, Room = 7600, Port = 8080, Loopback = 0x0100007F;
    const string Version = "1.01";

    public string Token = "123456";
    public int FirstAddress = Loopback, SecondAddress = Loopback;

    protected override WireRecord[] BodyOf(int type) => type switch
    {
        HttpMsgType.HANDLE_APP_ACTIVATE => [],
        HttpMsgType.HANDLE_VERSION_CHECK => [new CheckVersionResDef { szNowVersionNum = Version, szNowVersionNumLast = Version }],
        HttpMsgType.HANDLE_GAME_CONFIG => [new GameConfResDef()],
        HttpMsgType.HANDLE_FB_THIRD_LOGIN => [new ThirdLoginResDef { iUserID = UserId, szUserToken = Token }],
        HttpMsgType.HANDLE_USERID_PWD_LOGIN => [new CommonError { szEorrContent = WrongLogin }],
        HttpMsgType.HANDLE_GUEST_LOGIN => [new GuestLoginResDef { iUserID = UserId, szUserToken = Token }],
        HttpMsgType.HANDLE_USER_LOGIN => [User()],
        HttpMsgType.HANDLE_ALL_SERVER => [new RoomInfoRes { iRoomTypeNum = 1, iServerNum = 1 }, RoomType(), Server()],
        _ => null,
    };

    static string WrongLogin => GlobeText.GetBaseText("sampleWrongLogin", "The ID or the password is wrong.");

    static UserLoginResDef User() => new()
    {
        szNickName = "TEST",
        iSex = 1,
        szMoney = "100000000",
        szNowExp = "5.0",
        iServerTimeStamp = Tools.GetTimeStamp(),
        szLotteryNum = "0",
    };

    static HttpRoomTypeInfo RoomType() => new()
    {
        iGameID = Game,
        iRoomID = Room,
        szMinMoneyLimit = "100000",
        szMaxMoneyLimit = "10000000000",
        iBasePoint = 10_000,
        iMinPoint = 10_000,
        iMaxPoint = 100_000,
    };

    HttpServerInfo Server() => new()
    {
        iGameID = Game,
        iServerID = Room,
        iRoomID = Room,
        iLongTime = 24,
        iChecked = 1,
        iServerIP = FirstAddress,
        iServerPort = Port,
        iServerIP2 = SecondAddress,
        iServerPort2 = Port,
        iRoomOnlineNum = 10,
    };
}
