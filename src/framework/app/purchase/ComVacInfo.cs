namespace ProjectBase.Common.Net;

/// <summary>What the pay service must know to take an order.</summary>
public class ComVacInfo
{
    public int iUserID, iGameID, iAgentID;

    /// <summary>The product's id at the store.</summary>
    public string szCostKey = "";

    /// <summary>The payment channel: 1 is the host's store, 115 to 199 are unsupported here, any other opens a payment page.</summary>
    public int iVacType;
    public int iPlatform;
    public string szVersion = "", szMac = "", szExtendParam = "";
    public int iLanguageType, iCountryID;
}
