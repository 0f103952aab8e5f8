/*
 * Checks how the UI fits screens of other shapes than its 1280x720 design. The constructor builds
 * a root with a canvas and scaler at the design size, Node hangs a child on it, and the tests then
 * change the size with Screen.SetSize and compare places or sizes in design units. Screen and loop
 * are static, so they are reset both before and after each test.
 */
using System.Numerics;

namespace Framework.Tests.UiKit;

public sealed class ScreenTests : IDisposable
{
    readonly SceneObject root;

    public ScreenTests()
    {
        Loop.End();
        Screen.SetSize(1280, 720);
        root = new SceneObject("UI_Root");
        root.Add<Canvas>();
        UIRootTools.SetCanvasScaler(root, 1280, 720);
    }

    public void Dispose()
    {
        Loop.End();
        Screen.SetSize(1280, 720);
    }

    SceneObject Node(Vector2 pin) => new("node", root) { AnchorMin = pin, AnchorMax = pin };

    [Theory]
    [InlineData(1920, 1080, 0, 0)]
    [InlineData(1440, 720, 80, 0)]
    [InlineData(2400, 1000, 140, 0)]
    [InlineData(960, 720, 0, 0)]
    [InlineData(720, 1440, 0, 80)]
    [InlineData(720, 720, 0, 0)]
    public void AnEdgeMovesOutOnScreensLongerThanSixteenToNine(int width, int height, float across, float up)
    {
        Screen.SetSize(width, height);
        // The offset grows in proportion to the factor, so half of it doubled is the full offset.
        // At 1440x720 the screen is 160 wider than 1280, which gives 80 for each side. At
        // 2400x1000 the half would be 224, but the offset stops at 140. Enum.GetValues sorts by
        // value, so the expected list follows the order of DIR, whose first value moves nothing.
        var offsets = Enum.GetValues<NodeScreenAdapter.DIR>().Select(edge => NodeScreenAdapter.GetOffset(edge, 0.5f) * 2);
        Assert.Equal([default, new(-across, 0, 0), new(across, 0, 0), new(0, up, 0), new(0, -up, 0)], offsets);
    }

    [Fact]
    public void AnAdaptedNodeFollowsTheScreen()
    {
        var button = Node(new Vector2(1, 0.5f));
        button.AnchoredPosition = new Vector2(-50, 10);
        NodeScreenAdapter.SetAdapterInfo(button, NodeScreenAdapter.DIR.RIGHT, 0.5f);
        // The right edge lies at 640, less 50 gives 590. At 1440x720 it lies at 720, and half of
        // the 80 offset is added: 720 - 50 + 40 = 710. Setting the info again must not leave the
        // old 40 behind, and at the end the offsets of 80 to the right and left cancel out,
        // leaving 670.
        Check(590, 590);
        Screen.SetSize(1440, 720);
        Check(710, 710);
        button.Active = false;
        Screen.SetSize(1280, 720);
        button.Active = true;
        NodeScreenAdapter.SetAdapterInfo(button, NodeScreenAdapter.DIR.RIGHT, 1);
        Check(590, 590);
        Screen.SetSize(1440, 720);
        NodeScreenAdapter.AddOffset(button, NodeScreenAdapter.DIR.LEFT, 1);
        Check(670, 670);

        void Check(float x, float inWorld) =>
            Assert.Equal((x, inWorld), (MathF.Round(button.LocalPosition.X, 2), MathF.Round(button.Position.X, 2)));
    }

    [Theory]
    [InlineData(UIStretch.Side.Left, 2340, 1080, -140, 0)]
    [InlineData(UIStretch.Side.TopRight, 2340, 1080, 140, -65)]
    [InlineData(UIStretch.Side.Bottom, 2340, 1080, 0, 65)]
    [InlineData(UIStretch.Side.Left, 960, 720, 0, 0)]
    [InlineData(UIStretch.Side.Center, 2340, 1080, 0, 0)]
    public void AStretchedNodeStandsWhereItsSideIs(UIStretch.Side side, int width, int height, float x, float y)
    {
        var node = Node(new Vector2(0.5f));
        node.LocalPosition = new Vector3(100, 100, 0);
        node.Add<UIStretch>().side = side;
        Loop.Step(1 / 60f);
        Assert.Equal(new Vector3(100, 100, 0), node.LocalPosition);
        Screen.SetSize(width, height);
        // SetSize moves the node without a further frame. At 2340x1080 the design height of 720
        // goes with a width of 1560, so a side moves out by 140, while top and bottom move 65
        // towards the middle.
        Assert.Equal(new Vector3(100 + x, 100 + y, 0), node.LocalPosition);
    }

    [Fact]
    public void ABackgroundCoversLongScreens()
    {
        var wide = Node(new Vector2(0.5f));
        wide.Size = new Vector2(1560, 720);
        wide.Add<Image>();
        var tall = wide.Copy(root);
        wide.Add<UIAdaptation>();
        var adapt = tall.Add<UIAdaptation>();
        adapt.screenOrientation = UIAdaptation.ScreenOrientation.Portrait;
        adapt.designScreenWidth = 720;
        adapt.designScreenHeight = 1560;
        Screen.SetSize(2400, 1080);
        Loop.Step(1 / 60f);
        // With a short side of 720, this screen is 2400 / 1080 * 720 = 1600 long. The wide picture
        // grows from 1560 to that and keeps its ratio, 720 * 1600 / 1560 = 738.46. The portrait
        // one reacts only once the screen is upright, when the wide one returns to its first size.
        Assert.Equal((1600, 738.46f, 1560), (MathF.Round(wide.Size.X), MathF.Round(wide.Size.Y, 2), tall.Size.X));
        Screen.SetSize(1080, 2400);
        Assert.Equal((1560, 720, 1600), (wide.Size.X, wide.Size.Y, MathF.Round(tall.Size.Y)));
    }

    [Fact]
    public void OrdersAreLiftedAboveTheCanvasOnce()
    {
        root.Get<Canvas>().Order = 10;
        var panel = new SceneObject("panel", root);
        var low = new SceneObject("low", panel).Add<SortingOrder>();
        var high = new SceneObject("high", panel).Add<Canvas>();
        var hidden = new SceneObject("hidden", panel) { Active = false }.Add<SortingOrder>();
        low.Order = 2;
        high.Order = 15;
        panel.Add<UDepth>();
        Loop.Step(1 / 60f);
        Loop.Step(1 / 60f);
        // 2 lies below the canvas's 10 and becomes 12, 15 is already above it and stays, and the
        // hidden object is passed over. The second frame shows that nothing is added twice.
        Assert.Equal((12, 15, 0), (low.Order, high.Order, hidden.Order));
    }

    [Theory]
    [InlineData(1600, 720, 1600, 720)]
    [InlineData(960, 720, 1280, 960)]
    public void TheUiShowsAtLeastItsDesign(int width, int height, float designWidth, float designHeight)
    {
        Screen.SetSize(width, height);
        // The smaller scale wins: 960 / 1280 = 0.75 against 720 / 720 = 1, so the height becomes
        // 720 / 0.75 = 960.
        Assert.Equal(new Vector2(designWidth, designHeight), root.Size);
        new SceneObject("child", Node(default)) { Active = false };
        UIRootTools.SetLayer(root, 5);
        Assert.Equal((5, 5), (root.Layer, root.Child("node/child").Layer));
    }
}
