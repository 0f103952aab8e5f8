namespace Framework;

/// <summary>The messages that the module sends to the hall during a walk, besides the results of its lines.</summary>
public static class WalkCalls
{
    /// <summary>An error or exception in the module's log.</summary>
    public const string Fault = "WalkFault";

    /// <summary>Seconds by which the module's clock has run ahead of the wall clock.</summary>
    public const string Skip = "WalkSkip";

    /// <summary>A soak touched something: the seconds since the soak began, and the path of the object.</summary>
    public const string Touch = "WalkTouch";
}
