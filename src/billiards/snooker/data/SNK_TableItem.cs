using ProjectBase.Common.Global;
using static Billiards.SnookerBalls;
using static Billiards.TableShape;

namespace Billiards;

/// <summary>A frame as the client knows it.</summary>
public class SNK_TableItem : CueTableItem
{
    public enum BallScore
    {
        SCORE_BALL_RED = 1, SCORE_BALL_YELLOW, SCORE_BALL_GREEN, SCORE_BALL_BROWN, SCORE_BALL_BLUE, SCORE_BALL_PINK, SCORE_BALL_BLACK,
    }

    public SNK_GameStartServerDef m_msgGameStart;
    public SNK_GameAgainLoginExtraDef m_msgGameAgainExtra;
    public bool m_bCanSurrend;

    /// <summary>True: a cue ball in hand must stay in the D.</summary>
    public bool m_bInHandOrFreedom = true;

    /// <summary>The ball on: 0 a red, 1 any colour, 2 to 7 the colour of that value.</summary>
    public int iPlayerNextBallIndex;

    /// <summary>The running break.</summary>
    public int iTurnTotalScore;

    public static new SNK_TableItem Instance => GDUtil.TableItem<SNK_TableItem>();

    public override int ObjectBalls => Black;

    public static int GetBallScore(int iBallID) => ValueOf(iBallID);

    public override AG_PlayerNode CreatePlayerNode() => new SNK_PlayerNode();

    public override bool IsNowPlayerCanFirstHitBall(int iBallID) => IsOn(iBallID, iPlayerNextBallIndex);

    public override int GetNowPlayerFirstAimBall() => iPlayerNextBallIndex switch
    {
        AnyRed => LowestOnTable(1, LastRed),
        AnyColour => LowestOnTable(Yellow, Black),
        _ => Math.Min(ColourOf(iPlayerNextBallIndex), Black),
    };

    /// <summary>Marks a ball as on the table again. The number of pocketed balls stays as it is.</summary>
    public void BakcBallOnTable(int iBallID) => m_iIsBallInPocket[iBallID] = 0;

    public int TableRemainMaxScore() => PointsLeft(SetOf(IsBallOnTable), iPlayerNextBallIndex);

    /// <summary>Takes over what the server says at the start of a turn.</summary>
    public void BeginTurn(SNK_HitServerDef turn)
    {
        m_iNowShootPlayer = turn.cTableNumExtra;
        iPlayerNextBallIndex = turn.cPlayerNextBallIndex;
        m_bCanSurrend = turn.cCanSurrend == 1;
        m_iBallPotComboNum = turn.cBallPotComboCount;
        m_bFirstRealShoot = true;
        m_bInHandOrFreedom = turn.cWhiteBallState != SNK_HitServerDef.InHandAnywhere;
    }
}
