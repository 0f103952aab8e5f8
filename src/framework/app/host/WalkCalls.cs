namespace Framework;

/// <summary>What the module tells the hall during a walk, beside the answers to its lines.</summary>
public static class WalkCalls
{
    /// <summary>An error or exception in its log.</summary>
    public const string Fault = "WalkFault";

    /// <summary>Seconds by which the module's clock has run ahead of the wall clock.</summary>
    public const string Skip = "WalkSkip";

    /// <summary>A soak pressed something: the seconds since it began, and the object's path.</summary>
    public const string Touch = "WalkTouch";
}
