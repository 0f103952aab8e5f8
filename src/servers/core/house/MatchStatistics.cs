namespace Servers;

/// <summary>The names under which the house counts the matches of a table game.</summary>
public static class MatchStatistics
{
    public static string Games(int game) => $"{game}.games";

    public static string Wins(int game) => $"{game}.wins";

    public static string LargestWin(int game) => $"{game}.largestWin";

    public static string BestBreak(int game) => $"{game}.bestBreak";
}
