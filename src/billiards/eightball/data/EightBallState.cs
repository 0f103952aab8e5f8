#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>The rules of eight-ball. Sets of balls have one bit for each id.</summary>
public sealed record EightBallState : CueState
{
    public const uint CueBall = 1, Solids = 0b1111_1110, Eight = 1 << 8, Stripes = Solids << 8;
    public const int Open = -1;

    public uint OnTable { get; init; } = Solids | Eight | Stripes;

    /// <summary>The seat that plays the solids, or <see cref="Open"/>.</summary>
    public int SolidsOwner { get; init; } = Open;

    /// <summary>The rack is still whole.</summary>
    public bool IsBreak { get; init; }

    /// <summary>What the break potted, if it was the last shot.</summary>
    public uint? PottedByBreak { get; init; }

    /// <summary>The number of the coming shot since the shooter came to the table, from 1.</summary>
    public int ShotOfVisit { get; init; } = 1;

    /// <summary>The balls of his group that the shooter has potted in a row.</summary>
    public int Run { get; init; }

    /// <summary>The run that the last shot reached, also if the visit ended with it.</summary>
    public int LastRun { get; init; }

    public static EightBallState Racked(int breaker) => new() { Shooter = breaker, IsBreak = true, Hand = Hand.Restricted };

    /// <summary>What a player can tell from a turn's message and the table: enough to plan his shot.</summary>
    public static EightBallState Of(EB_HitServerDef turn, Func<int, bool> isOnTable) => new()
    {
        Shooter = turn.cTableNumExtra,
        Hand = turn.cWhiteBallState switch
        {
            EB_HitServerDef.PlayOn => Hand.Nowhere,
            EB_HitServerDef.InHand => Hand.Anywhere,
            _ => Hand.Restricted,
        },
        IsBreak = turn.cWhiteBallState == EB_HitServerDef.Break,
        SolidsOwner = turn.cPlayerOfSmallNumBall,
        OnTable = SetOf(isOnTable),
    };

    /// <summary>The set of those object balls for which the condition holds.</summary>
    public static uint SetOf(Func<int, bool> isIn) => (uint)Enumerable.Range(1, EB_TableItem.LastBig).Where(isIn).Sum(id => 1 << id);

    public override Opening Opening => Opening.Power;

    public override bool MayHitFirst(int ball) => (Targets() >> ball & 1) != 0;

    public override EightBallState After(ShotOutcome shot)
    {
        var foul = Judge(shot);
        var potted = shot.Pocketed & OnTable;
        var after = this with
        {
            Foul = foul,
            OnTable = OnTable & ~potted,
            Hand = Hand.Nowhere,
            IsBreak = false,
            PottedByBreak = IsBreak ? potted : null,
            LastRun = Run,
        };
        if ((potted & Eight) != 0)
        {
            var wins = foul == Foul.None && MayHitFirst(EB_TableItem.Eight);
            return after with { Winner = wins ? Shooter : 1 - Shooter, LastRun = wins ? Run + 1 : Run };
        }
        if (foul != Foul.None)
            return after.HandOver(IsBreak ? Hand.Restricted : Hand.Anywhere);

        after = after with { SolidsOwner = OwnerAfter(shot.FirstHit, potted) };
        var own = after.ShootersBalls();
        if ((potted & own) == 0)
            return after.HandOver(Hand.Nowhere);
        var run = after.SolidsOwner == Open ? 0 : Run + BitOperations.PopCount((potted | (PottedByBreak ?? 0)) & own);
        return after with { ShotOfVisit = ShotOfVisit + 1, Run = run, LastRun = run };
    }

    /// <summary>A time-out at the break passes the break to the other player.</summary>
    public override EightBallState AfterTimeOut() =>
        HandOver(IsBreak ? Hand.Restricted : Hand.Anywhere) with { Foul = Foul.TimeOut, PottedByBreak = null, LastRun = 0 };

    EightBallState HandOver(Hand hand) => this with { Shooter = 1 - Shooter, Hand = hand, ShotOfVisit = 1, Run = 0 };

    uint ShootersBalls() => SolidsOwner == Open ? Solids | Stripes : SolidsOwner == Shooter ? Solids : Stripes;

    /// <summary>On an open table the eight is free as soon as either group is gone.</summary>
    uint Targets()
    {
        var own = ShootersBalls() & OnTable;
        var isOnEight = SolidsOwner == Open ? (OnTable & Solids) == 0 || (OnTable & Stripes) == 0 : own == 0;
        return own | (isOnEight ? Eight : 0);
    }

    Foul Judge(ShotOutcome shot)
    {
        if ((shot.Pocketed & CueBall) != 0)
            return Foul.Scratch;
        if (shot.FirstHit == 0)
            return Foul.NoHit;
        if (!MayHitFirst(shot.FirstHit))
            return Foul.WrongBall;
        return shot.Pocketed == 0 && shot.HitBoard == 0 ? Foul.NoCushion : Foul.None;
    }

    /// <summary>The shooter gets a group by hitting it first and potting one of it, unless he shoots from behind the line.</summary>
    int OwnerAfter(int firstHit, uint potted)
    {
        if (SolidsOwner != Open || Hand == Hand.Restricted)
            return SolidsOwner;
        if (EB_TableItem.IsSamllNumBall(firstHit) && (potted & Solids) != 0)
            return Shooter;
        return EB_TableItem.IsBigNumBall(firstHit) && (potted & Stripes) != 0 ? 1 - Shooter : Open;
    }
}
