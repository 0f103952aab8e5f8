/*
 * Feeds the island game's command with server messages and inside messages and checks what becomes
 * of the player's money, hammers, bet and island. Receive plays the server by packing records into
 * one message, and HandleInsideMsg stands for the signals of the reels and scenes. Many results
 * are credited only with such a signal, so the tests send both in turn. Files go to a temporary
 * directory that Dispose deletes.
 */
using GameLogic.Corvessa;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.VZ_FactoryMessage;
using Status = S_GameDefine.S_GameStatus;

namespace Island.Tests;

public sealed class CommandTests : IDisposable
{
    readonly DirectoryInfo cache = Directory.CreateTempSubdirectory();
    readonly VZ_GameLogicCommand command;
    readonly VZ_PlayerNode player;
    readonly VZ_GlobalParams globals;

    public CommandTests()
    {
        // The path is set before the game data is created, so that saved files land in the
        // temporary directory.
        Tools.SetSDResPath(cache.FullName + "/");
        GDUtil.init<VZ_PlayerNode, VZ_TableItem, VZ_GlobalParams>();
        player = GDUtil.MyPlay<VZ_PlayerNode>();
        globals = GDUtil.GlobalParams<VZ_GlobalParams>();
        command = new SceneObject("Command").Add<VZ_GameLogicCommand>();
        (player.iUnitBet, player.iBetNum, player.iLineNum, player.iBetIndex, player.iMaxBetIndex) = (50, 1, 10, 2, 2);
        (player.tableItem.iBetScopes, player.tableItem.iBetPerReel) = ([10, 20, 50], [1, 1, 1]);
        // The bet is 50 * 1 * 10 = 500, so the money covers two spins.
        player.iMoney = 1000;
    }

    public void Dispose()
    {
        Loop.End();
        cache.Delete(true);
    }

    [Theory]
    [InlineData(Sack, 0, Status.Idle)]
    [InlineData(Star, 0, Status.Stopping)]
    [InlineData(Coin, 70, Status.Stopping)]
    public void AWinIsCreditedWhenTheReelsStopAndAFeatureHoldsTheMachine(int symbol, long win, Status after)
    {
        var result = new GameInfoNoticeDef { lAllWin = win };
        Array.Fill(result.iResult, symbol, 0, Cells);
        Receive(GAME_INFO_NOTICE_MSG, result);
        // The result alone changes no money. The win is added when the reels have stopped.
        Assert.Equal(1000, player.iMoney);
        command.HandleInsideMsg("allRollStop", null);
        Assert.Equal((1000 + win, after), (player.iMoney, player.pGameStatus));
    }

    /// <summary>
    /// 499 does not cover a bet of 500, so the unit falls to 20, which costs 200. 99 does not even
    /// cover the lowest bet of 100, so the unit stays and auto spin goes from -1 to 0.
    /// </summary>
    [Theory]
    [InlineData(499, 20, -1)]
    [InlineData(99, 50, 0)]
    public void ABetThatIsTooHighIsLoweredOrEndsAutoSpin(long money, int unit, int autoSpins)
    {
        (player.iMoney, player.iAutoSpinTimes) = (money, -1);
        command.HandleInsideMsg("checkNextDothing", null);
        Assert.Equal((unit, autoSpins), (player.iUnitBet, player.iAutoSpinTimes));
    }

    [Fact]
    public void LootIsCreditedOnce()
    {
        Receive(GAME_STEAL_INFO_NOTICE_MSG,
            new GameStealInfoNoticeDef { msgUserGameInfo = { iUserID = 7 }, iStealHammer = 3, iStealMoney = 40 });
        command.HandleInsideMsg(VZ_GameDefine.STOLECOMPLETE, null);
        // The second signal finds the loot already taken and must add nothing.
        command.HandleInsideMsg(VZ_GameDefine.STOLECOMPLETE, null);
        Assert.Equal((1040, 3), (player.iMoney, player.iHammer));
    }

    [Fact]
    public void TheLootOfARaidThatWasNeverPlayedComesWithTheNextResult()
    {
        Receive(GAME_ATTACK_INFO_NOTICE_MSG, new GameAttackInfoNoticeDef { msgUserGameInfo = { iUserID = 7 }, iAttackAwardMoney = 40 });
        var result = new GameInfoNoticeDef { lAllWin = 5 };
        Array.Fill(result.iResult, Coin, 0, Cells);
        Receive(GAME_INFO_NOTICE_MSG, result);
        // The 40 from the raid are credited at once, while the 5 just won wait as UnshownWin for
        // the reels. The friend's id is cleared, so the raid cannot be paid again.
        Assert.Equal((1040, 5, 0), (player.iMoney, player.UnshownWin, player.iFriendUserID));
    }

    [Fact]
    public void NewsTakesOnlyWhatIsThereAndIsKeptForTheNextVisit()
    {
        player.UnPackGameInfo("2|3,0,0,0,0|0,0,0,0,0");
        player.iHammer = 5;
        Receive(GAME_STEAL_ATTACK_NOTICE_MSG, new GameStealAttackNoticeDef { iNum = 6 },
            News(Steal, 4, 0), News(Steal, 4, 0), News(Attack, 2, 1), News(Attack, 2, 1), News(Attack, 2, 9), News(8, 0, 0));
        // Of 5 hammers the first theft takes 4, and the second cannot be met by the 1 that is
        // left. The repeated attack does no further damage, and the one on place 9 hits nothing.
        Assert.Equal((1, 4, "2|2,0,0,0,0|1,0,0,0,0"), (player.iHammer, player.iLossHammer, player.Island.Pack()));

        File.AppendAllText(Path.Combine(cache.FullName, $"Corvessa/pwen_{player.iUserID}.dat"), "damaged\n");
        globals.ClearGameStealAttackData();
        // The list in memory was just cleared, so what is in it now was read from the file. The
        // damaged line and the news of type 8 are missing, but news that took nothing is kept.
        command.CallBackAuthenResOK();
        Assert.Equal([0, 0, 1, 1, 9], globals.lisGameStealAttackData.Select(news => news.iBuff1));

        static GameStealAttackDataDef News(int type, long first, long second) => new() { iType = type, iBuff0 = first, iBuff1 = second };
    }

    [Fact]
    public void AFetchTimeFromAClockThatWasWrongStopsNoList()
    {
        const int year = 365 * 24 * 3600;
        var now = player.GetServerTime();
        globals.SetLastGetCorvessaFriendTime(player.iUserID, now + year);
        globals.SetLastGetCorvessaRankTime(now + year);
        Receive(BASE_INFO_NOTICE_MSG, new BaseInfoNoticeDef
        {
            baseInfoBase = { iUnitBet = 10, iBetNum = 1, iLineNum = 10 },
            iBonusStatusGrade = [1, 2, 3],
            szGameInfo = "11|5,5,5,5,5|2,2,2,2,2",
        });
        // Times a year ahead must be replaced by the present. If they stayed, the lists would
        // count as fresh until the clock caught up.
        Assert.InRange(globals.GetLastGetCorvessaFriendTime(player.iUserID), now, now + 60);
        Assert.InRange(globals.GetLastGetCorvessaRankTime(), now, now + 60);
    }

    void Receive(int type, params WireRecord[] records)
    {
        // The records follow each other in one message, as with a notice that is followed by its
        // news entries.
        byte[] message = [.. records.SelectMany(XConvert.ToByte)];
        command.HandleNetMsg(type, message, message.Length, "");
    }
}
