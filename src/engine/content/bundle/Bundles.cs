namespace Engine;

/// <summary>Opens bundles and finds assets in those that are open.</summary>
public static class Bundles
{
    const string LanguageEnding = "_language_";

    internal static readonly List<Bundle> Open = [];

    /// <summary>
    /// The number of the player's language. Pictures with lettering lie in one bundle per language, such as "candy_language_2".
    /// Layouts link to those of all languages, and only this language's are decoded ahead of their use.
    /// </summary>
    public static int? Language { get; set; }

    /// <summary>Opens the bundle at that offset in a file. Null, with an error in the log, when it is missing or damaged.</summary>
    public static Bundle OpenFile(string path, long offset = 0) => ReadFile(path, offset)();

    /// <summary>Reads and parses the file, on any thread. The returned function opens the bundle and must run on the main thread.</summary>
    public static Func<Bundle> ReadFile(string path, long offset = 0)
    {
        try
        {
            var file = BundleFile.Open(path, offset);
            return () => new Bundle(file);
        }
        catch (Exception e)
        {
            return () =>
            {
                Log.Error($"Bundle '{path}' does not open: {e.Message}");
                return null;
            };
        }
    }

    /// <summary>Verifies a bundle without opening it, on any thread. Null when it is intact.</summary>
    public static string ProblemOf(string path, long offset = 0)
    {
        try
        {
            BundleFile.Open(path, offset).Check();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException) { return e.Message; }
    }

    public static void CloseAll(bool dropLoaded = false)
    {
        foreach (var bundle in Open.ToArray())
            bundle.Close(dropLoaded);
    }

    /// <summary>Whether the bundle holds the lettering of another language.</summary>
    internal static bool IsForeign(string bundle) =>
        Language is { } own && bundle.Contains(LanguageEnding) && !bundle.EndsWith($"{LanguageEnding}{own}");

    /// <summary>Finds an asset by its full link: "bundle|asset", or "bundle|atlas|sprite". The bundle opened last wins.</summary>
    internal static object Find(string full)
    {
        var parts = full.Split('|');
        for (var i = Open.Count - 1; i >= 0; i--)
        {
            if (Open[i].Name != parts[0])
                continue;
            var found = Open[i].Load(parts[1]);
            return parts.Length == 2 ? found : ((Atlas)found)?.Find(parts[2]);
        }
        throw new InvalidDataException($"'{parts[0]}' must be open before, for its '{parts[^1]}'");
    }
}
