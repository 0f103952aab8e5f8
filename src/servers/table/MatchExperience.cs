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

    /// <summary>Awards are whole thousands, because the window that shows them leaves out the rest.</summary>
    const int AwardUnit = 1_000;

    /// <summary>The experience for a match. It ends at the next level at the latest, since that has a higher price.</summary>
    public static float Gain(PlayerData player, int stake, bool hasWon)
    {
        var level = Math.Max(1, player.Level());
        var share = Math.Min(1, stake / (FullStake * level));
        return Math.Min((float)share * (hasWon ? MostForWin : MostForLoss), player.Level() + 1 - player.Experience);
    }

    /// <summary>
    /// What a match with this gain pays for a new level: of the whole award, the share of the old level that matches have filled. Otherwise
    /// a player could fill it at a slot and lose one cheap match for the whole award. 0 without a new level.
    /// </summary>
    public static int Award(PlayerData player, float gain)
    {
        var next = player.Level() + 1;
        if (player.Experience + gain < next)
            return 0;
        var share = player.FilledByMatches + (next - player.Experience);
        return (int)(share * next * (AwardPerLevel / AwardUnit)) * AwardUnit;
    }
}
