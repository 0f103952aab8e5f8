using ProjectBase.Game.SCommon.Logic.VO;
using ProjectBase.Game.SCommon.Msg;

namespace GameLogic.Corvessa;

public class VZ_TableItem : S_TableItem
{
    /// <summary>The third is the count at which the jackpot bar is full.</summary>
    public int[] iBonusStatusGrade = new int[3];

    /// <summary>Seconds between two polls of the news; 0 or less for none.</summary>
    public int iGetStealAttackGapTime;

    /// <summary>By bet index.</summary>
    public long[] iBonusGrandInitValue = new long[S_FactoryMessage.BET_SCOPES_COUNT];
}
