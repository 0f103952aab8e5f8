namespace Servers.Slot;

/// <summary>Six columns of five cells, numbered column × 5 + row from the top. An orb is a symbol that carries a multiplier.</summary>
public sealed class CascadeBoard
{
    public const int Columns = 6, Rows = 5, Cells = Columns * Rows;
    public const int Empty = -1, Scatter = 0, Orb = 2, FirstPlain = 3, LastPlain = 11;

    public int[] Symbols = new int[Cells];

    /// <summary>0 for every cell that is no orb.</summary>
    public int[] Multipliers = new int[Cells];

    public int CountScatters() => Symbols.AsSpan().Count(Scatter);
    public int SumOrbs() => Multipliers.Sum();
    public int CountEmptyIn(int column) => Symbols.AsSpan(column * Rows, Rows).Count(Empty);
    public bool HasScatterIn(int column) => Symbols.AsSpan(column * Rows, Rows).Contains(Scatter);

    public bool IsValid() =>
        Symbols?.Length == Cells && Multipliers?.Length == Cells && Symbols.All(symbol => symbol is >= Scatter and <= LastPlain);

    public CascadeBoard Copy() => new() { Symbols = [.. Symbols], Multipliers = [.. Multipliers] };

    public void Clear()
    {
        Array.Fill(Symbols, Empty);
        Array.Clear(Multipliers);
    }

    /// <summary>Takes the flagged plain symbols out; the rest sinks.</summary>
    public void Remove(int[] flags)
    {
        for (var cell = 0; cell < Cells; cell++)
            if (flags[cell] != 0 && Symbols[cell] >= FirstPlain)
                Symbols[cell] = Empty;
        Sink();
    }

    /// <summary>Takes everything else out; the orbs sink.</summary>
    public void KeepOrbs()
    {
        for (var cell = 0; cell < Cells; cell++)
            if (Symbols[cell] != Orb)
                Symbols[cell] = Empty;
        Sink();
    }

    /// <summary>Draws a symbol for every empty cell. A column holds one scatter at most.</summary>
    public void Fill(CascadeReels reels, Random random)
    {
        for (var cell = 0; cell < Cells; cell++)
        {
            if (Symbols[cell] != Empty)
                continue;
            var symbol = reels.Symbols.Draw(random);
            while (symbol == Scatter && HasScatterIn(cell / Rows))
                symbol = reels.Symbols.Draw(random);
            Symbols[cell] = symbol;
            Multipliers[cell] = symbol == Orb ? reels.Orbs.Draw(random) : 0;
        }
    }

    /// <summary>Closes the gaps of each column, in its order, and leaves the top empty.</summary>
    void Sink()
    {
        for (var top = 0; top < Cells; top += Rows)
        {
            var to = top + Rows - 1;
            for (var from = to; from >= top; from--)
            {
                if (Symbols[from] == Empty)
                    continue;
                Symbols[to] = Symbols[from];
                Multipliers[to] = Multipliers[from];
                to--;
            }
            for (; to >= top; to--)
            {
                Symbols[to] = Empty;
                Multipliers[to] = 0;
            }
        }
    }
}
