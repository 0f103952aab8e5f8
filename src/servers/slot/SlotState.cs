namespace Servers.Slot;

/// <summary>A player's state in a slot game. A game adds its own public fields; all of them are kept between visits, as JSON.</summary>
public class SlotState
{
    public const int MainGame = 0, FreeGame = 1;

    public int BetIndex;

    /// <summary>The type of the last spin. The spin that wins free games is still a main game.</summary>
    public int GameType;

    /// <summary>The free games that have not begun yet, and the total number in the series.</summary>
    public int FreeLeft, FreeTotal;

    /// <summary>What the series has won so far. It is booked spin by spin; the client shows it at the series' end.</summary>
    public long FreeWin;

    /// <summary>The next request goes on with a spin that has begun, as in a cascade.</summary>
    public virtual bool IsSpinOpen() => false;

    /// <summary>Something is still owed to the player, so he is held in the game and his bet is fixed.</summary>
    public virtual bool IsUnfinished() => IsSpinOpen() || FreeLeft > 0;

    /// <summary>Free games are won and the last of them is not over.</summary>
    public bool IsInSeries() => FreeLeft > 0 || (GameType == FreeGame && IsSpinOpen());

    /// <summary>False for a state from a damaged save file, which is then dropped.</summary>
    public virtual bool IsValid() => GameType is MainGame or FreeGame && FreeLeft >= 0 && FreeTotal >= FreeLeft && FreeWin >= 0;
}
