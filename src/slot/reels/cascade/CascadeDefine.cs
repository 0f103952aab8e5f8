namespace Slot_Base;

/// <summary>
/// What the cascade games of six columns and five rows have in common. A cell is numbered column × 5 + row, from the top.
/// </summary>
public class CascadeDefine
{
    public const int Columns = 6, Rows = 5, CellCount = Columns * Rows;

    /// <summary>The plain symbols follow the orb; there is no symbol 1.</summary>
    public const int Scatter = 0, Orb = 2, LastSymbol = 11;

    public const int MainGame = 0, FreeGame = 1;

    /// <summary>The scatters that win free games in a main game, and more of them in a free game.</summary>
    public const int ScattersToTrigger = 4, ScattersToRetrigger = 3;

    // Messages between a scene's parts.
    public const string AllFALLDOWNSTOP = FallingBoard.AllFallDownStop;
    public const string CHECKROUNDWIN = "CheckRoundWin";
    public const string REQNEXTROUND = "ReqNextRound";
    public const string FILLOFFSETSTART = "FillOffsetStart";
    public const string MAINGAMESPINWIN = "MainGameSpinWin";
    public const string ADDSCATTERWIN = "AddScatterWin";

    // These carry the cell that has landed.
    public const string PLAYSCATTERAPPEAR = "PlayScatterAppear";
    public const string PLAYBONUSAPPEAR = "PlayBonusAppear";

    public static bool IsSymbol(int id) => id is Scatter or (>= Orb and <= LastSymbol);

    /// <summary>Whether a board from the wire can be shown.</summary>
    public static bool IsBoard(int[] symbols, int[] multipliers) => symbols.All(IsSymbol) && multipliers.All(multiplier => multiplier >= 0);
}
