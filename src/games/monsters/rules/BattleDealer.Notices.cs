/*
 * Turns the battle's state into the two notices for the client. EntryNotice needs only State and
 * can describe a battle before any board was played. BoardNotice also reads what the last Play
 * left in the dealer's fields, such as deadBefore and addedBase, so it belongs after that Play and
 * before the next one.
 */
using ProjectBase.Game.SCommon.Msg;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>The battle as the client is told it.</summary>
public sealed partial class BattleDealer
{
    /// <summary>Seconds of peace after which a boss taunts the player.</summary>
    const int TauntSeconds = 12;

    /// <summary>
    /// The notice holds the state's own Hps and, in an open spin, Harms arrays, so a later Play
    /// changes them there too.
    /// </summary>
    public BaseInfoNoticeDef EntryNotice(BaseInfoBase info)
    {
        // After a jackpot, and in a new state, the hit points are 0. This refills them and clears
        // the jackpot's base and multiplier before they are read below.
        BringNextGroup();
        var state = State;
        var notice = new BaseInfoNoticeDef
        {
            baseInfoBase = info,
            iResults = [.. state.Board.Select(symbol => state.IsOpen ? symbol : EmptyCell)],
            iFill = state.IsOpen ? Refill : NewSpin,
            lBonusMul = state.JackpotMultiplier,
            lBonusBaseValue = state.JackpotBase,
            iMaxMagnificationValue = odds.HighestMultiplier,
            iMonstersIndex = state.Group,
            iMaxMonsterHps = odds.MonsterHps,
            iMonsterHps = state.Hps,
            iFreeFillItems = state.StruckCells(),
            iLittleMonsterIndex = PairInFront(state.CountDead()),
            iSpecialJudgeCount = odds.Fight.Patterns.Length / Columns,
            iFreeLinkMuls = [.. Enumerable.Range(1, LinkSteps)],
            iSkillHarm = odds.Fight.SkillHarm,
            iClientMonsterVoiIdleTime = TauntSeconds,
            iHeroAtteckCount = odds.Fight.HeroSize,
            iHeroAtteckLinkCount = odds.Fight.HeroLink,
            iFreeBoxState = odds.BoxStages,
            iFreeMul = info.iFreeTotalRound > 0 ? state.FreeMultiplier : 0,
        };
        odds.Fight.Patterns.CopyTo(notice.iSpecialJudge, 0);
        // A closed spin keeps its wins and link count in the state until the next one begins, so
        // they are reported only while it is open.
        if (state.IsOpen)
        {
            notice.lAllWin = state.SpinWin;
            notice.lTotalWin = state.BoardWin;
            notice.iLinkNum = state.Link;
            notice.iMonsterHarms = state.Harms;
        }
        return notice;
    }

    /// <summary>The notice about the board that was just played.</summary>
    public GameInfoNoticeDef BoardNotice((int Left, int Total, long Win) series, float experience)
    {
        var state = State;
        var notice = new GameInfoNoticeDef
        {
            iResults = [.. state.Board],
            iPosFlags = [.. Enumerable.Range(0, CellCount).Select(cell => Cluster.Holds(state.Clustered, cell) ? 1 : 0)],
            iMonsterHps = [.. state.Hps],
            iMonstersIndex = state.Group,
            iMonsterDefense = Shielded ? ShieldUp : NoShield,
            iGameType = isFree ? SpinRequest.Free : SpinRequest.Paid,
            iFreeTotalRound = series.Total,
            iFreeTotalWin = series.Win,
            iFreeTimes = series.Left,
            fAddExp = experience,
            lAllWin = state.SpinWin,
            lTotalWin = state.BoardWin,
            lBonusBaseValue = addedBase,
            lBonusMul = state.JackpotMultiplier,
            lJPValue = Jackpot,
            iLinkNum = state.Link,
            iFill = isFirstBoard ? NewSpin : Refill,
            iFreeFillItems = state.StruckCells(),
            iCheckWin = state.BoardWin > 0 ? 1 : 0,
            iLittleMonsterIndex = PairInFront(deadBefore),
            iScatterNum = Scatters,
            iFreeMul = state.FreeMultiplier,
        };
        // Fight shields at most one symbol a board, so one entry is enough; without a shield it is
        // NoSymbol.
        notice.iMonsterDefenseId[0] = shieldedSymbol;
        return notice;
    }

    /// <summary>
    /// BoardNotice passes the count from before the strikes: a board that raises the dead from 1 to
    /// 2 still reports pair 0, and the next one reports pair 1.
    /// </summary>
    static int PairInFront(int dead) => dead < 2 ? 0 : 1;
}
