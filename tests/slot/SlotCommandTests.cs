/*
 * Posts the messages of the slot game's buttons and server to a test scene and checks bets,
 * automatic spins, balance and link. A spin first takes the bet from the shown money, then a
 * request is sent, then a result brings a win that is held back until it is collected. Because the
 * shown money and the server's can differ in between, several tests stop midway and compare. They
 * share the rule that bet index i costs 100 * (i + 1).
 */
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;
using Slot_Base;
using static S_GameDefine;

namespace Slot.Tests;

public class SlotCommandTests
{
    /// <summary>
    /// The columns are the index before, the step, the money, the highest unlocked index, the index
    /// after and whether the tip shows. Stepping down from 0 leads to 9, which costs 1000; with 550
    /// the bet falls on to index 4, which costs 500. Stepping up to index 3 needs 400, so 399 goes
    /// round to 0.
    /// </summary>
    [Theory]
    [InlineData(9, 1, 5000, -1, 0, false)]  // round the top
    [InlineData(0, -1, 5000, -1, 9, false)] // round the bottom
    [InlineData(0, -1, 550, -1, 4, false)]
    [InlineData(2, 1, 5000, 2, 0, true)]    // locked
    [InlineData(2, 1, 399, -1, 0, false)]   // too dear
    [InlineData(2, 1, 400, 3, 3, false)]    // money equal to the bet is enough
    [InlineData(7, 0, 550, 2, 2, false)]
    [InlineData(7, 0, 0, -1, 0, false)]
    [InlineData(7, -1, 0, -1, 6, false)]    // lowering does not ask the money
    public void BetSteps(int from, int step, long money, int unlocked, int to, bool showsTip)
    {
        using var scene = new SlotScene(money);
        (scene.Player.iBetIndex, scene.Player.iBetUnLockIndex) = (from, unlocked);
        scene.Post(CHANGEBET, step);
        Assert.Equal((to, 100 * (to + 1)), (scene.Player.iBetIndex, scene.Player.m_lTotalBet));
        Assert.Equal(showsTip, scene.Command.Heard.Contains(SHOWBETUNLOCKTIP));
    }

    [Fact]
    public void BetIndexesOutsideTheTablesAreCutToThem()
    {
        // The largest possible money keeps the price from lowering the bet, so that the limit
        // alone decides.
        using var scene = new SlotScene(long.MaxValue);
        scene.Command.SetBaseInfoBase(new BaseInfoBase { iMinBetIndex = -3, iMaxBetIndex = 99 });
        scene.Post(CHANGEBET, 0);
        // The upper limit of 99 is cut to the last valid index, 29.
        Assert.Equal(29, scene.Player.iBetIndex);
    }

    [Fact]
    public void TheGameIsNotAtRestFromThePressOnAlthoughNoResultHasCome()
    {
        using var scene = new SlotScene(250);
        scene.Post(SPIN, 1);
        Assert.False(scene.Player.IsAtRest);
        // A request of None ends the spin, and only then is the game at rest.
        scene.Post(AUTOSPIN, SpinRequest.None);
        Assert.True(scene.Player.IsAtRest);
    }

    [Fact]
    public void AutoSpinsRunUntilTheMoneyIsShort()
    {
        using var scene = new SlotScene(250);
        (long, int, int) State() => (scene.Player.iMoney, scene.Player.iAutoSpinTimes, scene.Player.m_iReqType);
        // The first of the ten spins starts at once: 250 - 100 = 150, with 9 left.
        scene.Post(SPIN, 10);
        Assert.Equal((150, 9, SpinRequest.Paid), State());
        // A free spin changes neither the money nor the number of spins left.
        scene.Post(AUTOSPIN, SpinRequest.Free);
        Assert.Equal((150, 9, SpinRequest.Free), State());
        scene.Post(AUTOSPIN, SpinRequest.Paid);
        scene.Post(AUTOSPIN, SpinRequest.Paid);
        // The first paid request leaves 50. The second cannot pay 100, so it ends the run and
        // clears the spins left.
        Assert.Equal((50, 0, SpinRequest.None), State());
    }

    [Fact]
    public void AnAutoRunThatIsEndedLetsItsSpinGoOn()
    {
        using var scene = new SlotScene(1000);
        scene.Post(SPIN, 10);
        scene.Post(ENDAUTOSPIN);
        // Ending the run clears the remaining spins but not the request under way, whose bet is
        // already paid.
        Assert.Equal((0, SpinRequest.Paid, false), (scene.Player.iAutoSpinTimes, scene.Player.m_iReqType, scene.Player.m_bHandStop));
        Assert.False(scene.Player.IsAtRest);
    }

    /// <summary>
    /// Each case is a list of steps before the player leaves. A bet that was never sent is given
    /// back, a sent one is not: 1000 - 100 = 900. A result of 500 counts even if it was not shown,
    /// giving 1400. A balance of 5000 that arrives before the result still lacks the spin, so 5000
    /// - 100 + 500 = 5400; after the result it is taken as it is.
    /// </summary>
    [Theory]
    [InlineData("spin", 1000)]                       // the request never left
    [InlineData("spin send", 900)]
    [InlineData("spin send result", 1400)]           // the win was not shown yet
    [InlineData("spin send result collect", 1400)]
    [InlineData("spin cut send", 1000)]
    [InlineData("resume collect", 1000)]             // more was won so far than the player still has
    [InlineData("spin send balance result", 5400)]   // a purchase's balance overtakes the result
    [InlineData("spin send result balance collect", 5000)]
    public void LeavingAtAnyMomentHandsBackTheServersBalance(string steps, long expected)
    {
        using var scene = new SlotScene(1000);
        var actions = new Dictionary<string, Action>
        {
            ["spin"] = () => scene.Post(SPIN, 1),
            ["send"] = scene.SendSpin,
            ["cut"] = scene.Server.Close,
            ["result"] = () => scene.Command.Result(500),
            ["resume"] = () => scene.Player.HoldBackWin(3000),
            ["collect"] = () => scene.Player.CollectWin(3000),
            ["balance"] = () => scene.Receive(S_FactoryMessage.GAME_PLAYER_INFO_MSG, new ClientPlayerInfoDef { iMoney = 5000 }),
        };
        foreach (var step in steps.Split(' '))
            actions[step]();
        // Stands for leaving: it must bring the shown money to the server's balance from whatever
        // state the steps left.
        scene.Player.SettleMoney();
        Assert.Equal(expected, scene.Player.iMoney);
    }

    [Fact]
    public void ACascadeAsksForNoFurtherStepOnceThePlayerHasLeft()
    {
        using var scene = new SlotScene(1000);
        scene.Post(SPIN, 1);
        scene.SendSpin();
        scene.Command.Result(500);
        // The second send must be dropped, so the server has received the first request and
        // nothing else.
        scene.Player.LinkLost = true;
        scene.SendSpin();
        Assert.Single(scene.Server.Sent);
    }

    [Fact]
    public void AServerThatAnswersOnlyTheLinkTestsIsReportedOnceAndGetsNoMoreBets()
    {
        using var scene = new SlotScene(1000);
        scene.Post("socketLinkSuccess");
        scene.Post(SPIN, 5);
        scene.SendSpin();
        // Two minutes pass with link tests as the only answers. They must not count as the missing
        // result, and the report must not be repeated while the wait goes on.
        for (var second = 0; second < 120; second++)
        {
            Time.Skip(1);
            scene.Command.UpdateFiftyMs();
            scene.Receive(FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef());
        }
        Assert.Single(scene.Command.Heard, "socketNotLink");
        scene.Post(AUTOSPIN, SpinRequest.Paid);
        // 900 shows that the first bet was taken and the refused one was not.
        Assert.Equal((900, SpinRequest.None), (scene.Player.iMoney, scene.Player.m_iReqType));
    }

    [Fact]
    public void TheSecondSocketQueuesOthersBigWins()
    {
        using var scene = new SlotScene(0);
        var socket = new Slot_Base_GameOtherLogicCommand();
        socket.HandleCommBullNotice(SlotScene.Bytes(new CommBullMsgDef { cOtherType = 2, iUserID = 5 }));
        // The type is right, but the record is cut to 100 bytes and must be ignored, like the one
        // of type 2 before it.
        socket.HandleCommBullNotice(SlotScene.Bytes(new CommBullMsgDef { cOtherType = 3, iUserID = 6 })[..100]);
        var bulletin = new CommBullMsgDef { cOtherType = 3, iUserID = 7, szNickName = "Ayu Dewi", szImgUrl = "http://a" };
        socket.HandleCommBullNotice(SlotScene.Bytes(bulletin));
        // The nickname is shortened at the blank.
        Assert.Equal("Ayu", Assert.Single(scene.Player.m_listCommBullMsg).szNickName);
        Assert.Equal([SHOWBULLPANEL], scene.Command.Heard);
    }
}
