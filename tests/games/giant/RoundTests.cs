/*
 * Checks the client's side of a round without a server or a scene. It covers the byte layout of
 * the records, which bag stays, the highest bet the money covers, the near win and the path of a
 * flying light. Each test sets only the fields that its rule reads and compares the outcome with
 * fixed values.
 */
using System.Numerics;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using static Giant.KD_GameDefine;

namespace Giant.Tests;

public sealed class RoundTests
{
    /// <summary>
    /// Each record has 77 in one field, followed by the expected length and the offset of that
    /// field in bytes.
    /// </summary>
    public static TheoryData<WireRecord, int, int> Records => new()
    {
        { new BaseInfoNoticeDef { iSpecialBagType = 77 }, 496, 488 },
        { new GameStartReq { iLineNum = 77 }, 28, 24 },
        { new GameInfoNoticeDef { lFreeTotalWin = 77 }, 288, 264 },
        { new SelectFreeGameReqDef { iFreeGameType = 77 }, 16, 12 },
        { new SelectFreeGameNoticeDef { iFreeTimes = 77 }, 24, 20 },
    };

    [Theory]
    [MemberData(nameof(Records), DisableDiscoveryEnumeration = true)]
    public void TheRecordsAreAligned(WireRecord record, int size, int offset)
    {
        var bytes = XConvert.ToByte(record);
        // The search finds the first byte of 77, so it gives the field's offset only as long as no
        // earlier byte has that value.
        Assert.Equal((size, offset), (bytes.Length, Array.IndexOf(bytes, (byte)77)));
    }

    /// <summary>
    /// In the main game a bag stays if it carries wilds and none was open before, and in free games
    /// while spins are left. The id 88 is no bag and becomes NoBag.
    /// </summary>
    [Theory]
    [InlineData(Salt, MainGame, 0, NoBag, true)]
    [InlineData(Seed, MainGame, 0, Seed, false)]
    [InlineData(Shrimp, MainGame, 0, NoBag, false)]
    [InlineData(Needle, FreeGame, 1, Needle, true)]
    [InlineData(Salt, FreeGame, 0, NoBag, false)]
    [InlineData(88, FreeGame, 3, Salt, false)]
    public void WhichBagStays(int landed, int gameType, int freeLeft, int open, bool stays)
    {
        var player = new KD_PlayerNode { iGameType = gameType, iFreeTimes = freeLeft, m_iOpendSilkdId = open };
        player.NoteSilkData(landed);
        Assert.Equal((landed == 88 ? NoBag : landed, stays), (player.m_iGetSilkId, player.m_bSilkNeedStay));
    }

    /// <summary>
    /// With one line the four bets cost 50, 100, 200 and 400. Money of 99 does not cover index 1,
    /// but iMinBetIndex is the floor, and 300 reaches index 2.
    /// </summary>
    [Theory]
    [InlineData(99, 1)]
    [InlineData(300, 2)]
    [InlineData(long.MaxValue, 3)]
    public void TheHighestBetThatTheMoneyCovers(long money, int expected)
    {
        GDUtil.init<KD_PlayerNode, KD_TableItem, KD_GlobalParams>();
        (GDUtil.TableItem<KD_TableItem>().iBetScopes, GDUtil.TableItem<KD_TableItem>().iBetPerReel) = ([5, 10, 20, 40], [10, 10, 10, 10]);
        var player = new KD_PlayerNode { iMoney = money, iMinBetIndex = 1, iMaxBetIndex = 3, iLineNum = 1 };
        Assert.Equal(expected, player.GetMaxBetIndex());
    }

    /// <summary>
    /// Where the scatters lie matters, not only how many there are: cells 8 and 11 give column 2,
    /// but 5 and 13 give -1, which means no near win.
    /// </summary>
    [Theory]
    [InlineData(new[] { 5, 13 }, -1)]
    [InlineData(new[] { 1, 6, 9 }, 1)]
    [InlineData(new[] { 4, 9, 12 }, -1)]
    [InlineData(new[] { 8, 11 }, 2)]
    public void TheSecondScatterOnTheBoardMakesANearWin(int[] scatters, int column)
    {
        var player = new KD_PlayerNode();
        player.m_szResult = [.. Enumerable.Range(0, CellCount).Select(cell => scatters.Contains(cell) ? Scatter : 7)];
        player.m_szResult[16] = Wild;
        player.NoteScatterAndWild();
        Assert.Equal((column, false), (player.m_iDelayCol, player.m_bHaveWild));
    }

    /// <summary>The control points are 8 units of 7 pixels beside the straight line, and the curve gets half as far from it.</summary>
    [Fact]
    public void ALightBendsOneWayAndThenTheOther()
    {
        var way = KD_GetFree.GetFlyWay(new Vector3(-100, 400, 0), Vector3.Zero);
        Assert.Equal(21, way.Length);
        // A quarter of the way down the straight line is at -75 and the curve at -103, 28 units
        // beside it. They meet in the middle at -50, and at three quarters the curve is 28 units
        // on the other side.
        Assert.Equal([new(-100, 400, 0), new(-103, 300, 0), new(-50, 200, 0), new(3, 100, 0), Vector3.Zero],
            way.Where((_, i) => i % 5 == 0));
    }
}
