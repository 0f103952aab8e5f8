namespace Walks;

/// <summary>The whole of it: the hall, a game's own process, its server and the services, as a person meets them.</summary>
public class HallTests
{
    [Theory]
    [InlineData("hall", "720x1280")]
    [InlineData("there-and-back", "1280x720")]
    [InlineData("there-and-back", "720x1560")]
    [InlineData("purchase", "1280x720")]
    [InlineData("pulled-plug", "1280x720")]
    [InlineData("errors", "1280x720")]
    public void A_visit_ends_as_it_should(string walk, string size)
    {
        var output = $"out/walks/{walk}-{size}";
        Assert.Equal("", Programs.Run("hall", "--offscreen", "--size", size, "--data", output + "/data", "--walk", $"tests/walks/{walk}.walk", "--out", output));
    }
}
