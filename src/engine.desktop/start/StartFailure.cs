namespace Engine.Desktop;

/// <summary>Why the program cannot start, in words for the user.</summary>
public sealed class StartFailure(string message) : Exception(message);
