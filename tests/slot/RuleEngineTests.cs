/*
 * Fixes the rule engine's behaviour on small boards whose wins can be worked out by hand, and on
 * input it must refuse. Parse puts a case's rules ahead of the shared pay table, turns the written
 * board into symbols and multiples, and returns the engine with its lists filled. Tests read those
 * lists, which hold the single wins and then a closing summary line, or nothing at all if the
 * board wins nothing.
 */
using Slot_Base;

namespace Slot.Tests;

/// <summary>Worked boards and faulty input. Boards are written column by column; "w2" is a wild of multiple 2, "-" an empty cell.</summary>
public class RuleEngineTests
{
    const int Wild = 1;

    /// <summary>Symbols 2 and 3 take wilds, 4 does not; 3 and 4 mix. Later lines of a rule text lose against earlier ones.</summary>
    const string Pays = """
        COL_COUNT=5
        ITEM_COUNT=6
        USE_WILDS=0,0,1,1,0,1
        BASE_NUMS=0,2,3,3,3,3
        ITEM_PRIZES_1=0,7,70,700,7000
        ITEM_PRIZES_2=0,0,10,20,50
        ITEM_PRIZES_3=0,0,8,16,40
        ITEM_PRIZES_4=0,0,5,9,30
        RULE_COUNT=1
        LINE_RULES_0=0,1,2,3,4
        """;

    /// <summary>
    /// Each case gives the rules, the board and the wins as symbol, count and prize. In "2 2 w3 3
    /// 3" the wild serves both sides: 10 * 3 = 30 from the left and 8 * 3 = 24 from the right. With
    /// FULL_WILD_LINE the better reading wins: three wilds before a 2 pay 70, more than the 20 for
    /// four of symbol 2, but two wilds pay 7, less than the 10 for three.
    /// </summary>
    [Theory]
    [InlineData("LINE_MODE=2", "2 2 5 2 2", "")]
    [InlineData("LINE_MODE=2", "w2 4 4 5 0", "4x3=10")]                  // a leading wild counts though 4 takes none
    [InlineData("LINE_MODE=2", "4 w1 4 4 4", "4x3=5")]                   // a later one ends its line, which here pays only from the right
    [InlineData("LINE_MODE=2 BOTH_SIDES=0,0,0,0,0,0", "5 0 2 2 2", "")]
    [InlineData("LINE_MODE=2", "5 0 2 2 2", "2x3=10")]                   // no BOTH_SIDES means both
    [InlineData("LINE_MODE=3 BOTH_SIDES=0,0,0,0,0,0", "2 2 2 2 2", "2x5=50")]
    [InlineData("LINE_MODE=3", "2 2 w3 3 3", "2x3=30 3x3=24")]
    [InlineData("LINE_MODE=2 MIX_LINE_GROUPS=0,0,0,1,1 MIX_PRIZES_1=0,0,1,2,7", "3 3 3 4 4", "3x3=8")]
    [InlineData("LINE_MODE=2 MIX_LINE_GROUPS=0,0,0,1,1 MIX_PRIZES_1=0,0,1,2,8", "3 3 3 4 4", "4x5=8")] // a tie goes to the mix
    [InlineData("LINE_MODE=2 FULL_WILD_LINE=1", "w1 w1 w1 w1 w1", "1x5=7000")]
    [InlineData("LINE_MODE=2 FULL_WILD_LINE=1", "w1 w1 w1 2 5", "1x3=70")]
    [InlineData("LINE_MODE=2 FULL_WILD_LINE=1", "w1 w1 2 5 0", "2x3=10")]
    [InlineData("LINE_MODE=2 LINE_RULES_0=0,1,2", "2 2 2 2 2", "2x3=10")] // a short payline ends where it ends
    [InlineData("LINE_MODE=1 ITEM_PRIZES_2=0,0,10", "2 2 2 2 5", "")]     // a short pay row pays nothing beyond its end
    [InlineData("LINE_MODE=1", "2 2 2 88 2", "2x3=10")]
    [InlineData("LINE_MODE=4", "2 -7 2 - 2", "2x3=10")]
    [InlineData("LINE_MODE=9", "2 2 2 2 2", "")]
    [InlineData("ITEM_PLATE=1 ITEM_PLATE_PRIZES=0,0,100", "w2 2 - 2 2", "-102x2=200")]
    [InlineData("ITEM_PLATE=1 ITEM_PLATE_PRIZES=0,0,0,0,100", "4 w2 4 4 4", "")]
    [InlineData("SPECIAL_PLATE_COUNT=2 SPECIAL_PLATE_TYPES_0=2 SPECIAL_PLATE_TYPES_1=2,3 SPECIAL_PLATE_PRIZES=90,60", "2 3 3 2 2",
        "-1001x1=60")]
    [InlineData("SCATTER_MODE=1 SCATTER_ID=0 SCATTER_COLS=1,1,1,1,0 SCATTER_PRIZES=0,4,9", "0 5 0 5 0", "-1x2=4")]
    [InlineData("BONUS_MODE=1 BONUS_ID=0 BONUS_COLS=1,1,1,1,1 BONUS_PRIZES=5,5", "0 0 5 2 3", "")] // bonus wins have no line
    public void OneRowOfFive(string rules, string board, string expected)
    {
        var rule = Parse($"ROW_COUNT=1 {rules}", board);
        var lines = rule.m_listNewPrizeLines;
        // The last line is the summary of all cells and not a win, so it is left out here and
        // checked on its own.
        Assert.Equal(expected, string.Join(' ', lines.SkipLast(1).Select(line => $"{line.iItemId}x{line.iLineType}={line.lPrize}")));
        Assert.Equal(expected == "" ? null : Slot_Base_PrizeLine.Summary, lines.LastOrDefault()?.iItemId);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(0, 3)]
    public void AColumnWithoutScatterEndsTheRunThatSetsTheMultiple(int serial, int multiple)
    {
        // Scatters lie in columns 0 and 2. With the serial rule the run ends after one column and
        // takes the first multiple, 2; without it both count and take the second, 3. The number of
        // scatters stays 2 in either case.
        var rules = $"ROW_COUNT=1 SCATTER_MODE=1 SCATTER_ID=0 SCATTER_COLS=1,1,1,1,1 SCATTER_SERIAL={serial} SCATTER_MULTIPLES=2,3";
        var result = Parse(rules, "0 5 0 5 5").m_prizeResult;
        Assert.Equal((2, multiple), (result.iScatterCount, result.iScatterMultiple));
    }

    [Fact]
    public void TheViewsListSymbolsThenScattersThenAllCells()
    {
        // The columns hold 2 2, 2 5, w2 5, 5 0 and 5 5. Symbol 2 runs through three columns in 2 *
        // 1 * 1 = 2 ways, so it pays 10 * 2 ways * 2 for the wild = 40. The only scatter is in
        // cell 7.
        var rule =
            Parse("ROW_COUNT=2 LINE_MODE=1 SCATTER_MODE=1 SCATTER_ID=0 SCATTER_COLS=1,1,1,1,1 SCATTER_PRIZES=3", "2 2 2 5 w2 5 5 0 5 5");
        var kept = rule.m_listNewPrizeLines[0];
        Assert.Equal([2, -1, -3], rule.m_listLineIndexs);
        Assert.Equal([[0], [-1], [-3]], rule.m_dicMergeLineIndexs.OrderBy(entry => entry.Key).Select(entry => entry.Value));
        // The closing line marks the union of the winning cells: 0, 1, 2 and 4 from symbol 2, and
        // 7 from the scatter.
        Assert.Equal([1, 1, 1, 0, 1, 0, 0, 1, 0, 0], rule.m_listPrizeLines[^1].Take(10));

        // A win taken from one board must keep its values when the next is parsed, so the engine
        // may not reuse the object.
        rule.ParseGameInfo(new int[10], 0, null);
        Assert.Equal((2, 40, 4), (kept.iCount, kept.lPrize, kept.szPosFlags.Sum()));
    }

    /// <summary>
    /// An empty text, a grid of six by six, and a board with four cells for a grid of five. Each
    /// must leave one line in the log and no win, whether loading or parsing objects.
    /// </summary>
    [Theory]
    [InlineData("", 5)]
    [InlineData("[MAIN]\nCOL_COUNT=6\nROW_COUNT=6\nITEM_COUNT=3\nLINE_MODE=4", 36)]
    [InlineData("[MAIN]\nROW_COUNT=1\nLINE_MODE=1\n" + Pays, 4)]
    public void WhatDoesNotFitIsAnErrorAndWinsNothing(string text, int cells)
    {
        using var log = new LogLines();
        var rule = new Slot_Base_GameRule();
        rule.LoadRules(text);
        // Runs even after a failed load, which must not throw.
        rule.ParseGameInfo([.. Enumerable.Repeat(2, cells)], 0, null);
        Assert.Empty(rule.m_listNewPrizeLines);
        Assert.Single(log.Lines);
    }

    static Slot_Base_GameRule Parse(string rules, string board)
    {
        var rule = new Slot_Base_GameRule();
        // The case's rules stand before the pay table because the first of two equal keys counts.
        // Blanks separate rules, so a rule cannot contain one.
        Assert.True(rule.LoadRules($"[MAIN]\n{rules.Replace(' ', '\n')}\n{Pays}"));
        var cells = board.Split(' ');
        rule.ParseGameInfo(
            [.. cells.Select(cell => cell == "-" ? -1 : cell[0] == 'w' ? Wild : int.Parse(cell))], 0,
            [.. cells.Select(cell => cell[0] == 'w' ? int.Parse(cell[1..]) : 0)]);
        return rule;
    }
}
