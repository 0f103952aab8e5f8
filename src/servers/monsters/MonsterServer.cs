using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;

namespace Servers.Monsters;

/// <summary>The monster battle's server. Its scripts are listed in <see cref="MonsterScript"/>.</summary>
[Serves(81)]
public sealed class MonsterServer(IHouse house) : SlotServer<MonsterState>(house, new MonsterMachine())
{
    MonsterMachine Game => (MonsterMachine)Machine;

    /// <summary>This game's client does not count the free game that is under way among those left.</summary>
    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        info.iFreeTimes = State.FreeLeft;
        return [Game.Dealer.EntryNotice(info)];
    }

    protected override WireRecord[] ResultNotice(float experience) =>
        [Game.Dealer.BoardNotice((State.FreeLeft, State.FreeTotal, State.FreeWin), experience)];
}
