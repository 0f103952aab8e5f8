using ProjectBase.Game.SCommon.Logic;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_FactoryMessage;
using static GameLogic.Corvessa.VZ_GameDefine;
using Status = S_GameDefine.S_GameStatus;

namespace GameLogic.Corvessa;

/// <summary>
/// Owns the game's state: it hears every message before the mediator, which then shows what has changed.
/// The status is Stopping for as long as any sequence runs. Messages with a content of the wrong type are dropped.
/// </summary>
public partial class VZ_GameLogicCommand : S_GameLogicCommand
{
    const int FriendListSeconds = 600, RankListSeconds = 900;

    static bool IsIdle => Player.pGameStatus == Status.Idle;

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (!HandleSpinMsg(strMsgType, msgContent) && !HandleViewMsg(strMsgType, msgContent) && !HandleFeatureMsg(strMsgType, msgContent))
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case BASE_INFO_NOTICE_MSG: HandleBaseInfoNotice(pMsg); break;
            case GAME_INFO_NOTICE_MSG: HandleGameInfoNotice(pMsg); break;
            case GAME_FORGING_RES_MSG: HandleGameForgingRes(pMsg); break;
            case GAME_STEAL_INFO_NOTICE_MSG: HandleGameStealInfoNotice(pMsg); break;
            case GAME_ATTACK_INFO_NOTICE_MSG: HandleGameAttackInfoNotice(pMsg); break;
            case GAME_STEAL_ATTACK_NOTICE_MSG: HandleGameStealAttackNotice(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public override void CallBackAuthenResOK()
    {
        Globals.LoadGameStealAttackData(Player.iUserID);
        Globals.LoadCorvessaFriend(Player.iUserID);
        Globals.LoadCorvessaRank();
    }

    /// <summary>Transitions between views hold the machine while they run.</summary>
    bool HandleViewMsg(string message, object content)
    {
        switch (message, content)
        {
            case (PLAYENTEREFFECT, _) or (CLOUNDLOADING, CloudsToMap):
            case (OPEN_HOME, _) when IsIdle:
                Player.pGameStatus = Status.Stopping;
                return true;
            case (OPEN_FORGING, _) when IsIdle:
                // The island is set up in the middle of the cut; later news would leave its buildings and prices out of date.
                m_bReqGetStealAttack = false;
                Player.pGameStatus = Status.Stopping;
                return true;
            case (ENTEREFFECTCOMPLETE, _) or (CLOUNDLOADINGCOMPLETE, CloudsToMap):
                Player.pGameStatus = Status.Idle;
                return true;
            case (HOMECUTCOMPLETE, int cut):
                m_bReqGetStealAttack = cut != CutToIsland;
                Player.pGameStatus = Status.Idle;
                return true;
            case (OPEN_PANEL, "ShopPanel") when IsIdle:
                S_GameSendMsg.SendClientPlayerChargeReq(0, Globals.m_strMainKey);
                return true;
            case (GUIDEFORGING, object[] and [int step, ..]):
                Player.iGuideStep = step;
                return true;
            default:
                return false;
        }
    }

    void HandleBaseInfoNotice(byte[] pMsg)
    {
        if (!TryDecode(pMsg, IsPlayable, out BaseInfoNoticeDef notice))
            return;
        SetBaseInfoBase(notice.baseInfoBase);
        Table.iBonusStatusGrade = notice.iBonusStatusGrade;
        Table.iGetStealAttackGapTime = notice.iGetStealAttackGapTime;
        Table.iBonusGrandInitValue = notice.iBonusGrandInitValue;
        Player.iBonusAccumNum = notice.iBonusAccumNum;
        Player.iBonusGrandValue = notice.iBonusGrandValue;
        Player.UnPackGameInfo(notice.szGameInfo);
        Player.iHammer = notice.iHammer;
        Player.iStar = notice.iStar;

        var now = Player.GetServerTime();
        if (IsDue(Globals.GetLastGetCorvessaFriendTime(Player.iUserID), FriendListSeconds))
        {
            Globals.SetLastGetCorvessaFriendTime(Player.iUserID, now);
            VZ_HttpSendMsg.SendGetCorvessaFriendReq();
        }
        if (AllIslandsBuilt && IsDue(Globals.GetLastGetCorvessaRankTime(), RankListSeconds))
            FetchRanking();

        // A time that lies ahead was saved while the clock was wrong.
        bool IsDue(int last, int interval) => now < last || now > last + interval;
    }

    /// <summary>
    /// Whether the values by which the views divide are above 0: the total bet, and the count that fills the jackpot bar.
    /// </summary>
    static bool IsPlayable(BaseInfoNoticeDef notice) =>
        notice is { baseInfoBase: { iUnitBet: > 0, iBetNum: > 0, iLineNum: > 0 }, iBonusStatusGrade: [_, _, > 0] };

    static void FetchRanking()
    {
        Globals.SetLastGetCorvessaRankTime(Player.GetServerTime());
        VZ_HttpSendMsg.SendGetCorvessaRankReq();
    }
}
