using System.Numerics;
using System.Text.RegularExpressions;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Hall.Tests;

public sealed partial class ScreenTests
{
    static readonly Vector2 tile = new(300, 360);

    static string Packaged => Path.Combine(AppContext.BaseDirectory, "packaged");

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Blank();

    [Fact]
    public void GamesStandInTheOrderOfTheListAndUnlistedOnesLast()
    {
        GameInfo[] listed =
            [new() { iGameID = 89, iOrderNum = 2 }, new() { iGameID = 87, iOrderNum = 1 }, new() { iGameID = 33, iOrderNum = 3 }];
        Assert.Equal([87, 33, 5, 75], GameShelf.Choose([75, 33, 87, 5, 33], listed));
    }

    [Theory]
    [InlineData(1280, 522, 1)]
    [InlineData(1280, 522, 10)]
    [InlineData(720, 894, 7)]
    [InlineData(720, 894, 10)]
    [InlineData(720, 300, 10)]
    [InlineData(200, 200, 3)]
    public void TilesOverlapNeitherEachOtherNorTheEdges(float width, float height, int count)
    {
        var rows = TileRows.In(new Vector2(width, height), count, tile);
        var half = tile * rows.Scale / 2;
        var places = Enumerable.Range(0, count).Select(rows.At).ToArray();
        Assert.InRange(rows.Scale, 0.5f, 1.2f);
        Assert.All(places, at =>
        {
            Assert.InRange(at.X, half.X - width / 2, width / 2 - half.X);
            Assert.InRange(at.Y, half.Y - rows.Height, -half.Y);
            Assert.Single(places, other => Math.Abs(other.X - at.X) < half.X * 2 && Math.Abs(other.Y - at.Y) < half.Y * 2);
        });
    }

    [Theory]
    [InlineData(-1, "Loading failed. [Err A3]", "gameDied\n[Err A3]")]
    [InlineData(0, "", null)]
    [InlineData(1, "", "noMoney")]
    [InlineData(99, "Come to the party!", "Come to the party!")]
    public void WhatTheGameSaidIsTold(int kind, string said, string told)
    {
        GlobeText.ResetText();
        var record = new MobrixBackCocosDataDef { iBackEventType = kind, szBackEventValue = said };
        Assert.Equal(told, ReturnMessage.Of(HandOver.Out(Convert.ToHexString(XConvert.ToByte(record))), 75, 5));
    }

    [Fact]
    public void AGameThatDiedIsNamedWithTheMoneyThatIsLeft()
    {
        App.PackagedFolder = Packaged;
        HallTexts.UseLanguage(1);
        Assert.Equal("Lucky Cards has closed early.\nYour 1,234,567 coins are safe.", ReturnMessage.Of(null, 75, 1_234_567));
        Assert.Equal(("+5,000", "−1,000"), (HallTexts.Change(5000), HallTexts.Change(-1000)));
    }

    /// <summary>A text that a language lacks, or one without the place for its number, is silent until somebody reads it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void EveryLanguageSaysTheSame(int language) => Assert.Equal(Read(1), Read(language));

    static IEnumerable<string> Read(int language) =>
        (from file in Directory.EnumerateFiles(Path.Combine(Sources.Root, "content"), $"*_text_{language}.txt", SearchOption.AllDirectories)
         from line in File.ReadLines(file)
         where line.Contains('=')
         let blanks = Blank().Matches(line).Select(match => match.Value).Order()
         select $"{Path.GetFileName(file)[..^5]} {line.Split('=')[0]} {string.Concat(blanks)}").Order(StringComparer.Ordinal);
}
