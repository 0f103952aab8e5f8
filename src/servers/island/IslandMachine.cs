/*
 * Draws and settles one spin at a time. Spin clears what the last one left, draws the board, pays
 * or starts the feature of the middle row, and then copies the meters into Result. Catch and Raid
 * are filled only by fishing and by a steal or an attack, and stay until the next spin. A script
 * replaces the middle row and, for some features, the outcome, but runs through the same payment
 * code.
 */
using GameLogic.Corvessa;
using MobrixCommon.VO;
using Servers.Slot;
using static GameLogic.Corvessa.IslandCodes;
using static Servers.Island.IslandOdds;

namespace Servers.Island;

/// <summary>The island game's spins. Each is settled with its feature at once; the client only shows what is booked.</summary>
public sealed partial class IslandMachine() : SlotMachine<IslandGameState>(new BetTable(Lines) { BigWinGrades = [1, 3, 10] })
{
    /// <summary>The messages about the last spin. Those that it does not need are null.</summary>
    public GameInfoNoticeDef Result { get; private set; } = new();
    public GameFishingInfoNoticeDef? Catch { get; private set; }
    public WireRecord? Raid { get; private set; }

    public long JackpotStartAt(int betIndex) => JackpotStart * Bets.Total(betIndex);

    // Spin looks the script up without a check, so an unknown name must be stopped here.
    protected override bool IsScript(string script) => IslandScript.All.ContainsKey(script);

    protected override void Spin(string? script)
    {
        var wish = script == null ? null : IslandScript.All[script];
        // Win adds to lAllWin, so each spin needs a fresh record.
        Result = new GameInfoNoticeDef();
        Catch = null;
        Raid = null;
        // A shot not fired by now is lost. This must come before PlayRow, which may grant a new
        // one.
        State.MayAttack = false;
        State.FreshLootHammers = 0;
        DrawBoard(Result.iResult, wish);
        PlayRow(ThreeOfAKind(Result.iResult), wish);
        Result.iBonusAccumNum = State.Bar;
        Result.iBonusGrandValue = State.Pool;
        // Loot is held back here because the raid notice reports it: with 10 hammers and 3 stolen,
        // State has 13 and the result says 10.
        Result.iHammer = State.Hammers - State.FreshLootHammers;
        Result.iStar = State.Stars;
        // Scripted spins don't count as played and bring no strike.
        if (wish == null)
            LetNeighboursPlay();
    }

    void DrawBoard(int[] board, IslandScript? wish)
    {
        var alike = (State.AllBuilt() ? RowsWithStars : Rows).Draw(Random);
        // Chance triples in the middle row are drawn again, so that only the row weights decide
        // how often three alike come: 278 of 1000 before the last island is finished.
        do
        {
            for (var cell = 0; cell < Cells; cell++)
                board[cell] = DrawSymbol();
        }
        while (ThreeOfAKind(board) != Mixed);
        if (wish == null && alike == Mixed)
            return;
        for (var reel = 0; reel < MiddleRow.Length; reel++)
            board[MiddleRow[reel]] = wish?.Row[reel] ?? alike;
    }

    int DrawSymbol()
    {
        var symbol = Symbols.Draw(Random);
        return symbol == Hammer && State.AllBuilt() ? Star : symbol;
    }

    void PlayRow(int alike, IslandScript? wish)
    {
        switch (alike)
        {
            case Coin: Win(ThreeCoinsPay * UnitBet, "three coins"); break;
            case Sack: Win(ThreeSacksPay * UnitBet, "three sacks"); break;
            case Hammer: AddHammers(HammersWon); break;
            case Star: State.Stars += StarsWon; break;
            case Shark: FeedJackpot(); break;
            case Fish: GoFishing(wish?.CatchesShark); break;
            case Cat: BeginSteal(wish?.Digs); break;
            case Cannon: BeginAttack(); break;
            // A mixed row pays by the symbol: coin, sack, fish gives 3 + 10 + 0 = 13 unit bets.
            default: Win(MiddleRow.Sum(cell => PayOf(Result.iResult[cell])) * UnitBet, "single coins and sacks"); break;
        }
    }

    static int PayOf(int symbol) => symbol switch { Coin => CoinPay, Sack => SackPay, _ => 0 };

    /// <summary>Pays a win that the result message contains.</summary>
    void Win(long amount, string share)
    {
        Result.lAllWin += amount;
        Pay(amount, share);
    }

    void FeedJackpot()
    {
        State.Pool += TotalBet;
        // The pool grows even with a full bar, but BarBets stops, so it covers just the ten steps
        // that filled the bar.
        if (State.Bar >= BarFull)
            return;
        State.Bar += BarStep;
        State.BarBets += TotalBet;
    }

    /// <summary>Plays the fishing feature. With a full bar a shark bites; when it is caught, there are no other fish.</summary>
    void GoFishing(bool? catchesShark)
    {
        Count("fishing");
        Result.iFreeTimes = Fishing;
        Catch = new GameFishingInfoNoticeDef();
        // The chance is worked out before FightShark clears BarBets. If the bar was filled at an
        // average bet of 100 and the bet is now 400, it is 0.5 * 100 / 400 = 0.125. A script's
        // outcome needs no full bar.
        if (catchesShark != null || State.Bar >= BarFull)
            FightShark(Catch, catchesShark ?? Random.NextDouble() < SharkChance());
        if (Catch.iObtainBonusValue > 0)
            return;
        // The upper bound of Next is exclusive, hence the + 1.
        var count = Random.Next(FewestFish, MostFish + 1);
        for (var i = 0; i < count; i++)
        {
            Catch.iFishGroup[i] = FishKinds.Draw(Random);
            Win(FishValue(Catch.iFishGroup[i]) * UnitBet, "fish");
        }
    }

    /// <summary>
    /// The jackpot starts at a multiple of the present bet. Filling the bar cheaply and then raising the bet must not pay.
    /// </summary>
    double SharkChance() => CatchChance * Math.Min(1, (double)State.BarBets / (BarFull / BarStep) / TotalBet);

    void FightShark(GameFishingInfoNoticeDef fishing, bool isCaught)
    {
        const int GrandJackpot = 4;
        Count("the shark");
        fishing.iObtainBonusType = GrandJackpot;
        // The bar empties even when the shark escapes; the pool is then kept for the next fight.
        State.Bar = 0;
        State.BarBets = 0;
        if (!isCaught)
            return;
        Count("the jackpot");
        fishing.iObtainBonusValue = JackpotStartAt(State.BetIndex) + State.Pool;
        State.Pool = 0;
        Win(fishing.iObtainBonusValue, "the jackpot");
    }
}
