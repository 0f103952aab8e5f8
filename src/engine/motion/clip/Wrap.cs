namespace Engine;

/// <summary>What happens at the end of a clip.</summary>
public enum Wrap
{
    /// <summary>The clip ends. The objects keep the last pose, but other code may change them.</summary>
    Once,
    /// <summary>The clip starts again.</summary>
    Loop,
    /// <summary>The clip runs backwards to its start, then forwards again, and so on.</summary>
    PingPong,
    /// <summary>The clip stays at its end and sets the last pose in every frame.</summary>
    Hold,
}
