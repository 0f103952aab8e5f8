/*
 * Fits the shared cascade slot to one game: it supplies the bet lines, rule text and odds, and
 * copies the machine's state into this game's own entry and result records.
 */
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
        var notice = State.ToEntryNotice<BaseInfoNoticeDef>(info);
        // Only a spin that is still open adds its win and multiplier; otherwise the notice goes
        // out as ToEntryNotice filled it.
        if (!State.IsSpinOpen())
            return [notice];
        notice.lSpinWin = State.SpinWin;
        notice.iSpinMultiple = State.SpinMultiple;
        return [notice];
    }

    protected override WireRecord[] ResultNotice(float experience)
    {
        var notice = State.ToBoardNotice<GameInfoNoticeDef>(experience);
        notice.lSpinWin = State.SpinWin;
        notice.iSpinMultiple = State.SpinMultiple;
        notice.lScatterWin = State.ScatterWin;
        return [notice];
    }

    /// <summary>
    /// Runs among the base constructor's arguments, before the instance exists, so it must stay
    /// static.
    /// </summary>
    static CascadeMachine<CascadeState> NewMachine() =>
        new(new BetTable(CandyOdds.Lines), RuleText.Load<Slot_Base_GameRule>(typeof(CandyServer)), CandyOdds.Odds);
}
