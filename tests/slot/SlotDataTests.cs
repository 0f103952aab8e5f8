/*
 * Checks the money wording and player arithmetic that slot games share, by comparing results with
 * figures written out by hand. The wording tests go through one S_GlobalParams, while the others
 * fill a fresh S_PlayerNode and read back what its methods make of it. The test of own wins also
 * sets static fields of BullProfiles, which outlive the test, so it sets both before it relies on
 * them.
 */
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot.Tests;

public class SlotDataTests
{
    readonly S_GlobalParams global = new();

    [Theory]
    [InlineData(999, false, "999")]
    [InlineData(12_300, false, "12.3K")]
    [InlineData(1_999, false, "1.99K")] // cut, not rounded
    [InlineData(1_000_000, false, "1M")]
    [InlineData(1_000_000, true, "1.00M")]
    [InlineData(999_999_999_999, true, "999.99B")]
    [InlineData(1_000_000_000_000, false, "1T")]
    [InlineData(-12_340, false, "-12.34K")]
    public void ShortAmountsAreCut(long amount, bool zeros, string expected) => Assert.Equal(expected, global.GetAbbrNum(amount, zeros));

    /// <summary>
    /// The smallest unit is K, so 500 becomes 0.5K. Unlike GetAbbrNum, it keeps all the decimals:
    /// 1,234,567 gives 1.234567M.
    /// </summary>
    [Theory]
    [InlineData(500, "0.5K")]
    [InlineData(1_234_567, "1.234567M")]
    [InlineData(2_500_000_000_000, "2.5T")]
    public void UnitsOfWholeFigures(long amount, string expected) => Assert.Equal(expected, global.GetNumUnit(amount));

    [Theory]
    [InlineData("Maria Lopez", "Ma****")]
    [InlineData("X", "X****")]
    [InlineData("", "")]
    public void NamesAreHidden(string name, string expected) => Assert.Equal(expected, global.GetFixName(name));

    [Fact]
    public void OwnWinsAreToldFromTheLimitOn()
    {
        var player = new S_PlayerNode { szNickName = "Maria Lopez", szShowUrl = "http://face", iUserID = 7 };
        (BullProfiles.ms_iBullSwitch, BullProfiles.ms_lSelfShowMoney) = (1, 5_000);
        // With the limit at 5,000, a win of 4,999 leaves the list empty and 12,500 adds the single
        // message.
        player.CheckInsertSelfBull(4_999);
        player.CheckInsertSelfBull(12_500);
        var told = Assert.Single(player.m_listInsertBullMsg);
        Assert.Equal(("Maria", "null !@ null ^&* 12,500 ^&* null", true),
            (told.szNickName, told.szBullContent, player.AllowInsertSelfBull()));
        // The same player may no longer tell a win once the switch is 0, so the switch is read at
        // each call.
        BullProfiles.ms_iBullSwitch = 0;
        Assert.False(player.AllowInsertSelfBull());
    }

    [Fact]
    public void LevelsAreWholeParts()
    {
        var player = new S_PlayerNode { fNowExp = 3.7f };
        // 3.7 + 0.5 = 4.2 passes one whole number, which counts as one level; fNowExp itself stays
        // 3.7. The next call replaces that count, as 3.7 + 0.2 = 3.9 passes none.
        player.CheckLevelUpNum(0.5f);
        Assert.Equal((1, 3.7f), (player.GetLevelUpNum(), player.fNowExp));
        player.CheckLevelUpNum(0.2f);
        Assert.Equal(0, player.GetLevelUpNum());
        Assert.Equal((0, 0), (new S_TableItem().GetBetScopes(-1), new S_TableItem().GetBetScopes(30)));
    }

    [Fact]
    public void LargeBetsCostWhatTheySay()
    {
        // 10,000 × 50 × 10,000 = 5,000,000,000 is more than an int can hold, so the product has to
        // be built as a long. By index it is 30,000 × 10 × 10,000 = 3,000,000,000.
        var player = new S_PlayerNode { iUnitBet = 10_000, iBetNum = 50, iLineNum = 10_000 };
        Assert.Equal((5_000_000_000, 3_000_000_000), (player.GetTotalBet(), player.GetTotalPlayMoneyByBetIndex(1, [0, 30_000], [0, 10])));
    }
}
