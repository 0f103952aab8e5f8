namespace Hall;

/// <summary>How a web server misbehaves, for testing how the module copes.</summary>
public enum FaultMode
{
    None,
    /// <summary>Takes 2 s over each answer, sending a little at a time.</summary>
    Slow,
    /// <summary>Sends four megabytes a second.</summary>
    Narrow,
    /// <summary>Breaks off in the middle of each answer.</summary>
    Cut,
    /// <summary>Answers everything with somebody's login page and status 200.</summary>
    Lying,
    /// <summary>Takes the request and never answers.</summary>
    Silent,
    /// <summary>Turns every client away.</summary>
    Dead,
}
