using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Eight-ball's groups: the small numbers (solids), the big numbers (stripes), and the eight that wins.</summary>
public class EB_TableItem : CueTableItem
{
    public const int FirstSmall = 1, LastSmall = 7, Eight = 8, FirstBig = 9, LastBig = 15;

    /// <summary>The server seat that owns the small numbers; -1 while the table is open.</summary>
    public int m_iPlayerIndexOfSmallNumBalls = -1;
    public bool m_bLastShootBreak;
    public int m_iSmallBallPotNumAfterBreak, m_iBigBallPotNumAfterBreak;
    public EB_GameStartServerDef m_msgGameStart;
    public EB_GameAgainLoginExtraDef m_msgGameAgainExtra;
    /// <summary>Whether the shooter may pot the eight. Decided when a shot starts, before any of its balls drops.</summary>
    public bool m_bCan8IntoPocket;

    public static new EB_TableItem Instance => GDUtil.TableItem<EB_TableItem>();

    public override int ObjectBalls => LastBig;

    public static bool IsSamllNumBall(int iBallID) => iBallID is >= FirstSmall and <= LastSmall;

    public static bool IsBigNumBall(int iBallID) => iBallID is >= FirstBig and <= LastBig;

    public static bool IsWinBall(int iBallID) => iBallID == Eight;

    public override AG_PlayerNode CreatePlayerNode() => new EB_PlayerNode();

    public override void OneGameReset()
    {
        base.OneGameReset();
        m_iPlayerIndexOfSmallNumBalls = -1;
        m_bFirstRealShoot = false;
    }

    /// <summary>Whether the groups are assigned.</summary>
    public bool IsDiffBall() => m_iPlayerIndexOfSmallNumBalls >= 0;

    public bool IsPlayerHitSmall(int iServerTablePos) => m_iPlayerIndexOfSmallNumBalls == iServerTablePos;

    public bool IsHaveSmallNumBalls() => LowestOnTable(FirstSmall, LastSmall) != 0;

    public bool IsHaveBigNumBalls() => LowestOnTable(FirstBig, LastBig) != 0;

    public bool IsOneShootFirstHitingSmallBall() => IsSamllNumBall(m_iOneShootFirstHitIndex);

    public bool IsOneShootFirstHitingBigBall() => IsBigNumBall(m_iOneShootFirstHitIndex);

    public bool IsOneShootFirstHitingWinBall() => IsWinBall(m_iOneShootFirstHitIndex);

    public override bool IsNowPlayerCanFirstHitBall(int iBallID)
    {
        if (IsWinBall(iBallID))
            return IsShooterOnEight();
        return !IsDiffBall() || (IsOfShootersGroup(iBallID) && !IsShooterOnEight());
    }

    public void CheckCan8IntoPocket() => m_bCan8IntoPocket = IsShooterOnEight();

    public bool Is8CanIntoPocket() => m_bCan8IntoPocket;

    public override int GetNowPlayerFirstAimBall()
    {
        if (!IsDiffBall() && !m_bFirstRealShoot)
            return Eight;
        if (IsShooterOnEight())
            return IsBallOnTable(Eight) ? Eight : 0;
        return !IsDiffBall() || IsPlayerHitSmall(m_iNowShootPlayer)
            ? LowestOnTable(FirstSmall, LastSmall)
            : LowestOnTable(FirstBig, LastBig);
    }

    /// <summary>Stores what the server says at the start of a turn.</summary>
    public void BeginTurn(EB_HitServerDef turn)
    {
        m_iNowShootPlayer = turn.cTableNumExtra;
        m_iPlayerIndexOfSmallNumBalls = turn.cPlayerOfSmallNumBall;
        m_iBallPotComboNum = turn.cBallPotComboCount;
        m_bFirstRealShoot = turn.cWhiteBallState is not (EB_HitServerDef.Break or EB_HitServerDef.BehindLine);
        m_bLastShootBreak = (turn.cLastShootBreakInfo & EB_HitServerDef.WasBreak) != 0;
        m_iSmallBallPotNumAfterBreak = m_bLastShootBreak ? turn.cLastShootBreakInfo & 7 : 0;
        m_iBigBallPotNumAfterBreak = m_bLastShootBreak ? (turn.cLastShootBreakInfo >> 3) & 7 : 0;
    }

    /// <summary>
    /// On an open table after the break, a ball of the group that was hit first gives the shooter that group.
    /// What the break potted of it begins his run. False when the table stays open.
    /// </summary>
    public bool TryAssignGroups(int pottedBall)
    {
        var small = IsSamllNumBall(pottedBall) && IsOneShootFirstHitingSmallBall();
        var big = IsBigNumBall(pottedBall) && IsOneShootFirstHitingBigBall();
        if (IsDiffBall() || !m_bFirstRealShoot || !(small || big))
            return false;
        m_iPlayerIndexOfSmallNumBalls = small ? m_iNowShootPlayer : GetNextPlayerServerPos(m_iNowShootPlayer);
        if (m_bLastShootBreak)
            m_iBallPotComboNum = small ? m_iSmallBallPotNumAfterBreak : m_iBigBallPotNumAfterBreak;
        return true;
    }

    /// <summary>Whether a ball that drops in the running shot adds to the shooter's run.</summary>
    public bool CountsForRun(int pottedBall)
    {
        if (!IsDiffBall())
            return false;
        return IsWinBall(pottedBall)
            ? IsOneShootFirstHitingWinBall() && m_bCan8IntoPocket
            : m_bFirstHitLegal && IsOfShootersGroup(pottedBall);
    }

    bool IsOfShootersGroup(int ball) => IsPlayerHitSmall(m_iNowShootPlayer) ? IsSamllNumBall(ball) : IsBigNumBall(ball);

    /// <summary>Whether the shooter has potted all balls of his group; on an open table, whether either group is gone.</summary>
    bool IsShooterOnEight()
    {
        if (!IsDiffBall())
            return !IsHaveSmallNumBalls() || !IsHaveBigNumBalls();
        return IsPlayerHitSmall(m_iNowShootPlayer) ? !IsHaveSmallNumBalls() : !IsHaveBigNumBalls();
    }
}
