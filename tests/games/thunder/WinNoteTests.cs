/*
 * Checks the list of win notes beside the board: the shortening of amounts, the rise and removal
 * of rows, notes read from a message, and the order of the prize lines. The constructor builds one
 * row as the pattern for the others and calls Init once the fields are set. Win then sends a board
 * through the real rules and waits a second for the rows to settle.
 */
using MobrixCommon.Util;
using Slot_Base;

namespace Thunder.Tests;

public sealed class WinNoteTests : BareThunder
{
    readonly Torvax_WinNoteNode notes;

    public WinNoteTests()
    {
        notes = new SceneObject("Notes").Add<Torvax_WinNoteNode>();
        // The lowest row rests one space above this, at -96 + 32 = -64.
        notes.m_fMinY = -96;
        notes.m_fSpace = 32;
        var row = new SceneObject("Row", notes.Object).Add<PlainRow>();
        row.m_textCount = new SceneObject("Count", row.Object).Add<Text>();
        row.m_textWinNum = new SceneObject("Win", row.Object).Add<Text>();
        notes.m_preNote = row;
        notes.Init();
    }

    /// <summary>The amounts of the shown rows with their heights, from the bottom up.</summary>
    string Shown => string.Join(' ', notes.Object.GetAllBelow<WinNoteRow>(false)
        .OrderBy(row => row.Y)
        .Select(row => $"{row.m_textWinNum.Text}@{row.Y}"));

    [Theory]
    [InlineData(500, "0.5K")]
    [InlineData(999_999, "999.999K")]
    [InlineData(1_000_000, "1M")]
    [InlineData(10_000_000_000, "10B")]
    [InlineData(2_500_000_000_000, "2.5T")]
    public void AmountsAreAbbreviatedByThousands(long amount, string text)
    {
        notes.m_preNote.SetWinNum(amount);
        Assert.Equal(text, notes.m_preNote.m_textWinNum.Text);
    }

    [Fact]
    public void TheOldestRowsLeaveAndTheEagleIsCalledOnce()
    {
        notes.m_bNoteNum = true;
        Win(3, 4, 5);
        Assert.Equal("16K@-64 6K@-32 4K@0", Shown);
        Win(6, 7, 8);
        // Five rows fit. The sixth win pushes out the oldest, 16K, and the others sink by one
        // place.
        Assert.Equal("6K@-64 4K@-32 3K@0 1.8K@32 1.4K@64", Shown);
        Assert.Empty(heard);

        Win(9, 10);
        Assert.Equal("3K@-64 1.8K@-32 1.4K@0 1K@32 0.8K@64", Shown);
        Assert.Equal(["PlayEagleLookDown"], heard);

        notes.ClearWinNote();
        Run(60);
        Assert.Equal("", Shown);
        Win(3);
        Assert.Equal("16K@-64", Shown);
        // The pattern and seven copies have served nine notes, so rows that left are used again.
        Assert.Equal(1 + 7, notes.Object.GetAllBelow<WinNoteRow>(true).Count());
    }

    [Fact]
    public void NotesFromTheWireAreBoundedByTheMessageAndValuedIn64Bits()
    {
        player.iUnitBet = 50_000_000;
        PrizeNote[] sent = [new() { iItemId = 3, iCount = 12 }, new() { iItemId = 77, iCount = 8 }, new() { iItemId = 4, iCount = -3 }];
        var offset = 0;
        // The count given is far too high, so reading must stop at the end of the bytes.
        player.m_listPrizeNote = PrizeNote.ReadAll([.. sent.SelectMany(XConvert.ToByte)], int.MaxValue, ref offset);
        notes.ReconnetWinNote();
        // Only the first note gives a row, as 77 is no symbol and a count cannot be negative. Its
        // worth, 1,000 times the unit bet, is far beyond 32 bits.
        Assert.Equal("50B@-64", Shown);
    }

    [Fact]
    public void WinsCanBeSortedByTheirCells()
    {
        var lines = Slot_Base_GameRule.GetInstance().m_listNewPrizeLines;
        // The list belongs to the shared rules object and may hold lines from an earlier test.
        lines.Clear();
        foreach (var (item, flags) in new[] { (-3, "1111"), (4, "0011"), (5, "1001"), (6, "1010"), (7, "0100") })
            lines.Add(new Slot_Base_PrizeLine { iItemId = item, szPosFlags = [.. flags.Select(flag => flag - '0')] });
        Torvax_WinNoteNode.SetLineOrder();
        // The line whose first winning cell comes earliest goes first, and the next cells decide a
        // tie: 1010 stands before 1001.
        Assert.Equal([-3, 6, 5, 7, 4], lines.Select(line => line.iItemId));
    }

    /// <summary>A board with eight of each of these symbols.</summary>
    void Win(params int[] symbols)
    {
        // Three symbols fill 24 cells and orbs the other 6. A fourth symbol would be cut to 6
        // cells by the limit of 30.
        int[] board =
            [.. symbols.SelectMany(symbol => Enumerable.Repeat(symbol, 8)).Concat(Enumerable.Repeat(CascadeDefine.Orb, 30)).Take(30)];
        Slot_Base_GameRule.GetInstance().ParseGameInfo(board, CascadeDefine.MainGame, new int[30]);
        notes.PlayWinNote();
        Run(60);
    }

    sealed class PlainRow : WinNoteRow
    {
        public override void SetIcon(int iIconId) { }
    }
}
