/*
 * Starts the module program with one environment variable that takes away the screen or the fonts,
 * and expects a plain message and exit code 1.
 */
namespace Walks;

public class StartTests
{
    [Theory]
    [InlineData("SDL_VIDEO_DRIVER", "none-such", "No screen could be opened")]
    [InlineData("FONTCONFIG_FILE", "{folder}/no-fonts.conf", "No font was found")]
    public void AMachineThatLacksSomethingIsToldInWords(string variable, string value, string expected)
    {
        // The only font folder named here doesn't exist. The row for the screen ignores this file.
        File.WriteAllText(Path.Combine(AppContext.BaseDirectory, "no-fonts.conf"), "<fontconfig><dir>/none-such</dir></fontconfig>");
        var said = Programs.Run("module", ["--offscreen"], new() { [variable] = value.Replace("{folder}", AppContext.BaseDirectory) });
        Assert.StartsWith("module ended with 1: " + expected, said);
        // Lines of a .NET stack trace begin like this.
        Assert.DoesNotContain("   at ", said);
    }
}
