namespace Walks;

/// <summary>
/// One run of a file in tests/walks/GAME. A walk is played once in the hall, or once for each line "# run: ARGUMENTS" in it,
/// such as "# run: --size 720x1280" or "# run: --scene showcase". "# run: apart" leaves it to a person or to a test of its own.
/// </summary>
static class WalkRun
{
    const string Folder = "tests/walks", RunLine = "# run:";

    static readonly Dictionary<string, string> environment = new()
    {
        // The machine may have a proxy, which would not find the hall's own servers.
        ["http_proxy"] = "http://127.0.0.1:9",
        // A walk's processes live for seconds: optimising code that is only warm costs more than it saves. The count is hexadecimal.
        ["DOTNET_TieredPGO"] = "0",
        ["DOTNET_TC_CallCountThreshold"] = "2000",
    };

    /// <summary>Each as "GAME/NAME ARGUMENTS".</summary>
    public static IEnumerable<string> FindAll() =>
        from folder in Directory.GetDirectories(Path.Combine(Sources.Root, Folder)).Order(StringComparer.Ordinal)
        from file in Directory.GetFiles(folder, "*.walk").Order(StringComparer.Ordinal)
        from arguments in File.ReadLines(file).Where(line => line.StartsWith(RunLine)).Select(line => line[RunLine.Length..].Trim())
            .DefaultIfEmpty("")
        where !arguments.StartsWith("apart")
        select $"{Path.GetFileName(folder)}/{Path.GetFileNameWithoutExtension(file)} {arguments}".Trim();

    /// <summary>What went wrong, or nothing.</summary>
    public static string Play(string run)
    {
        var words = run.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var values = words.Where(word => !word.StartsWith("--") && !words[0].EndsWith("/" + word));
        return Play($"{Folder}/{words[0]}.walk", string.Join('-', values), words[1..]);
    }

    /// <param name="name">The name of the output folder in out/walks.</param>
    public static string Play(string file, string name, params string[] arguments)
    {
        var program = arguments.Contains("--scene") ? "module" : "hall";
        return Programs.Run(program, ["--offscreen", "--walk", file, "--out", $"out/walks/{name}", .. arguments], environment);
    }
}
