/*
 * Wraps request values in message records and hands them on by three roads. Spins and forgings go
 * through SendGameReq, while attacks and news polls go straight to DispatcherUtil under the main
 * socket's key. Friends and ranking are asked for over HTTP, after a network check has passed.
 */
using MobrixCommon.Net;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic;
using static GameLogic.Corvessa.VZ_FactoryMessage;

namespace GameLogic.Corvessa;

/// <summary>The game's requests, all on the main socket. A spin and a forging are waited for; the others are not.</summary>
public class VZ_GameSendMsg : S_GameSendMsg
{
    /// <summary>
    /// Read anew for each direct send, so a changed key counts from the next message on.
    /// </summary>
    static string Key => GDUtil.globalParams.m_strMainKey;

    public static void SendGameStartReq(int gameType, int unitBet, int betNum, int lineNum) =>
        SendGameReq(GAME_START_REQ_MSG,
            new GameStartReqDef { iGameType = gameType, iUnitBet = unitBet, iBetNum = betNum, iLineNum = lineNum });

    public static void SendGameForgingReq(int type, int mapID, int buildID) =>
        SendGameReq(GAME_FORGING_REQ_MSG, new GameForgingReqDef { iType = type, iMapID = mapID, iBuildID = buildID });

    public static void SendGameAttackReq(int userID, int mapID, int buildID) =>
        DispatcherUtil.SendMsg(GAME_ATTACK_REQ_MSG, new GameAttackReqDef { iUserID = userID, iMapID = mapID, iBuildID = buildID }, Key);

    public static void SendGameGetStealAttackReq() => DispatcherUtil.SendMsg(GAME_GET_STEAL_ATTACK_REQ_MSG, new MsgHeadDef(), Key);
}

public class VZ_HttpSendMsg : BaseHttpSendMsg
{
    public static void SendGetCorvessaFriendReq()
    {
        // When the check fails nothing is sent, and the caller is not told.
        if (CheckNetStatusOK(NoType))
            Send(VZ_HttpMsgType.HANDLE_GET_CORV_ESSA_FRIEND, new GetCorvessaFriendReqDef());
    }

    public static void SendGetCorvessaRankReq()
    {
        if (CheckNetStatusOK(NoType))
            Send(VZ_HttpMsgType.HANDLE_GET_CORV_ESSA_RANK, new GetCorvessaRankReqDef());
    }
}
