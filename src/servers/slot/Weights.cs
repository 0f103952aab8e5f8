namespace Servers.Slot;

/// <summary>Values to draw by chance, each as often as its weight says.</summary>
public sealed class Weights
{
    /// <summary>Each value as many times as its weight, so that a draw is one look-up.</summary>
    readonly int[] entries;

    public Weights(params (int Value, int Weight)[] table) =>
        entries = [.. table.SelectMany(row => Enumerable.Repeat(row.Value, row.Weight))];

    /// <summary>All that can be drawn, in the table's order.</summary>
    public IEnumerable<int> Values => entries.Distinct();

    public bool Holds(int value) => entries.Contains(value);

    public int Draw(Random random) => entries[random.Next(entries.Length)];
}
