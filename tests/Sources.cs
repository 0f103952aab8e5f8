namespace Tests;

static class Sources
{
    /// <summary>The folder of the whole project, wherever the tests were built.</summary>
    public static readonly string Root = Find();

    static string Find()
    {
        var at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "GameHall.slnx")))
            at = Path.GetDirectoryName(at);
        return at;
    }
}
