namespace Servers.Table;

/// <summary>How much experience a match brings, and what the person gets for a new level.</summary>
static class MatchExperience
{
    const float MostForWin = 0.25f, MostForLoss = 0.1f;

    /// <summary>
    /// The stake that brings the full experience at level 1; at level n it is n times as high. A smaller stake brings its share. So each
    /// level takes at least as much in stakes as at a slot's lowest bet, and lost matches always cost more than the award.
    /// </summary>
    const double FullStake = 15_000;

    const int AwardPerLevel = 10_000;

    /// <summary>The experience for a match. It ends at the next level at the latest, since that has a higher price.</summary>
    public static float Gain(PlayerData player, int stake, bool hasWon)
    {
        var level = Math.Max(1, player.Level());
        var share = Math.Min(1, stake / (FullStake * level));
        return Math.Min((float)share * (hasWon ? MostForWin : MostForLoss), player.Level() + 1 - player.Experience);
    }

    public static int Award(int level) => level * AwardPerLevel;
}
