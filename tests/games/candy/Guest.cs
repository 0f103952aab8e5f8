/*
 * Plays the client's part against a CandyServer: the constructor enters the game and keeps the
 * entry notice, Ask sends one request for one board, and Spin queues a script and repeats Ask
 * until the spin is over.
 */
using Game_Logic.Zestorine.Msg;
using Servers;
using Servers.Candy;
using static ProjectBase.Game.SCommon.Msg.SlotGameMessages;

namespace Candy.Tests;

sealed class Guest : ServerVisit<CandyServer>
{
    public const int Unit = 100, Lines = 20, Bet = Unit * Lines;

    public Guest(IHouse house, int seed = 1) : base(new CandyServer(house), house.Player, seed) =>
        Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);

    public BaseInfoNoticeDef Entry { get; }

    /// <summary>Requests a spin and returns its board; null when none is sent.</summary>
    public GameInfoNoticeDef Ask(int gameType, int unit = Unit, int count = 1, int lines = Lines)
    {
        var request = new GameStartReq { iGameType = gameType, iUnitBet = unit, iBetNum = count, iLineNum = lines };
        return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
    }

    /// <summary>Plays a whole spin and returns its last board.</summary>
    public GameInfoNoticeDef Spin(int gameType, string script)
    {
        Script(script);
        var board = Ask(gameType);
        // A round win means that the cascade goes on, and each further board needs its own
        // request.
        while (board.lRoundWin > 0)
            board = Ask(gameType);
        return board;
    }
}
