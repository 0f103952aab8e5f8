namespace ProjectBase.Common.Global;

/// <summary>The distribution channel (agent) of this app, and its switches.</summary>
public sealed class AgentInfo
{
    public int m_iGameID;
    /// <summary>The section of the server profile that is used; "test" makes this a test build.</summary>
    public string m_strUseSection = "release";
    public int m_iAgentID;
    public int m_iThirdLoginType;
    public string m_strThirdLoginName;
    /// <summary>The id of an external payment agent. With any but 0 the shops in the games stay closed.</summary>
    public int m_iThirdVacID;
    public int m_iIfShowGooglePay;
    public int m_iApkType;
}
