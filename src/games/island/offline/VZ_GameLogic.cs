/*
 * Plays the server inside the client: HandleNetMsg decodes a request by its type, a handler
 * changes the fields, and SendMsgToClient puts the answer into the client's queue.
 * RegisterQueueData has to come first, since answers need that queue. Signing in yields two
 * messages, the confirmation and then the full state of island, bar, pool, hammers and stars.
 * Forging and the news poll change that same state, as do the spins in the other half of the
 * class.
 */
using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.VZ_FactoryMessage;

namespace GameLogic.Corvessa;

/// <summary>
/// A server with canned boards, for a scene with a local dispatcher; the game's own scene plays over a socket. It stores nothing.
/// </summary>
public partial class VZ_GameLogic : Script, IVirtualServer
{
    const int PlayServer = 10003, CenterServer = 10001;
    const int Lines = 10000, BarFull = 30, NewsSeconds = 15;
    const long BuildingAward = 100_000, OthersMoney = 100_860_000;

    static readonly int[] iBetPerReel = [1, 1, 1, 1, 1, 1, 1, 1, 1];
    static readonly int[] iBetScopes = [1, 2, 5, 10, 20, 50, 100];
    /// <summary>
    /// Indexed by the bet's place in iBetScopes, so it needs at least as many entries as that list.
    /// </summary>
    static readonly long[] iBonusGrandInitValue =
    [
        16_000_000, 36_000_000, 76_000_000, 136_000_000, 176_000_000, 352_000_000,
        880_000_000, 1_232_000_000, 1_760_000_000, 2_640_000_000, 3_520_000_000,
    ];

    ConcurrentQueue<Decompression> m_queMsg;
    IslandState island = IslandState.Parse("1|5,5,5,4,4|2,2,2,0,1");
    /// <summary>
    /// One shark short of full: 27 + 3 reaches BarFull.
    /// </summary>
    int iBonusAccumNum = 27;
    long iBonusGrandValue;
    int iStar;
    int iHammer = 10000;

    /// <summary>
    /// Only the first queue is kept, and answers of every type go into it.
    /// </summary>
    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => m_queMsg = queMsg;

    /// <summary>
    /// A type without a case is dropped without an answer. The length is not used; the decoder gets
    /// the whole array.
    /// </summary>
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        switch (iMsgType)
        {
            case FactoryMessage.AUTHEN_REQ_MSG: HandleAuthenReq(XConvert.ToObject<AuthenReqDef>(pMsg)); break;
            case GAME_START_REQ_MSG: HandleGameStartReq(XConvert.ToObject<GameStartReqDef>(pMsg)); break;
            case GAME_FORGING_REQ_MSG: HandleGameForgingReq(XConvert.ToObject<GameForgingReqDef>(pMsg)); break;
            case GAME_GET_STEAL_ATTACK_REQ_MSG: HandleGameGetStealAttackReq(); break;
            case FactoryMessage.NETWORK_TEST_MSG: EchoProbe(XConvert.ToObject<NetWorkTestDef>(pMsg)); break;
        }
    }

    /// <summary>
    /// The records are written one after another into a single body, so their order is part of the
    /// message's format.
    /// </summary>
    void SendMsgToClient(int type, params WireRecord[] records) =>
        m_queMsg.Enqueue(new Decompression(type, [.. records.SelectMany(XConvert.ToByte)]));

    /// <summary>Answers a connection test. Without an answer, the client closes the connection after half a minute.</summary>
    void EchoProbe(NetWorkTestDef probe)
    {
        // Only a probe with cType 0 is sent back, with its fields unchanged.
        if (probe.cType == 0)
            SendMsgToClient(FactoryMessage.NETWORK_TEST_MSG, probe);
    }

    void HandleAuthenReq(AuthenReqDef request)
    {
        SendMsgToClient(FactoryMessage.AUTHEN_RES_MSG, new AuthenResDef
        {
            iUserID = request.iUserID,
            iPlayServerID = PlayServer,
            iCenterServerID = CenterServer,
            szPlayServerName = "Corvessa",
            iServerTime = Tools.GetTimeStamp(),
        });
        var entry = new BaseInfoNoticeDef
        {
            baseInfoBase = new()
            {
                iBigWinGrade = [1, 2, 3],
                iAutoSpinTimes = [10, 100, 500, -1, -1],
                iUnitBet = 1,
                iBetNum = 1,
                iLineNum = Lines,
                iMaxBetIndex = iBetScopes.Length - 1,
            },
            iGetStealAttackGapTime = NewsSeconds,
            iBonusStatusGrade = [0, 1, BarFull],
            iBonusAccumNum = iBonusAccumNum,
            iBonusGrandValue = iBonusGrandValue,
            szGameInfo = island.Pack(),
            iHammer = iHammer,
            iStar = iStar,
        };
        // These three copies fill arrays that the record already holds. CopyTo throws if a target
        // is shorter than its source.
        iBetPerReel.CopyTo(entry.baseInfoBase.iBetPerReel, 0);
        iBetScopes.CopyTo(entry.baseInfoBase.iBetScopes, 0);
        iBonusGrandInitValue.CopyTo(entry.iBonusGrandInitValue, 0);
        SendMsgToClient(BASE_INFO_NOTICE_MSG, entry);
    }

    void HandleGameForgingReq(GameForgingReqDef request)
    {
        // Building ids count from 1 and the arrays from 0, so the check has to come before the id
        // is used as an index.
        if (!IslandState.IsBuildingId(request.iBuildID))
            return;
        var building = request.iBuildID - 1;
        var answer = new GameForgingResDef { iType = request.iType, iMapID = request.iMapID, iBuildID = request.iBuildID };
        // The price is taken before the island changes, because PriceOf is given its present
        // state. A map without a profile costs 1 hammer.
        answer.iUseHammer = VZ_MapProfiles.GetMapInfo(island.MapID)?.pBuildInfo[building].PriceOf(request.iType, island, building) ?? 1;
        // A repair brings no award, and a forging brings one only when Forge returns true.
        if (request.iType == Repair)
            island.Repair(building);
        else if (request.iType == Forge && island.Forge(building))
            answer.iAwardMoney = BuildingAward;
        answer.iMapBuild = island.Levels[building];
        answer.iMapBuildStatus = island.Statuses[building];
        iHammer -= answer.iUseHammer;
        // Comes after the answer has taken its level and status, so the client still sees the last
        // building finished. Only the next request meets the empty island.
        if (island.IsFinished())
            island = IslandState.Empty(island.MapID + 1);
        SendMsgToClient(GAME_FORGING_RES_MSG, answer);
    }

    void HandleGameGetStealAttackReq()
    {
        var news = new List<WireRecord>();
        // At most one theft per poll. With a filled pool, money goes in 10% of the polls and
        // hammers in 9%, the tenth part of the remaining 90%; with an empty pool, hammers go in
        // 10%.
        if (iBonusGrandValue > 0 && OneInTen())
        {
            // The double keeps digits that a float product would lose in a large pool. A pool of
            // 100,000 and a draw of 0.25 give 25,000.
            var money = (long)(iBonusGrandValue * (double)Chance.Float());
            iBonusGrandValue -= money;
            news.Add(News(Steal, 1, 0, money));
        }
        else if (iHammer > 0 && OneInTen())
        {
            var hammers = Chance.Int(0, iHammer);
            iHammer -= hammers;
            news.Add(News(Steal, 2, hammers, 0));
        }
        // Each building has its own draw, so one poll can report several attacks. A building at
        // level 0 is passed over.
        for (var building = 0; building < IslandState.Buildings; building++)
        {
            if (island.Levels[building] == 0 || !OneInTen())
                continue;
            island.Hit(building);
            // The news carries the building's id, which counts from 1.
            news.Add(News(Attack, 2, island.MapID, building + 1));
        }
        // The count goes first and the entries follow. With no news, a count of zero is still
        // sent.
        SendMsgToClient(GAME_STEAL_ATTACK_NOTICE_MSG, [new GameStealAttackNoticeDef { iNum = news.Count }, .. news]);
    }

    static bool OneInTen() => Chance.Int(0, 10) == 0;

    /// <summary>
    /// The last two values depend on the type: hammers and money for a theft, island and building
    /// id for an attack.
    /// </summary>
    static GameStealAttackDataDef News(int type, int raidersIsland, long first, long second)
    {
        var raider = Chance.Int(10000, 10100);
        return new GameStealAttackDataDef
        {
            iUserID = raider,
            szNickName = $"{raider}",
            iShowID = 1,
            iSexType = 1,
            iMoney = OthersMoney,
            szGameInfo = $"{raidersIsland}|4,5,4,4,5|0,2,0,0,3",
            iType = type,
            iBuff0 = first,
            iBuff1 = second,
            iTime = Tools.GetTimeStamp(),
        };
    }
}
