/*
 * Checks how ConfFileReader turns text or UTF-8 bytes into values that are looked up by section,
 * key and default. One awkward text serves both the look-ups and the log report. The other tests
 * load a single pair with no section head, which is found under the empty section name.
 */
using System.Text;
using MobrixCommon.Util;

namespace Framework.Tests.Net;

public class ConfFileTests
{
    /// <summary>
    /// Lines end in \r\n, in \n and once in a lone \r, which must split too, or "=nobody" would
    /// join the value of a. A # starts a comment only as the very first character; after a space it
    /// belongs to a key.
    /// </summary>
    const string Text =
        "top=1\r\n" +
        "# comment=1\n" +
        " #kept = yes \n" +
        "[  main  ]\n" +
        "a = b = c\r" +
        "=nobody\n" +
        "empty=\n" +
        "a=second\n" +
        "[other]\n" +
        "a=2\n" +
        "[main]\n" +
        "a=third\n" +
        "late=5\n" +
        "[]\n" +
        "   \n" +
        "\n" +
        "no pair";

    [Theory]
    [InlineData("", "top", "1")]
    [InlineData("", "# comment", "none")]
    [InlineData("", "#kept", "yes")]
    [InlineData("main", "a", "b = c")]
    [InlineData("main", "", "nobody")]
    [InlineData("main", "empty", "")]
    [InlineData("main", "late", "5")]
    [InlineData("other", "a", "2")]
    [InlineData("other", "late", "none")]
    [InlineData("Main", "a", "none")]
    public void TheFirstValueOfAKeyInASectionCounts(string section, string key, string value)
    {
        var reader = new ConfFileReader();
        Assert.Equal("none", reader.GetString(section, key, "none"));
        reader.LoadStr(Text);
        Assert.Equal(value, reader.GetString(section, key, "none"));
        // Each load replaces what was read before, so keys found above give the default again.
        reader.LoadStr("x=1");
        Assert.Equal("none", reader.GetString(section, key, "none"));
    }

    [Fact]
    public void LinesWithoutAPairAreReported()
    {
        using var log = new LogLines();
        new ConfFileReader().LoadStr(Text);
        // Of the line of spaces and the empty line only one is reported.
        Assert.Equal(["conf in bad format: []", "conf in bad format: ", "conf in bad format: no pair"], log.Lines);
    }

    [Fact]
    public void AByteOrderMarkCountsOnlyWhenSomethingFollows()
    {
        using var log = new LogLines();
        var reader = new ConfFileReader();
        reader.Load([.. Encoding.UTF8.Preamble, .. "名=值"u8]);
        Assert.Equal("值", reader.GetString("", "名", ""));
        reader.Load([.. Encoding.UTF8.Preamble]);
        Assert.Single(log.Lines);
    }

    /// <summary>
    /// 2147483648 is one more than an int holds, so only the float reads it; 1e99 is too large for
    /// a float as well.
    /// </summary>
    [Theory]
    [InlineData("-12", -12, -12)]
    [InlineData("2147483648", 7, 2147483648f)]
    [InlineData("12px", 7, 7)]
    [InlineData("", 7, 7)]
    [InlineData("1,000", 7, 7)]
    [InlineData("1.5e2", 7, 150)]
    [InlineData("2.5-", 7, -2.5f)]
    [InlineData("NaN", 7, 7)]
    [InlineData("1e99", 7, 7)]
    public void NumbersThatDoNotReadGiveTheDefault(string text, int whole, float number)
    {
        var reader = new ConfFileReader();
        reader.LoadStr($"n={text}");
        Assert.Equal(whole, reader.GetInt("", "n", 7));
        Assert.Equal(number, reader.GetFloat("", "n", 7));
    }
}
