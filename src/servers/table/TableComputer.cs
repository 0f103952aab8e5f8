using Billiards;
using MobrixCommon.Util;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>
/// A computer player at a table: the server seats him, and he gets ready by himself. A game adds how he plays.
/// He may also begin in the middle of a match, with the resume message in place of the start.
/// </summary>
public abstract class TableComputer : ComputerPlayer
{
    /// <summary>His server seat; -1 until he is told.</summary>
    protected int Seat { get; private set; } = -1;

    /// <summary>The room's stake and times.</summary>
    protected GameInfoResDef Rules { get; private set; } = new();

    /// <summary>Every message, the table's own included.</summary>
    protected abstract void OnGameMessage(int type, byte[] message);

    /// <summary>A game calls it after a result, for a rematch.</summary>
    protected void GetReady() => Send(GAME_READY_REQ_MSG, new GamePlayerReadyReqDef());

    protected sealed override void OnMessage(int type, byte[] message)
    {
        switch (type)
        {
            case GAME_GAMEINFO_RES_MSG when XConvert.TryToObject(message, out GameInfoResDef info):
                Rules = info;
                break;
            case GAME_PLAYER_INFO_MSG when XConvert.TryToObject(message, out ClientPlayerInfoDef player) && player.iUserID == UserId:
                Seat = player.cServerTablePos;
                break;
            case GAME_SITDOWN_RES_MSG:
                GetReady();
                break;
        }
        OnGameMessage(type, message);
    }
}
