using System.Globalization;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>The lobby's own player. His statistics live for the whole run; the table games keep them up to date.</summary>
public class BLD_PlayerNode : AG_PlayerNode, I_BLD_BackLobby
{
    internal static readonly Dictionary<int, OneUserGameInfoDef> m_mapGameInfo = [];

    BLD_BackLobbyData m_dataBackFromGame;

    /// <summary>The server has sent the statistics.</summary>
    public static bool IsHaveGameInfo { get; set; }

    public override void SyncData(string strSceneName)
    {
        base.SyncData(strSceneName);
        m_dataBackFromGame = (GDUtil.allPlay.GetValueOrDefault(strSceneName) as I_BLD_BackLobby)?.GetBackLobbyData();
    }

    /// <summary>What the table game just left handed back; null when the player came from the host.</summary>
    public BLD_BackLobbyData GetBackLobbyData() => m_dataBackFromGame;

    public static void AddGameInfo(OneUserGameInfoDef gameInfo) => m_mapGameInfo[gameInfo.iGameID] = gameInfo;

    /// <summary>
    /// A game's statistics. Null until the server has sent them; after that, a game without a record has not been played.
    /// </summary>
    public static OneUserGameInfoDef GetGameInfo(int iGameID)
    {
        if (IsHaveGameInfo && !m_mapGameInfo.ContainsKey(iGameID))
            AddGameInfo(new OneUserGameInfoDef { iGameID = iGameID, szMaxWinMoney = "0" });
        return m_mapGameInfo.GetValueOrDefault(iGameID);
    }

    /// <summary>Eight-ball and snooker together.</summary>
    public static OneUserGameInfoDef GetBilliardsGameInfo()
    {
        var sum = new OneUserGameInfoDef { szMaxWinMoney = "0" };
        foreach (var game in new[] { GetGameInfo(BLD_Define.EightBall), GetGameInfo(BLD_Define.Snooker) }.OfType<OneUserGameInfoDef>())
        {
            sum.iAllGameNum += game.iAllGameNum;
            sum.iWinNum += game.iWinNum;
            RaiseLargestWin(sum, LargestWin(game));
        }
        return sum;
    }

    public static void AddGameInfoByGaming(int iGameID, bool bIsWin, long liWinMoney)
    {
        if (GetGameInfo(iGameID) is not { } game)
            return;
        game.iAllGameNum++;
        if (bIsWin)
            game.iWinNum++;
        RaiseLargestWin(game, liWinMoney);
    }

    static long LargestWin(OneUserGameInfoDef game) =>
        long.TryParse(game.szMaxWinMoney, CultureInfo.InvariantCulture, out var win) ? win : 0;

    static void RaiseLargestWin(OneUserGameInfoDef game, long win)
    {
        if (win > 0 && win > LargestWin(game))
            game.szMaxWinMoney = win.ToString(CultureInfo.InvariantCulture);
    }
}
