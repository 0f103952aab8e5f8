namespace Giant;

public class KD_GameRule : Slot_Base_GameRule
{
    static KD_GameRule ms_instance;

    /// <summary>The number of scatters in the last result; 0 before the first.</summary>
    public static int ScatterCount => GetInstance().m_prizeResult?.iScatterCount ?? 0;
    public static bool WinsFreeGames => ScatterCount >= ScattersForFreeGames;

    public static new KD_GameRule GetInstance() => ms_instance ??= new();

    public override void Init() => SetLimits(Columns, rows: 6, cells: 30, lines: 100, symbols: 20, longestLine: Columns);
}
