using GameLogic.Corvessa;

namespace Island.Tests;

/// <summary>The islands' prices as they are read, and who is offered as another victim.</summary>
public sealed class WorldTests
{
    const string Built = "1|0,2,0,0,0|0,0,0,0,0", Bare = "1|0,0,0,0,0|0,0,0,0,0";

    [Fact]
    public void WhatAnIslandsTextLeavesOutIsZero()
    {
        var map = VZ_MapProfiles.Read(4, "[BUILD_1]\nFORGING_USE_HAMMER=10,20,30\nFORGING_COMPLETE_AWARD_MONEY=5000000000\n");

        Assert.Equal([10, 20, 30, 0, 0], map.pBuildInfo[0].iForgingUseHammer);
        Assert.Equal(5_000_000_000, map.pBuildInfo[0].iForgingCompleteAwardMoney);
        Assert.Equal([0, 0, 0, 0, 0], map.pBuildInfo[2].iFixUseHammer);
    }

    // Each letter stands for a player. A capital letter is one whose record shows buildings.
    [Theory]
    [InlineData("AabCB", "ACB")]
    [InlineData("cAdeBf", "ABcde")]
    [InlineData("aabb", "ab")]
    [InlineData("gABCDEF", "ABCDEF")]
    public void RevengesListEachRaiderOnceThoseWithBuildingsFirst(string news, string listed)
    {
        var records = news.Select(letter => new GameStealAttackDataDef
        {
            iUserID = char.ToUpperInvariant(letter),
            szNickName = $"{letter}",
            szGameInfo = char.IsUpper(letter) ? Built : Bare,
        });

        Assert.Equal(listed, string.Concat(VZ_TargetPanel.Revenges(records).Select(record => record.szNickName)));
    }
}
