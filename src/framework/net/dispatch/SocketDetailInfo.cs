namespace MobrixCommon.Net.Interface;

/// <summary>The details of a connection that failed or closed.</summary>
public sealed class SocketDetailInfo
{
    public string errorContent = "";

    /// <summary>The request that failed; 0 for events of a socket.</summary>
    public int reqType;

    /// <summary>The request's error text, "0" where it had none; empty for events of a socket.</summary>
    public string reqHttpStatus = "";
}
