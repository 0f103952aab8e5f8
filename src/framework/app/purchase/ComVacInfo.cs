namespace ProjectBase.Common.Net;

/// <summary>What the pay service must know to take an order.</summary>
public class ComVacInfo
{
    public int iUserID, iGameID, iAgentID;

    /// <summary>The product's key at the store.</summary>
    public string szCostKey = "";

    /// <summary>1 the host's store, 115 to 199 not for this client, any other one a pay page.</summary>
    public int iVacType;
    public int iPlatform;
    public string szVersion = "", szMac = "", szExtendParam = "";
    public int iLanguageType, iCountryID;
}
