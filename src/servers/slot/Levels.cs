namespace Servers.Slot;

/// <summary>How much experience a spin brings.</summary>
public static class Levels
{
    /// <summary>At the lowest bet, level n takes n times as many paid spins.</summary>
    const double SpinsForFirstLevel = 30;

    /// <summary>A bet that is four times as high brings twice the experience, but never more than half a level.</summary>
    public static float Gain(PlayerData player, long bet, long lowestBet)
    {
        var spins = SpinsForFirstLevel * Math.Max(1, player.Level());
        return (float)Math.Min(0.5, Math.Sqrt((double)bet / lowestBet) / spins);
    }

    /// <summary>Just over what the player lacks for his next level.</summary>
    public static float ToNext(PlayerData player) => player.Level() + 1.01f - player.Experience;
}
