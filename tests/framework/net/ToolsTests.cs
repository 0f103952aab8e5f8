/*
 * Checks the static text, number, time and path helpers of Tools against fixed inputs and exact
 * results. Theory rows carry the edge cases, and each method calls Tools directly. Some state
 * outlives a call: the clock that Time.Skip moves, App.DataFolder, and the shared folder path kept
 * inside Tools. The test that changes the folders therefore sets them back in its last lines, and
 * new tests that touch them have to do the same.
 */
using MobrixCommon.Util;

namespace Framework.Tests.Net;

public class ToolsTests
{
    /// <summary>
    /// Short forms are cut, not rounded: 1999 gives 1.99K, and 1K without decimals. The
    /// long.MinValue row matters because its absolute value does not fit in a long.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999", "999", "999")]
    [InlineData(1000, "1K", "1,000", "1K", "1.000")]
    [InlineData(1005, "1.0K", "1,005", "1K", "1.005")]
    [InlineData(1050, "1.05K", "1,050", "1K", "1.050")]
    [InlineData(1100, "1.1K", "1,100", "1K", "1.100")]
    [InlineData(1999, "1.99K", "1,999", "1K", "1.999")]
    [InlineData(999999, "999.99K", "999,999", "999K", "999.999")]
    [InlineData(1234567, "1.23M", "1,234,567", "1M", "1.234.567")]
    [InlineData(1000010, "1M", "1,000,010", "1M", "1.000.010")]
    [InlineData(-2500000000, "-2.5B", "-2,500,000,000", "-2B", "-2.500.000.000")]
    [InlineData(1000000000000000000, "1BB", "1,000,000,000,000,000,000", "1BB", "1.000.000.000.000.000.000")]
    [InlineData(long.MinValue, "-9.22BB", "-9,223,372,036,854,775,808", "-9BB", "-9.223.372.036.854.775.808")]
    public void MoneyTexts(long amount, string shortened, string commas, string whole, string points)
    {
        Assert.Equal([shortened, commas, whole, points, amount.ToString()],
            new[] { 0, 1, 2, 4, -1 }.Select(type => Tools.GetMonyString(amount, type, false)));
        // With the last argument true, an amount that is not negative gets a plus sign, while a
        // negative one keeps just its minus.
        Assert.Equal(amount < 0 ? shortened : "+" + shortened, Tools.GetMonyString(amount, 0, true));
    }

    /// <summary>
    /// The text is read as a time eight hours ahead of UTC, so 08:00 on the first day is stamp 0.
    /// Halves go to the even second: 0.5 gives 0 and 1.5 gives 2.
    /// </summary>
    [Theory]
    [InlineData("1970-01-01 08:00:00.5", 0)]
    [InlineData("1970-01-01 08:00:01.5", 2)]
    [InlineData("2030-01-01 00:00:00", 1893427200)]
    public void StampsCountFromEightInTheMorning(string local, int stamp) =>
        Assert.Equal(stamp, Tools.GetTimeStamp(Tools.getDateTimeByStr(local)));

    [Fact]
    public void TimesAsTexts()
    {
        var before = Tools.GetTimeStamp();
        Time.Skip(90);
        // One extra second is allowed because the real clock may tick between the two readings.
        Assert.InRange(Tools.GetTimeStamp(), before + 90, before + 91);
        Assert.Equal(new DateTime(1970, 1, 2), Tools.GetDateTime(86400));
        Assert.Equal("02:05", Tools.MobrixTimeToFormat(125000, "mm:ss"));
        Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$", Tools.getCurrentDateTimeStr());
    }

    /// <summary>
    /// The error count is the sum for both conversions. "0x1F" is a valid int but logs one error as
    /// a float, "word" fails twice, and null gives zeros without a log line.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0, 0)]
    [InlineData(" -7 ", -7, -7, 0)]
    [InlineData("0x1F", 31, 0, 1)]
    [InlineData("0X10", 16, 10, 0)]
    [InlineData("0xFFFFFFFF", -1, 0, 1)]
    [InlineData("0x1FFFFFFFF", 0, 0, 2)]
    [InlineData("2.9", 2, 2.9f, 0)]
    [InlineData("-2.9", -2, -2.9f, 0)]
    [InlineData("9999999999.5", 0, 9999999999.5f, 1)]
    [InlineData("1|2", 0, 0, 1)]
    [InlineData("word", 0, 0, 2)]
    public void NumbersFromTexts(string text, int whole, float number, int errors)
    {
        using var log = new LogLines();
        Assert.Equal(whole, Tools.str2int(text));
        Assert.Equal(number, Tools.str2float(text));
        Assert.Equal(errors, log.Lines.Length);
    }

    [Fact]
    public void Lists()
    {
        Assert.Equal(["one", "two"], Tools.splitStr(",one,,two,", ",", false));
        Assert.Null(Tools.splitStr(",", ",", false));
        Assert.Null(Tools.splitStr("0", ",", true));
        Assert.Equal([0], Tools.splitStrToIntArr("0", ",", true));
        Assert.Equal([1.5f, 2], Tools.splitStrToFloatArr("1.5^2", "^", false));
        // The number sets the length of the result: missing places become 0 and surplus items are
        // cut off.
        Assert.Equal([5, 6, 0], Tools.splitStrToIntArr("5,6", 3));
        Assert.Equal([5], Tools.splitStrToIntArr("5,6", 1));
        Assert.Equal([0f, 0], Tools.splitStrToFloatArr("", 2));
    }

    [Fact]
    public void TheSharedFolderLiesBesideTheAppsOwnUnlessTheHostNamesIt()
    {
        using var folder = new TempFolder();
        var before = App.DataFolder;
        App.DataFolder = folder.Path + "app";
        Tools.SetSDResPath(null);
        Tools.SetSDResFolder("shared");
        Assert.Equal(folder.Path + "shared/", Tools.GetSDResPath());
        Assert.True(Directory.Exists(folder.Path + "shared"));
        App.DataFolder = before;
        // The path was fixed while the temporary DataFolder was set, so putting the old one back
        // does not move it.
        Assert.Equal(folder.Path + "shared/", Tools.GetSDResPath());
        Tools.SetSDResPath("/host/");
        Assert.Equal("/host/", Tools.GetSDResPath());
        Tools.SetSDResFolder(null);
        Tools.SetSDResPath(null);
    }

    [Fact]
    public void SmallTexts()
    {
        Assert.Equal("127.0.0.1", Tools.GetStrIP(16777343));
        // The lowest byte comes first in the address: 0x0A gives the leading 10 and 0xFF the final
        // 255.
        Assert.Equal("10.0.0.255", Tools.GetStrIP(unchecked((int)0xFF00000A)));
        Assert.Equal("0xFF", Tools.IntTo0xStr(255));
        Assert.Equal("0xFFFFFFFF", Tools.IntTo0xStr(-1));
        Assert.Equal("ab", Tools.getStringWithoutZero("ab\0cd"));
        Assert.Equal("5f933566e6a228758725650790720349", Tools.StrToMD5("password"));
        // Equal hashes show that a character outside ASCII is hashed as a question mark.
        Assert.Equal(Tools.StrToMD5("a?"), Tools.StrToMD5("a名"));
    }
}
