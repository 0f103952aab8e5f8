using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

// Who has stolen from the player or attacked him. Nothing is asked for while he looks at his island.
public partial class VZ_GameLogicCommand
{
    /// <summary>After a pause, the next poll for news comes this many seconds earlier.</summary>
    const int PausedPollCredit = 15;

    long m_iLastCheckTime = UtcSeconds;
    bool m_bReqGetStealAttack = true;

    static long UtcSeconds => Time.Utc.Ticks / TimeSpan.TicksPerSecond;

    public override void UpdateFiftyMs()
    {
        base.UpdateFiftyMs();
        var interval = Table.iGetStealAttackGapTime;
        var now = UtcSeconds;
        if (!m_bLinkSuccess || interval <= 0 || now - m_iLastCheckTime <= interval)
            return;
        m_iLastCheckTime = m_bReqGetStealAttack ? now : now - PausedPollCredit;
        if (m_bReqGetStealAttack)
            VZ_GameSendMsg.SendGameGetStealAttackReq();
    }

    static void HandleGameStealAttackNotice(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out GameStealAttackNoticeDef head) || head.iNum < 1)
            return;
        Player.iLossHammer = 0;
        Player.iLossMoney = 0;
        var offset = head.RecordSize;
        foreach (var news in XConvert.ToList<GameStealAttackDataDef>(pMsg, head.iNum, ref offset))
        {
            if (news.iType == Attack)
                SufferAttack(news);
            else if (news.iType == Steal)
                SufferSteal(news);
        }
        Globals.SaveGameStealAttackData(Player.iUserID);
    }

    static void SufferAttack(GameStealAttackDataDef news)
    {
        if (IslandState.IsBuildingId(news.iBuff1))
            Player.Island.Hit((int)news.iBuff1 - 1);
        Globals.AddGameStealAttackData(news);
        Globals.UpdateGameInfo(news.iUserID, news.szGameInfo);
    }

    /// <summary>Takes the stolen hammers and money away. A thief who claims more than is left gets nothing.</summary>
    static void SufferSteal(GameStealAttackDataDef news)
    {
        Globals.AddGameStealAttackData(news);
        var (hammers, money) = (news.iBuff0, news.iBuff1);
        if (hammers < 0 || money < 0 || hammers > Player.iHammer || money > Player.iBonusGrandValue)
            return;
        Player.iHammer -= (int)hammers;
        Player.iLossHammer += (int)hammers;
        Player.iBonusGrandValue -= money;
        Player.iLossMoney += money;
    }
}
