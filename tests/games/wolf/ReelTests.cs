using Slot_Base;
using static Tests.Frames;
using static Wolf.DVNL_GameDefine;

namespace Wolf.Tests;

/// <summary>The line reel and its stop schedule, with this game's measures.</summary>
public sealed class ReelTests : BareGame<DVNL_PlayerNode, DVNL_TableItem, DVNL_GlobalParams>
{
    readonly List<(string What, float When)> heard = [];
    readonly DVNL_MainPanel panel = new SceneObject("Panel").Add<DVNL_MainPanel>();

    public ReelTests()
    {
        for (var column = 0; column < Columns; column++)
        {
            var reel = new SceneObject("Reel", panel.Object).Add<DVNL_Roller>();
            foreach (var y in (int[])[304, 152, 0, -152])
                new SceneObject("Icon", reel.Object) { LocalPosition = new(0, y, 0) }.Add<Image>().Object.Add<DVNL_Icon>();
        }
        panel.InitPanel();
    }

    protected override void Hear(string message, object content) => heard.Add(($"{message}{content}", Time.Now));

    [Theory]
    [InlineData(MainGame, new[] { 0, 1, 2 }, 60, new[] { 0.3f, 0.3f, 0.3f, 0.3f })]
    [InlineData(MainGame, new[] { 0, 1, 2, 9 }, 60, new[] { 0.3f, 0.3f, 0.3f, 0.3f })] // the fourth scatter comes too late
    [InlineData(MainGame, new[] { 0, 1, 2, 8 }, 60, new[] { 0.3f, 0.3f, 2, 2 })]
    [InlineData(FreeGame, new[] { 0, 3 }, 30, new[] { 0.3f, 2, 2, 2 })]
    public void TheReelsRestInTurnAndWaitInANearWin(int gameType, int[] scatters, int framesPerSecond, float[] gaps)
    {
        (player.iGameType, player.m_szResult) = (gameType, Board(scatters));
        player.NoteScatter();
        panel.StartRoll();
        panel.SetAutoStop(LineMainPanel.FirstStop);
        Play(10, framesPerSecond);

        var rests = heard.FindAll(message => message.What.StartsWith(ROLLSTOP));
        Assert.Equal(Enumerable.Range(0, Columns).Select(column => ROLLSTOP + column), rests.Select(rest => rest.What));
        for (var i = 0; i < gaps.Length; i++)
            Assert.Equal(gaps[i], rests[i + 1].When - rests[i].When, 0.17f);
    }

    /// <summary>The distance between reels is 177, and the third one is in the middle.</summary>
    [Fact]
    public void TheNearWinLightStandsOverTheReelThatStillTurns()
    {
        var light = new SceneObject("Light") { Active = false }.Add<DVNL_Eff_NearWin>();
        player.m_szResult = Board([0, 1, 2, 8]);
        player.NoteScatter();
        var places = Enumerable.Range(0, Columns).Select(stopped =>
        {
            light.CheckPlayDelayLight(stopped);
            return light.Object.Active ? light.Object.LocalPosition.X : (float?)null;
        });
        Assert.Equal([null, null, 177, 354, null], places);
    }

    [Fact]
    public void WheneverTheyAreStoppedTheyRestOnTheBoardAndSayWhatLanded()
    {
        for (var steps = 1; steps < 40; steps++)
        {
            player.m_szResult = Board([12]);
            (player.m_szResult[14], player.m_szActCoinPos[4]) = (Wild, 1);
            heard.Clear();
            panel.StartRoll();
            // A stop by hand before the result has come has no effect.
            panel.SetHandStop();
            Play(steps / 60f);
            panel.SetAutoStop(LineMainPanel.FirstStop);
            panel.SetHandStop();
            var stopped = Time.Now;
            Play(1);

            Assert.Equal("attachActCoin4 RollStop0 RollStop1 RollStop2 RollStop3 PlayScatterAppear12 PlayWildAppear14 RollStop4",
                string.Join(' ', heard.Select(message => message.What)));
            // A reel reports its stop one step late.
            Assert.InRange(MathF.Round((heard[^1].When - stopped) * 60) - 1, 16, 24);
            for (var cell = 0; cell < CellCount; cell++)
                Assert.Equal((152 - 152 * (cell % Rows), true),
                    (player.IconOf(cell).Object.LocalPosition.Y, player.IconOf(cell).Object.Active));
        }
    }

    static int[] Board(int[] scatters) => [.. Enumerable.Range(0, CellCount).Select(cell => scatters.Contains(cell) ? Scatter : 5)];
}
