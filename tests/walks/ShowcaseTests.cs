/*
 * Plays the walk of each developer scene in the module program, at several screen sizes. Each run
 * has an output folder named after scene and size, so runs of one scene don't overwrite each
 * other.
 */
namespace Walks;

public class ShowcaseTests
{
    [Theory]
    [InlineData("showcase", "1280x720")]
    [InlineData("showcase", "720x1280")]
    [InlineData("showcase", "1560x720")]
    [InlineData("showcase", "720x1560")]
    [InlineData("link", "1280x720")]
    [InlineData("link", "720x1280")]
    [InlineData("uikit", "1280x720")]
    [InlineData("uikit", "1440x720")]
    [InlineData("uikit", "960x720")]
    [InlineData("uikit", "720x1280")]
    public void ASceneForDevelopersAnswersOnEveryScreen(string scene, string size) =>
        Assert.Equal("", Programs.Run("module", "--scene", scene, "--offscreen", "--size", size, "--walk", $"tests/walks/{scene}.walk", "--out", $"out/walks/{scene}-{size}"));

    [Fact]
    public void PacksThatOneStartFetchedAreThereForTheNext()
    {
        // Called directly and not as a row of the theory, because the second start needs what this
        // one fetched. If it fails, the second is not tried.
        ASceneForDevelopersAnswersOnEveryScreen("parcel", "720x1280");
        Assert.Equal("", Programs.Run("module", "--scene", "parcel", "--offscreen", "--walk", "tests/walks/parcel-again.walk"));
    }
}
