namespace Servers.Slot;

/// <summary>Values to draw by chance, each as often as its weight says.</summary>
public sealed class Weights
{
    /// <summary>Each value as many times as its weight, so that a draw is one look-up.</summary>
    readonly int[] lots;

    public Weights(params (int Value, int Weight)[] table) => lots = [.. table.SelectMany(row => Enumerable.Repeat(row.Value, row.Weight))];

    /// <summary>All that can be drawn, in the table's order.</summary>
    public IEnumerable<int> Values => lots.Distinct();

    public bool Holds(int value) => lots.Contains(value);

    public int Draw(Random random) => lots[random.Next(lots.Length)];
}
