/*
 * Reports the wolf game's state to its client, while WolfMachine plays the spins. The entry notice
 * gives the jackpot amounts for each bet and restores a running series; the result notice combines
 * the board of the latest spin with the totals kept in State.
 */
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using Wolf;
using static Wolf.DVNL_GameDefine;
using static Wolf.DVNL_GameDefine.DVNL_JPValue;

namespace Servers.Wolf;

/// <summary>The house-and-wolf game's server. Its scripts are listed in <see cref="WolfScript"/>.</summary>
[Serves(93)]
public sealed class WolfServer(IHouse house) : SlotServer<WolfState>(house, new WolfMachine())
{
    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        var notice = new BaseInfoNoticeDef
        {
            baseInfo = info,
            lBonusMiniInitValue = Amounts(MINI),
            lBonusMinorInitValue = Amounts(MINOR),
            lBonusMajorInitValue = Amounts(MAJOR),
            lBonusGrandInitValue = Amounts(GRAND),
        };
        // The machine clears levels and bonus only at the next paid spin, so after a series they
        // still hold its last values. They are sent only while a series is running.
        if (State.IsInSeries())
        {
            notice.szGridLevel = State.Levels;
            notice.lBonusWin = State.BonusWin;
        }
        return [notice];

        // A jackpot of 10 total bets is 200 unit bets, so at a unit of 50 it shows 10000. The cast
        // makes the product a long.
        long[] Amounts(DVNL_JPValue jackpot) => Array.ConvertAll(info.iBetScopes, unit => (long)unit * WolfOdds.Jackpot(jackpot));
    }

    protected override WireRecord[] ResultNotice(float experience)
    {
        // The board holds one spin only: the next draw overwrites its symbols and clears its
        // prizes and special cells.
        var board = ((WolfMachine)Machine).Board;
        return
        [
            new GameInfoNoticeDef
            {
                szResult = board.Symbols,
                szPosFlags = board.Lines.szPosFlags,
                szPosItems = board.WildMultiples,
                szGridLevel = State.Levels,
                szGridMultiple = Array.ConvertAll(board.Prizes, prize => (float)prize / WolfOdds.Lines),
                // The client takes a major or grand from its table of jackpots.
                szGridMoney = Array.ConvertAll(board.Prizes, prize => prize < WolfOdds.Jackpot(MAJOR) ? prize * Machine.UnitBet : 0),
                szGridSpecial = board.Specials,
                iGameType = State.GameType,
                iFreeTotalRound = State.FreeTotal,
                lFreeTotalWin = State.FreeWin,
                iFreeTimes = State.FreeLeft,
                iScatterNum = board.Lines.iScatterCount,
                fAddExp = experience,
                lAllWin = board.Win,
                lBonusWin = State.BonusWin,
            },
        ];
    }
}
