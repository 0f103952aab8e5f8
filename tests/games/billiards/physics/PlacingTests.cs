/*
 * Checks where balls may lie when no shot is running: the rack, the dragged cue ball, the cue
 * ball's return after a pot and the snooker colours put back on their spots. Tests create a table,
 * which already places its balls, often replace the layout with Arrange, make one or more placing
 * calls and compare positions. In a layout the index is the ball's number and null takes the ball
 * off the table.
 */
using System.Numerics;

namespace Billiards.Tests;

public sealed class PlacingTests : IDisposable
{
    /// <summary>
    /// The height of a ball's centre at rest, and while the cue ball is being dragged.
    /// </summary>
    const float Height = 0.0575f, Lifted = Height + 0.067f;

    public void Dispose() => Loop.End();

    /// <summary>
    /// The first number goes to the tip of the triangle. Neighbours lie 0.07 apart, so a row is
    /// 0.0606 further on and the corner of the fifth is at 0.519 + 4 * 0.0606 = 0.7615 and 4 *
    /// 0.035 = 0.14.
    /// </summary>
    [Fact]
    public void TheRackTakesTheServersOrder()
    {
        var pool = PhysicsManager.Create(TableKind.EightBall);
        pool.OneGameRestart([5, 1, 2, 3, 4, .. Enumerable.Range(6, 10)]);
        IsAt(0.519f, Height, 0, pool.Balls[5]);
        IsAt(0.5796f, Height, -0.035f, pool.Balls[1]);
        IsAt(0.7615f, Height, 0.14f, pool.Balls[15]);

        var snooker = PhysicsManager.Create(TableKind.Snooker);
        IsAt(-1.022f, Height, -0.4f, snooker.CueBall);
        IsAt(0.636f, Height, -0.25f, snooker.Balls[1]);
        IsAt(-1.022f, Height, 0.045f, snooker.Balls[12]);
    }

    /// <summary>
    /// With the restriction the pool ball stops at x = -0.519, and the snooker ball at 0.29 beside
    /// the centre line z = -0.25. Without it only the limit of the bed at 0.4855 holds the ball.
    /// </summary>
    [Theory]
    [InlineData(TableKind.EightBall, true, 0.3f, 0, -0.519f, 0)]
    [InlineData(TableKind.EightBall, false, 0.3f, 2, 0.3f, 0.4855f)]
    [InlineData(TableKind.Snooker, true, -1.022f, 0.3f, -1.022f, 0.04f)]
    [InlineData(TableKind.Snooker, true, -1.5f, -0.25f, -1.29f, -0.25f)]
    public void ADraggedBallStaysInItsArea(TableKind kind, bool isRestricted, float x, float z, float heldX, float heldZ)
    {
        var table = PhysicsManager.Create(kind);
        table.TryToDragWhiteBallTo(new Vector3(x, 0, z), isRestricted);
        IsAt(heldX, Lifted, heldZ, table.CueBall);
    }

    [Fact]
    public void ABallIsNeitherDraggedIntoACornerNorPutOnAnother()
    {
        var table = PhysicsManager.Create(TableKind.EightBall);
        // The drag counts as handled although the ball stays on its old place and is not lifted.
        Assert.True(table.TryToDragWhiteBallTo(new Vector3(-2, 0, 2), false));
        IsAt(-0.519f, Height, 0, table.CueBall);
        Assert.False(table.TryToDragWhiteBallTo(table.Balls[1].Position, false));
        // The wanted place is taken, so the call returns false and the ball goes to the second
        // place.
        Assert.False(table.TryToPutWhiteBallTo(table.CueBall.Position, new Vector3(0.1f, 0, 0.2f)));
        IsAt(0.1f, Height, 0.2f, table.CueBall);
    }

    [Theory]
    [InlineData(TableKind.EightBall, -0.519f, 0)]
    [InlineData(TableKind.Snooker, -1.29f, -0.25f)]
    public void APocketedCueBallComesBackToTheNearestFreePlace(TableKind kind, float x, float z)
    {
        var table = PhysicsManager.Create(kind);
        // The 0.0011 makes the sides unequal: 0.07 below the spot is 0.0711 from the blocking
        // ball, 0.07 above only 0.0689.
        table.Arrange([null, new Vector2(x, z + 0.0011f)]);
        table.ShowWaitPlayerShoot(false, false);
        IsAt(x, Height, z - 0.07f, table.CueBall);

        // Fifteen balls 0.068 apart block the line from -0.476 to 0.476 around the spot, so no
        // exact place is expected, only a free one.
        table.Arrange([null, .. Enumerable.Range(-7, 15).Select(i => (Vector2?)new Vector2(x, z + i * 0.068f))]);
        table.ShowWaitPlayerShoot(false, false);
        var place = table.CueBall.Position;
        Assert.True(table.IsPosNotOverlapWithBall(place));
        // Clamping leaves a place unchanged only if it already lies in the area.
        Assert.Equal(place.OnTable(), table.Table.Clamp(place.OnTable(), isRestricted: true));
    }

    [Fact]
    public void AColourGoesBackToAFreeSpotAndCanBeAimedAtAgain()
    {
        var table = PhysicsManager.Create(TableKind.Snooker);
        table.Arrange([new Vector2(1.2f, -0.25f), new Vector2(0.569f, -0.25f)]);
        table.Play(new Stroke(Vector2.UnitY, Power: 0));
        // Ball 1 lies on the way at 0.569, so the colour is refused its own spot and stays off the
        // table until it is offered the spot of 16.
        Assert.False(table.ResetColorBall(15, 15));
        IsAt(-2, Height, 0, table.Balls[15]);
        Assert.True(table.ResetColorBall(15, 16));
        Assert.Equal(15, table.PredictAim(Vector3.UnitX).iBallID);

        table.ResetColorBall(15, 15);
        table.SetBallPosition_OnMidLine(15);
        // This is 0.069 to 0.081 before ball 1 at 0.569.
        Assert.InRange(table.Balls[15].Position.X, 0.488f, 0.5f);
    }

    /// <summary>
    /// The cue ball blocks the centre line at x, so the colour must end just beside it towards
    /// smaller x.
    /// </summary>
    [Theory]
    [InlineData(12, -1.022f)]
    [InlineData(14, 0)]
    [InlineData(16, 1.403f)]
    public void ADeveloperPutsAColourOnTheCentreLineBehindWhatLiesThere(int colour, float x)
    {
        var table = PhysicsManager.Create(TableKind.Snooker);
        table.Arrange([new Vector2(x, -0.25f)]);
        table.ResetColorBall_MidLine(colour);
        Assert.InRange(table.Balls[colour].Position.X, x - 0.081f, x - 0.069f);
        Assert.Equal(-0.25f, table.Balls[colour].Position.Z, 4);
    }

    static void IsAt(float x, float y, float z, BallListener ball) =>
        Assert.True(Vector3.Distance(new Vector3(x, y, z), ball.Position) < 1e-4, $"ball {ball.ID} is at {ball.Position}");
}
