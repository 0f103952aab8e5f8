using MobrixCommon.Util;
using MobrixCommon.VO;
using Slot_Base;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.Slot_Active_GameMsg;

namespace Servers.Slot;

/// <summary>
/// The treasure hunt inside a slot server: keys for stakes, rounds of chests for keys, and prizes for the ranks of a stage.
/// </summary>
/// <param name="clock">Unix seconds.</param>
public sealed partial class TreasureHunt(IHouse house, Func<long> clock)
{
    const int ActivityType = 1, Running = 1, RankingGroups = 9_999;

    HuntState state = new();
    int activity = VokrActivityId, announcedIssue;

    long Now => clock() + state.ClockShift;
    HuntStage Stage => HuntStage.At(Now);
    ActMsgHeadDef Head => new() { iActivityID = activity, iActivityType = ActivityType, iActivityNumber = Stage.Issue };

    public void OnEnter(Client player, PlayerData account)
    {
        state = HuntState.Of(account);
        Announce(player, account.ActivityKeys);
    }

    /// <summary>Sends the times of a new issue, because the client knows those of one issue only.</summary>
    public void AnnounceNewIssue(Client player)
    {
        if (Stage.Issue != announcedIssue)
            Announce(player);
    }

    /// <summary>Adds to a spin's booking the keys that its stake earns.</summary>
    public Booking WithKeys(Booking spin)
    {
        if (spin.Stake == 0)
            return spin;
        var keys = state.AddStake(spin.Stake) + scriptedKeys;
        scriptedKeys = 0;
        return spin with { ActivityKeys = keys, Kept = state.ToKept() };
    }

    /// <summary>
    /// Sends a paid spin's new keys and the progress towards the next one. This must come before the board, because both are shown when
    /// the reels stop.
    /// </summary>
    public void SendKeys(Client player, Booking spin)
    {
        if (spin.Stake == 0)
            return;
        player.Send(SLOT_ACT_GAME_COIN_NOTICE, new SlotActGameCoinNoticeDef
        {
            msgActHeadInfo = Head,
            iCoinNum = (int)spin.ActivityKeys,
            fDropProgress = state.KeyFill(),
        });
    }

    /// <summary>Pays the ranking prizes of stages that have ended. Returns the board's records, followed by the player's news.</summary>
    public WireRecord[] EnterBoard()
    {
        var news = new List<(int Type, long Win)>();
        foreach (var ended in state.Unpaid.Select(day => new HuntStage(day)).Where(stage => stage.End < Now).ToArray())
            news.Add((ended.Period, state.TakePrize(ended)));
        var prizes = news.Sum(item => item.Win);
        if (state.UntoldJackpot is { } word)
            news.Add((-1 - word, HuntOdds.Jackpots[word]));
        state.UntoldJackpot = null;
        if (news.Count > 0)
            Book(new Booking("hunt ranking") { Win = prizes });

        var account = house.Player;
        news.RemoveAll(item => item.Win == 0);
        return [Board(news.Count), .. news.Select(item => new VokrBullDataNotice
        {
            iUserId = account.UserId,
            iShowId = account.ShowId(),
            szNickName = account.Name,
            iType = item.Type,
            lWinMoney = item.Win,
        })];
    }

    /// <summary>Begins a round, settles the open one, or plays a gear's rounds at once. Null for a request that cannot be met.</summary>
    public WaBaoActGameStartNoticeDef? Open(byte[] message, Random random)
    {
        if (!XConvert.TryToObject(message, out WaBaoActGameStartReqDef request))
            return null;
        var opensAll = request.iPos == Slot_Active_GameSendMsg.OpenAll;
        if (state.OpenRound is { } round)
            return opensAll ? Settle(round) : null;

        var keys = HuntOdds.Gears.ElementAtOrDefault(request.iBetIndex);
        var opensOne = keys == 1 && request.iPos is >= 0 and < VokrSymbols.Chests;
        if (keys == 0 || keys > house.Player.ActivityKeys || !(opensAll || opensOne))
            return null;
        state.Gear = request.iBetIndex;
        state.AddPoints(Stage, keys);
        return opensAll ? PlayMerged(keys, random) : Begin(request.iPos, random);
    }

    WaBaoActGameStartNoticeDef? Begin(int chest, Random random)
    {
        state.OpenRound = NextRound(random);
        state.FirstChest = chest;
        return Book(new Booking("hunt round") { ActivityKeys = -1 }) ? Opened(OpeningOneByOne, state.OpenRound) : null;
    }

    WaBaoActGameStartNoticeDef? Settle(int[] round)
    {
        var haul = new ChestHaul(state.Letters);
        haul.Add(round);
        state.OpenRound = null;
        return Pay(haul, 0, Opened(RoundSettled, round));
    }

    WaBaoActGameStartNoticeDef? PlayMerged(int keys, Random random)
    {
        var haul = new ChestHaul(state.Letters);
        for (var round = 0; round < keys; round++)
            haul.Add(NextRound(random));
        return Pay(haul, keys, Opened(OpenAllSettled, haul.Counts()));
    }

    WaBaoActGameStartNoticeDef? Pay(ChestHaul haul, int keys, WaBaoActGameStartNoticeDef notice)
    {
        notice.lMoneyWin = haul.Coins(propItem);
        if (propItem is { } item && haul.Triples[item] > 0)
        {
            notice.iPropID = SkinProp;
            notice.iPropNum = haul.Triples[item];
        }
        if (Array.FindLastIndex(haul.Words, times => times > 0) is >= 0 and var word)
            state.UntoldJackpot = word;
        var props = notice.iPropNum > 0 ? new Dictionary<int, int> { [notice.iPropID] = notice.iPropNum } : null;
        return Book(new Booking("hunt prizes") { ActivityKeys = -keys, Win = notice.lMoneyWin, Items = props }) ? notice : null;
    }

    bool Book(Booking booking) => house.Book(booking with { Kept = state.ToKept() }) != null;

    WaBaoActGameStartNoticeDef Opened(int boardState, int[] result)
    {
        var notice = new WaBaoActGameStartNoticeDef { msgActHeadInfo = Head, iUserState = boardState };
        result.CopyTo(notice.iResult, 0);
        return notice;
    }

    WaBaoActGameEnterNoticeDef Board(int newsCount) => new()
    {
        msgActHeadInfo = Head,
        iUserState = state.OpenRound == null ? NoRound : OpeningOneByOne,
        // A player with points skips the guide, even if the host's preferences have lost that he saw it.
        iGuideState = state.Points.Count > 0 ? -1 : 0,
        iResultIcon = state.OpenRound ?? new int[VokrSymbols.Chests],
        szResultFlag = Flags(Enumerable.Range(0, VokrSymbols.Chests).Select(chest => state.OpenRound != null && chest == state.FirstChest)),
        szZiMuGetPos = Flags(state.Letters),
        iItemPrizesType = [.. HuntOdds.ItemPrizes.Select((_, item) => item == propItem ? SkinProp : VokrSymbols.Coins)],
        iItemPrizesValue = [.. HuntOdds.ItemPrizes.Select((coins, item) => item == propItem ? 1 : coins)],
        iJPRule = [.. Enumerable.Range(VokrSymbols.FirstLetter, VokrSymbols.Letters)],
        iJPPrizes = HuntOdds.Jackpots,
        iRankNo = GroupIn(Stage),
        iBullSize = newsCount,
    };

    /// <param name="keys">New keys, which the client adds to those it has.</param>
    /// <param name="delay">Seconds to add to the stages' times.</param>
    void Announce(Client player, long keys = 0, long delay = 0)
    {
        announcedIssue = Stage.Issue;
        var stages = Stage.OfSameIssue();
        var info = new ActBaseInfoNoticeDef
        {
            iActivityID = activity,
            iActivityType = ActivityType,
            iActivityNumber = announcedIssue,
            iActivityRankNo = [.. stages.Select(GroupIn)],
            iActivityPoint = [.. stages.Select(stage => state.Points.GetValueOrDefault(stage.Day))],
            iActivityState = Running,
            llActivityCoin = keys,
            fDropProgress = state.KeyFill(),
            iActBetIndex = state.Gear,
        };
        (info.iStartTime1, info.iEndTime1) = Times(stages[0]);
        (info.iStartTime2, info.iEndTime2) = Times(stages[1]);
        (info.iStartTime3, info.iEndTime3) = Times(stages[2]);
        info.iIconShowTimeBegin = info.iStartTime1;
        info.iIconShowTimeEnd = info.iEndTime3;
        HuntOdds.Gears.CopyTo(info.iActBetMoney, 0);
        player.Send(SLOT_ACT_BASE_INFO_NOTICE, new SlotActBaseInfoNotice { msgActHeadInfo = Head, msgBaseInfo = info });

        (int, int) Times(HuntStage stage) => ((int)(stage.Start - state.ClockShift + delay), (int)(stage.End - state.ClockShift + delay));
    }

    /// <summary>The number of the player's ranking group; 0 for a stage that ended without him.</summary>
    int GroupIn(HuntStage stage) => stage.End < Now && !state.Points.ContainsKey(stage.Day) ? 0 : 1 + stage.Day % RankingGroups;

    static string Flags(IEnumerable<bool> flags) => string.Concat(flags.Select(isSet => isSet ? '1' : '0'));
}
