using static Giant.KD_GameDefine;

namespace Servers.Giant;

/// <summary>Draws one spin's symbols, and marks the cells that count as wilds. Wilds and scatters keep to the three middle reels.</summary>
sealed class GiantBoard
{
    const int FirstInnerColumn = 1, InnerColumns = 3, WindowRows = Rows - 1;

    static readonly int[] innerCells =
        [.. WindowCells.Where(cell => cell / Rows is >= FirstInnerColumn and < FirstInnerColumn + InnerColumns)];

    public readonly int[] Symbols = new int[CellCount], Marks = new int[CellCount];

    /// <summary>A wild has landed in this spin; carried ones do not count.</summary>
    public bool HasWild { get; private set; }

    /// <param name="carried">The marks of the board before, when the bag was in force on it; else null.</param>
    public void Draw(int bag, int gameType, int[]? carried, Random random)
    {
        for (var cell = 0; cell < CellCount; cell++)
            Symbols[cell] = GiantOdds.Symbols.Draw(random);
        Array.Clear(Marks);
        DrawWilds(GiantOdds.WildChanceWith(bag, gameType), random);
        if (bag == NoBag)
            return;
        Symbols[BagCell] = bag;
        if (bag == Shrimp && HasWild)
            DropMeteors(random);
        else if (bag == Needle)
            FillReels();
        else if (CarriesWilds(bag) && carried != null)
            Carry(carried, rise: bag == Salt ? 1 : 0);
    }

    /// <summary>Leaves each middle reel's scatter to chance.</summary>
    public void DrawScatters(int chance, int most, Random random)
    {
        for (var column = FirstInnerColumn; column < FirstInnerColumn + InnerColumns && most > 0; column++)
            if (random.Next(GiantOdds.Certain) < chance && TryPlaceScatter(column, random))
                most--;
    }

    /// <summary>Places a scatter on a reel; false when the whole reel is wild.</summary>
    bool TryPlaceScatter(int column, Random random)
    {
        var first = random.Next(WindowRows);
        for (var i = 0; i < WindowRows; i++)
        {
            var cell = column * Rows + 1 + (first + i) % WindowRows;
            if (Marks[cell] > 0)
                continue;
            Symbols[cell] = Scatter;
            return true;
        }
        return false;
    }

    void DrawWilds(int chance, Random random)
    {
        HasWild = false;
        foreach (var cell in innerCells)
        {
            if (random.Next(GiantOdds.Certain) >= chance)
                continue;
            Symbols[cell] = Wild;
            Marks[cell] = 1;
            HasWild = true;
        }
    }

    /// <summary>Lets meteors turn random cells into wilds. One that hits a wild changes nothing.</summary>
    void DropMeteors(Random random)
    {
        for (var meteors = GiantOdds.Meteors.Draw(random); meteors > 0; meteors--)
            Marks[innerCells[random.Next(innerCells.Length)]] = 1;
        foreach (var cell in innerCells)
            if (Marks[cell] > 0)
                Marks[cell] = GiantOdds.Multiples.Draw(random);
    }

    void FillReels()
    {
        foreach (var cell in innerCells)
            if (Symbols[cell] == Wild)
                Array.Fill(Marks, 1, cell / Rows * Rows + 1, WindowRows);
    }

    /// <summary>Moves the carried wilds up. One that leaves the window is gone.</summary>
    void Carry(int[] before, int rise)
    {
        foreach (var cell in innerCells)
            if (before[cell] > 0 && cell % Rows > rise)
                Marks[cell - rise] = 1;
    }
}
