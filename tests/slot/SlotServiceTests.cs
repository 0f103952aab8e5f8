/*
 * Checks services around a slot game: the history of big wins, the speed button, the report of a
 * kick-out and the wording of wins. xUnit creates the class anew for each test case, so each
 * starts with its own SlotScene. The history and the games' settings are static, which is why
 * Dispose clears them before it disposes the scene. Speed is observed through Time.Scale, and
 * reports through the lines that reach the log.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic;
using Slot_Base;

namespace Slot.Tests;

public sealed class SlotServiceTests : IDisposable
{
    readonly SlotScene scene = new(0);

    public void Dispose()
    {
        Slot_Base_CocosProfiles.GetInstance().m_dicSubGameData.Clear();
        S_HistoryBigWin.CleanHistoryInfo();
        scene.Dispose();
    }

    [Fact]
    public void TheHistoryKeepsTheTenLatestAndTheTenLargestPastADamagedLine()
    {
        // Reading also chooses whose history is open: the wins added below end up in the file of
        // user 42.
        S_HistoryBigWin.ReadHistoryInfo(42);
        foreach (var win in (long[])[900, 800, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10])
        {
            // Moves the clock on between wins, so that their times follow the order in which they
            // are added.
            Time.Skip(2);
            S_HistoryBigWin.AddHistoryInfo(93, 1, win);
        }
        // The damaged line stands last in the file, and reading must pass over it without losing
        // the entries before it.
        File.AppendAllText(scene.Folder.Path + "History_42.cf", "5D00zz\n");
        // Reading another user empties the lists in memory, so the entries of user 42 checked
        // below can only come from the file.
        S_HistoryBigWin.ReadHistoryInfo(7);
        Assert.Empty(S_HistoryBigWin.m_vcHistoryTopBigWin);
        S_HistoryBigWin.ReadHistoryInfo(42);
        Assert.Equal([10, 9, 8, 7, 6, 5, 4, 3, 2, 1], S_HistoryBigWin.m_vcHistoryNewBigWin.Select(entry => entry.iWinMoney));
        // Of twelve wins, 900 and 800 are too old for the latest ten but lead the largest, where
        // they push out 2 and 1.
        Assert.Equal([900, 800, 10, 9, 8, 7, 6, 5, 4, 3], S_HistoryBigWin.m_vcHistoryTopBigWin.Select(entry => entry.iWinMoney));
    }

    [Fact]
    public void TheSpeedGoesRoundIsRememberedAndNeverReachesABlockedPlayer()
    {
        var game = new Slot_Base_CocosProfiles.SubGameData { m_szLevel = [1, 2, 3, 4], m_szSpeedUI = [1, 2, 4], m_iSpeedUpAllowSwitch = 1 };
        Slot_Base_CocosProfiles.GetInstance().m_dicSubGameData[GlobeData.GetInstance().GetMobrixUserLoginData().iGameID] = game;
        // Sets the scale back to 1 before a new Slot_Base_SpeedUp starts, so any other scale seen
        // afterwards was set by that object.
        Slot_Base_SpeedUp Enter(int playerFlags)
        {
            (Time.Scale, scene.Player.iSpeedUpFlag) = (1, playerFlags);
            var speedUp = new Slot_Base_SpeedUp();
            speedUp.Init();
            return speedUp;
        }

        var first = Enter(1);
        // The query runs only when ToList is called below, and each step changes the level once.
        // The round is 2, 3, 1: as many steps as m_szSpeedUI has entries, so the fourth level
        // isn't reached.
        var seen = Enumerable.Range(0, 5).Select(_ => { first.ChangeToNextLevel(); return (Time.Scale, first.GetSpeedUI()); });
        Assert.Equal([(2, 2), (3, 4), (1, 1), (2, 2), (3, 4)], seen.ToList());
        // A new object takes up level 3, where the first one stopped. A pause lowers the scale to
        // 1 only until it ends.
        var again = Enter(1);
        Assert.Equal(3, Time.Scale);
        again.PauseSpeedUp(true);
        Assert.Equal(1, Time.Scale);
        again.PauseSpeedUp(false);
        Assert.Equal(3, Time.Scale);

        // The remembered level is still 3, but with flag 3 neither the start nor the end of a
        // pause may bring it back.
        var blocked = Enter(3);
        blocked.PauseSpeedUp(true);
        blocked.PauseSpeedUp(false);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData("Operasi tidak sesuai dengan aturan permainan, silakan login ulang!", true)]
    [InlineData("Server penuh", false)]
    public void OnlyAKickOutForSpeedIsReportedWithIt(string reason, bool isReported)
    {
        var lines = new List<string>();
        void Keep(string text, string stack, LogKind kind) => lines.Add(text);
        Log.Written += Keep;
        S_GameLogicMediator.CheckSpeedUpBurryPoint(XConvert.ToByte(new CommonClientResDef { strErrorMsg = reason }));
        // Log.Written is static, so the handler is removed before the assertion, which may throw.
        Log.Written -= Keep;
        Assert.Equal(isReported, lines.Exists(line => line.StartsWith("bury point") && line.Contains("value=504")));
    }

    /// <summary>
    /// The words show ten times the prize: 50 becomes 500, or 0.5K. The last factor is the prize
    /// divided by base and ways, 300 / (50 × 2) = 3, and is left out when it is 1. A single way
    /// that pays just its base gets no total either.
    /// </summary>
    [Theory]
    [InlineData(1, 50, "Wins 0.5K")]
    [InlineData(2, 100, "Wins 0.5K (x2) = 1K")]
    [InlineData(2, 300, "Wins 0.5K (x2) x 3 = 3K")]
    public void AWayIsWordedInCoins(int ways, long prize, string expected)
    {
        var info = new Slot_Base_PlayWinInfo();
        info.CalWayGameWinData(new Slot_Base_PrizeLine { iLineType = 3, iCount = ways, iBasePrize = 50, lPrize = prize }, 0, "icon_{0}");
        Assert.Equal(("3", expected), (info.GetGameStrLeft(true), info.GetGameStrRight()));
    }

    [Theory]
    [InlineData(50, "Wins 0.5K")]
    [InlineData(100, "Wins 0.5K x2  ")]
    public void ALineIsNamedByItsNumber(long prize, string expected)
    {
        var info = new Slot_Base_PlayWinInfo();
        var line = new Slot_Base_PrizeLine { iRuleId = 6, iLineType = 3, iCount = 1, iBasePrize = 50, lPrize = prize };
        info.CalLineGameWinData(line, 0, "icon_{0}");
        Assert.Equal(("Line 7", "3", expected), (info.GetGameStrLeft(true), info.GetGameStrLeft(false), info.GetGameStrRight()));
    }
}
