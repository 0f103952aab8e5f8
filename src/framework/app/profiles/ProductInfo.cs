namespace ProjectBase.Common.Global;

/// <summary>One thing that the shops sell.</summary>
public sealed class ProductInfo
{
    /// <summary>The number of its section in the shop file.</summary>
    public int iID;
    /// <summary>Its name at the store; without one it is not sold.</summary>
    public string szChargeID;
    public string szPrice;
    public string szShowPrice;
    public string szGetMoney;
    public string szGetMoneyEx;
    public string szGetMoneyExEWallet;
    // The ways to pay for it, by the channels' numbers.
    public List<int> vcSMSCZID = [];
    public List<int> vcOtherCZID = [];
    public List<int> vcEWalletCZID = [];
    public string szTeShuLIBaoImgName;
    public int iGetActiCoin;
    public int iShowMsg;
    /// <summary>1 for gems.</summary>
    public int iType;
    public char szAdvertPrice;
    public string szAddVIPExp;
    /// <summary>App version times 100 from which it is shown.</summary>
    public int iShowMinVersion;

    // Limited offers only: their picture and, as x, y, width, height, the buttons on it.
    public string strSpecialGiftImgName;
    public List<float> lisCloseRect = [];
    public List<float> lisOkRect = [];
    public List<float> lisChangeRect = [];
    /// <summary>1 shows how many are left.</summary>
    public int iShowTimesTips;
    public int iLibaoUIType;
    public int iUseNewPayLayer;
    public int iDefaultPayType;
}
