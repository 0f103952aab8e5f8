using PelmaRosk;
using Servers.Slot;

namespace Servers.Monsters;

/// <summary>Plays the monster battle with the game's own dealer and books the results.</summary>
public sealed class MonsterMachine() : SlotMachine<MonsterState>(new BetTable(MonsterOdds.UnitsPerBet))
{
    public const string BossFalls = "a fallen boss", LargeJackpots = "a jackpot of ten bets or more";

    const int LargeJackpot = 10;

    public static readonly MonsterOdds Odds = new(RuleText.Read(typeof(MonsterMachine)));

    readonly BattleDealer dealer = new(Odds);

    /// <summary>The running spin's script; null leaves the spin to chance.</summary>
    MonsterScript? script;

    /// <summary>The dealer for the present state. Each entry loads a new state, and so needs a new dealer.</summary>
    public BattleDealer Dealer
    {
        get
        {
            dealer.State = State.Battle;
            dealer.Random = Random;
            return dealer;
        }
    }

    protected override bool IsScript(string text) => MonsterScript.Parse(text) != null;

    protected override void Spin(string? text)
    {
        script = text == null ? null : MonsterScript.Parse(text);
        if (script is { EndsSeries: true })
            State.FreeLeft = 0;
        Continue();
    }

    protected override void Continue()
    {
        Dealer.Play(State.GameType == SlotState.FreeGame, TotalBet, script?.NextBoard(State.Battle, Random) ?? default);
        Pay(State.Battle.BoardWin);
        if (dealer.Jackpot > 0)
        {
            Pay(dealer.Jackpot, "jackpots");
            Count(BossFalls);
            if (dealer.Jackpot >= LargeJackpot * TotalBet)
                Count(LargeJackpots);
        }
        if (dealer.FreeGamesWon > 0)
            AwardFreeGames(dealer.FreeGamesWon);
        CountFeatures();
    }

    void CountFeatures()
    {
        for (var i = 0; i < dealer.HeroAttacks; i++)
            Count("a hero's attack");
        if (dealer.Bombed)
            Count("bombs");
        if (dealer.Shielded)
            Count("the shield");
        if (State.Battle.Struck != 0)
            Count("lightning");
    }
}
