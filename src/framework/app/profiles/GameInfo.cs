namespace ProjectBase.Common.Global;

/// <summary>A game in the hall's list.</summary>
public sealed class GameInfo
{
    public int iGameID;
    public int iOpenState;
    /// <summary>The message for the player when the game is not open.</summary>
    public string cShowMsg;
    public int iLvLimit;
    public int iOrderNum;
    public string szLuaGameDir;
    public string szLuaGameMain;
    public string szLuaGameSize;
}
