namespace Tests;

static class Sources
{
    /// <summary>The folder of the whole project, wherever the tests were built.</summary>
    public static readonly string Root = Find();

    /// <summary>Whether the game's tests run: "./check GAME" leaves out all other games.</summary>
    public static bool IsChecked(string game) =>
        Environment.GetEnvironmentVariable("CHECK_GAME") is not { Length: > 0 } only || only == game;

    static string Find()
    {
        var at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "GameHall.slnx")))
            at = Path.GetDirectoryName(at);
        return at;
    }
}
