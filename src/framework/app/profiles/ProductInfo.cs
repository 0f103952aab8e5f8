namespace ProjectBase.Common.Global;

/// <summary>One thing that the shops sell.</summary>
public sealed class ProductInfo
{
    /// <summary>The number of the product's section in the shop file.</summary>
    public int iID;
    /// <summary>The product's id at the store. A product without one is not sold.</summary>
    public string szChargeID;
    public string szPrice;
    public string szShowPrice;
    public string szGetMoney;
    public string szGetMoneyEx;
    public string szGetMoneyExEWallet;
    // The channels through which it can be paid, by number.
    public List<int> vcSMSCZID = [];
    public List<int> vcOtherCZID = [];
    public List<int> vcEWalletCZID = [];
    public string szTeShuLIBaoImgName;
    public int iGetActiCoin;
    public int iShowMsg;
    /// <summary>The kind of product; 1 stands for gems.</summary>
    public int iType;
    public char szAdvertPrice;
    public string szAddVIPExp;
    /// <summary>The lowest app version, times 100, that shows the product.</summary>
    public int iShowMinVersion;

    // Only for limited offers: their picture, and the buttons on it as x, y, width, height.
    public string strSpecialGiftImgName;
    public List<float> lisCloseRect = [];
    public List<float> lisOkRect = [];
    public List<float> lisChangeRect = [];
    /// <summary>With 1, the shop shows how many are left.</summary>
    public int iShowTimesTips;
    public int iLibaoUIType;
    public int iUseNewPayLayer;
    public int iDefaultPayType;
}
