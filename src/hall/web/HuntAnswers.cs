using MobrixCommon.VO;
using Servers;
using Servers.Slot;
using Slot_Base;

namespace Hall;

/// <summary>The treasure hunt's ranking and bulletin, with made-up rivals.</summary>
static class HuntAnswers
{
    const int NewsCount = 8;

    /// <summary>The ranking of a period; null for a period that names no stage.</summary>
    public static WireRecord[] Ranking(GetSlotActRankReqDef request, PlayerData player, long now)
    {
        if (HuntStage.OfPeriod(request.iPeriod) is not { } stage)
            return null;
        var hunt = HuntState.Of(player);
        var ranking = new HuntRanking(stage, now + hunt.ClockShift, hunt.Points.GetValueOrDefault(stage.Day));
        var wanted = RankRanges(request.strRankIds);
        SlotActRankOneInfoDef[] rows =
        [
            .. from row in ranking.Rows.Take(request.iMaxRankNum).Index()
               let rank = row.Index + 1
               where rank == ranking.OwnRank || wanted.Exists(range => range.First <= rank && rank <= range.Last)
               select Row(rank, row.Item.Rival, row.Item.Points, player),
        ];
        var head = new GetSlotActRankResDef
        {
            iMyRank = ranking.OwnRank,
            strJPScore = $"{ranking.Pool}",
            rankPoolLimit = $"{HuntRanking.PoolLimit}",
            strRankNum = string.Join('|', HuntRanking.Prizes.Select(prize => $"{prize.First},{prize.Last}")),
            strRankAward =
                string.Join('|', HuntRanking.Prizes.Select(prize => $"{(prize.First == 1 ? HuntRanking.ExtraPrize : 0)},{prize.Share}")),
            iPeriod = request.iPeriod,
            iRankSize = rows.Length,
        };
        return [head, .. rows];
    }

    /// <summary>Jackpots of rivals, and the winner of the stage before the running one.</summary>
    public static WireRecord[] Bulletin(PlayerData player, long now)
    {
        now += HuntState.Of(player).ClockShift;
        var before = HuntStage.At(now - HuntStage.Seconds);
        var ranking = new HuntRanking(before, now, 0);
        var news = ranking.Rows.Take(NewsCount).Select((row, place) =>
        {
            var word = place % HuntOdds.Jackpots.Length;
            var (type, win) = place == 0 ? (before.Period, ranking.PrizeOf(1)) : (-1 - word, HuntOdds.Jackpots[word]);
            var (userId, showId, name) = OtherPlayers.Person(row.Rival.Value);
            return new VokrBullDataDef { iUserId = userId, iType = type, lWinMoney = win, strBuff = $"{showId}|{name}" };
        });
        return [new VokrBullDataNoticeDef { iBullSize = NewsCount }, .. news];
    }

    static SlotActRankOneInfoDef Row(int rank, int? rival, long points, PlayerData player)
    {
        var (userId, showId, name) = rival is { } number ? OtherPlayers.Person(number) : (player.UserId, player.ShowId(), player.Name);
        return new SlotActRankOneInfoDef
        {
            iUserID = userId,
            iRankNum = rank,
            iRankPoint = int.CreateSaturating(points),
            strBuff1 = $"{showId}|{name.Replace('|', ' ')}",
        };
    }

    /// <summary>Reads a list of ranks such as "1-100,200", and ignores what is not a number.</summary>
    static List<(int First, int Last)> RankRanges(string text) =>
    [
        .. from item in (text ?? "").Split(',')
           let ends = Array.ConvertAll(item.Split('-'), end => int.TryParse(end, out var rank) ? rank : 0)
           select (ends[0], ends[^1]),
    ];
}
