/*
 * Feeds the client's command object with board notices faster than it may show them. ReceiveBoard
 * deals a board and delivers it as bytes, UpdateFiftyMs lets the command take its next step, and
 * Link stands in for the connection and keeps what the client sends. The player's wait count
 * decides whether the next result may be taken.
 */
using Framework.Tests;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Msg;
using Servers.Monsters;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk.Tests;

/// <summary>Our own servers answer each request once, so only a test can make results pile up.</summary>
public sealed class NoticeQueueTests : BareGame<YR_PlayerNode, YR_TableItem, YR_GlobalParams>
{
    sealed class Link : QuietLink
    {
        public readonly List<WireRecord> Sent = [];

        public override int SendMsg(WireRecord obj, int iType)
        {
            Sent.Add(obj);
            return obj.RecordSize;
        }
    }

    readonly Link link = new();
    readonly BattleDealer dealer = new(MonsterMachine.Odds) { Random = new Random(1) };
    /// <summary>
    /// Field initialisers run before the base constructor, so the command is added before the game
    /// data is set up there.
    /// </summary>
    readonly YR_GameLogicCommand command = new SceneObject("Command").Add<YR_GameLogicCommand>();

    public NoticeQueueTests()
    {
        GDUtil.globalParams.SetGameInfo("10.0.0.1", 5000, "10.0.0.2", 6000);
        // Requests find their connection by this key, so the link must be registered under it
        // before a test sends one.
        DispatcherUtil.RegisterDispatcher(GDUtil.globalParams.m_strMainKey, link);
        player.Fight = MonsterMachine.Odds.Fight;
    }

    public override void Dispose()
    {
        // The registrations are static and would otherwise outlive this test.
        DispatcherUtil.DestoryAllDispatcher();
        base.Dispose();
    }

    protected override void Hear(string message, object content) { }

    [Fact]
    public void ResultsThatPileUpAreTakenInOrderAndAHeldRequestFollowsThemOnce()
    {
        player.m_iWaitEliminateCount = 1;
        var first = ReceiveBoard();
        var second = ReceiveBoard();
        YR_GameSendMsg.SendStartGameReq(SpinRequest.Free);
        // While the wait count is 1, the second board stays in the queue and the request is held
        // back.
        command.UpdateFiftyMs();
        Assert.Equal(first, player.m_iResults);

        player.m_iWaitEliminateCount = 0;
        command.UpdateFiftyMs();
        Assert.Equal(second, player.m_iResults);
        Assert.Empty(link.Sent.OfType<GameStartReqDef>());

        command.UpdateFiftyMs();
        ReceiveBoard();
        // The board received after the request has gone out must not send it again.
        Assert.Equal(SpinRequest.Free, Assert.Single(link.Sent.OfType<GameStartReqDef>()).iGameType);
    }

    int[] ReceiveBoard()
    {
        dealer.Play(isFreeGame: false, totalBet: 2000);
        var notice = dealer.BoardNotice(default, experience: 0);
        var bytes = XConvert.ToByte(notice);
        command.HandleNetMsg(GAME_INFO_NOTICE_MSG, bytes, bytes.Length, "");
        return notice.iResults;
    }
}
