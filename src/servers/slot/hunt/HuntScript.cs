namespace Servers.Slot;

/// <summary>Rounds for script mode: "chests-" and one of these names.</summary>
static class HuntScript
{
    const string Prefix = "chests-";

    static readonly Dictionary<string, int[]> rounds = new()
    {
        ["nothing"] = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 11],
        ["items"] = [5, 1, 7, 1, 5, 2, 1, 16, 5, 3, 12, 4],
        ["crowns"] = [4, 4, 4, 1, 1, 2, 2, 3, 3, 5, 5, 6],
        ["major"] = [6, 1, 7, 4, 8, 2, 9, 4, 4, 3, 5, 10],
        ["super"] = [11, 1, 12, 1, 13, 2, 14, 1, 4, 3, 5, 15],
        ["grand"] = [16, 1, 17, 1, 18, 2, 19, 1, 4, 3, 5, 20],
    };

    public static int[]? Round(string script) =>
        script.StartsWith(Prefix, StringComparison.Ordinal) ? rounds.GetValueOrDefault(script[Prefix.Length..]) : null;
}
