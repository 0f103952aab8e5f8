/*
 * Checks the eight-ball rules as plain state changes, without server or physics. Each test takes a
 * named starting state, applies a made-up ShotOutcome with After and reads the state that comes
 * back: the next shooter, the cue ball, the groups, the foul, the winner or the run.
 */
using static Billiards.EightBallState;

namespace Billiards.Tests;

/// <summary>Seat 0 shoots.</summary>
public sealed class EightBallRuleTests
{
    const int Solid = 3, Black = 8, Stripe = 12;

    /// <summary>
    /// The states are shared by the tests. That works because After hands back a new state and
    /// leaves the one it is called on as it was.
    /// </summary>
    static readonly Dictionary<string, EightBallState> tables = new()
    {
        ["break"] = Racked(0),
        ["behind the line"] = new() { Hand = Hand.Restricted },
        ["open"] = new(),
        ["solids"] = new() { SolidsOwner = 0 },
        ["stripes"] = new() { SolidsOwner = 1 },
        ["last solid"] = new() { SolidsOwner = 0, OnTable = 1 << Solid | Eight | Stripes },
        ["on the black"] = new() { SolidsOwner = 0, OnTable = Eight | Stripes },
    };

    /// <summary>
    /// A shooter stays on after a clean pot, unless it is only the other's ball. On the open table,
    /// hitting a stripe and potting 3 and 9 gives him the stripes, so seat 1 owns the solids;
    /// potting 3 alone lets him go on with the table still open. A scratch on the break puts the
    /// cue ball behind the line, a later one anywhere.
    /// </summary>
    [Theory]
    [InlineData("break", Solid, new[] { Stripe }, 0, Hand.Nowhere, Open, Foul.None)]
    [InlineData("break", Solid, new int[0], 1, Hand.Nowhere, Open, Foul.None)]
    [InlineData("break", Solid, new[] { 0, Solid }, 1, Hand.Restricted, Open, Foul.Scratch)]
    [InlineData("behind the line", Solid, new[] { Solid }, 0, Hand.Nowhere, Open, Foul.None)]
    [InlineData("behind the line", 0, new int[0], 1, Hand.Anywhere, Open, Foul.NoHit)]
    [InlineData("open", Stripe, new[] { Solid, 9 }, 0, Hand.Nowhere, 1, Foul.None)]
    [InlineData("open", Stripe, new[] { Solid }, 0, Hand.Nowhere, Open, Foul.None)]
    [InlineData("open", Solid, new[] { 0, Solid }, 1, Hand.Anywhere, Open, Foul.Scratch)]
    [InlineData("open", Black, new int[0], 1, Hand.Anywhere, Open, Foul.WrongBall)]
    [InlineData("solids", Solid, new[] { Stripe }, 1, Hand.Nowhere, 0, Foul.None)]
    [InlineData("stripes", Solid, new[] { Stripe }, 1, Hand.Anywhere, 1, Foul.WrongBall)]
    [InlineData("on the black", Stripe, new int[0], 1, Hand.Anywhere, 0, Foul.WrongBall)]
    public void AShotDecidesWhoPlaysNext(string table, int firstHit, int[] potted, int shooter, Hand hand, int solidsOwner, Foul foul)
    {
        var after = tables[table].After(Shot(firstHit, potted));
        Assert.Equal((shooter, hand, solidsOwner, foul, null), (after.Shooter, after.Hand, after.SolidsOwner, after.Foul, after.Winner));
    }

    /// <summary>
    /// The black wins only if it is hit first, with the group already gone and the cue ball still
    /// up. Potting the last solid and the black in one shot loses.
    /// </summary>
    [Theory]
    [InlineData("on the black", Black, new[] { Black }, 0)]
    [InlineData("on the black", Black, new[] { Black, 0 }, 1)]
    [InlineData("on the black", Stripe, new[] { Black }, 1)]
    [InlineData("last solid", Solid, new[] { Solid, Black }, 1)]
    [InlineData("break", Solid, new[] { Black }, 1)]
    public void TheBlackEndsTheMatch(string table, int firstHit, int[] potted, int winner) =>
        Assert.Equal(winner, tables[table].After(Shot(firstHit, potted)).Winner);

    [Fact]
    public void AHitThatReachesNoCushionIsAFoul() =>
        Assert.Equal(Foul.NoCushion, tables["solids"].After(new ShotOutcome(Solid, Pocketed: 0, HitBoard: 0)).Foul);

    /// <summary>
    /// The break pots 1, 2 and 12 and leaves the run at 0, as no group is owned. Potting 3 takes
    /// the solids and counts 1 and 2 as well, making 3. Then 4 adds one, the stripe 9 adds nothing,
    /// and a miss goes back to 0.
    /// </summary>
    [Fact]
    public void ARunCountsTheBreaksBallsOfItsGroupOnce()
    {
        var afterBreak = Racked(0).After(Shot(1, [1, 2, Stripe]));
        var first = afterBreak.After(Shot(Solid, [Solid]));
        var second = first.After(Shot(4, [4, 9]));
        Assert.Equal([0, 3, 4, 0], new[] { afterBreak, first, second, second.After(Shot(5, [])) }.Select(state => state.Run));
    }

    /// <summary>
    /// Ball n becomes bit n, so balls 0 and 3 give 1 + 8 = 9. The bits are added up, so a ball may
    /// be listed only once. A cushion is reported as hit, which keeps NoCushion out of the other
    /// cases.
    /// </summary>
    static ShotOutcome Shot(int firstHit, int[] potted) => new(firstHit, (uint)potted.Sum(id => 1 << id), HitBoard: 1);
}
