namespace Servers.Table;

/// <summary>How much experience a match brings, and what the person gets for a new level.</summary>
static class MatchExperience
{
    const float MostForWin = 0.25f, MostForLoss = 0.1f;

    /// <summary>
    /// Times the level: the stake from which a match counts in full; a smaller one counts for its share. So each level takes at
    /// least the stakes that it takes at a slot's lowest bet, and lost matches always cost more than the level pays.
    /// </summary>
    const double FullStake = 15_000;

    const int AwardPerLevel = 10_000;

    /// <summary>Never leads past the next level, which begins at its own, higher price.</summary>
    public static float Gain(PlayerData player, int stake, bool hasWon)
    {
        var level = Math.Max(1, player.Level());
        var share = Math.Min(1, stake / (FullStake * level));
        return Math.Min((float)share * (hasWon ? MostForWin : MostForLoss), player.Level() + 1 - player.Experience);
    }

    public static int Award(int level) => level * AwardPerLevel;
}
