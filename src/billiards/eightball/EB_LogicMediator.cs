using MobrixCommon.Util;
using static Billiards.MessageChecks;

namespace Billiards;

/// <summary>Eight-ball's start, result and way back into a running match.</summary>
public partial class EB_LogicMediator : CueMediator
{
    protected override int GameID => BLD_Define.EightBall;

    protected override int[] Rack => ToRack(Table.m_msgGameStart.cBallIndex);

    static EB_TableItem Table => EB_TableItem.Instance;

    public static EB_LogicMediator GetInstance() => (EB_LogicMediator)(Current ??= new EB_LogicMediator());

    protected override void HandleGameStart(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out EB_GameStartServerDef start) || !IsRack(start.cBallIndex))
        {
            QuitOnBadMessage("The start of the match");
            return;
        }
        Table.m_msgGameStart = start;
        BeginMatch(start.liPlayerMoney);
    }

    protected override void HandleGameResult(byte[] pMsg)
    {
        if (XConvert.TryToObject(pMsg, out EB_GameResultServerDef result))
            EndMatch(pMsg, result.cWinPos, result.liNewMoney, result.cIfLeaveTable);
        else
            QuitOnBadMessage("The result");
    }

    /// <summary>Lays the table out again. The turn itself follows in a message of its own.</summary>
    protected override void HandleAgainLogin(byte[] pMsg)
    {
        if (!TryReadAgainLogin(pMsg, out var match, out var poses))
        {
            QuitOnBadMessage("The running match");
            return;
        }
        BeginAgainLogin(poses.Count == 0 ? ToRack(match.cBallIndex) : null);
        Table.m_iNowShootPlayer = match.cNowShootPlayer;
        Table.m_iNowPlayerState = match.cPlayerState;
        Table.m_iPlayerIndexOfSmallNumBalls = match.cPlayerOfSmallNumBall;
        Table.m_iTotalShootCount = match.iTotalShootCount;
        Table.m_bFirstRealShoot = match.cIfFristRealShoot == 1;
        Table.m_msgGameAgainExtra = match;
        RestoreBalls(match, poses);
        Stick.SetAimDir(OnTable(match.f2StickDir), false, false);
        TakeStroke(match.f2BallSideInfo, match.fPowerPercent);
        m_gameMainUI.RefreshPlayerBallInfo();
    }

    /// <summary>After a fouled break, the cue ball is off the table until the next turn puts it back.</summary>
    void RestoreBalls(EB_GameAgainLoginExtraDef match, List<EB_ObjectInfo> poses)
    {
        var isInHand = match.cIfWhiteBallFreeMove == 1;
        if (isInHand)
            Physics.ForceMoveWhiteBall(OnTable(match.f2WhiteBallPos) with { Y = Physics.BallHeight }, false);
        else if (poses.Count > 0 && !Table.m_bFirstRealShoot)
            poses[0].postion.y = EB_ObjectInfo.PocketedY;
        for (var id = isInHand ? 1 : 0; id < poses.Count; id++)
        {
            Physics.GetBallByID(id).SetPose(poses[id]);
            ShowBallAtRest(id);
        }
    }

    /// <param name="poses">Empty before the first shot, when the rack says where the balls lie.</param>
    static bool TryReadAgainLogin(byte[] message, out EB_GameAgainLoginExtraDef match, out List<EB_ObjectInfo> poses)
    {
        poses = [];
        if (!XConvert.TryToObject(AgainLoginTail(message), out match) || !AreFinite([.. match.f2WhiteBallPos, .. match.f2StickDir]))
            return false;
        if (match.iTotalShootCount <= 0)
            return IsRack(match.cBallIndex);
        poses.AddRange(ShotPaths.ReadPoses(AgainLoginTail(message)[match.RecordSize..], Physics.Table) ?? []);
        return poses.Count > 0;
    }
}
