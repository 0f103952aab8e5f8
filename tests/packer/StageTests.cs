/*
 * Draws figures, flat objects and videos and checks single pixels of the result. The constructor
 * sets up the engine and writes shared figures and materials; Show packs a layout and puts it on
 * the stage; Expect draws it and compares colours at given places. Film pictures arrive from
 * another thread, so the video test waits with Until. Quality and screen size are static, which is
 * why the constructor sets them anew for each case.
 */
using Engine;
using Engine.Desktop;

namespace Packer.Tests;

/// <summary>From figures' and videos' files through bundles to pixels. Pictures are 64 pixels square, counted from the top left.</summary>
public class StageTests : PackerTest
{
    const int Side = 64;
    /// <summary>
    /// Half a height of 2 puts 4 units on 64 pixels, so one unit is 16 pixels and the origin lies
    /// at 32,32. A place at x 1 is column 48, and y 1 is row 16, as rows count downwards. The
    /// camera looks along z from -9, so a smaller z is nearer.
    /// </summary>
    const string Camera = "<Camera orthographic='true' halfHeight='2' at='0,0,-9' layerMask='1' />";

    public StageTests()
    {
        Native.Install();
        Screen.SetSize(Side, Side);
        RenderQuality.Level = 2;
        Write("game/Lump.xml", "<Group><Ball r='.8' /></Group>");
        // In "pair" the right ball is expected at column 48, x 1: the place of a Use is counted
        // from the figure's origin, not from its joint. "dotted" has tiling 0 and offset .5, so
        // the whole surface reads the middle of the red texture and shows one colour.
        Write("game/things.xml", """
            <assets>
              <figure name="ball" triangles="400" cell=".1" glow="1" gloss="0">
                <palette coat="#FF0000" /><Ball r="1" color="coat" />
              </figure>
              <figure name="floor" triangles="200" cell=".2" gloss="0" line="0"><Box r="3 3 .3" /></figure>
              <figure name="pair" triangles="400" cell=".1" glow="1" materials="plain dotted">
                <Joint name="side" at="1 0 0" />
                <Ball at="-1 0 0" r=".8" /><Use template="Lump" joint="side" at="1 0 0" material="dotted" />
              </figure>
              <texture name="red" sprite="dot" />
              <material name="plain" _BaseColor="#00FF00" />
              <material name="dotted" shader="scenery" _BaseMap="texture:red" tiling="0" offset=".5" />
            </assets>
            """);
    }

    /// <summary>
    /// In the first case the blue ball covers columns 16 to 48 and the red one 32 to 64, so 32,32
    /// tests the overlap and 56,32 only the farther ball. Half-transparent red over black gives 80
    /// in hex; blending front and back separately would give more. In the last case the small
    /// ball's radius is about 10 pixels around 48,48, so 34,34 still shows the first camera's
    /// picture.
    /// </summary>
    [Theory]
    // The nearer of two figures covers the other in any order. A figure also covers flat objects behind it, but not those before it.
    [InlineData("<Figure data='ball' at='0,0,-2' palette='coat #0000FF' /><Figure data='ball' at='1,0,0' />", "32,32 0000FF; 56,32 FF0000")]
    [InlineData("<Figure data='ball' /><Image size='4x1' at='0,.5,3' color='#00FF00' /><Image size='4x1' at='0,-.5,-3' />",
        "32,26 FF0000; 4,26 00FF00; 32,38 FFFFFF")]
    // A transparent figure is blended as a whole, and a mirrored one shows its outside.
    [InlineData("<Figure data='ball' color='#FFFFFF80' />", "32,32 800000")]
    [InlineData("<Figure data='ball' scale='-1,1,1' />", "32,32 FF0000")]
    [InlineData("<Figure data='pair' />", "16,32 00FF00; 48,32 FF0000")]
    [InlineData("<Figure data='pair' material='dotted' furtherMaterials='plain' />", "16,32 FF0000; 48,32 00FF00")]
    [InlineData("<RawImage size='2x2' material='dotted' />", "32,32 FF0000")]
    // Flat objects are drawn by their order, and within it from far to near.
    [InlineData("<Image size='2x2' at='0,0,-1' color='#00FF00' /><Image size='4x4' />", "32,32 00FF00; 4,4 FFFFFF")]
    [InlineData("<Image size='2x2' at='0,0,-1' /><Polyline points='-2 0 0; 2 0 0' width='.5' color='#0000FF'>"
        + "<with><SortingOrder order='1' /></with></Polyline>", "32,32 0000FF; 32,22 FFFFFF")]
    // A second camera over the first, in its own viewport and with its own layer.
    [InlineData("<Figure data='ball' scale='2' /><Figure data='ball' layer='1' at='0,0,20' palette='coat #0000FF' />"
        + "<Camera depth='1' layerMask='2' fov='9' viewport='.5,0,.5,.5' />", "20,20 FF0000; 48,48 0000FF; 34,34 FF0000")]
    public void TheWorldIsDrawnAsItsLayoutSays(string things, string pixels)
    {
        Show($"{Camera}{things}");
        Expect(pixels);
    }

    [Theory]
    [InlineData(2, "<Mask />")]
    [InlineData(3, "<Mask />")]
    [InlineData(3, "<Mask byShape='true' showsShape='false' />")]
    public void AFigureOnACanvasLiesBetweenItsNeighboursAndInsideItsMask(int quality, string mask)
    {
        // This replaces the level 2 set by the constructor.
        RenderQuality.Level = quality;
        Show($"""
            <Canvas reference="64x64">
              <Image size="64x64" color="#00FF00" />
              <Image size="64x32" at="0,16" color="#00FF00"><with>{mask}</with><Figure data="ball" scale="300" /></Image>
              <Image size="8x64" color="#0000FF" />
            </Canvas>
            """);
        // The ball is far larger than the canvas, so only the mask limits it to the upper half:
        // 8,8 is red and 8,56 stays green. The blue strip spans columns 28 to 36 and comes later,
        // so it covers the ball.
        Expect("8,8 FF0000; 32,8 0000FF; 8,56 00FF00");
    }

    [Fact]
    public void APictureOfShapesFacesTheViewerAndStandsWhereItsViewSays()
    {
        Write("game/models.xml", """
            <pictures>
              <Model name="two" view="-16,-24,32,32" unit="10" triangles="400" cell=".1" glow="1" gloss="0" line="0">
                <Ball at="-1 0 0" r=".5" color="#FF0000" /><Ball at="0 1.2 0" r=".5" color="#0000FF" />
              </Model>
            </pictures>
            """);
        Show("<Canvas reference='64x64'><Image sprite='two' /></Canvas>");
        // The picture lies at 16 to 48 both ways, and its view starts 24 above the origin, so the
        // origin is at 32,40. With 10 pixels to a unit the blue ball stands 12 higher, at row 28.
        // The red one at x -1 appears on the right, at 42, because the model faces the viewer;
        // 22,40 must be empty.
        Expect("42,40 FF0000; 32,28 0000FF; 22,40 000000");
    }

    [Fact]
    public void ACamerasPictureStandsUprightInTheUi()
    {
        Show($"""
            {Camera}<Figure data="ball" at="0,1" />
            <Canvas reference="64x64">
              <RawImage size="32x32" pin="bottom-right"><with><CameraView camera="Camera" /></with></RawImage>
            </Canvas>
            """);
        // The camera's 64 pixels shrink to 32 in the bottom right corner, so the ball moves from
        // 32,16 to 48,40. Black at 32,16 shows that this camera no longer draws to the screen
        // itself.
        Expect("48,40 FF0000; 48,56 000000; 32,16 000000");
    }

    [Fact]
    public void EachQualityLevelAddsItsPart()
    {
        // The light falls at 45 degrees and the floor's front lies at z 2, so the shadow of the
        // ball at x -1 moves 2 units across, to column 48.
        Show($"{Camera}<Sunlight angles='0,45,0' shadowRange='5' /><Figure data='floor' at='0,0,2.3' /><Figure data='ball' at='-1,0' />");
        var (triangles, shots) = (new int[4], new byte[4][]);
        for (var level = 0; level < 4; level++)
        {
            RenderQuality.Level = level;
            var list = new DrawList();
            Drawing.Fill(list);
            (triangles[level], shots[level]) = (list.Solids.Sum(solid => solid.Triangles.Count), Offscreen.Shot(list, Side, Side).Pixels);
        }
        // Level 1 changes the picture, level 2 has more than twice the triangles of level 1 and
        // adds the shadow, and level 3 brings more different byte values, as finer shading does.
        Assert.NotEqual(shots[0], shots[1]);
        Assert.True(triangles[1] < triangles[2] / 2);
        // The ball's shadow falls two units to its right.
        Assert.True(Green(shots[2], 48, 32) < Green(shots[1], 48, 32) - 20);
        // Row 4 is 1.75 units above the middle, outside the shadow's radius of 1, so the floor
        // there may differ by 3 at most.
        Assert.Equal(Green(shots[1], 48, 4), Green(shots[2], 48, 4), 3.0);
        Assert.True(shots[3].Distinct().Count() > shots[2].Distinct().Count());

        static int Green(byte[] pixels, int x, int y) => pixels[(y * Side + x) * 4 + 1];
    }

    [Fact]
    public void OtherColoursNeedNoNewMesh()
    {
        var cache = new Cache(Path.Combine(Folder, "cache"));
        // The first mesh has to be made before the files are listed, so that the list already
        // holds what the cache keeps.
        var first = MeshOf("#FF0000");
        var files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories);
        Assert.Equal(first, MeshOf("#00FFFF"));
        Assert.Equal(files, Directory.GetFiles(Folder, "*", SearchOption.AllDirectories));

        byte[] MeshOf(string coat)
        {
            // A new scope for each call holds just this figure's mesh, which Single relies on.
            var links = new LinkScope(null, null, null);
            var figure = NodeXml.Parse($"<figure cell='.1'><palette coat='{coat}' /><Ball r='1' color='coat' /></figure>");
            Figures.FigureMaker.Compile(figure, links, cache);
            return links.Binaries.Values.Single().Bytes.ToArray();
        }
    }

    [Fact]
    public void AVideoStartsByItselfKeepsItsSpeedAndSurvivesDamage()
    {
        // Ten pictures a second for 2 seconds make 20 frames. The ball jumps from y 1 to y -1 at
        // second 1 of the film, that is from row 16 to row 48.
        Write("game/film.xml", $"""
            <assets>
              <video name="film" size="32x32" rate="10" length="2" sound="hum" bundle="game/video/film.asset">
                {Camera}<Figure data="ball" at="0,1"><with><ClipPlayer><part move="0: 0 0; 1: 0 -2 Step" /></ClipPlayer></with></Figure>
              </video>
              <sound name="hum"><tone pitch="200" length="0.9" /></sound>
            </assets>
            """);
        var screen = Show("""
            <Canvas reference='64x64'>
              <RawImage fill='0'><with><AudioSource /><VideoPlayer clip='film' audio='.' speed='3' /></with></RawImage>
            </Canvas>
            """);
        var player = screen.GetBelow<VideoPlayer>();
        // The player draws into the same target that the image shows, so the film's pixels can be
        // read from the screen.
        screen.GetBelow<RawImage>().Texture = player.Target = new RenderTarget(Side, Side);
        Until(() => player.IsPrepared);
        Assert.Equal((0, 20, true), (player.Frame, player.FrameCount, player.Audio.IsPlaying));
        Assert.True(IsRed(16) && !IsRed(48));
        for (var step = 0; step < 7; step++)
            Loop.Step(0.09f);
        Assert.Equal(12, player.Frame);
        // Frame 12 is past the jump, but its picture may still be on its way, so the pixels are
        // waited for while the clock stands.
        Until(() => IsRed(48) && !IsRed(16));
        Assert.Empty(Logged);

        var damaged = NodeXml.Parse("<video width='32' height='32' rate='10' frames='3' pictures='binary:pictures' />");
        // Three frames are promised, but the joined pieces are no pictures. The player must still
        // run to its last frame, 2, and stop, with one error logged for the whole film and not one
        // for each frame.
        player.Clip = VideoClip.Read(damaged, new Only(new BinaryAsset(() => VideoClip.Join([[1, 2, 3], [4]]))));
        Until(() => player.IsPrepared);
        for (var step = 0; step < 7; step++)
            Loop.Step(0.09f);
        Assert.Equal((2, false), (player.Frame, player.IsPlaying));
        Assert.StartsWith("Error: Picture 0 of video", Assert.Single(Logged));

        // Film pixels are compared within limits, since packed video does not keep colours
        // exactly.
        bool IsRed(int y) => Convert.FromHexString(PixelOf(Shot(), 32, y)) is [> 200, < 50, < 50];
    }

    /// <summary>
    /// Each text has its mistake on its second line, which the expected "(2)" checks; a mistake in
    /// the outermost element therefore gets an empty line before it.
    /// </summary>
    [Theory]
    [InlineData("<figure>\n<Bal r='1' /></figure>", "there is no shape 'Bal'")]
    [InlineData("<figure>\n<Ball r='1' joint='knee' /></figure>", "there is no joint 'knee'")]
    [InlineData("<figure>\n<Ball r='1' material='fur' /></figure>", "there is no material 'fur'")]
    [InlineData("\n<figure materials='fur'><Ball r='1' /></figure>", "there is no material 'fur'")]
    [InlineData("<figure>\n<Ball r='1' color='fur' /></figure>", "has no colour 'fur'")]
    [InlineData("<figure>\n<Ball r='1' on='body' /></figure>", "there is no part 'body'")]
    [InlineData("<figure>\n<Ball r='1' blnd='1' /></figure>", "nothing named 'blnd'")]
    [InlineData("<figure>\n<Ball r='100' /></figure>", "too large for cell")]
    [InlineData("<Figure data='pair'><with><ClipPlayer>\n<pose time='0' knee='0 0 9' /></ClipPlayer></with></Figure>",
        "figure 'pair' has no joint 'knee'")]
    [InlineData("<Object>\n<Figure data='ball' palette='hat #FFF' /></Object>", "has no colour named 'hat'")]
    [InlineData("<video length='1'>\n<Figure data='bal' /></video>", "there is no figure 'bal'")]
    public void AMistakeIsNamedWithItsPlace(string xml, string message)
    {
        Write("game/Bad.xml", xml);
        var error = Assert.ThrowsAny<Exception>(() => Pack());
        Assert.StartsWith($"{Path.Combine(Folder, "content/game/Bad.xml")}(2): ", error.Message);
        Assert.Contains(message, error.Message);
    }

    /// <summary>
    /// Takes the layout the whole way through packing and its bundle, then shows a copy. The step
    /// of length 0 lets the stage start without moving the clock.
    /// </summary>
    SceneObject Show(string things)
    {
        Write("game/Stage.xml", $"<Object>{things}</Object>");
        Pack();
        var stage = ((SceneObject)Open("game/Stage").Load("Stage")).Copy();
        stage.Active = true;
        Loop.Step(0);
        return stage;
    }

    /// <summary>
    /// Takes "x,y RRGGBB" parts joined by "; ", with hex in capitals. The seen colours are put into
    /// the same form and compared as one text, so a failure shows them all. A logged line fails the
    /// test too.
    /// </summary>
    void Expect(string pixels)
    {
        var shot = Shot();
        var places = pixels.Split("; ").Select(pixel => pixel.Split(',', ' '));
        var seen = places.Select(at => $"{at[0]},{at[1]} {PixelOf(shot, int.Parse(at[0]), int.Parse(at[1]))}");
        Assert.Equal(pixels, string.Join("; ", seen));
        Assert.Empty(Logged);
    }

    static Texture Shot()
    {
        var list = new DrawList();
        Drawing.Fill(list);
        // The black ground is why empty places are expected as 000000.
        return Offscreen.Shot(list, Side, Side, Color.Black);
    }

    /// <summary>
    /// Four bytes make a pixel, and the first three are shown: 32,26 begins at byte (26 * 64 + 32)
    /// * 4 = 6784.
    /// </summary>
    static string PixelOf(Texture shot, int x, int y) => Convert.ToHexString(shot.Pixels, (y * Side + x) * 4, 3);

    /// <summary>Pictures are unpacked on another thread; the clock stands still meanwhile.</summary>
    static void Until(Func<bool> holds) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Loop.Step(0);
        return holds();
    }, TimeSpan.FromSeconds(20)));

    /// <summary>
    /// Answers every link with the same asset, so a clip can be read without a bundle.
    /// </summary>
    sealed class Only(object asset) : ILinks
    {
        public object Find(string link) => asset;
    }
}
