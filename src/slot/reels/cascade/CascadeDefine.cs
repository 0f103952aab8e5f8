namespace Slot_Base;

/// <summary>
/// The common values of cascade games with six columns and five rows. The index of a cell is column × 5 + row, counted from the top.
/// </summary>
public class CascadeDefine
{
    public const int Columns = 6, Rows = 5, CellCount = Columns * Rows;

    /// <summary>The ids of the symbols. The ordinary ones start after the orb; id 1 is not used.</summary>
    public const int Scatter = 0, Orb = 2, LastSymbol = 11;

    public const int MainGame = 0, FreeGame = 1;

    /// <summary>The number of scatters that starts free games, and the number that adds more during free games.</summary>
    public const int ScattersToTrigger = 4, ScattersToRetrigger = 3;

    // Names of the messages between the parts of a scene.
    public const string AllFALLDOWNSTOP = FallingBoard.AllFallDownStop;
    public const string CHECKROUNDWIN = "CheckRoundWin";
    public const string REQNEXTROUND = "ReqNextRound";
    public const string FILLOFFSETSTART = "FillOffsetStart";
    public const string MAINGAMESPINWIN = "MainGameSpinWin";
    public const string ADDSCATTERWIN = "AddScatterWin";

    // These two messages contain the index of the cell that has landed.
    public const string PLAYSCATTERAPPEAR = "PlayScatterAppear";
    public const string PLAYBONUSAPPEAR = "PlayBonusAppear";

    public static bool IsSymbol(int id) => id is Scatter or (>= Orb and <= LastSymbol);

    /// <summary>Whether a received board has only valid symbols and multipliers.</summary>
    public static bool IsBoard(int[] symbols, int[] multipliers) => symbols.All(IsSymbol) && multipliers.All(multiplier => multiplier >= 0);
}
