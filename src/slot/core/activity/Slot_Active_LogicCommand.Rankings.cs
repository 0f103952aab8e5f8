using MobrixCommon.Util;
using ProjectBase.Common.Net;

namespace Slot_Base;

/// <summary>The treasure hunt's rankings and its bulletin of big wins.</summary>
public partial class Slot_Active_LogicCommand
{
    /// <summary>The shares of the jackpot are given in ten-thousandths.</summary>
    const int WholeJackpot = 10_000;

    public virtual void HandleGetSlotActRank(byte[] pMsg)
    {
        var records = new WebReply(pMsg);
        if (!records.TryNext(out GetSlotActRankResDef reply))
            return;
        var index = reply.iPeriod % 10 - 1;
        if (index is < 0 or >= VokrSymbols.Stages)
            return;
        var stage = Hunt.m_listTableStageData[index];
        var own = HuntPlayer.m_listStageData[index];
        own.m_iRankNoticeEd = 1;
        own.m_iMyRankNum = reply.iMyRank;
        stage.lJPScore = Number(reply.strJPScore);
        stage.lExtraWin = Number(reply.rankPoolLimit);
        stage.listRankingGear = [.. Pairs(reply.strRankNum).Select(places => (int)Math.Max(places.First, places.Second))];
        var awards = Pairs(reply.strRankAward).ToList();
        stage.listRewardGear = [.. awards.Select(award => award.First)];
        stage.listRewardJpGear = [.. awards.Select(award => (long)((Int128)award.Second * stage.lJPScore / WholeJackpot))];

        stage.listRanking.Clear();
        foreach (var row in records.NextUpTo<SlotActRankOneInfoDef>(reply.iRankSize))
        {
            var place = AddPlace(stage, row);
            if (row.iUserID == m_playerNode.iUserID && place.m_lPoint >= own.m_lMyPoint)
            {
                own.m_lMyPoint = place.m_lPoint;
                own.m_iMyRankNum = place.m_iRankNum;
            }
        }
    }

    /// <summary>Adds a player to the ranking. Players with equal points get the same rank.</summary>
    static RankData AddPlace(VokrTableStageData stage, SlotActRankOneInfoDef row)
    {
        var before = stage.listRanking.LastOrDefault();
        var number = before?.m_lPoint == row.iRankPoint ? before.m_iRankNum : row.iRankNum;
        var place = new RankData { m_iUserId = row.iUserID, m_lPoint = row.iRankPoint, m_iRankNum = number };
        place.m_lReward = stage.GetReward(number);
        if (row.strBuff1?.Split('|') is [var showId, var name])
        {
            place.m_iShowId = (int)Number(showId);
            place.m_strName = name;
        }
        stage.listRanking.Add(place);
        return place;
    }

    /// <summary>Mixes the web service's records of big wins with older ones. The player's own, from the game server, stay first.</summary>
    public virtual void HandleGetSlotActBull(byte[] pMsg)
    {
        var records = new WebReply(pMsg);
        if (!records.TryNext(out VokrBullDataNoticeDef reply))
            return;
        var all = Hunt.m_listBullData;
        var own = all.TakeWhile(news => news.iUserId == m_playerNode.iUserID).Count();
        foreach (var row in records.NextUpTo<VokrBullDataDef>(reply.iBullSize))
        {
            var news = new VokrBullData { iUserId = row.iUserId, iType = row.iType, lWinMoney = row.lWinMoney };
            if (row.strBuff?.Split('|') is [var showId, var name, ..])
            {
                news.iShowId = (int)Number(showId);
                news.strName = name;
            }
            all.Insert(Chance.Int(own, all.Count), news);
        }
    }

    /// <summary>
    /// Reads the records of the player's big wins after the board's message. The first time in each hunt, it also requests those of
    /// others from the web service.
    /// </summary>
    void TakeBulletin(byte[] message, WaBaoActGameEnterNoticeDef board)
    {
        var hunt = Hunt;
        var offset = board.RecordSize;
        var news = XConvert.ToList<VokrBullDataNotice>(message, board.iBullSize, ref offset).Select(row => new VokrBullData
        {
            iUserId = row.iUserId,
            iShowId = row.iShowId,
            iType = row.iType,
            lWinMoney = row.lWinMoney,
            strName = row.szNickName,
        }).ToList();
        hunt.m_listBullData.InsertRange(0, news);
        hunt.HasOwnNews |= news.Count > 0;
        if (hunt.GetState() == 0 || hunt.m_iReqBullDataEd != 0)
            return;
        Slot_Active_HttpSendMsg.SendBullDataReq(hunt.GetCurStage());
        hunt.m_iReqBullDataEd = 1;
    }

    static long Number(string text) => long.TryParse(text, out var number) ? number : 0;

    /// <summary>Reads pairs of numbers such as "1,10|11,100". Missing numbers are 0.</summary>
    static IEnumerable<(long First, long Second)> Pairs(string text) =>
        from item in (text ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries)
        let numbers = item.Split(',')
        select (Number(numbers[0]), Number(numbers.ElementAtOrDefault(1)));
}
