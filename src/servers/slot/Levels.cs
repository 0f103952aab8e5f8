namespace Servers.Slot;

/// <summary>How much experience a spin brings.</summary>
public static class Levels
{
    /// <summary>The number of paid spins for level 1 at the lowest bet. Level n takes n times as many.</summary>
    const double SpinsForFirstLevel = 30;

    /// <summary>A bet that is four times as high brings twice the experience, but never more than half a level.</summary>
    public static float Gain(PlayerData player, long bet, long lowestBet)
    {
        var spins = SpinsForFirstLevel * Math.Max(1, player.Level());
        return (float)Math.Min(0.5, Math.Sqrt((double)bet / lowestBet) / spins);
    }

    /// <summary>Slightly more than the experience that the player needs for his next level.</summary>
    public static float ToNext(PlayerData player) => player.Level() + 1.01f - player.Experience;
}
