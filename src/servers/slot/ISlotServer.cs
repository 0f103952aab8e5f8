namespace Servers.Slot;

/// <summary>Lets the long run reach the machine of any slot server.</summary>
public interface ISlotServer
{
    SlotMachine Machine { get; }
    bool HasTreasureHunt { get; }
}
