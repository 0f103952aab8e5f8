/*
 * Checks the rules of the fight on plain arrays, without scene or server. Board turns a drawing
 * into cells, Cluster.FindAll finds the groups on it, and the FightRules made here decide which
 * monster a group strikes and how much harm it does. The last two tests check the preset boards
 * and the reading of the configuration tables.
 */
using MobrixCommon.Util;
using static PelmaRosk.YR_GameDefine;

namespace PelmaRosk.Tests;

public sealed class FightTests
{
    /// <summary>Rules with one pattern: a cluster in the columns 2 to 4 hits the right monster.</summary>
    static readonly FightRules rules = new([0, 0, 500, 50, 40, 30, 25, 20], HeroSize: 6, HeroLink: 4, [0, 0, 1, 1, 1, 0]);

    /// <summary>Column by column, each from the top; a dot is an empty cell.</summary>
    static int[] Board(string columns) =>
        [.. columns.Replace(" ", "").PadRight(CellCount, '.').Select(symbol => symbol == '.' ? EmptyCell : symbol - '0')];

    /// <summary>
    /// Groups of fewer than four are left out, smaller clusters come first, and the symbols 0 and 1
    /// form none. In the last row four 3s lie side by side in the flat array, but they end one
    /// column and begin the next, so they do not touch.
    /// </summary>
    [Theory]
    [InlineData("333... ..3... ...... 333...", "3x4")]
    [InlineData("77777. ...... 333333 ...... 7777..", "7x4 7x5 3x6")]
    [InlineData("2222.. 3333..", "3x4 2x4")]
    [InlineData("33133. 00000. 1111..", "")]
    [InlineData("....33 33.... ..33..", "")]
    public void ClustersAreJoinedByEdgesAndStrikeInOrder(string board, string expected) =>
        Assert.Equal(expected, string.Join(' ', Cluster.FindAll(Board(board)).Select(cluster => $"{cluster.Symbol}x{cluster.Size}")));

    /// <summary>
    /// Columns 2 and 3 alone strike monster 0, but with column 4 added the pattern sends the blow
    /// to monster 1. A dead target passes it to its neighbour, then to the pair 2 and 3, and at
    /// last to monster 4.
    /// </summary>
    [Theory]
    [InlineData("3..... 3..... 33....", new[] { 9, 9, 9, 9, 9 }, 0)]
    [InlineData("...... ...... ...... 3333..", new[] { 9, 9, 9, 9, 9 }, 1)]
    [InlineData("...... ...... 33.... 33....", new[] { 9, 9, 9, 9, 9 }, 0)]
    [InlineData("...... ...... 33.... 3..... 3.....", new[] { 9, 9, 9, 9, 9 }, 1)]
    [InlineData("3333..", new[] { 0, 9, 9, 9, 9 }, 1)]
    [InlineData("...... ...... ...... 3333..", new[] { 0, 0, 9, 9, 9 }, 3)]
    [InlineData("...... ...... ...... 3333..", new[] { 0, 0, 9, 0, 9 }, 2)]
    [InlineData("3333..", new[] { 0, 0, 0, 0, 9 }, 4)]
    public void AClusterStrikesTheLivingMonsterOnItsSide(string board, int[] hitPoints, int target) =>
        Assert.Equal(target, rules.Target(Cluster.FindAll(Board(board)).Single(), hitPoints));

    [Fact]
    public void AShieldStopsOneClusterAndAHeroDoublesFromItsLinkOn()
    {
        var six = Cluster.FindAll(Board("333333")).Single();
        int[] hitPoints = [0, 0, 0, 0, 120], shields = [4, 3];
        // Strike changes hitPoints and shields, so ToList is needed to make the three blows happen
        // once and before the checks. The shield of symbol 3 takes the first, the second does 50,
        // and link 4 doubles the third to 100. The hit points go from 120 to 70 and stop at 0.
        var harms = Enumerable.Range(2, 3).Select(link => rules.Strike(six, link, hitPoints, shields).Harm).ToList();
        Assert.Equal([0, 50, 100], harms);
        Assert.Equal([4, 0], shields);
        Assert.Equal(0, hitPoints[BossIndex]);
    }

    [Fact]
    public void PresetBoardsDifferAndWinNothing()
    {
        var boards = Enumerable.Range(0, PresetBoards.Count).Select(PresetBoards.At).ToList();
        // Arrays compare by reference, so the boards are joined to strings to be told apart by
        // content.
        Assert.Equal(200, boards.DistinctBy(board => string.Concat(board)).Count());
        Assert.All(boards, board => Assert.Empty(Cluster.FindAll(board)));
        Assert.All(boards, board =>
            Assert.True(board.Length == CellCount && board.Count(id => id == ScatterId) <= 3 && !board.Contains(1)));
    }

    [Fact]
    public void TheTablesEndAtTheFirstGapAndEachDigitIsASymbol()
    {
        var conf = new ConfFileReader();
        conf.LoadStr("""
            [SKILL_CONF_0]
            SKILL_INDEX=2
            [SKILL_CONF_2]
            SKILL_INDEX=0
            [HERO_CONF_0]
            HERO_LINK=4
            HERO_ICONID=12,3
            """);
        // There is no SKILL_CONF_1, so reading stops before SKILL_CONF_2.
        Assert.Equal([new YR_SkillInfo(2, 0, "Name")], YR_GameProfiles.ReadSkills(conf));
        Assert.Equal([1, 2, 3], YR_GameProfiles.ReadHeroes(conf).Single().lisIconIds);
    }
}
