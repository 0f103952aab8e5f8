/*
 * Checks the cameras and the helpers for movement in space. The camera tests compare pixels, rays
 * and world points with each other, the order of draw commands, and the part of a view that can be
 * seen. The others check smooth following, a rolling ball and noise against values that follow
 * from geometry or from their range.
 */
using System.Numerics;

namespace Engine.Tests;

public class CameraTests : EngineTest
{
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void PixelsRaysAndPointsAgreeThroughViewportLensShiftAndTarget(bool isFlat, bool hasTarget)
    {
        var camera = new SceneObject("Camera") { LocalPosition = new(-2.4f, 1, 0.3f) }.Add<Camera>();
        camera.Orthographic = isFlat;
        camera.HalfHeight = 2;
        camera.Viewport = new(0.1f, 0.2f, 0.6f, 0.7f);
        camera.LensShift = new(0.05f, -0.2f);
        camera.Target = hasTarget ? new RenderTarget(300, 500) : null;
        camera.Object.LookAt(Vector3.Zero);
        // With a target the pixels are those of the target; without one they are those of the test
        // screen, 1280 x 720.
        var size = hasTarget ? new Vector2(300, 500) : new Vector2(1280, 720);

        // The target appears in the middle of the viewport, moved by the lens shift in the opposite direction.
        var middle = camera.ToScreen(Vector3.Zero);
        // The middle of the viewport is 0.5 of its size, and the shift is subtracted: 0.5 - 0.05 =
        // 0.45 and 0.5 + 0.2 = 0.7. On the screen that is x = (0.1 + 0.27) x 1280 = 473.6 and y =
        // (0.2 + 0.49) x 720 = 496.8.
        Assert.Equal(0, Vector2.Distance(middle.AsVector2(), size * new Vector2(0.1f + 0.6f * 0.45f, 0.2f + 0.7f * 0.7f)), 0.01f);

        var point = new Vector3(0.7f, 0.03f, -0.4f);
        var seen = camera.ToScreen(point);
        var (from, along) = camera.Ray(seen.AsVector2());
        // The cross product is zero exactly when the point lies on the line of the ray, however
        // long the direction is. ToWorld gets the whole result of ToScreen, as a pixel alone would
        // not tell the depth.
        Assert.Equal(0, Vector3.Cross(point - from, along).Length(), 1e-5f);
        Assert.Equal(0, Vector3.Distance(point, camera.ToWorld(seen)), 1e-5f);
    }

    [Fact]
    public void ATableCameraIsNotTakenByTheCanvasAndIsDrawnBeforeIt()
    {
        var table = new SceneObject("Table").Add<Camera>();
        table.Orthographic = true;
        table.HalfHeight = 0.8f;
        table.LayerMask = 1;
        table.Depth = 7;
        table.Clears = true;
        new SceneObject("Button", new SceneObject("Canvas").Add<Canvas>().Object) { Size = new(10) }.Add<Image>();
        Frames();
        var list = new DrawList();
        Drawing.Fill(list);
        // A canvas that took this camera for itself would have changed its height. In the command
        // list the table comes first with its viewport and clear, despite its depth of 7, and the
        // button's quads belong to the second viewport.
        Assert.Equal(0.8f, table.HalfHeight);
        Assert.Equal([DrawKind.Viewport, DrawKind.Clear, DrawKind.Viewport, DrawKind.Quads], list.Commands.Select(command => command.Kind));
    }

    /// <summary>The view's upper quarter lies beyond the screen, and its lower quarter behind something.</summary>
    [Fact]
    public void AViewDrawsOnlyWhatIsSeenOfIt()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        var screenTop = canvas.RectMax.Y;
        // The view is 400 high around a point 100 below the screen's top, so it reaches from 100
        // above the top to 300 below it. The ledge at 200 below hides the last 100. What remains
        // is 200 high and starts 100 from the view's edge.
        var view = new SceneObject("View", canvas) { Size = new(400), LocalPosition = new(0, screenTop - 100, 0) }.Add<CameraView>();
        view.HiddenUpTo = new SceneObject("Ledge", canvas) { LocalPosition = new(0, screenTop - 200, 0) };
        view.Camera = new SceneObject("Camera").Add<Camera>();
        Frames();
        Assert.Equal(new Vector4(0, 100, 400, 200), view.Camera.SeenPixels);
    }

    [Fact]
    public void FollowingIsTheSameAtAnyFrameRateAndNeverOvershoots()
    {
        // The same half second is cut into 5 or 120 steps, with the velocity carried from step to
        // step, and must lead to the same place. One step much longer than the smoothing time of
        // 0.2 may come close to the target at 1 but not pass it.
        Assert.Equal(After(steps: 5), After(steps: 120), 1e-4f);
        Assert.InRange(After(steps: 1), 0.9f, 1);

        static float After(int steps)
        {
            Vector3 at = default, velocity = default;
            for (var i = 0; i < steps; i++)
                at = Follow.Smoothly(at, Vector3.UnitX, ref velocity, 0.2f, 0.5f / steps);
            return at.X;
        }
    }

    [Fact]
    public void ARollingBallTurnsItsTopForwards()
    {
        var ball = new SceneObject("Ball").Add<RollingBall>();
        // The angle is the distance divided by the radius, so this distance is a quarter turn.
        // Rolling towards +X tips the top from +Y to +X, which is -90 degrees around Z.
        ball.Roll(new Vector3(ball.Radius * MathF.PI / 2, 0, 0));
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, ball.Object.Up), 1e-5f);
        Assert.Equal(-90, Directions.SignedAngle(Vector3.UnitY, ball.Object.Up, Vector3.UnitZ), 1e-3f);
    }

    [Fact]
    public void NoiseIsSmoothAndUsesItsRange()
    {
        // The samples run from x = -20 to almost 20, so negative places and crossings of whole
        // numbers are included. Neighbours are about 0.01 apart. The two range checks want values
        // near both ends of 0 to 1, not just around the middle.
        var values = Enumerable.Range(-2000, 4000).Select(i => Perlin.At(i * 0.01f, 0.37f + i * 0.003f)).ToArray();
        Assert.True(values.Zip(values.Skip(1), (a, b) => Math.Abs(a - b)).Max() < 0.02f);
        Assert.InRange(values.Min(), 0, 0.3f);
        Assert.InRange(values.Max(), 0.7f, 1);
    }
}
