/*
 * Adds the battle to the kept slot state and lets it decide whether a spin is open.
 */
using PelmaRosk;
using Servers.Slot;

namespace Servers.Monsters;

public sealed class MonsterState : SlotState
{
    public BattleState Battle = new();

    public override bool IsSpinOpen() => Battle.IsOpen;
    /// <summary>
    /// Saved JSON can set Battle to null despite its initialiser, hence the null check.
    /// </summary>
    public override bool IsValid() => base.IsValid() && Battle?.IsValid() == true;
}
