using System.Numerics;
using static Billiards.SnookerBalls;

namespace Billiards.Tests;

public sealed class SnookerRuleTests : IDisposable
{
    const int Yellow = 11, Green = 12, Brown = 13, Blue = 14, Pink = 15, Black = 16;

    public void Dispose() => Loop.End();

    /// <summary>Seat 0 shoots, with reds 1 and 2 left unless the colours go in order.</summary>
    [Theory]
    [InlineData(0, 1, new[] { 1 }, 1, 0, 1, new[] { 1 })]
    [InlineData(0, 1, new[] { 1, 2 }, 2, 0, 1, new[] { 1, 2 })]
    [InlineData(0, 1, new int[0], 0, 0, 0, new int[0])]
    [InlineData(0, 0, new int[0], 0, 4, 0, new int[0])]
    [InlineData(0, 1, new[] { 0, 1, 2 }, 0, 4, 2, new[] { 1, 2 })]
    [InlineData(0, 1, new[] { 1, Pink }, 0, 6, 0, new[] { 1 })]
    [InlineData(0, Black, new int[0], 0, 7, 0, new int[0])]
    [InlineData(1, Black, new[] { Black }, 7, 0, 0, new int[0])]
    [InlineData(1, Yellow, new[] { Blue }, 0, 5, 0, new int[0])]
    [InlineData(1, Green, new[] { Green, 1 }, 0, 4, 0, new[] { 1 })]
    [InlineData(1, 1, new int[0], 0, 4, 0, new int[0])]
    [InlineData(4, Brown, new[] { Brown }, 4, 0, 5, new[] { Brown })]
    [InlineData(4, Brown, new[] { Brown, 0 }, 0, 4, 4, new int[0])]
    [InlineData(4, Blue, new[] { Brown }, 0, 5, 4, new int[0])]
    [InlineData(6, 0, new int[0], 0, 6, 6, new int[0])]
    public void AShotIsScored(int ballOn, int firstHit, int[] dropped, int points, int penalty, int nextOn, int[] staysDown)
    {
        var onTable = SetOf(id => IsColour(id) ? ValueOf(id) >= ballOn : id <= 2 && ballOn < 2);
        var before = new SnookerState { BallOn = ballOn, OnTable = onTable };
        var after = before.After(new ShotOutcome(firstHit, (uint)dropped.Sum(id => 1 << id), 0));
        Assert.Equal([points, penalty], after.Scores);
        Assert.Equal((nextOn, points > 0 ? 0 : 1, penalty > 0 ? Hand.Restricted : Hand.Nowhere), (after.BallOn, after.Shooter, after.Hand));
        Assert.Equal(staysDown, IdsIn(before.OnTable & ~after.OnTable));
    }

    [Theory]
    [InlineData(40, 46, "pot", 0)]
    [InlineData(40, 48, "pot", 1)]
    [InlineData(46, 40, "miss", 1)]
    [InlineData(48, 40, "miss", 0)]
    [InlineData(46, 40, "wait", 1)]
    [InlineData(40, 47, "pot", null)]
    [InlineData(47, 40, "miss", null)]
    [InlineData(47, 40, "wait", null)]
    public void TheFirstPointsOnTheLastBlackEndTheFrameUnlessItIsLevel(int own, int other, string how, int? winner)
    {
        var before = new SnookerState { BallOn = 7, OnTable = 1 << Black, Scores = [own, other] };
        var after = how == "wait" ? before.AfterTimeOut() : before.After(how == "pot" ? new ShotOutcome(Black, 1 << Black, 0) : default);
        Assert.Equal(winner, after.Winner);
        Assert.Equal(winner == null, after is { IsBlackRespotted: true, OnTable: 1 << Black, Hand: Hand.Restricted });
    }

    [Theory]
    [InlineData(0, new[] { 3, 7 }, 3, 43)]
    [InlineData(0, new int[0], 0, 27)]
    [InlineData(1, new int[0], Yellow, 34)]
    [InlineData(4, new int[0], Brown, 22)]
    public void TheClientKnowsWhereToAimAndWhatIsLeft(int ballOn, int[] reds, int aimBall, int left)
    {
        var table = new SNK_TableItem { iPlayerNextBallIndex = ballOn };
        foreach (var id in IdsIn(Reds | Colours).Where(id => IsRed(id) ? !reds.Contains(id) : ValueOf(id) < ballOn))
            table.SetBallIntoPocket(id);
        Assert.Equal((aimBall, left), (table.GetNowPlayerFirstAimBall(), table.TableRemainMaxScore()));
    }

    [Fact]
    public void TheServerRespotsWhereATableDoesAndOntoNoBall()
    {
        var random = new Random(1);
        var physics = PhysicsManager.Create(TableKind.Snooker);
        var shape = physics.Table;
        var onLine = 0;
        for (var round = 0; round < 300; round++)
        {
            // The cue ball and some reds lie on or close to the spots.
            var poses = Enumerable.Range(0, shape.Balls)
                .Select(id => EB_ObjectInfo.At(id < 6 ? Near(id) : null, shape.PositionStep)).ToArray();
            physics.Arrange(Array.ConvertAll(poses, pose => pose.Place(shape.PositionStep)));
            foreach (var colour in IdsIn(Colours).Reverse())
            {
                if (SNK_3D_Table.TrySpots(colour))
                    continue;
                physics.SetBallPosition_OnMidLine(colour);
                onLine++;
            }
            Respot(poses, Colours);
            foreach (var colour in IdsIn(Colours))
            {
                var place = poses[colour].Place(shape.PositionStep).Value;
                Assert.True(Vector2.Distance(place, physics.Places()[colour].Value) < 2e-4f, $"round {round}, ball {colour}");
                Assert.Single(physics.Places(), other => other != null && Vector2.Distance(other.Value, place) < 2 * TableShape.BallRadius);
            }
        }
        Assert.InRange(onLine, 100, 1500);

        Vector2 Near(int spot) => shape.Spots[spot] + (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * 0.18f;
    }
}
