using Game_Logic.Zestorine.Msg;
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using Slot_Base;

namespace Servers.Candy;

/// <summary>The candy game's server. Its scripts are those of all cascade games: see <see cref="CascadeScript"/>.</summary>
[Serves(89)]
public sealed class CandyServer(IHouse house) : SlotServer<CascadeState>(house, NewMachine())
{
    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        var notice = new BaseInfoNoticeDef { baseInfo = info };
        if (!State.IsSpinOpen())
            return [notice];
        (notice.szResult, notice.szPosItems) = (State.Board.Symbols, State.Board.Multipliers);
        (notice.iRoundNum, notice.lRoundWin, notice.lSpinWin) = (State.Round, State.RoundWin, State.SpinWin);
        notice.iSpinMultiple = State.SpinMultiple;
        return [notice];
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
            lScatterWin = State.ScatterWin,
        },
    ];

    static CascadeMachine<CascadeState> NewMachine() =>
        new(new BetTable(CandyOdds.Lines), RuleText.Load<Slot_Base_GameRule>(typeof(CandyServer)), CandyOdds.Odds);
}
