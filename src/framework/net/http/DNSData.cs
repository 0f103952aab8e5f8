namespace MobrixCommon.Net;

/// <summary>What the public resolver answers, of which only the answers are read.</summary>
public sealed class DNSData
{
    public List<DNSDataAnswer> Answer;
}

public sealed class DNSDataAnswer
{
    public string name;
    /// <summary>The type of the answer; 1 is an IP address.</summary>
    public int type;
    public string data;
}
