namespace Names;

/// <summary>
/// A name that code asks for, as it stands in a file. An asterisk stands for what is only known when the game runs.
/// For a path below the script's own object, and for a call of its own operation, Script is the script's class.
/// </summary>
public sealed record Asked(string Kind, string Name, string Place, string Script);
