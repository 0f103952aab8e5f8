/*
 * Checks how the jackpot frame shortens an amount, and that a wheel of digits ends at the right
 * offset of its strip after being hidden during the roll.
 */
using static Tests.Frames;

namespace PelmaRosk.Tests;

public sealed class JackpotFrameTests : IDisposable
{
    public void Dispose() => Loop.End();

    /// <summary>
    /// The unit is chosen before rounding, so 999,999 becomes 1000K and not 1M.
    /// </summary>
    [Theory]
    [InlineData(99_999, "99,999")]
    [InlineData(100_000, "100K")]
    [InlineData(999_999, "1000K")]
    [InlineData(1_234_567, "1.23M")]
    [InlineData(5_000_000_000, "5B")]
    [InlineData(2_500_000_000_000, "2.5T")]
    public void TheBaseWinIsShortenedAboveFiveDigits(long amount, string shown) => Assert.Equal(shown, YR_TopPanel.ShortAmount(amount));

    [Fact]
    public void AWheelLandsOnItsDigitEvenWhenTheFrameIsHiddenMeanwhile()
    {
        var strip = new SceneObject("Wheel").Add<RawImage>();
        var wheel = strip.Object.Add<YR_FrameLock>();
        wheel.SetRoll(7);
        Play(1.4f);
        Assert.Equal(0.5f, strip.Offset.Y, 0.05f);

        // The wheel is shown for only 1.9 of the 3.6 seconds, yet must rest on its digit.
        strip.Object.Active = false;
        Play(1.7f);
        strip.Object.Active = true;
        Play(0.5f);
        Assert.Equal(0.215f, strip.Offset.Y, 0.001f);
    }
}
