using System.Runtime.InteropServices;

namespace Servers.Slot;

/// <summary>What a long run has seen. A paid spin counts with all that follows from it, in total bets.</summary>
public sealed class Tally
{
    readonly Dictionary<string, long> winsOfSpin = [];

    public Mean Return { get; } = new();
    public Mean Hits { get; } = new();
    public double LargestWin { get; private set; }
    public long Spins { get; private set; }

    /// <summary>The parts of the return.</summary>
    public Dictionary<string, Mean> Shares { get; } = [];
    public Dictionary<string, long> Features { get; } = [];

    internal void AddWin(string share, long amount)
    {
        if (amount > 0)
            CollectionsMarshal.GetValueRefOrAddDefault(winsOfSpin, share, out _) += amount;
    }

    internal void AddFeature(string feature) => CollectionsMarshal.GetValueRefOrAddDefault(Features, feature, out _)++;

    internal void EndSpin(long win, long bet)
    {
        Spins++;
        Return.Add((double)win / bet);
        Hits.Add(win > 0 ? 1 : 0);
        LargestWin = Math.Max(LargestWin, (double)win / bet);
        foreach (var (share, amount) in winsOfSpin)
            ShareOf(share).Add((double)amount / bet);
        winsOfSpin.Clear();
    }

    internal void Add(Tally other)
    {
        Spins += other.Spins;
        Return.Add(other.Return);
        Hits.Add(other.Hits);
        LargestWin = Math.Max(LargestWin, other.LargestWin);
        foreach (var (share, mean) in other.Shares)
            ShareOf(share).Add(mean);
        foreach (var (feature, count) in other.Features)
            Features[feature] = Features.GetValueOrDefault(feature) + count;
    }

    /// <summary>The return including the chests of the treasure hunt, and its standard error.</summary>
    public (double Return, double Error) With(HuntLongRun hunt) =>
        (Return.Of(Spins) + hunt.Share, double.Hypot(Return.ErrorOf(Spins), hunt.ShareError));

    /// <summary>One figure a line, each with its standard error.</summary>
    public IEnumerable<string> Report()
    {
        yield return $"return {Percent(Return)} over {Spins:N0} paid spins, largest win {LargestWin:N0} bets";
        yield return $"a win in {Percent(Hits)} of them";
        foreach (var (feature, count) in Features.OrderByDescending(feature => feature.Value))
        {
            var every = (double)Spins / count;
            yield return $"{feature} once in {every:N1} ± {every / Math.Sqrt(count):N1}";
        }
        foreach (var (share, mean) in Shares.OrderByDescending(share => share.Value.Of(Spins)))
            yield return $"{Percent(mean)} of the bets come back from {share}";
    }

    string Percent(Mean mean) => $"{100 * mean.Of(Spins):0.00} ± {100 * mean.ErrorOf(Spins):0.00} %";

    Mean ShareOf(string share) => CollectionsMarshal.GetValueRefOrAddDefault(Shares, share, out _) ??= new Mean();
}
