namespace Servers.Slot;

/// <summary>
/// A slot game's boards and features, without messages and without bookings: the server and the long run both play it.
/// A game overrides <see cref="Spin"/>, and says with <see cref="Pay"/> and <see cref="AwardFreeGames"/> what a board brings.
/// </summary>
public abstract class SlotMachine(BetTable bets)
{
    public const string FreeGames = "free games", MainGame = "main game";

    readonly Queue<string> scripts = [];
    long unbooked;

    public BetTable Bets => bets;
    public Random Random { get; set; } = new();

    /// <summary>Set by the long run.</summary>
    internal Tally? Tally { get; set; }

    internal abstract SlotState CurrentState { get; }

    public long UnitBet => bets.Unit(CurrentState.BetIndex);
    public long TotalBet => bets.Total(CurrentState.BetIndex);

    /// <summary>True when the next request begins a spin that costs the bet.</summary>
    public bool TakesBet => !CurrentState.IsSpinOpen() && CurrentState.FreeLeft == 0;

    /// <summary>False while the game waits for something other than a spin, such as a choice.</summary>
    public virtual bool CanPlay => true;

    /// <summary>Plays one request: the rest of an open spin, a free game, or a paid spin at <see cref="SlotState.BetIndex"/>.</summary>
    public void Play()
    {
        var state = CurrentState;
        if (state.IsSpinOpen())
        {
            Continue();
            return;
        }
        if (state.FreeLeft > 0)
        {
            state.GameType = SlotState.FreeGame;
            state.FreeLeft--;
        }
        else
        {
            state.GameType = SlotState.MainGame;
            state.FreeTotal = 0;
            state.FreeWin = 0;
        }
        Spin(scripts.TryDequeue(out var script) ? script : null);
    }

    /// <summary>Plays the next step for the long run. A game with choices also makes the player's choices here.</summary>
    public virtual void AutoPlay() => Play();

    /// <summary>What was paid since the last call.</summary>
    public long TakeWin()
    {
        var win = unbooked;
        unbooked = 0;
        return win;
    }

    /// <summary>Script mode: each script is for one spin, in their order. False when the game has no such script.</summary>
    public bool QueueScript(string script)
    {
        if (!IsScript(script))
            return false;
        scripts.Enqueue(script);
        return true;
    }

    protected abstract bool IsScript(string script);

    /// <summary>Draws a new spin's board; <see cref="SlotState.GameType"/> and the free games left are already set.</summary>
    /// <param name="script">What it shall bring; null leaves it to chance.</param>
    protected abstract void Spin(string? script);

    /// <summary>The next board of an open spin.</summary>
    protected virtual void Continue() { }

    /// <summary>Money for the player. In a free game it also counts to the series' total.</summary>
    /// <param name="share">The feature that it counts to in the long run; without one, the main game or the free games.</param>
    protected void Pay(long amount, string? share = null)
    {
        var isFree = CurrentState.GameType == SlotState.FreeGame;
        unbooked += amount;
        if (isFree)
            CurrentState.FreeWin += amount;
        Tally?.AddWin(share ?? (isFree ? FreeGames : MainGame), amount);
    }

    /// <summary>Begins a series, or lengthens the running one.</summary>
    protected void AwardFreeGames(int count)
    {
        Count(CurrentState.GameType == SlotState.FreeGame ? "more free games" : FreeGames);
        CurrentState.FreeLeft += count;
        CurrentState.FreeTotal += count;
    }

    /// <summary>For script mode: makes this free game the series' last.</summary>
    protected void DropFreeGamesLeft()
    {
        CurrentState.FreeTotal -= CurrentState.FreeLeft;
        CurrentState.FreeLeft = 0;
    }

    /// <summary>Counts a feature, so that the long run can say how often it comes.</summary>
    protected void Count(string feature) => Tally?.AddFeature(feature);
}

public abstract class SlotMachine<TState>(BetTable bets) : SlotMachine(bets) where TState : SlotState, new()
{
    public TState State { get; set; } = new();

    internal sealed override SlotState CurrentState => State;
}
