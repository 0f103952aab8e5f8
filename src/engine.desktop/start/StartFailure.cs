namespace Engine.Desktop;

/// <summary>Why no window can open, in words for the person at the screen.</summary>
public sealed class StartFailure(string message) : Exception(message);
