/*
 * Talks to the server component inside the scene as a client would, with requests and answers as
 * bytes. Ask hands a request to HandleNetMsg, and Answer takes the oldest entry from the queue
 * given to RegisterQueueData. No frame is run in between, so the answers must be there when
 * HandleNetMsg returns, and they must be taken in the order sent.
 */
using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers.Monsters;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk.Tests;

public sealed class LocalServerTests : IDisposable
{
    public void Dispose() => Loop.End();

    [Fact]
    public void ItLetsThePlayerInAndServesAFixedBoardAsOftenAsAsked()
    {
        var server = new SceneObject("Scene").Add<YR_GameLogic>();
        var answers = new ConcurrentQueue<Decompression>();
        server.RegisterQueueData(answers, new(), new());
        server.Dealer = new BattleDealer(MonsterMachine.Odds);

        Ask(FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef { iUserID = 7 });
        // Entering gives two answers, first the login result and then the state of the game.
        Assert.Equal(7, Answer<AuthenResDef>().iUserID);
        Assert.True(NoticeChecks.IsPlayable(Answer<BaseInfoNoticeDef>()));

        (server.bRandResult, server.iR, server.iResultIndex) = (false, 2, 2);
        Ask(GAME_START_REQ_MSG, new GameStartReqDef { iUnitBet = 1, iBetNum = 1, iLineNum = 10_000 });
        var board = Answer<GameInfoNoticeDef>();
        Assert.Equal([4, 4, 4, 4, 4, 4, 3, 4, 5, 6, 0, 5], board.iResults[..12]);
        Assert.True(board.lTotalWin > 0 && board.iMonsterHps[0] < MonsterMachine.Odds.MonsterHps[0]);

        Ask(GAME_FILL_ITEM_REQ_MSG, new GameFillItemReqDef());
        Assert.Equal(board.iResults, Answer<GameFillItemNoticeDef>().iResult);
        // With iR at 2, the start and the fill request both got the fixed board, and random
        // results are on again.
        Assert.True(server.bRandResult);

        void Ask(int type, WireRecord request) => server.HandleNetMsg(type, XConvert.ToByte(request), 0);

        T Answer<T>() where T : WireRecord, new()
        {
            Assert.True(answers.TryDequeue(out var answer));
            return XConvert.ToObject<T>(answer.pMsg);
        }
    }
}
