using ProjectBase.Factory;

namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>The bets that a game offers, as its server sent them: one entry per bet index.</summary>
public class S_TableItem : FactoryTableItem
{
    const int Bets = 30;

    /// <summary>The multiples of the total bet from which a win counts as big, mega and super.</summary>
    public int[] iBigWinGrade = new int[3];
    public int[] iAutoSpinTimes = new int[5];
    public int[] iBetPerReel = new int[Bets];
    public int[] iBetScopes = new int[Bets];

    /// <summary>The level and the VIP grade needed for each bet; 0 for none.</summary>
    public int[] iBetUnLockLevel = new int[Bets];
    public int[] iBetUnLockVip = new int[Bets];

    public int GetBetScopes(int iBetIndex) => iBetIndex >= 0 && iBetIndex < iBetScopes.Length ? iBetScopes[iBetIndex] : 0;
}
