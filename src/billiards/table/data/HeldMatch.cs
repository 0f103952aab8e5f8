using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>
/// The match that the player has begun, until he has answered its result. Kept for the whole run. Its server lets him into no other.
/// </summary>
static class HeldMatch
{
    static HttpServerInfo server;
    static string roomMin, roomMax;

    public static bool Exists => server != null;

    static MobrixUserLoginDataDef Login => GlobeData.GetInstance().GetMobrixUserLoginData();

    /// <summary>The match is on the server that was entered last.</summary>
    public static void Note()
    {
        server = GlobeData.GetInstance().GetEnterServerInfo();
        roomMin = Login.szRoomMinLimitedMoney;
        roomMax = Login.szRoomMaxLimitedMoney;
    }

    public static void Forget() => server = null;

    /// <summary>Returns to the unfinished match. The room's money limits don't apply, since the stake is already paid.</summary>
    public static void Return()
    {
        GlobeData.GetInstance().SetEnterServerInfo(server);
        Login.szRoomMinLimitedMoney = roomMin;
        Login.szRoomMaxLimitedMoney = roomMax;
        BLD_LogicMediator.GetInstance().EnterGame(server.iGameID);
    }
}
