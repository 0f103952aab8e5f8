namespace Game_Logic.Zestorine;

/// <summary>
/// Limits for a board of five columns. The game has six, so it does not use them: it reads its rules into the base class.
/// </summary>
public class ZQ_GameRule : Slot_Base_GameRule
{
    public override void Init() => SetLimits(columns: 5, rows: 6, cells: 30, lines: 10, symbols: 30, longestLine: 30);
}
