#nullable enable
namespace Billiards;

public enum Foul { None, NoHit, WrongBall, Scratch, NoCushion, TimeOut }

/// <summary>Where the shooter may put the cue ball.</summary>
public enum Hand { Nowhere, Restricted, Anywhere }

/// <summary>Smashing the rack, or touching it thinly so that little comes loose.</summary>
public enum Opening { Power, Thin }

/// <summary>
/// A match between two shots, by one game's rules. The server judges with it, and a player who plans a shot asks it what
/// each outcome would mean.
/// </summary>
public abstract record CueState
{
    public int Shooter { get; init; }
    public Hand Hand { get; init; }

    /// <summary>Of the last shot.</summary>
    public Foul Foul { get; init; }

    /// <summary>Null while the match goes on.</summary>
    public int? Winner { get; init; }

    /// <summary>How a player breaks the pack.</summary>
    public abstract Opening Opening { get; }

    public abstract bool MayHitFirst(int ball);

    /// <summary>How much a player likes to pot that ball, where he has the choice; 1 is usual.</summary>
    public virtual float WorthOf(int ball) => 1;

    /// <summary>False for a state that was saved and has been damaged since.</summary>
    public virtual bool IsValid() => true;

    public abstract CueState After(ShotOutcome shot);

    public abstract CueState AfterTimeOut();
}
