/*
 * Couples a fixed seat number with the account that pays and earns there and with the connection
 * that plays it. The table can replace the account and the connection while the number stays, so a
 * match survives a lost link. The two message builders read the state afresh at each call.
 */
using Billiards;

namespace Servers.Table;

/// <summary>A player's place at the table. During a match it stays his while his link is gone.</summary>
sealed class Seat(int number, IHouse house)
{
    public int Number => number;

    /// <summary>His account: profile and money.</summary>
    public IHouse House { get; set; } = house;

    /// <summary>Null while he is away.</summary>
    public Client? Link { get; set; }

    public bool IsReady { get; set; }
    /// <summary>
    /// Counts the turns he let run out in this match: the third loses it, and the end of a match
    /// sets it back to 0.
    /// </summary>
    public int TimeOuts { get; set; }

    public ClientPlayerInfoDef Describe(int game)
    {
        var player = House.Player;
        return new ClientPlayerInfoDef
        {
            iUserID = player.UserId,
            szUserName = player.Name,
            szNickName = player.Name,
            iShowID = player.ShowId(),
            liMoney = player.Money,
            fExpTime = player.Experience,
            iAllNum = (int)player.Statistics.GetValueOrDefault(MatchStatistics.Games(game)),
            iWinNum = (int)player.Statistics.GetValueOrDefault(MatchStatistics.Wins(game)),
            cServerTablePos = (sbyte)number,
            cSexType = (sbyte)player.SexType(),
            cIfReady = (sbyte)(IsReady ? 1 : 0),
            cIfDis = (sbyte)(Link == null ? 1 : 0),
            cVip = (sbyte)player.VipLevel,
            liBuff_1 = TimeOuts,
        };
    }

    public PlayerLeaveTableNoticeDef Notice(int leaveState) =>
        new() { iLeaveState = leaveState, iUserID = House.Player.UserId, cTableNumExtra = (sbyte)number };
}
