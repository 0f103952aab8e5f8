/*
 * Connects the shared cascade game to the thunder client: it supplies the lines, chances and rule
 * text, and names the notice types that carry the state.
 */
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
    protected override WireRecord[] EntryNotice(BaseInfoBase info) =>
        [State.ToOrbEntryNotice<BaseInfoNoticeDef>(info), .. State.OpenPrizeNotes()];

    protected override WireRecord[] ResultNotice(float experience) => [State.ToOrbBoardNotice<GameInfoNoticeDef>(experience)];

    /// <summary>
    /// Static because the machine is passed to the base constructor, before this instance can be
    /// used.
    /// </summary>
    static CascadeMachine<CascadeState> NewMachine() =>
        new(new BetTable(ThunderOdds.Lines), RuleText.Load<Slot_Base_GameRule>(typeof(ThunderServer)), ThunderOdds.Odds);
}
