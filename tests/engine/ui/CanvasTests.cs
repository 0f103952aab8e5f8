/*
 * Checks how canvases take their size from the screen, and in which order they and the cameras are
 * drawn. Tests build a small tree, change the screen with Screen.SetSize and compare sizes,
 * positions and projected points with numbers worked out by hand. Where a component does its work
 * during a frame, Frames runs before the check. Drawing order is read from the picture's quads,
 * whose places tell the images apart.
 */
using System.Numerics;

namespace Engine.Tests;

public class CanvasTests : EngineTest
{
    /// <summary>
    /// The design is 1280 by 720. Match 0 scales by the width, 1 by the height, and 0.5 takes the
    /// geometric mean: 1440 by 720 gives the scales 1.125 and 1, their mean is 1.0607, and 1440 /
    /// 1.0607 is 1357.6. Expand takes the smaller scale whatever Match says: 1024 by 768 gives 0.8,
    /// hence 1280 by 960.
    /// </summary>
    [Theory]
    // 16:9, 2:1 and 4:3, matching the width, the height, or never smaller than the design.
    [InlineData(1920, 1080, 0, false, 1280, 720)]
    [InlineData(1440, 720, 0, false, 1280, 640)]
    [InlineData(1440, 720, 1, false, 1440, 720)]
    [InlineData(1440, 720, 0.5f, false, 1357.6f, 678.8f)]
    [InlineData(1024, 768, 1, false, 960, 720)]
    [InlineData(1024, 768, 1, true, 1280, 960)]
    [InlineData(720, 1560, 0, false, 1280, 2773.3f)]
    public void TheRectangleIsTheScreenInDesignPixels(
        int width, int height, float match, bool expand, float designWidth, float designHeight)
    {
        var canvas = Ui.Canvas();
        canvas.Match = match;
        canvas.Expand = expand;
        // Placed before the screen changes, so the test also shows that anchored children follow
        // the canvas.
        var corner = new SceneObject("corner", canvas.Object) { AnchorMin = Vector2.One, AnchorMax = Vector2.One };

        Screen.SetSize(width, height);

        Assert.Equal(designWidth, canvas.Object.Size.X, 0.1f);
        Assert.Equal(designHeight, canvas.Object.Size.Y, 0.1f);
        // One unit is one design pixel, and the middle lies at (0, 0, 100).
        Assert.Equal(new Vector3(0, 0, 100), canvas.Object.Position);
        Assert.Equal(designWidth / 2, corner.Position.X, 0.1f);
        Assert.Equal(designHeight / 2, corner.Position.Y, 0.1f);
        // The way back: the canvas's upper right corner must land on the last pixel edge of the
        // screen, with Y counted upwards.
        var seen = canvas.SeenBy.ToScreen(corner.Position);
        Assert.Equal(width, seen.X, 0.1f);
        Assert.Equal(height, seen.Y, 0.1f);
    }

    [Fact]
    public void AFailingListenerOfTheScreenStopsNoOther()
    {
        Action failing = () => throw new InvalidOperationException("oh no");
        var canvas = Ui.Canvas();
        var heard = Vector2.Zero;
        Action hearing = () => heard = canvas.Object.Size;
        // The failing listener is added first, so the other one is reached only if its exception
        // is caught. The size read inside the second listener shows that the canvas is already up
        // to date by then.
        Screen.Resized += failing;
        Screen.Resized += hearing;
        Screen.SetSize(1280, 960);
        // Both are taken off again, or later changes of size would go on calling them.
        Screen.Resized -= failing;
        Screen.Resized -= hearing;
        Assert.Equal(new Vector2(1280, 960), heard);
        Assert.Contains("Exception: InvalidOperationException: oh no", Logged);
    }

    [Fact]
    public void ALetterboxViewportAndAScaledRootChangeNothingInTheCanvas()
    {
        var root = new SceneObject("UI_Root");
        var camera = new SceneObject("UI Camera", root).Add<Camera>();
        camera.Orthographic = true;
        var canvas = new SceneObject("UI Canvas", root).Add<Canvas>();
        Screen.SetSize(1280, 960);

        camera.Viewport = new Vector4(0, 0.125f, 1, 0.75f);
        root.LocalScale = new Vector3(0.75f, 0.75f, 1);
        Frames();

        Assert.Equal(new Vector2(1280, 720), canvas.Object.Size);
        // The viewport starts at 0.125 * 960 = 120 and is 0.75 * 960 = 720 high, so the canvas's
        // top edge is seen at 840. The root's scale of 0.75 must not show in this.
        var seen = camera.ToScreen(canvas.Object.ToWorld(new Vector3(canvas.Object.RectMax, 0)));
        Assert.Equal((1280, 840), (MathF.Round(seen.X), MathF.Round(seen.Y)));
    }

    [Theory]
    [InlineData(1280, 720, 1)]
    [InlineData(1280, 1280, 1)]
    [InlineData(2550, 720, 1.5f)]
    public void SceneryGrowsOnlyWhenTheScreenIsLargerThanItIs(int width, int height, float scale)
    {
        var canvas = Ui.Canvas();
        canvas.Expand = true;
        var land = Ui.Put<Image>(canvas, "land", 0, 0, 1700, 1300).Object;
        // The land is 1700 by 1300. A canvas of 1280 by 1280 fits inside it and leaves the scale
        // at 1; one of 2550 by 720 is wider, and 2550 / 1700 is 1.5.
        land.Add<Cover>().Smallest = 1;
        Screen.SetSize(width, height);
        Frames();
        Assert.Equal(scale, land.LocalScale.X, 0.001f);
    }

    [Fact]
    public void UprightMovesAnObjectAndItsCopyWithTheOrientation()
    {
        Screen.SetSize(1280, 720);
        var title = Ui.Put<Image>(Ui.Canvas(), "title", 30, 0, 200, 50).Object;
        var upright = title.Add<Upright>();
        upright.At = new Vector2(0, -40);
        upright.Anchor = new Vector2(0.5f, 1);
        upright.Pin = new Vector2(0, 1);
        upright.Size = new Vector2(100, 50);
        Screen.SetSize(720, 1280);
        Assert.Equal(
            (new(0, -40), new(0.5f, 1), new(0, 1), new(100, 50)), (title.AnchoredPosition, title.AnchorMin, title.Pivot, title.Size));
        // Copied while the upright values are in force, so the copy has to bring the landscape
        // values along to be able to return to them.
        var copy = title.Copy(title.Parent);
        Screen.SetSize(1280, 720);
        Assert.Equal(
            (new(30, 0), new(0.5f), new(0.5f), new(200, 50)), (copy.AnchoredPosition, copy.AnchorMin, copy.Pivot, copy.Size));
    }

    [Fact]
    public void SortingOrderTakesPrecedenceOverTreeOrder()
    {
        var high = Ui.Canvas("high", 10);
        Ui.Put<Image>(high, "a", 1, 0, 2, 2);
        var low = Ui.Canvas("low", 0);
        Ui.Put<Image>(low, "b", 2, 0, 2, 2);
        var nested = Ui.Put<Canvas>(low, "nested", 0, 0, 0, 0);
        nested.Order = 20;
        Ui.Put<Image>(nested, "c", 3, 0, 2, 2);
        var group = Ui.Put<SortingOrder>(high, "group", 0, 0, 0, 0);
        group.Order = -1;
        Ui.Put<Image>(group, "d", 4, 0, 2, 2);

        // Drawn from the lowest order to the highest: d at -1, b at 0, a at 10, c at 20. By the
        // tree alone it would be a, d, b, c.
        Assert.Equal(["3,-1..5,1", "1,-1..3,1", "0,-1..2,1", "2,-1..4,1"], Ui.Quads(Ui.Picture()));

        // The nested canvas moves up by the same 50, which keeps it 20 above its parent.
        SortingOrder.Raise(low.Object, 50);
        Assert.Equal((50, 70), (low.Order, nested.Order));
    }

    [Fact]
    public void OtherCamerasDrawTheWorldAndItsCanvases()
    {
        Ui.Canvas();
        var camera = new SceneObject("Main Camera").Add<Camera>();
        camera.Depth = -1;
        // The mask has one bit for each layer: 2 is the bit of layer 1, while layer 3 would need
        // 8.
        camera.LayerMask = 2;
        var board = Ui.Canvas("Board");
        board.InWorld = true;
        board.Camera = camera;
        board.Object.Size = new Vector2(100);
        board.Object.LocalPosition = new Vector3(0, 0, 200);
        Ui.Put<Image>(board, "on board", 0, 0, 10, 10);
        new SceneObject("near") { Size = new Vector2(2), LocalPosition = new Vector3(0, 0, 20), Layer = 1 }.Add<Image>();
        new SceneObject("far") { Size = new Vector2(4), LocalPosition = new Vector3(0, 0, 300), Layer = 1 }.Add<Image>();
        new SceneObject("unseen") { Size = new Vector2(8), LocalPosition = new Vector3(0, 0, 30), Layer = 3 }.Add<Image>();

        Frames();
        Assert.Equal(new Vector2(100), board.Object.Size);
        // The farthest comes first: z 300, then the board at 200, then 20. The quad of the unseen
        // image, -4,-4..4,4, is missing.
        Assert.Equal(["-2,-2..2,2", "-5,-5..5,5", "-1,-1..1,1"], Ui.Quads(Ui.Picture()));
        camera.Object.Active = false;
        Assert.Empty(Ui.Quads(Ui.Picture()));
    }
}
