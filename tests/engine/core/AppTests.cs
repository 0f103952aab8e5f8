namespace Engine.Tests;

public class AppTests : EngineTest
{
    [Fact]
    public void ClosingAsksTheGameFirstAndEndsWhenAskedAgain()
    {
        var asked = 0;
        App.Closing += () => asked++;
        App.Closing += () => throw new InvalidOperationException("not now");
        App.Close();
        Assert.Equal((1, false), (asked, App.IsQuitting));
        Assert.Equal(["Exception: InvalidOperationException: not now"], Logged);
        App.StayOpen();
        App.Close();
        Assert.Equal((2, false), (asked, App.IsQuitting));
        App.Close();
        Assert.Equal((2, true), (asked, App.IsQuitting));
    }
}
