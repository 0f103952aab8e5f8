using Servers.Monsters;
using Servers.Slot;

namespace PelmaRosk.Tests;

/// <summary>
/// Plays as someone who knows how the jackpot works: he raises the bet only while the multiplier's open digits are the highest.
/// What he stakes between is next to nothing, so each fight begins where he raises it.
/// </summary>
static class BetTiming
{
    const int Batches = 32, BestDigits = 99;

    /// <summary>The return of the raised bets, and its standard error.</summary>
    public static (double Return, double Error) Play(int fights)
    {
        var returns = new double[Batches];
        Parallel.For(0, Batches, batch => returns[batch] = PlayFights(new MonsterMachine { Random = new Random(batch) }, fights / Batches));
        var mean = returns.Average();
        return (mean, Math.Sqrt(returns.Sum(one => (one - mean) * (one - mean)) / (Batches - 1) / Batches));
    }

    static double PlayFights(MonsterMachine machine, int fights)
    {
        var (staked, won) = (0L, 0L);
        for (var fight = 0; fight < fights; fight++)
        {
            var battle = machine.State.Battle;
            battle.Hps = [0, 0, 0, 0, MonsterMachine.Odds.MonsterHps[^1]];
            (battle.JackpotBase, battle.JackpotMultiplier) = (0, BestDigits);
            do
            {
                staked += machine.TotalBet;
                do
                    machine.Play();
                while (!machine.TakesBet);
                won += machine.TakeWin();
            }
            while (battle.CountDead() < YR_GameDefine.MonsterCount);
        }
        return (double)won / staked;
    }
}
