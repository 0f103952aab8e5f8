namespace Servers;

/// <summary>A house that saves nothing: for computer players, for a server inside the module, and for tests.</summary>
/// <param name="playerToken">Null accepts any.</param>
public sealed class MemoryHouse(PlayerData player, string? playerToken = null) : IHouse
{
    readonly Lock gate = new();

    public PlayerData Player
    {
        get
        {
            lock (gate)
                return player.Copy();
        }
    }

    public bool IsPlayer(int userId, string token) => userId == player.UserId && (playerToken ?? token) == token;

    public PlayerData? Book(Booking booking)
    {
        lock (gate)
            return player.TryApply(booking) ? player.Copy() : null;
    }
}
