namespace Servers.Slot;

/// <summary>Plays a machine for very many paid spins, to measure what it returns.</summary>
public static class LongRun
{
    /// <summary>Each batch has a machine and a seed of its own, so the result does not depend on the number of threads.</summary>
    const int Batches = 16;

    public static Tally Play(Func<SlotMachine> newMachine, long paidSpins, int seed = 1)
    {
        var machines = Enumerable.Range(0, Batches).Select(_ => newMachine()).ToArray();
        var seeds = new Random(seed);
        foreach (var machine in machines)
        {
            machine.Random = new Random(seeds.Next());
            machine.Tally = new Tally();
        }
        Parallel.ForEach(machines, machine => PlayBatch(machine, (paidSpins + Batches - 1) / Batches));

        var whole = new Tally();
        foreach (var machine in machines)
            whole.Add(machine.Tally!);
        return whole;
    }

    static void PlayBatch(SlotMachine machine, long paidSpins)
    {
        for (var spin = 0L; spin < paidSpins; spin++)
        {
            do
                machine.AutoPlay();
            while (!machine.TakesBet || !machine.CanPlay);
            machine.Tally!.EndSpin(machine.TakeWin(), machine.TotalBet);
        }
    }
}
