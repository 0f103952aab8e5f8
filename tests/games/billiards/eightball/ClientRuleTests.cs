/*
 * Checks the rules that the client's table object applies by itself: which balls may be hit first,
 * which ball is aimed at, who gets which group and which pots count for a run. Table sets up a
 * two-player table with seat 0 shooting and some balls already pocketed. Each test then feeds it a
 * first hit or a pot and reads the answer.
 */
namespace Billiards.Tests;

public sealed class ClientRuleTests
{
    /// <summary>
    /// These are values for the owner of the low-numbered balls, and Open means that nobody owns
    /// them yet.
    /// </summary>
    const int Open = -1, Shooter = 0, Opponent = 1;

    static EB_TableItem Table(int smallOwner, int[] pocketed)
    {
        var table = new EB_TableItem
        {
            iMyServerTablePos = Shooter,
            m_iNowShootPlayer = Shooter,
            m_iPlayerIndexOfSmallNumBalls = smallOwner,
            m_bFirstRealShoot = true,
        };
        table.AddPlayerNode(Shooter).m_iIfReady = table.AddPlayerNode(Opponent).m_iIfReady = 1;
        foreach (var ball in pocketed)
            table.SetBallIntoPocket(ball);
        return table;
    }

    /// <summary>
    /// On an open table any ball but the 8 is legal until a whole group is gone: with 1 to 7
    /// pocketed, 8 joins 9 to 15. An owner gets the 8 only after his own seven. With nothing left
    /// to hit, the aim is 0.
    /// </summary>
    [Theory]
    [InlineData(Open, new[] { 1 }, "2 3 4 5 6 7 9 10 11 12 13 14 15", 2)]
    [InlineData(Open, new[] { 1, 2, 3, 4, 5, 6, 7 }, "8 9 10 11 12 13 14 15", 8)]
    [InlineData(Shooter, new[] { 1, 2, 9 }, "3 4 5 6 7", 3)]
    [InlineData(Opponent, new[] { 9, 10, 11, 13, 14, 15 }, "12", 12)]
    [InlineData(Opponent, new[] { 9, 10, 11, 12, 13, 14, 15 }, "8", 8)]
    [InlineData(Shooter, new[] { 1, 2, 3, 4, 5, 6, 7, 8 }, "", 0)]
    public void TheShootersGroupComesBeforeTheEight(int smallOwner, int[] pocketed, string legal, int firstAim)
    {
        var table = Table(smallOwner, pocketed);

        // The range goes one past each end of the balls 1 to 15, so 0 and 16 must be turned down
        // as well.
        Assert.Equal(legal, string.Join(' ', Enumerable.Range(0, 17).Where(table.IsBallOnTable).Where(table.IsNowPlayerCanFirstHitBall)));
        Assert.Equal(firstAim, table.GetNowPlayerFirstAimBall());
    }

    [Fact]
    public void TheFirstReportFixesTheOrderOfPocketedBalls()
    {
        // Ball 3 is first and 11 second. The repeated 3 keeps its place, and 0 and 16 are not
        // counted, which leaves two balls.
        var table = Table(Open, [3, 11, 3, 0, 16]);

        Assert.Equal((1, 2, 2), (table.m_iIsBallInPocket[3], table.m_iIsBallInPocket[11], table.InPocketBallNum()));
    }

    /// <summary>
    /// A group is assigned only if the ball hit first and the potted ball are of the same group: 9
    /// then 12 gives the shooter the high balls, so the opponent owns the low ones, while 12 then 3
    /// leaves the table open. BehindLine also leaves it open, but InHand does not.
    /// </summary>
    [Theory]
    [InlineData(0x53, EB_HitServerDef.PlayOn, 9, 12, Opponent, 2)]
    [InlineData(0x53, EB_HitServerDef.InHand, 2, 3, Shooter, 3)]
    [InlineData(0x13, EB_HitServerDef.PlayOn, 2, 3, Shooter, 0)]
    [InlineData(0x53, EB_HitServerDef.PlayOn, 12, 3, Open, 0)]
    [InlineData(0, EB_HitServerDef.BehindLine, 2, 3, Open, 0)]
    public void APotOfTheGroupHitFirstAssignsItWithTheBreaksRun(
        sbyte lastBreak, sbyte cueBall, int firstHit, int pot, int smallOwner, int run)
    {
        var table = Table(Open, []);
        table.BeginTurn(new EB_HitServerDef { cPlayerOfSmallNumBall = Open, cLastShootBreakInfo = lastBreak, cWhiteBallState = cueBall });
        table.SetOneShootFirstHiting(firstHit);
        table.TryAssignGroups(pot);

        Assert.Equal((smallOwner, run), (table.m_iPlayerIndexOfSmallNumBalls, table.m_iBallPotComboNum));
    }

    /// <summary>
    /// The first hit and the pot must both be legal. Potting the 8 counts with 1 to 7 gone, but not
    /// while 7 is still up.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 7 }, 8, 8, true)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6 }, 8, 8, false)]
    [InlineData(new[] { 1 }, 2, 3, true)]
    [InlineData(new[] { 1 }, 9, 3, false)]
    [InlineData(new[] { 1 }, 2, 9, false)]
    public void OnlyALegalPotAddsToTheRun(int[] pocketed, int firstHit, int pot, bool counts)
    {
        var table = Table(Shooter, pocketed);
        table.CheckCan8IntoPocket();
        table.SetOneShootFirstHiting(firstHit);

        Assert.Equal(counts, table.CountsForRun(pot));
    }
}
