namespace MobrixCommon.Net;

/// <summary>What the public resolver answers, of which only the answers are read.</summary>
public sealed class DNSData
{
    public List<DNSDataAnswer> Answer;
}

public sealed class DNSDataAnswer
{
    public string name;
    /// <summary>1 for an address.</summary>
    public int type;
    public string data;
}
