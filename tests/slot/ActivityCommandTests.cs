/*
 * Drives the Vokr activity through the slot scene with server records and inner messages, then
 * reads the outcome from the player's data and the command's table. The constructor announces the
 * activity with 50 keys and a stake of 10, and the tests build on that state. A round goes from
 * the enter notice through the start notices to the message that ends its display. Further
 * bulletins and the ranking arrive as HTTP answers, packed as a CommonRes, a head and its rows.
 */
using ProjectBase.Common.Net.Msg;
using Slot_Base;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.Slot_Active_GameMsg;

namespace Slot.Tests;

public sealed class ActivityCommandTests : IDisposable
{
    const int Hat = 77;

    readonly SlotScene scene = new(1000);

    /// <summary>
    /// The player's own share of the activity's state; bulletins and rankings are read from the
    /// command's table instead.
    /// </summary>
    VokrPlayerData Hunter => scene.Player.m_vokrData;

    public ActivityCommandTests()
    {
        var info = new ActBaseInfoNoticeDef { iActivityID = VokrActivityId, llActivityCoin = 50, iActBetIndex = 1 };
        info.iStartTime1 = info.iStartTime2 = info.iStartTime3 = int.MaxValue;
        (info.iActBetMoney[0], info.iActBetMoney[1]) = (1, 10);
        scene.Receive(SLOT_ACT_BASE_INFO_NOTICE, new SlotActBaseInfoNotice { msgBaseInfo = info });
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void ARoundTakesItsKeysUsesUpAWordAndKeepsItsPropForTheHost()
    {
        var board = new WaBaoActGameEnterNoticeDef
        {
            szZiMuGetPos = "11110",
            iItemPrizesType = [Hat, 1, 1, 1, 1],
            iItemPrizesValue = [2, 300, 0, 0, 0],
            iJPPrizes = [5000, 0, 0],
            iBullSize = 1000,
        };
        scene.Receive(WABAO_ACT_GAME_ENTER_NOTICE, board, new VokrBullDataNotice { szNickName = "Ayu" });
        Assert.Single(scene.Command.m_table.m_vokrData.m_listBullData);
        Time.Skip(1);
        // With a rank request stamped just now no new one is due; the settled round below must
        // make one due again.
        Hunter.m_listStageData[0].m_fReqRankTime = Time.Real;
        Assert.False(Hunter.NeedReqRank(1));

        int[] chests = [1, 1, 1, 2, 2, 2, 10, 10, 3, 4, 5, 11, .. new int[8]];
        scene.Receive(WABAO_ACT_GAME_START_NOTICE, new WaBaoActGameStartNoticeDef { iUserState = OpeningOneByOne, iResult = chests });
        // The same chests come a second time, now settled. The stake must be taken once over both
        // notices: 50 - 10 = 40 keys.
        scene.Receive(WABAO_ACT_GAME_START_NOTICE,
            new WaBaoActGameStartNoticeDef { iUserState = RoundSettled, iResult = chests, lMoneyWin = 5300 });
        scene.Post(VokrCollectCoin, 5300L);

        Assert.Equal((40, 6300), (Hunter.m_lKeyNum, scene.Player.iMoney));
        Assert.True(Hunter.NeedReqRank(1));
        // The jackpot of 5000 and the 300 coins make up the 5300 won; the 2 are hats and add
        // nothing to the money.
        Assert.Equal([5000, 2, 300], Hunter.m_listRewardData.Select(reward => reward.m_lRewardWin));
        // The four ones of "11110" are used up, while entries 4 and 5 are set by this round.
        Assert.Equal([0, 0, 0, 0, 1, 1], Hunter.m_szOpendJpWord[..6]);
        Assert.Equal((Hat, 2), (scene.Player.m_transToCocosData.m_iPropId, scene.Player.m_transToCocosData.m_iPropNum));
    }

    [Fact]
    public void OnlyBetweenRoundsTheBetFallsToWhatTheKeysAllow()
    {
        Hunter.m_lKeyNum = 19;
        scene.Receive(WABAO_ACT_GAME_ENTER_NOTICE, new WaBaoActGameEnterNoticeDef());
        scene.Receive(WABAO_ACT_GAME_START_NOTICE, new WaBaoActGameStartNoticeDef { iUserState = OpenAllSettled });
        // The round takes 10 of the 19 keys. The 9 left do not cover another such bet, yet it
        // stays at 10 until the settlement has ended.
        Assert.Equal((9, 10), (Hunter.m_lKeyNum, Hunter.m_iBetKeyNum));
        scene.Post(VokrPlaySettlementEnd);
        Assert.Equal(1, Hunter.m_iBetKeyNum);
        scene.Post(VokrChangeBet, 1);
        Assert.Equal(10, Hunter.m_iBetKeyNum);
        scene.Receive(WABAO_ACT_GAME_ENTER_NOTICE, new WaBaoActGameEnterNoticeDef());
        Assert.Equal(1, Hunter.m_iBetKeyNum);
    }

    [Fact]
    public void ThePlayersOwnNewsComeBeforeAllOthers()
    {
        scene.Player.iUserID = 7;
        var others = Enumerable.Range(100, 8).Select(id => new VokrBullDataDef { iUserId = id });
        // The second pass meets the list that the first one filled, so the newer win must also go
        // ahead of the player's older one.
        foreach (var prize in (long[])[11_000, 40_000])
        {
            scene.Receive(WABAO_ACT_GAME_ENTER_NOTICE, new WaBaoActGameEnterNoticeDef { iBullSize = 1 },
                new VokrBullDataNotice { iUserId = 7, lWinMoney = prize });
            scene.Post(HTTP_HANDLE_GET_SLOT_ACT_BULL,
                SlotScene.Bytes([new CommonRes(), new VokrBullDataNoticeDef { iBullSize = 8 }, .. others]));
            Assert.Equal(prize, scene.Command.m_table.m_vokrData.m_listBullData[0].lWinMoney);
        }
    }

    [Fact]
    public void EqualPointsShareAPlaceAndItsReward()
    {
        var head = new GetSlotActRankResDef
        {
            iPeriod = 72,
            iRankSize = 9,
            strJPScore = "1000000",
            strRankNum = "1,2|3,10",
            strRankAward = "5,5000|1,100",
        };
        var rows = ((int[])[90, 80, 80, 70])
            .Select((points, i) => new SlotActRankOneInfoDef { iUserID = i + 1, iRankNum = i + 1, iRankPoint = points });
        scene.Post(HTTP_HANDLE_GET_SLOT_ACT_RANK, SlotScene.Bytes([new CommonRes(), head, .. rows]));
        var ranking = scene.Command.m_table.m_vokrData.m_listTableStageData[1].listRanking;
        // The third row has the points of the second and so shares place 2, and the fourth keeps
        // place 4. The second number of an award counts ten-thousandths of the pool: 5000 of
        // 1,000,000 gives 500,000, and 100 gives 10,000.
        Assert.Equal([(1, 500_000), (2, 500_000), (2, 500_000), (4, 10_000)], ranking.Select(place => (place.m_iRankNum, place.m_lReward)));
    }
}
