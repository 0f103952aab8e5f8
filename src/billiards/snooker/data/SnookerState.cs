#nullable enable
using System.Numerics;
using static Billiards.SnookerBalls;

namespace Billiards;

/// <summary>The rules of snooker. Sets of balls have one bit for each id; pairs are by seat.</summary>
public sealed record SnookerState : CueState
{
    const int LeastPenalty = 4;

    /// <summary>The balls on the table, including the colours that were potted by the last shot and come back.</summary>
    public uint OnTable { get; init; } = Reds | Colours;

    /// <summary>The ball on: <see cref="AnyRed"/>, <see cref="AnyColour"/>, or the value of the colour that is due.</summary>
    public int BallOn { get; init; }

    public int[] Scores { get; init; } = [0, 0];
    public int[] BestBreaks { get; init; } = [0, 0];

    /// <summary>No shot has been played.</summary>
    public bool IsBreakOff { get; init; }

    /// <summary>The last shot left the scores level after the black, which is played for again.</summary>
    public bool IsBlackRespotted { get; init; }

    /// <summary>The shooter's points and pots since he came to the table.</summary>
    public int Break { get; init; }
    public int Run { get; init; }

    /// <summary>What a foul costs that touches no dearer ball than the one on.</summary>
    public int Penalty => Math.Max(LeastPenalty, BallOn);

    bool IsOnLastBlack => BallOn == ValueOf(TableShape.Black);

    public static SnookerState Racked(int breaker) => new() { Shooter = breaker, IsBreakOff = true, Hand = Hand.Restricted };

    /// <summary>What a player can tell from a turn's message, the scores and the table: enough to plan his shot.</summary>
    public static SnookerState Of(SNK_HitServerDef turn, int[] scores, Func<int, bool> isOnTable) => new()
    {
        Shooter = turn.cTableNumExtra,
        Hand = turn.cWhiteBallState switch
        {
            <= SNK_HitServerDef.PlayOn => Hand.Nowhere,
            SNK_HitServerDef.InHandAnywhere => Hand.Anywhere,
            _ => Hand.Restricted,
        },
        IsBreakOff = turn.cWhiteBallState == SNK_HitServerDef.BreakOff,
        IsBlackRespotted = turn.cWhiteBallState == SNK_HitServerDef.BlackRespotted,
        BallOn = turn.cPlayerNextBallIndex,
        Scores = scores,
        OnTable = SetOf(isOnTable),
    };

    public override Opening Opening => Opening.Thin;

    public override bool MayHitFirst(int ball) => IsOn(ball, BallOn);

    /// <summary>
    /// How much a pot is worth. Example: the black is preferred to the yellow if it is at least two thirds as likely to drop.
    /// </summary>
    public override float WorthOf(int ball) => BallOn == AnyColour ? 0.6f + 0.1f * ValueOf(ball) : 1;

    public override bool IsValid() => Scores.Length == 2 && BestBreaks.Length == 2;

    public override SnookerState After(ShotOutcome shot)
    {
        var potted = shot.Pocketed & OnTable;
        var foul = Judge(shot.FirstHit, shot.Pocketed);
        var staysDown = foul == Foul.None && BallOn > AnyColour ? potted : potted & Reds;
        var after = this with
        {
            Foul = foul,
            OnTable = OnTable & ~staysDown,
            Hand = Hand.Nowhere,
            IsBreakOff = false,
            IsBlackRespotted = false,
        };
        if (foul != Foul.None)
            after = after.Penalised(potted | 1u << shot.FirstHit) with { Hand = Hand.Restricted };
        else if (potted != 0)
            after = after.Rewarded(potted);
        else
            return after.HandOver();
        return IsOnLastBlack ? after.Decided() : after;
    }

    /// <summary>It costs a foul's points, and the balls stay as they lie. At the break-off it only passes the break on.</summary>
    public override SnookerState AfterTimeOut()
    {
        var after = (IsBreakOff ? HandOver() : Penalised(balls: 0)) with { Foul = Foul.TimeOut, IsBlackRespotted = false };
        return IsOnLastBlack ? after.Decided() : after;
    }

    /// <summary>Brings the colours back into the poses that the last shot left.</summary>
    public void RespotIn(EB_ObjectInfo[] poses)
    {
        // For a re-spotted black both balls are lifted, wherever they lie.
        if (IsBlackRespotted)
            poses[0] = poses[TableShape.Black] = EB_ObjectInfo.At(null, TableShape.Snooker.PositionStep);
        Respot(poses, OnTable & SetOf(id => poses[id].IsOffTable));
    }

    /// <summary>After a red, the colour that is hit first counts as the one chosen.</summary>
    Foul Judge(int firstHit, uint pocketed)
    {
        if ((pocketed & CueBall) != 0)
            return Foul.Scratch;
        if (firstHit == 0)
            return Foul.NoHit;
        var mayDrop = BallOn == AnyRed ? Reds : 1u << firstHit;
        return MayHitFirst(firstHit) && (pocketed & ~mayDrop) == 0 ? Foul.None : Foul.WrongBall;
    }

    SnookerState Rewarded(uint potted)
    {
        var points = IdsIn(potted).Sum(ValueOf);
        return this with
        {
            Scores = With(Scores, Shooter, Scores[Shooter] + points),
            BestBreaks = With(BestBreaks, Shooter, Math.Max(BestBreaks[Shooter], Break + points)),
            Break = Break + points,
            Run = Run + BitOperations.PopCount(potted),
            BallOn = BallOn == AnyRed ? AnyColour : FirstBallOn(),
        };
    }

    /// <summary>The other player gets the value of the ball on or of the dearest of those balls, and at least four.</summary>
    SnookerState Penalised(uint balls)
    {
        var points = IdsIn(balls).Select(ValueOf).Append(Penalty).Max();
        var other = 1 - Shooter;
        return HandOver() with { Scores = With(Scores, other, Scores[other] + points) };
    }

    SnookerState HandOver() => this with { Shooter = 1 - Shooter, BallOn = FirstBallOn(), Break = 0, Run = 0 };

    /// <summary>The first points on the last black end the frame. If they level it, their winner plays the black from the D.</summary>
    SnookerState Decided() => Scores[0] != Scores[1]
        ? this with { Winner = Scores[0] > Scores[1] ? 0 : 1 }
        : this with
        {
            OnTable = 1u << TableShape.Black,
            BallOn = ValueOf(TableShape.Black),
            Hand = Hand.Restricted,
            IsBlackRespotted = true,
        };

    /// <summary>A red while there is one, then the cheapest colour.</summary>
    int FirstBallOn() => (OnTable & Reds) != 0 ? AnyRed : ValueOf(BitOperations.TrailingZeroCount(OnTable));

    static int[] With(int[] pair, int seat, int value) => seat == 0 ? [value, pair[1]] : [pair[0], value];
}
