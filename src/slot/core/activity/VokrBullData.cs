namespace Slot_Base;

/// <summary>News of somebody's big win in the treasure hunt.</summary>
public class VokrBullData
{
    public int iUserId, iShowId;
    public string strName;
    public long lWinMoney;

    /// <summary>
    /// -1, -2 or -3 for one of the three jackpots. Any other value is a prize for a rank, and its last digit is the stage.
    /// </summary>
    public int iType;
}
