using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>
/// A match of either cue game as the client knows it. The server decides all that counts;
/// the rules here only serve highlights, aim help and pictures.
/// </summary>
public abstract class CueTableItem : AG_TableItem
{
    public const int Seats = 2;

    /// <summary>Local seats, which the panels use. Messages carry server seats.</summary>
    public const int OtherSeat = 0, OwnSeat = 1;

    /// <summary>The shooter's server seat; -1 for none.</summary>
    public int m_iNowShootPlayer = -1;
    public int m_iNowPlayerState;
    /// <summary>By ball id: 0 on the table, else 1 for the first ball pocketed in the match, 2 for the next, and so on.</summary>
    public readonly int[] m_iIsBallInPocket = new int[17];
    public int m_iInPocketBallCount;
    /// <summary>The break phase is over.</summary>
    public bool m_bFirstRealShoot;
    /// <summary>The shooter's run of pots.</summary>
    public int m_iBallPotComboNum;
    /// <summary>The last result as it arrived; null during a match.</summary>
    public byte[] m_msgResult_orgMsg;
    public EB_HitResultInfoDef m_msgHitResultInfoBase;
    /// <summary>The level-up that came while the result was shown.</summary>
    public PlayerUpdateLvdDef m_msgPlayerLevelUp;
    public int m_iOneShootFirstHitIndex;
    public bool m_bFirstHitLegal;
    /// <summary>0 or less: no limit is shown.</summary>
    public int m_iMaxTimeOutCount;
    /// <summary>The shots of both players together.</summary>
    public int m_iTotalShootCount;

    public static new CueTableItem Instance => GDUtil.TableItem<CueTableItem>();

    /// <summary>Balls besides the cue ball. Their ids run from 1 to this.</summary>
    public abstract int ObjectBalls { get; }

    public abstract bool IsNowPlayerCanFirstHitBall(int iBallID);

    /// <summary>The ball that the cue points at when a turn begins; 0 for none.</summary>
    public abstract int GetNowPlayerFirstAimBall();

    public override int GetMaxPlayerNum() => Seats;

    public override void GetGameInfoOK(byte[] pMsg) => m_iMaxTimeOutCount = m_iGameInfo[0];

    public virtual void OneGameReset()
    {
        m_iNowShootPlayer = -1;
        m_iBallPotComboNum = 0;
        m_msgResult_orgMsg = null;
        ClearAllPocketBalls();
    }

    public void ClearAllPocketBalls()
    {
        Array.Clear(m_iIsBallInPocket);
        m_iInPocketBallCount = 0;
    }

    /// <summary>Stores the order in which a ball was pocketed. False when the ball has already been reported.</summary>
    public bool SetBallIntoPocket(int iBallID)
    {
        if (!IsBallOnTable(iBallID))
            return false;
        m_iIsBallInPocket[iBallID] = ++m_iInPocketBallCount;
        return true;
    }

    /// <summary>Whether an object ball was pocketed; always false for the cue ball.</summary>
    public bool IsBallOnTable(int iBallID) => IsHitedBall(iBallID) && m_iIsBallInPocket[iBallID] == 0;

    /// <summary>Whether the id is that of an object ball.</summary>
    public bool IsHitedBall(int iBallID) => iBallID >= 1 && iBallID <= ObjectBalls;

    public int InPocketBallNum() => m_iInPocketBallCount;

    public bool IsSelfNowShootPlayer() => iMyServerTablePos == m_iNowShootPlayer;

    public void SetOneShootFirstHiting(int iBallID)
    {
        m_iOneShootFirstHitIndex = iBallID;
        m_bFirstHitLegal = IsNowPlayerCanFirstHitBall(iBallID);
    }

    public bool IsOneShootFirstHitingLegal() => m_bFirstHitLegal;

    /// <summary>The lowest id in the range that is still on the table; 0 for none.</summary>
    protected int LowestOnTable(int first, int last)
    {
        for (var id = first; id <= last; id++)
            if (IsBallOnTable(id))
                return id;
        return 0;
    }
}
