/*
 * Checks the panel that celebrates wins and asks for the next spin. Effects replaces the two
 * methods between which CheckPlayBigWin chooses, so a test can read the grade without playing
 * anything, and Celebration only notes that it was closed. The remaining tests let frames pass and
 * look at the time, the messages in posted and boxes, or positions.
 */
using Slot_Base;

namespace Slot.Tests;

public sealed class EffectPanelTests : PanelTest
{
    sealed class Effects : Slot_Base_EffectPanel
    {
        public string Played = "";

        public override void PlayBigWin() => Played += $"grade {m_iBigWinType}";
        public override void CheckPlayBigWinEnd() => Played += "none";
    }

    /// <summary>
    /// A grade is reached when the win is at least that many bets: 1,000 / 100 = 10 gives grade 0,
    /// and 2,499 falls short of 25 bets. The largest long must not overflow in the comparison, and
    /// a bet of 0 gives no grade.
    /// </summary>
    [Theory]
    [InlineData(100, 999, "none")]
    [InlineData(100, 1000, "grade 0")]
    [InlineData(100, 2499, "grade 0")]
    [InlineData(100, 2500, "grade 1")]
    [InlineData(100, long.MaxValue, "grade 2")]
    [InlineData(0, 5000, "none")]
    public void AWinGetsTheHighestGradeThatItReaches(int bet, long win, string expected)
    {
        SetBet(bet);
        Table.iBigWinGrade = [10, 25, 50];
        var effects = Build<Effects>();
        effects.CheckPlayBigWin(win);
        Assert.Equal(expected, effects.Played);
    }

    sealed class Celebration : Slot_Base_Eff_BigWin
    {
        public bool IsClosed;

        public override void PlayNumStopLightEff() { }
        public override void CloseBigWin() => IsClosed = true;
    }

    [Fact]
    public void AtAnySpeedABigWinsAmountStandsForASecondOfThePlayers()
    {
        var effects = Build<Effects>();
        var celebration = new Celebration();
        effects.m_bigWin = celebration;
        Time.Scale = 4;
        effects.PlayBigWinNumEnd(true);
        for (var frame = 0; frame < 70; frame++)
        {
            Loop.Step(1 / 60f);
            effects.CheckNextDo();
            // At 60 frames a second the close must come about one real second in, between frames
            // 57 and 63, although the game runs four times as fast.
            Assert.True(frame < 57 ? !celebration.IsClosed : frame < 63 || celebration.IsClosed);
        }
    }

    /// <summary>The lowest bet is 10.</summary>
    [Theory]
    [InlineData(1, 5, 0, "autoSpin 1")]
    [InlineData(0, 0, 0, "autoSpin -1")]
    [InlineData(0, -2, 100, "autoSpin 0")]
    [InlineData(0, 5, 10, "changeBet 0, autoSpin 0")]
    [InlineData(0, 5, 9, "changeBet 0, autoSpin -1, Line4")]
    public void TheNextSpinIsFreePaidLoweredOrNone(int freeSpins, int autoSpins, long money, string expected)
    {
        (Player.iFreeTimes, Player.iAutoSpinTimes, Player.iMoney) = (freeSpins, autoSpins, money);
        // Plays the game's part: when the panel asks for a lower bet, the bet has already dropped
        // to 10 by the time the money is checked again. With 9 even that is too much, so the run
        // ends with -1 and a notice.
        onPost = _ => SetBet(10);
        Build<Effects>().ReqNextSpin();
        Assert.Equal(expected, string.Join(", ", posted.Select(message => $"{message.Key} {message.Content}").Concat(boxes)));
    }

    [Fact]
    public void ActivityCoinsFlyToWhereTheIconIsNow()
    {
        var effects = Build<Effects>();
        var icon = new SceneObject("Icon", root);
        effects.InitActCoin(icon);
        // Moved after InitActCoin, so a target remembered from that call would send the coin to
        // the wrong place.
        icon.Position = new(300, 200, 100);
        var coin = Build<Slot_Base_Eff_ActCoin>();
        effects.m_listActCoin.Add(coin);
        effects.ControlActCoinFly();
        Play(1.3f);
        Assert.Equal(icon.Position, coin.m_spiActCoin.Object.Position);
    }

    /// <summary>
    /// The roll takes 10 seconds and can be skipped from 3 to 8. A pointer held since second 1
    /// takes effect when the window opens at 3, one pressed at 5 at once, and one pressed at 8.5
    /// not at all. The text ends on the full amount either way.
    /// </summary>
    [Theory]
    [InlineData(1, 3, true)]
    [InlineData(5, 5, true)]
    [InlineData(8.5f, 10, false)]
    public void AHeldPointerSkipsTheRollOnlyInsideItsWindow(float pressedAt, float endsAt, bool isSkipped)
    {
        var effects = Build<Effects>();
        var text = root.Add<Text>();
        var start = Time.Now;
        (float At, bool Skipped) end = default;
        effects.Run(effects.LoopNumber(0, 1_234_567_890_123, 10, text, skipped => end = (Time.Now - start, skipped), 0, 3, 8));
        Play(pressedAt);
        PointerInput.Press(default);
        Play(10);
        Assert.Equal(endsAt, end.At, 0.1f);
        Assert.Equal((isSkipped, "1,234,567,890,123"), (end.Skipped, text.Text));
    }
}
