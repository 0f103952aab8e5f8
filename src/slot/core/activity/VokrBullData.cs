namespace Slot_Base;

/// <summary>News of somebody's big win in the treasure hunt.</summary>
public class VokrBullData
{
    public int iUserId, iShowId;
    public string strName;
    public long lWinMoney;

    /// <summary>-1, -2, -3: one of the three jackpots. Else a place in the ranking of the stage that is the last digit.</summary>
    public int iType;
}
