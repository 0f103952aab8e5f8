namespace Servers.Characters;

/// <summary>The characters, which are unlocked one after another by the experience of paid spins.</summary>
static class Cast
{
    const double ExperienceAtLowestBet = 10;

    /// <summary>The experience that each needs, and the badges on its avatar. The first comes with the game.</summary>
    public static readonly Member[] Members = [new(1, 0), new(2, 600, IsHot: true), new(3, 3_000), new(4, 9_000, IsNew: true)];

    public sealed record Member(int Id, int Needs, bool IsNew = false, bool IsHot = false);

    /// <summary>The experience of a spin. It grows with the bet's square root, so a bet four times as high brings twice as much.</summary>
    public static int ExperienceOf(long bet, long lowestBet) => (int)(ExperienceAtLowestBet * Math.Sqrt((double)bet / lowestBet));
}
