namespace ProjectBase.Common.Global;

/// <summary>What the hall's version check said.</summary>
public sealed class CheckVersionUpdate
{
    public string szNowVersionNum;
    public string szNowVersionNumLast;
    public int iUpdateLev;
    public string strUpdateMsg;
    public string strUpdateUrl;
}
