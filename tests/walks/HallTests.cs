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
    public void AVisitEndsAsItShould(string walk, string size)
    {
        var output = $"out/walks/{walk}-{size}";
        string[] arguments = ["--offscreen", "--size", size, "--data", output + "/data", "--walk", $"tests/walks/{walk}.walk", "--out", output];
        // Many a machine has a proxy that doesn't know the hall's own servers.
        Assert.Equal("", Programs.Run("hall", arguments, new() { ["http_proxy"] = "http://127.0.0.1:9" }));
    }
}
