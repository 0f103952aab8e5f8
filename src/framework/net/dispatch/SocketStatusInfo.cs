namespace MobrixCommon.Net.Interface;

/// <summary>One connection event. It reaches the game as an inside message under its own name.</summary>
public sealed class SocketStatusInfo
{
    public const string LinkSuccess = "socketLinkSuccess";
    public const string NotLink = "socketNotLink";
    public const string Closed = "socketClose";
    public const string Error = "socketError";
    public const string Proxy = "socketProxy";
    public const string Normal = "socketNormal";
    public const string ProxyNotLink = "socketProxyNotLink";

    public string m_strMsgType;

    /// <summary>The event's text, or a <see cref="SocketDetailInfo"/> when a connection failed or closed.</summary>
    public object m_content;

    public SocketStatusInfo() { }

    public SocketStatusInfo(string name, object content)
    {
        m_strMsgType = name;
        m_content = content;
    }
}
