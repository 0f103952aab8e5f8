/*
 * Holds the game's one rule object, made when GetInstance is first called and reused afterwards.
 */
namespace Wolf;

public class DVNL_GameRule : Slot_Base_GameRule
{
    static DVNL_GameRule ms_instance;

    public static new DVNL_GameRule GetInstance() => ms_instance ??= new();

    public override void Init() => SetLimits(Columns, Rows, CellCount, lines: 243, symbols: 15, longestLine: Columns);
}
