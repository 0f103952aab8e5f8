/*
 * Checks where scene objects end up: rectangles anchored to a parent, changes of parent, Euler
 * angles, camera projection and lookup by path. Each test builds a small tree of SceneObjects,
 * changes one input and reads the derived values back at once, without running a frame. Results
 * that pass through rotations or projections go through Near, which allows for rounding; plain
 * sums are compared exactly.
 */
using System.Numerics;

namespace Engine.Tests;

public class PlaceTests : EngineTest
{
    [Fact]
    public void RectangleFollowsItsParent()
    {
        var parent = new SceneObject("parent") { Size = new(400, 200) };
        var corner = new SceneObject("corner", parent)
        {
            AnchorMin = Vector2.One,
            AnchorMax = Vector2.One,
            Pivot = Vector2.One,
            AnchoredPosition = new(-10, -20),
            Size = new(50, 30),
        };
        var filling = new SceneObject("filling", parent);
        filling.Fill();
        filling.OffsetMin = new(5, 5);
        // The place is measured from the parent's centre to the child's pivot: half of 400 less 10
        // is 190, half of 200 less 20 is 80. At 600 by 300 the same offsets give 290 and 130.
        Assert.Equal(new Vector3(190, 80, 0), corner.LocalPosition);
        Assert.Equal(new Vector2(395, 195), filling.Size);
        parent.Size = new(600, 300);
        Assert.Equal(new Vector3(290, 130, 0), corner.LocalPosition);
        Assert.Equal(new Vector2(595, 295), filling.Size);
        // Writing the local position must work back to the anchor: the corner lies at (300, 150),
        // so a pivot at the centre is (-300, -150) away from it.
        corner.LocalPosition = Vector3.Zero;
        Assert.Equal(new Vector2(-300, -150), corner.AnchoredPosition);
    }

    [Fact]
    public void MovingToAnotherParentKeepsTheWorldPlaceOrNot()
    {
        var a = new SceneObject("a") { LocalPosition = new(10, 0, 0), LocalScale = new(2), LocalAngles = new(0, 0, 90) };
        var o = new SceneObject("o", a) { LocalPosition = new(5, 0, 0) };
        // The parent's scale makes 5 into 10, its quarter turn points that along Y, and its own
        // place adds 10 on X.
        Near(new(10, 10, 0), o.Position);
        var b = new SceneObject("b") { LocalPosition = new(0, 100, 0), LocalAngles = new(0, 30, 0) };
        o.SetParent(b);
        Near(new(10, 10, 0), o.Position);
        Near(new(0, 0, 90), Angles.Of(o.Rotation));
        o.SetParent(a, false);
        Assert.NotEqual(new Vector3(10, 10, 0), o.Position);
        // Here o is a child of a, so this would close a loop in the tree.
        Assert.Throws<InvalidOperationException>(() => a.SetParent(o));
        o.SetParent(null, false);
        Near(o.LocalPosition, o.Position);
    }

    [Fact]
    public void AnglesRoundTripThroughAQuaternion()
    {
        // The same angles must come back, not another triple for the same rotation, so these stay
        // in the form that Angles.Of returns: 350 rather than -10.
        foreach (var angles in new Vector3[] { new(10, 20, 30), new(350, 200, 0), new(0, 0, 270), new(45, 0, 180) })
            Near(angles, Angles.Of(Angles.ToRotation(angles)), 0.01f);
    }

    [Fact]
    public void CameraRoundTripsBetweenWorldAndScreen()
    {
        var camera = new SceneObject("camera") { LocalPosition = new(0, 1, -10), LocalAngles = new(10, 0, 0) }.Add<Camera>();
        foreach (var orthographic in new[] { false, true })
        {
            camera.Orthographic = orthographic;
            camera.HalfHeight = 5;
            var at = new Vector3(1, 2, 3);
            Near(at, camera.ToWorld(camera.ToScreen(at)), 0.01f);
        }
        // Without the tilt the camera looks along Z at its own height of 1, so the point lies on
        // the middle row, right of the centre, and Z is its distance of 10.
        camera.Object.LocalAngles = default;
        var right = camera.ToScreen(new(1, 1, 0));
        Assert.True(right.X > 640 && MathF.Abs(right.Y - 360) < 0.01f);
        Assert.Equal(10, right.Z, 3);
    }

    [Fact]
    public void ObjectsAreFoundByPathHiddenOnesLast()
    {
        // The hidden root is made first, so finding the other one shows that being active counts
        // for more than order.
        var hidden = new SceneObject("UI_Root") { Active = false };
        var shown = new SceneObject("UI_Root");
        var button = new SceneObject("Button", new SceneObject("Bar", shown) { Active = false });
        Assert.Same(shown, SceneObject.Find("UI_Root"));
        Assert.Same(button, SceneObject.Find("Bar/Button"));
        Assert.Same(button, shown.Child("Bar/Button"));
        Assert.True(hidden.Child("Bar") == null);
    }

    static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True((expected - actual).Length() < tolerance, $"{expected} is not near {actual}");
}
