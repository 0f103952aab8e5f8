namespace Framework;

/// <summary>What the module tells the hall during a walk, beside the answers to its lines.</summary>
public static class WalkCalls
{
    /// <summary>An error or exception in its log.</summary>
    public const string Fault = "WalkFault";

    /// <summary>Seconds by which its clock has run ahead of the wall's.</summary>
    public const string Skip = "WalkSkip";

    /// <summary>A soak touches something: its seconds so far, and the path.</summary>
    public const string Touch = "WalkTouch";
}
