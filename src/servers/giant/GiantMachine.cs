using Giant;
using Servers.Slot;
using Slot_Base;
using static Giant.KD_GameDefine;

namespace Servers.Giant;

/// <summary>
/// A bag above the middle reel makes wilds: shrimp and needle for one spin, salt and seed for two. Three scatters win free games,
/// in every one of which the bag of the player's choice is in force.
/// </summary>
public sealed class GiantMachine() : SlotMachine<GiantState>(new BetTable(GiantOdds.Lines))
{
    /// <summary>The number of boards that are tried for a script. A script can be impossible in the game's present state.</summary>
    const int MostTries = 300_000;

    static readonly Dictionary<int, (string Main, string Free)> shares = new[] { Shrimp, Salt, Needle, Seed }
        .ToDictionary(bag => bag, bag => ($"{(IconId)bag} bags", $"{(IconId)bag} free games"));

    readonly KD_GameRule rule = RuleText.Load<KD_GameRule>(typeof(GiantMachine));
    readonly GiantBoard board = new();
    int automaticChoices;

    /// <summary>Valid until the next spin.</summary>
    public Slot_Base_PrizeResult Lines { get; private set; } = null!;

    /// <summary>The free games won by the last spin or choice; <see cref="TypeNotChosen"/> while the player has yet to choose.</summary>
    public int FreeGamesWon { get; private set; }

    public override bool CanPlay => !State.MustChoose;

    bool IsFree => State.GameType == FreeGame;

    /// <summary>Chooses the bag of the free games; false when there is nothing to choose or the bag doesn't exist.</summary>
    public bool Choose(int bag)
    {
        if (!State.MustChoose || !IsBag(bag))
            return false;
        State.MustChoose = false;
        State.StayingBag = bag;
        Array.Clear(State.Marks);
        AwardFreeGames(FreeGamesWon = GiantOdds.FreeSpins(bag));
        return true;
    }

    /// <summary>Chooses the four bags in turn, so that the long run measures each kind of free game equally often.</summary>
    public override void AutoPlay()
    {
        if (State.MustChoose)
            Choose(Shrimp + automaticChoices++ % shares.Count);
        else
            Play();
    }

    protected override bool IsScript(string script) => GiantScript.Parse(script) != null;

    protected override void Spin(string? script)
    {
        var wanted = script == null ? null : GiantScript.Parse(script);
        var hasStayed = State.StayingBag != NoBag;
        var bag = hasStayed ? State.StayingBag : wanted?.Bag ?? GiantOdds.Bags.Draw(Random);
        DrawBoard(bag, hasStayed, wanted);
        board.Symbols.CopyTo(State.Symbols, 0);
        board.Marks.CopyTo(State.Marks, 0);

        if (bag != NoBag && !hasStayed)
            Count(shares[bag].Main);
        Pay(Lines.lItemPrize * UnitBet, bag == NoBag ? null : IsFree ? shares[bag].Free : shares[bag].Main);
        CheckScatters(bag);
        if (IsFree && wanted?.EndsFreeGame == true)
            DropFreeGamesLeft();
        var stays = IsFree ? State.FreeLeft > 0 : CarriesWilds(bag) && !hasStayed;
        State.StayingBag = stays ? bag : NoBag;
    }

    /// <summary>A bag that lands by chance always finds a wild to work on.</summary>
    void DrawBoard(int bag, bool hasStayed, GiantScript? wanted)
    {
        // A paid spin with a bag wins no free games, because that bag would conflict with the one that the player chooses.
        var mostScatters = bag == NoBag || IsFree ? ScattersForFreeGames : ScattersForFreeGames - 1;
        var scatterChance = wanted != null ? GiantOdds.Certain : IsFree ? GiantOdds.FreeScatterChance : GiantOdds.ScatterChance;
        for (var tries = 0; tries < MostTries; tries++)
        {
            board.Draw(bag, State.GameType, hasStayed ? State.Marks : null, Random);
            board.DrawScatters(scatterChance, Math.Min(mostScatters, wanted?.Scatters ?? mostScatters), Random);
            Lines = rule.Evaluate(board.Symbols, State.GameType, board.Marks);
            if (wanted?.Accepts(board, Lines) ?? (bag == NoBag || hasStayed || board.HasWild))
                return;
        }
        Log.Warning("No board fits the script");
    }

    void CheckScatters(int bag)
    {
        FreeGamesWon = 0;
        if (Lines.iScatterCount < ScattersForFreeGames)
            return;
        if (IsFree)
            AwardFreeGames(FreeGamesWon = GiantOdds.FreeSpins(bag));
        else
        {
            State.MustChoose = true;
            FreeGamesWon = TypeNotChosen;
        }
    }
}
