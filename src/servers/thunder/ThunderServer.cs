using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using Slot_Base;
using Thunder;

namespace Servers.Thunder;

/// <summary>The thunder game's server. Its scripts are those of all cascade games: see <see cref="CascadeScript"/>.</summary>
[Serves(80)]
public sealed class ThunderServer(IHouse house) : SlotServer<CascadeState>(house, NewMachine())
{
    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        var notice = new BaseInfoNoticeDef { baseInfo = info, iFreeGameMultiple = State.IsInSeries() ? State.FreeMultiple : 0 };
        if (!State.IsSpinOpen())
            return [notice];
        notice.szResult = State.Board.Symbols;
        notice.szPosItems = State.Board.Multipliers;
        notice.iRoundNum = State.Round;
        notice.lRoundWin = State.RoundWin;
        notice.lSpinWin = State.SpinWin;
        notice.iSpinMultiple = State.SpinMultiple;
        notice.iPrizeNoteCount = State.Notes.Count;
        return [notice, .. State.PrizeNotes()];
    }

    protected override WireRecord[] ResultNotice(float experience) =>
    [
        new GameInfoNoticeDef
        {
            iGameType = State.GameType,
            iFreeTotalRound = State.FreeTotal,
            iFreeTimes = State.FreeLeft,
            lFreeTotalWin = State.FreeWin,
            fAddExp = experience,
            szResult = State.Board.Symbols,
            szPosItems = State.Board.Multipliers,
            iRoundNum = State.Round,
            lRoundWin = State.RoundWin,
            lSpinWin = State.SpinWin,
            iSpinMultiple = State.SpinMultiple,
            iFreeGameMultiple = State.FreeMultiple,
            lScatterWin = State.ScatterWin,
        },
    ];

    static CascadeMachine<CascadeState> NewMachine() =>
        new(new BetTable(ThunderOdds.Lines), RuleText.Load<Slot_Base_GameRule>(typeof(ThunderServer)), ThunderOdds.Odds);
}
