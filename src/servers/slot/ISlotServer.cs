namespace Servers.Slot;

/// <summary>Gives the long run access to the machine of any slot server.</summary>
public interface ISlotServer
{
    SlotMachine Machine { get; }
    bool HasTreasureHunt { get; }
}
