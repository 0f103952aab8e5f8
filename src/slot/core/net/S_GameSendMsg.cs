using MobrixCommon.Util;
using ProjectBase.Common.Net;
using ProjectBase.Game.SCommon.Msg;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>The requests that all slot games share; each game's sender derives from this.</summary>
public class S_GameSendMsg : BaseGameSendMsg
{
    public static void SendClientPlayerChargeReq(int iType, string sKey) =>
        DispatcherUtil.SendMsg(S_FactoryMessage.GAME_PLAYER_CHARGE_MSG, new ClientPlayerChargeReqDef { iBuff = iType }, sKey);

    public static void SendRefreshUserInfoReq(int iType, string sKey) =>
        DispatcherUtil.SendMsg(S_FactoryMessage.GAME_REFRESH_USERINFO, new RefreshUserInfoReqDef { iType = iType }, sKey);
}
