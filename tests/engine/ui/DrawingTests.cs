/*
 * Checks the list of commands and vertices that is made from the scene for a frame. Most tests put
 * a few images on a canvas, take the list from Ui.Picture and compare the kinds and counts of its
 * commands, the rectangles of its quads, or the colours and texture coordinates of its vertices.
 * Together they fix what may share a command, what is left out because it can't be seen, and how
 * masks, fills and borders change the quads.
 */
using System.Numerics;

namespace Engine.Tests;

public class DrawingTests : EngineTest
{
    [Fact]
    public void AWarmFrameAllocatesNothing()
    {
        var canvas = Ui.Canvas();
        var picture = Ui.Put<Image>(canvas, "picture", 0, 0, 50, 50);
        Ui.Put<Text>(picture.Object, "text", 0, 0, 50, 50).Text = "7";
        Tween.Scale(picture.Object, 2, 0.3f).Swing();
        // Made once and filled again in each frame: a new list per frame would itself allocate.
        var list = new DrawList();
        Assert.Equal(0, AllocatedWhenWarm(Run));

        void Run()
        {
            // 100 frames are about 1.7 seconds, more than five times the tween's 0.3, so its
            // turning points are measured as well.
            for (var i = 0; i < 100; i++)
            {
                Loop.Step(1 / 60f);
                Drawing.Fill(list);
            }
        }
    }

    [Fact]
    public void NeighboursOfOneTextureAreOneCommand()
    {
        var canvas = Ui.Canvas();
        foreach (var sprite in new[] { Ui.Gem, Ui.Gem, null, Ui.Gem, Ui.Gem })
            Ui.Put<Image>(canvas, "i", 0, 0, 10, 10).Sprite = sprite;
        // Additive light needs no command of its own, and what is off the screen costs none.
        Ui.Put<Image>(canvas, "light", 0, 0, 10, 10).Sprite = Ui.Gem;
        canvas.Object.Children[^1].Get<Image>().Additive = true;
        Ui.Put<Image>(canvas, "off", 2000, 0, 10, 10);

        var list = Ui.Picture();
        // A quad has four vertices. Two gems make 8, the image without a sprite breaks the run
        // with 4, and two gems with the light make 12.
        Assert.Equal([8, 4, 12], list.Commands.Where(c => c.Kind == DrawKind.Quads).Select(c => c.Count));
        // Colours are multiplied by their alpha beforehand, so an alpha of 0 with full colour adds
        // light and hides nothing. This is why the light can share a command with ordinary images.
        Assert.Equal(0x00FFFFFFu, list.Vertices[list.VertexCount - 1].Color);
    }

    [Fact]
    public void ABackdropTakesOutWhatItHides()
    {
        var canvas = Ui.Canvas();
        var target = new RenderTarget(64, 64);
        new SceneObject("film").Add<Camera>().Target = target;
        Ui.Put<RawImage>(canvas, "video", 0, 0, 64, 64).Texture = target;
        Ui.Put<Image>(canvas, "behind", 0, 0, 10, 10);
        var sky = Ui.Put<Image>(canvas, "sky", 0, 0, 4000, 4000);
        sky.Backdrop = true;
        Ui.Put<Image>(canvas, "before", 0, 0, 20, 20);
        // The sky is cut to the screen, and the video and the image behind it are gone.
        Assert.Equal(["-640,-360..640,360", "-10,-10..10,10"], Ui.Quads(Ui.Picture()));
        Assert.DoesNotContain(Ui.Picture().Commands, command => command.Texture == target);
        // Turned by 30 degrees it still covers the screen: the corners are 734 from the middle,
        // and its edges are 2000 away.
        sky.Object.Turn = 30;
        Assert.DoesNotContain(Ui.Picture().Commands, command => command.Texture == target);

        // What is behind the picture is drawn while it is transparent, or when it leaves a part of the screen free.
        sky.Color = sky.Color.WithAlpha(0.9f);
        // Video, behind, sky and before: transparency alone brings back the two that were hidden.
        Assert.Equal(4, Ui.Quads(Ui.Picture()).Length);
        sky.Color = Color.White;
        sky.Object.Size = new Vector2(1300, 1300);
        // Unturned, 1300 would still cover the screen. Turned by 30 degrees, a corner of the
        // screen reaches 640 * 0.866 + 360 * 0.5 = 734 along the picture's axis, beyond its edge
        // at 650.
        Assert.Contains(Ui.Picture().Commands, command => command.Texture == target);
    }

    /// <summary>
    /// The film is 450 by 800. A target of 360 by 800 is filled by its height, and 450 / 360 = 1.25
    /// is cut at the sides. Filling 800 by 800 would need 1.78 times the height, so the film is
    /// shown whole instead, 450 / 800 = 0.5625 wide.
    /// </summary>
    [Theory]
    // The target's size, and the drawn picture's width and height in screens: above 1 the screen cuts it.
    [InlineData(450, 800, 1, 1)]
    [InlineData(360, 800, 1.25f, 1)]
    [InlineData(450, 640, 1, 1.25f)]
    [InlineData(800, 800, 0.5625f, 1)]
    [InlineData(450, 1600, 1, 0.5f)]
    public void AVideoIsCutALittleButNeverByHalf(int width, int height, float shownWidth, float shownHeight)
    {
        var node = NodeXml.Parse("<video width='450' height='800' rate='10' frames='3' pictures='binary:pictures' />");
        var player = new SceneObject("film").Add<VideoPlayer>();
        player.Target = new RenderTarget(width, height);
        player.Clip = VideoClip.Read(node, new Only(new BinaryAsset(() => default)));
        Frames();
        var view = Ui.Picture().Commands.First(command => command.Kind == DrawKind.Quads).View;
        Assert.Equal((shownWidth, shownHeight), (MathF.Round(view.M11, 4), MathF.Round(view.M22, 4)));
    }

    [Fact]
    public void ARectangleMaskCutsQuadsAndTheirTexture()
    {
        var canvas = Ui.Canvas();
        var window = Ui.Put<Mask>(canvas, "window", 0, 0, 100, 100);
        Ui.Put<Image>(window, "across", 50, 0, 40, 40).Sprite = Ui.Gem;
        Ui.Put<Image>(window, "inside", 0, 0, 10, 10).Sprite = Ui.Gem;
        Ui.Put<Image>(window, "outside", 0, 90, 10, 10).Sprite = Ui.Gem;
        var turned = Ui.Put<Image>(window, "turned", 50, 0, 40, 40);
        turned.Sprite = Ui.Gem;
        turned.Object.Turn = 45;
        Ui.Put<Image>(canvas, "after", 300, 0, 10, 10).Sprite = Ui.Gem;

        var list = Ui.Picture();
        // The mask cuts the vertices themselves, so it needs no command and even the image outside
        // the window joins the same one.
        Assert.Equal(DrawKind.Quads, Assert.Single(list.Commands, c => c.Count > 0).Kind);
        // The window ends at 50. Half the diagonal of a square of 40 is 28.3, so the turned image
        // starts at 50 - 28.3 = 21.7 and is cut through its middle.
        Assert.Equal(["30,-20..50,20", "-5,-5..5,5", "21.7,-28.3..50,28.3", "295,-5..305,5"], Ui.Quads(list));
        // Half of the first image is left, 30 to 50 of 30 to 70, so its texture must end at 0.5 or
        // it would be squeezed.
        Assert.Equal((0, 0.5f), (list.Vertices[0].Uv.X, list.Vertices[..4].Max(v => v.Uv.X)));
    }

    [Fact]
    public void AShapeMaskOpensAndClosesAroundItsChildren()
    {
        var canvas = Ui.Canvas();
        var round = Ui.Put<Image>(canvas, "round", 0, 0, 100, 100);
        round.Sprite = Ui.Gem;
        round.Object.Add<Mask>().ByShape = true;
        Ui.Put<Image>(round, "face", 0, 0, 100, 100);
        Ui.Put<Image>(canvas, "after", 0, 0, 10, 10);

        // The face and the image after it have no sprite, yet can't share a command, since the
        // mask has to close between them.
        Assert.Equal([DrawKind.Viewport, DrawKind.OpenMask, DrawKind.Quads, DrawKind.CloseMask, DrawKind.Quads],
            Ui.Picture().Commands.Select(c => c.Kind));
        // A shape that is off the screen hides all below it.
        round.Object.AnchoredPosition = new Vector2(3000, 0);
        // This brings the face back to the middle of the screen, so only the hidden mask can keep
        // it from being drawn.
        round.Object.Children[0].AnchoredPosition = new Vector2(-3000, 0);
        Assert.Single(Ui.Quads(Ui.Picture()));
    }

    [Fact]
    public void GroupsFadeTheirTree()
    {
        var canvas = Ui.Canvas();
        var group = Ui.Put<CanvasGroup>(canvas, "group", 0, 0, 10, 10);
        Ui.Put<Image>(group, "i", 0, 0, 10, 10).Color = new Color(1, 0, 0, 0.5f);
        group.Alpha = 0.5f;
        // 0.5 * 0.5 is an alpha of 0.25, or 0x40. Red, in the lowest byte, is multiplied by it and
        // becomes 0x40 as well.
        Assert.Equal(0x40000040u, Ui.Picture().Vertices[0].Color);
        group.Alpha = 0;
        Assert.Empty(Ui.Quads(Ui.Picture()));
    }

    /// <summary>
    /// The share equals the amount although the image is twice as wide as high, so the angle has to
    /// be stretched with the rectangle. 0.875 ends in a corner and leaves out one eighth; a true
    /// angle of 45 degrees would leave out a sixteenth.
    /// </summary>
    public static readonly TheoryData<FillWay, Side, bool, float, float> Fills = new()
    {
        // Fill method, origin, whether clockwise, amount, and the share of the area that must be covered.
        { FillWay.Linear, Side.Left, true, 0.3f, 0.3f },
        { FillWay.Linear, Side.Top, true, 0.25f, 0.25f },
        { FillWay.Radial360, Side.Top, true, 0.25f, 0.25f },
        { FillWay.Radial360, Side.Bottom, false, 0.875f, 0.875f },
        { FillWay.Radial360, Side.Top, true, 1, 1 },
        { FillWay.Radial180, Side.Bottom, true, 0.5f, 0.5f },
        { FillWay.Radial90, Side.LowerLeft, true, 0.5f, 0.5f },
        { FillWay.Radial90, Side.UpperRight, false, 1, 1 },
    };

    [Theory]
    [MemberData(nameof(Fills))]
    public void AFillShowsItsPart(FillWay fill, Side from, bool clockwise, float amount, float covered)
    {
        var image = Ui.Put<Image>(Ui.Canvas(), "bar", 0, 0, 200, 100);
        image.Sprite = Ui.Gem;
        image.FillWay = fill;
        image.FillFrom = from;
        image.Clockwise = clockwise;
        image.FillAmount = amount;
        var list = Ui.Picture();
        var area = 0f;
        for (var i = 0; i < list.VertexCount; i += 4)
            for (var corner = 0; corner < 4; corner++)
            {
                // The shoelace formula.
                var a = list.Vertices[i + corner].Position;
                var b = list.Vertices[i + (corner + 1) % 4].Position;
                area += (a.X * b.Y - b.X * a.Y) / 2;
            }
        // The sum's sign depends on the direction of the corners, hence Abs; 20000 is the whole
        // image, 200 by 100.
        Assert.Equal(covered, Math.Abs(area) / 20000, 0.001f);
    }

    [Fact]
    public void ARadialFillRunsClockwiseFromTheTop()
    {
        var image = Ui.Put<Image>(Ui.Canvas(), "clock", 0, 0, 100, 100);
        image.Sprite = Ui.Gem;
        image.FillWay = FillWay.Radial360;
        image.FillFrom = Side.Top;
        image.FillAmount = 0.25f;
        // The area alone can't tell which quarter is shown. Clockwise from the top it is the upper
        // right one, where X and Y are both positive.
        Assert.All(Ui.Picture().Vertices[..4], v => Assert.True(v.Position.X >= -0.01f && v.Position.Y >= -0.01f));
    }

    [Fact]
    public void ABorderKeepsItsSizeAndATurnedSpriteStandsUpright()
    {
        var sheet = new Texture(100, 100);
        var sprite = new Sprite
        {
            Texture = sheet,
            X = 10,
            Y = 20,
            Width = 40,
            Height = 30,
            Turned = true,
            Border = new Vector4(10, 5, 10, 5),
        };
        var image = Ui.Put<Image>(Ui.Canvas(), "panel", 0, 0, 200, 100);
        image.Sprite = sprite;
        var list = Ui.Picture();
        // The border divides the panel into three by three parts of one quad each.
        Assert.Equal(9 * 4, list.VertexCount);
        // The middle part: the panel reaches 100 and 50 from its centre, less borders of 10 and 5
        // that aren't stretched with it.
        Assert.Contains("-90,-45..90,45", Ui.Quads(list));
        // The lower left corner, as it is shown, lies at the upper left in the sheet.
        Assert.Equal((0.1f, 0.2f), (MathF.Round(list.Vertices[0].Uv.X, 4), MathF.Round(list.Vertices[0].Uv.Y, 4)));
    }

    /// <summary>
    /// Answers any link with the one asset it was given, so a clip can be read without real files.
    /// </summary>
    sealed class Only(object asset) : ILinks
    {
        public object Find(string link) => asset;
    }
}
