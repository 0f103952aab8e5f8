namespace PelmaRosk;

/// <summary>What a script decides for one board; whatever is null is left to chance.</summary>
/// <param name="Fill">Gives the board's empty cells their symbols.</param>
public readonly record struct BoardOrder(Action<int[]> Fill = null, bool? Shield = null, bool? Lightning = null);

/// <summary>Draws the boards of a battle and works out what they do. The real server and the local one both play on it.</summary>
public sealed partial class BattleDealer(MonsterOdds odds)
{
    /// <summary>The place values of the jackpot multiplier's digits.</summary>
    const int Tens = 10, Hundreds = 100;

    bool isFree, isFirstBoard;
    int shieldedSymbol, deadBefore;
    long addedBase;

    public BattleState State { get; set; } = new();
    public Random Random { get; set; } = new();

    // What the last board brought besides its win.
    public long Jackpot { get; private set; }
    public int FreeGamesWon { get; private set; }
    public int HeroAttacks { get; private set; }
    public bool Bombed { get; private set; }
    public bool Shielded => shieldedSymbol != BattleState.NoSymbol;

    /// <summary>Plays the next board of the open spin, or the first of a new one.</summary>
    public void Play(bool isFreeGame, long totalBet, BoardOrder order = default)
    {
        var state = State;
        isFree = isFreeGame;
        isFirstBoard = !state.IsOpen;
        if (isFirstBoard)
            BeginSpin();
        else
            CloseGaps();
        (order.Fill ?? FillByChance)(state.Board);

        var clusters = Cluster.FindAll(state.Board);
        PayClusters(clusters, totalBet);
        ClearOutcome();
        if (!isFree && clusters.Count > 0)
            Fight(clusters, totalBet, order.Shield ?? Happens(odds.ShieldPercent));
        state.Link += clusters.Count;
        state.Struck = isFree && clusters.Count == 0 && (order.Lightning ?? Happens(odds.LightningPercent)) ? DrawBlock() : 0;
        state.IsOpen = Jackpot == 0 && (state.Clustered | state.Struck) != 0;

        var awards = isFree ? odds.MoreFreeGames : odds.FreeGames;
        FreeGamesWon = state.IsOpen ? 0 : awards[Math.Min(Scatters, awards.Length - 1)];
    }

    int Scatters => State.Board.AsSpan().Count(ScatterId);

    void BeginSpin()
    {
        var state = State;
        BringNextGroup();
        Array.Fill(state.Board, EmptyCell);
        state.Link = 0;
        state.SpinWin = 0;
        state.FreeMultiplier = isFree ? Math.Max(1, state.FreeMultiplier) : 0;
    }

    void BringNextGroup()
    {
        var state = State;
        if (state.Hps[BossIndex] > 0)
            return;
        odds.MonsterHps.CopyTo(state.Hps, 0);
        state.JackpotBase = state.JackpotMultiplier = 0;
    }

    /// <summary>The survivors sink, and leave the empty cells at the top.</summary>
    void CloseGaps()
    {
        var state = State;
        var removed = state.Clustered | state.Struck;
        for (var top = 0; top < CellCount; top += Rows)
        {
            var free = top + Rows - 1;
            for (var cell = free; cell >= top; cell--)
                if (!Cluster.Holds(removed, cell))
                    state.Board[free--] = state.Board[cell];
            Array.Fill(state.Board, EmptyCell, top, free - top + 1);
        }
        if (isFree && state.Clustered != 0)
            state.FreeMultiplier = Math.Min(state.FreeMultiplier + 1, odds.HighestMultiplier);
    }

    void FillByChance(int[] board)
    {
        var lots = isFree ? odds.FreeSymbols : odds.MainSymbols;
        for (var cell = 0; cell < CellCount; cell++)
            if (board[cell] == EmptyCell)
                board[cell] = Draw(lots);
    }

    void PayClusters(List<Cluster> clusters, long totalBet)
    {
        var state = State;
        state.Clustered = 0;
        state.BoardWin = 0;
        foreach (var cluster in clusters)
        {
            state.Clustered |= cluster.Cells;
            state.BoardWin += odds.Pay(cluster.Symbol, cluster.Size, totalBet) * Math.Max(1, state.FreeMultiplier);
        }
        state.SpinWin += state.BoardWin;
    }

    void ClearOutcome()
    {
        Array.Clear(State.Harms);
        deadBefore = State.CountDead();
        shieldedSymbol = BattleState.NoSymbol;
        Jackpot = addedBase = HeroAttacks = 0;
        Bombed = false;
    }

    void Fight(List<Cluster> clusters, long totalBet, bool wantsShield)
    {
        var state = State;
        state.Hps.CopyTo(state.Harms, 0);
        Bombed = clusters[^1].Symbol == BombId;
        if (wantsShield && !Bombed && deadBefore == BossIndex)
            shieldedSymbol = clusters[Random.Next(clusters.Count)].Symbol;
        if (Bombed)
            Array.Clear(state.Hps);
        else
            Strike(clusters);
        for (var monster = 0; monster < MonsterCount; monster++)
            state.Harms[monster] -= state.Hps[monster];

        // The base grows with the bet of each spin, so that raising the bet just before the boss falls gains next to nothing.
        var isFirstWin = state.Link == 0;
        addedBase = ((isFirstWin ? 1 : 0) + (Bombed ? odds.BombPoints : 0)) * totalBet / odds.BetPerJackpotPoint;
        state.JackpotBase += addedBase;
        OpenDigits();
    }

    void Strike(List<Cluster> clusters)
    {
        Span<int> shields = [shieldedSymbol];
        var link = State.Link;
        foreach (var cluster in clusters)
        {
            var harm = odds.Fight.Strike(cluster, ++link, State.Hps, shields);
            if (harm.Harm > 0 && odds.Fight.CallsHero(link, cluster.Size))
                HeroAttacks++;
        }
    }

    /// <summary>Each fallen pair opens a digit of the multiplier. The boss opens the rest, and pays.</summary>
    void OpenDigits()
    {
        var state = State;
        var dead = state.CountDead();
        if (dead >= 2 && state.JackpotMultiplier == 0)
            state.JackpotMultiplier = Random.Next(1, Tens);
        if (dead >= BossIndex && state.JackpotMultiplier < Tens)
            state.JackpotMultiplier += Tens * Random.Next(1, Tens);
        if (dead < MonsterCount)
            return;
        state.JackpotMultiplier += Hundreds * Draw(odds.JackpotHundreds);
        Jackpot = state.JackpotBase * state.JackpotMultiplier;
        state.Group = (state.Group + 1) % GroupCount;
    }

    /// <summary>A block of 2 × 2 cells; none when it would take a scatter.</summary>
    ulong DrawBlock()
    {
        const ulong TopLeftBlock = 0b11UL << Rows | 0b11;
        const int Tries = 20;
        var scatters = Cluster.CellsOf(State.Board, ScatterId);
        for (var i = 0; i < Tries; i++)
        {
            var block = TopLeftBlock << (Random.Next(Columns - 1) * Rows + Random.Next(Rows - 1));
            if ((block & scatters) == 0)
                return block;
        }
        return 0;
    }

    bool Happens(int percent) => Random.Next(100) < percent;
    int Draw(int[] lots) => lots[Random.Next(lots.Length)];
}
