/*
 * Checks figures, which are meshes moved by joints, from their data through the clips to the draw
 * commands. The class is its own ILinks: the XML in Joints and Moves names a mesh and a clip, and
 * Find supplies both. Create builds a figure with a state machine that begins with the clip
 * "raise". The tests then look at objects named after joints, at the command list, at memory use,
 * and at what happens when the mesh bytes are damaged.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A figure of one triangle, with an arm and a hand on each side.</summary>
public class FigureTests : EngineTest, ILinks
{
    /// <summary>
    /// The parent is an index into this list, and -1 means none. Places are those in the whole
    /// figure, not relative to the parent: the hand at 2,0,0 is 1 away from its arm at 1,0,0.
    /// </summary>
    const string Joints = """
        <figure mesh="binary:mesh">
          <joint name="root" parent="-1" />
          <joint name="arm.R" parent="0" at="1,0,0" /><joint name="hand.R" parent="1" at="2,0,0" />
          <joint name="arm.L" parent="0" at="-1,0,0" /><joint name="hand.L" parent="3" at="-2,0,0" />
          <color value="#FF0000" /><material />
        </figure>
        """;

    /// <summary>
    /// A joint named without a side moves both sides, the left one mirrored. A key for arm.L
    /// replaces that and is mirrored as well: -90 lets the left arm hang down while 90 raises the
    /// right one.
    /// </summary>
    const string Moves = """
        <controller>
          <clip name="raise"><pose time="0" arm="0 0 90" /></clip>
          <clip name="one-side"><pose time="0" arm="0 0 90" arm.L="0 0 -90" /></clip>
          <clip name="step"><pose time="0" /><pose time="1" ease="Linear" root.move="0 0 2" /></clip>
          <clip name="refined"><use clip="wave" length="2" strength="0.5" delay="1" /><joint name="arm.R" turn="0 0 45" /></clip>
          <clip name="alternating" wrap="loop"><joint name="arm" turn="0: 90; 0.5: -90; 1: 90" alternate="true" /></clip>
        </controller>
        """;

    /// <summary>
    /// The first vertex follows joint 1, arm.R. The others leave Joints at zeros and so follow the
    /// root. Write turns the mesh into bytes, so that the figures read it as they would a file.
    /// </summary>
    readonly byte[] mesh = new MeshFile(
        Vertices:
        [
            new() { Position = 2 * Vector3.UnitX, Joints = new(1, 0, 0, 0), Weights = new(255, 0, 0, 0) },
            new() { Position = Vector3.UnitY, Weights = new(255, 0, 0, 0) },
            new() { Weights = new(255, 0, 0, 0) },
        ],
        Mixes: new ColorMix[3],
        Indices: [0, 1, 2],
        Sections: [new(new(0, 3), new(0, 3))]).Write();

    [Theory]
    [InlineData("raise", 0, 1, 1, -1, 1)]
    [InlineData("one-side", 0, 1, 1, -1, -1)]
    [InlineData("refined", 3, 1, 1, -1.707f, 0.707f)]
    [InlineData("alternating", 1, 1, 1, -1, -1)]
    public void ClipsTurnJointsAndMirrorTheLeftSide(string clip, int seconds, float rightX, float rightY, float leftX, float leftY)
    {
        var figure = Create();
        figure.Object.Get<StateMachine>().Play(clip);
        Frames(10 * seconds, 0.1f);
        var right = new SceneObject("hand.R", figure.Object);
        var left = new SceneObject("hand.L", figure.Object);
        // A frame of length 0 lets the new objects take the places of the joints they are named
        // after without moving the clip on.
        Frames(1, 0);
        Near(new(rightX, rightY, 0), right.Position);
        Near(new(leftX, leftY, 0), left.Position);
    }

    [Fact]
    public void TheNextClipBlendsInAndLeavesUnkeyedJointsAtRestAndChildrenFollow()
    {
        var figure = Create();
        var sword = new SceneObject("Sword", new SceneObject("hand.R", figure.Object)) { LocalPosition = Vector3.UnitX };
        Frames();
        // "raise" puts the hand at 1,1 and turns it by 90 degrees, so the sword's offset along X
        // points up from there.
        Near(new(1, 2, 0), sword.Position);
        figure.Object.Get<StateMachine>().Play("step");
        Frames(1, figure.BlendTime / 2);
        // Halfway through the blend the arm is turned by about 45 degrees, and the sword, 2 away
        // from the arm, is at a height of about 1.41.
        Assert.InRange(sword.Position.Y, 1.2f, 1.6f);
        Frames(20, 0.1f);
        // "step" has no key for the arm, which therefore goes back to rest: 2 for the hand plus 1
        // for the sword. The 2 in depth is the move of the root.
        Near(new(3, 0, 2), sword.Position);
    }

    [Fact]
    public void SolidsComeBeforeFlatThingsInTheWorldAndKeepTheirPlaceOnACanvas()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -5) }.Add<Camera>();
        new SceneObject("Flat") { Size = Vector2.One }.Add<Image>();
        Create();
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        new SceneObject("Back", canvas) { Size = Vector2.One }.Add<Image>();
        // A figure inside another shares its stage, hence two Solids between one OpenStage and
        // CloseStage. The next figure, a sibling, gets a stage of its own.
        Create(Create(canvas).Object);
        Create(canvas);
        var list = new DrawList();
        Drawing.Fill(list);
        Assert.Equal(
            "Viewport OpenStage Solid Quads CloseStage Viewport Quads OpenStage Solid Solid CloseStage OpenStage Solid CloseStage",
            string.Join(' ', list.Commands.Select(command => command.Kind)));
    }

    [Fact]
    public void AFigureOnACanvasTakesOnlyThePixelsOfItsPose()
    {
        var figure = Create(new SceneObject("Canvas").Add<Canvas>().Object);
        figure.Object.LocalScale = new(100);
        var list = new DrawList();
        var stretched = AreaIn("step");
        var raised = AreaIn("raise");
        // The hand moves from (200, 0) to (100, 100), as high as the head.
        Assert.Equal((stretched.X, stretched.Y, stretched.Z - 100, stretched.W), (raised.X, raised.Y, raised.Z, raised.W));
        Assert.InRange(raised.W, 100, 140);

        Vector4 AreaIn(string clip)
        {
            figure.Object.Get<StateMachine>().Play(clip);
            Frames(10, 0.1f);
            Drawing.Fill(list);
            return list.Commands.Find(command => command.Kind == DrawKind.OpenStage).Area;
        }
    }

    [Fact]
    public void AMovingFigureWithATrailAllocatesNothing()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -5) }.Add<Camera>();
        new SceneObject("Sun").Add<Sunlight>().ShadowRange = 5;
        var figure = Create();
        figure.Object.Get<StateMachine>().Play("alternating");
        new SceneObject("hand.R", figure.Object).Add<Trail>().Object.Add<BlobShadow>();
        // Made outside Play so that the list itself is not counted and its storage is used again
        // in each frame.
        var list = new DrawList();
        Assert.Equal(0, AllocatedWhenWarm(Play));
        Assert.Empty(Logged);

        void Play()
        {
            for (var frame = 0; frame < 100; frame++)
            {
                Frames();
                Drawing.Fill(list);
            }
        }
    }

    [Fact]
    public void ADamagedMeshIsOneErrorAndNeverReachesTheRenderer()
    {
        new SceneObject("Camera") { LocalPosition = new(0, 0, -5) }.Add<Camera>();
        var list = new DrawList();
        var refused = 0;
        for (var at = 0; at < mesh.Length; at++)
        {
            // Flips all bits of one byte; the same operation at the end of the round restores it,
            // so one byte at a time is wrong. Find hands out this very array, which is why the new
            // figure sees the damage.
            mesh[at] ^= 0xFF;
            var figure = Create();
            Drawing.Fill(list);
            // Drawn twice to show that the error is not logged again with each drawing.
            Drawing.Fill(list);
            // Either the mesh is refused, with one error and nothing solid to draw, or it is
            // drawn, and then its indices must stay within the three vertices.
            if (Logged.Count > 0)
                Assert.Equal((true, 0), (Assert.Single(Logged).StartsWith("Error: The mesh of figure"), list.Solids.Count));
            var indices = list.Solids.SelectMany(solid => solid.Mesh.Indices[solid.Triangles.First..][..solid.Triangles.Count]);
            Assert.All(indices, index => Assert.InRange(index, 0, 2));
            refused += Logged.Count;
            Logged.Clear();
            // Without this the figure would be drawn again in the next round and mix with the next
            // result.
            figure.Object.DestroyNow();
            mesh[at] ^= 0xFF;
        }
        // Guards the test itself: if no damage were ever noticed, the loop could pass without
        // having tried a refusal.
        Assert.True(refused > 0);
    }

    /// <summary>
    /// Any link but the mesh gives the same clip, which serves as the "wave" of "refined". It also
    /// moves a "wing" that the figure does not have, and the tests expect that to do no harm.
    /// </summary>
    object ILinks.Find(string link) => link == "binary:mesh"
        ? new BinaryAsset(() => mesh)
        : Clip.Read(NodeXml.Parse("<clip><pose time='0' /><pose time='1' arm='0 0 90' wing='0 0 9' /></clip>"), this);

    Figure Create(SceneObject parent = null)
    {
        var figure = new SceneObject("Figure", parent).Add<Figure>();
        figure.Data = FigureData.Read(NodeXml.Parse(Joints), this);
        figure.Object.Add<StateMachine>().Controller = Controller.Read(NodeXml.Parse(Moves), this);
        return figure;
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"{actual} is not {expected}");
}
