namespace Engine;

/// <summary>What happens at the end of a clip.</summary>
public enum Wrap
{
    /// <summary>It ends; what it moved stays and is free.</summary>
    Once,
    /// <summary>It starts again.</summary>
    Loop,
    /// <summary>It runs back, then there again, and so on.</summary>
    PingPong,
    /// <summary>It stays on its last picture and holds it.</summary>
    Hold,
}
