using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>What a table game leaves for the lobby, which acts on it once.</summary>
public class BLD_BackLobbyData
{
    /// <summary>Why the game was left; null when there is nothing to do.</summary>
    public MobrixBackCocosDataDef data;

    /// <summary>For the exception report to the server.</summary>
    public string strExceptionMsg = "", strExInfo = "";
}

/// <summary>A scene's own player who carries a record for the lobby.</summary>
public interface I_BLD_BackLobby
{
    BLD_BackLobbyData GetBackLobbyData();
}
