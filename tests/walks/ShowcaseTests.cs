namespace Walks;

public class ShowcaseTests
{
    static ShowcaseTests() => Assert.Equal("", Programs.Run("packer", "pack", "--with", "tests/showcase/content"));

    [Theory]
    [InlineData("1280x720")]
    [InlineData("720x1280")]
    [InlineData("1560x720")]
    [InlineData("720x1560")]
    public void The_showcase_answers_on_every_screen(string size) =>
        Assert.Equal("", Programs.Run("module", "--scene", "showcase", "--offscreen", "--size", size, "--walk", "tests/walks/showcase.walk", "--out", $"out/walks/showcase-{size}"));
}
