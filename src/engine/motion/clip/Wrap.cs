namespace Engine;

/// <summary>What happens at the end of a clip.</summary>
public enum Wrap
{
    /// <summary>It ends; the last pose stays, but is no longer written.</summary>
    Once,
    /// <summary>It starts again.</summary>
    Loop,
    /// <summary>It runs back, then there again, and so on.</summary>
    PingPong,
    /// <summary>It keeps writing its last pose.</summary>
    Hold,
}
