using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Game.SCommon.Logic.VO;
using ProjectBase.Game.SCommon.Msg;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>The requests that all slot games share; each game's sender derives from this.</summary>
public class S_GameSendMsg : BaseGameSendMsg
{
    public static void SendClientPlayerChargeReq(int iType, string sKey) =>
        DispatcherUtil.SendMsg(S_FactoryMessage.GAME_PLAYER_CHARGE_MSG, new ClientPlayerChargeReqDef { iBuff = iType }, sKey);

    public static void SendRefreshUserInfoReq(int iType, string sKey) =>
        DispatcherUtil.SendMsg(S_FactoryMessage.GAME_REFRESH_USERINFO, new RefreshUserInfoReqDef { iType = iType }, sKey);

    /// <summary>Sends a game's start request with the player's bet.</summary>
    protected static void SendStartRequest(SlotStartRequest request, int gameType)
    {
        var player = GDUtil.MyPlay<S_PlayerNode>();
        request.iGameType = gameType;
        request.iUnitBet = player.iUnitBet;
        request.iBetNum = player.iBetNum;
        request.iLineNum = player.iLineNum;
        SendGameReq(SlotGameMessages.GAME_START_REQ_MSG, request);
    }

    /// <summary>
    /// Sends a request whose answer the game needs to continue, such as a spin, a cascade step or a choice. If it cannot be sent, the
    /// bet is returned and the connection counts as lost. A player who has left asks for nothing more: a cascade's next step, for
    /// example, could win something that the host's record does not contain.
    /// </summary>
    protected static void SendGameReq(int type, WireRecord request)
    {
        var player = GDUtil.MyPlay<S_PlayerNode>();
        if (!player.LinkLost && DispatcherUtil.SendMsg(type, request, GDUtil.globalParams.m_strMainKey) > 0)
        {
            player.AwaitAnswer();
            return;
        }
        player.ReturnBet();
        S_GameLogicCommand.LoseLink($"Request 0x{type:X} was not sent");
    }
}
