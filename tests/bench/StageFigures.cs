/*
 * Measures 3D drawing and the meshing of a figure. SixFigures and IslandFrame step the loop, fill
 * a DrawList from the scene, draw it and wait for the graphics to finish; the first is held
 * against a bare loop, the second against a higher quality. MeshingFigure compiles the ogre twice
 * with one cache folder. Screen size, quality and scene are shared by the whole program, so each
 * drawing figure sets them before it measures.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Desktop;
using Packer;
using SDL;

namespace Bench;

/// <summary>Six running ogres in an upright window, from the step to the last pixel, against the same passes in a bare loop.</summary>
abstract class SixFigures(int quality) : Figure
{
    const int Width = 720, Height = 1280;

    public override string Name => $"3D: six skinned figures at quality {quality}";

    public override string Measure()
    {
        Native.Install();
        Screen.SetSize(Width, Height);
        RenderQuality.Level = quality;
        // The hidden window only supplies the graphics context; the picture goes into the target,
        // which has the full size.
        using var surface = new Surface("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, Width, Height);
        BuildStage();
        var list = new DrawList();
        // One frame in advance fills the list, which the bare loop is given next and draws from.
        Frame();
        var bare = new BareFigures(surface.Gl, target, list);
        var result = Cost.Compare(Repeated(Frame), Repeated(bare.Draw), "a bare loop");
        Loop.End();
        // The level is static and would otherwise stay at this figure's value for those that
        // follow.
        RenderQuality.Level = 2;
        // Triangles holds three entries for each triangle, hence the division.
        return $"{result}   {list.Solids.Sum(solid => solid.Triangles.Count) / 3} triangles";

        void Frame()
        {
            // Standing still, both draw the very same picture; the clips are still worked out.
            Loop.Step(0);
            Drawing.Fill(list);
            target.Use();
            surface.Renderer.Draw(list, 0, 0, Width, Height, Color.Black);
            // Waits until the drawing is really done; without it only the handing over of commands
            // would be timed.
            surface.Gl.Finish();
        }
    }

    static Action<int> Repeated(Action work) => rounds =>
    {
        for (var i = 0; i < rounds; i++)
            work();
    };

    static void BuildStage()
    {
        var library = new Library("content", "tests/showcase/content");
        // The cache lies in the user's folder and outlives the run, so the assets needn't be
        // compiled anew each time.
        var assets = new Assets(library, new Cache(Cache.UsersFolder));
        new SceneObject("Camera") { LocalPosition = new(0, 5, -13), LocalAngles = new(16, 0, 0) }.Add<Camera>().Fov = 45;
        new SceneObject("Sun") { LocalAngles = new(50, 40, 0) }.Add<Sunlight>().ShadowRange = 7;
        for (var i = 0; i < 6; i++)
        {
            // Three rows of two, by whole-number division: ogre 3 stands at x = 1 * 3 - 1.5 = 1.5
            // and z = 1 * 4 - 3 = 1.
            var ogre = new SceneObject("Ogre")
            {
                LocalPosition = new Vector3(i % 2 * 3 - 1.5f, 0, i / 2 * 4 - 3),
                LocalAngles = new(0, 170, 0),
            };
            ogre.Add<Engine.Figure>().Data = (FigureData)Load("ogre");
            var machine = ogre.Add<StateMachine>();
            machine.Controller = (Controller)Load("ogre-moves");
            // Each ogre starts a sixth of the clip after the one before, so the six have different
            // poses.
            machine.Play("run", part: i / 6f);
        }

        // Single throws if no source or more than one has the name, so a missing asset stops the
        // figure at once.
        object Load(string name) => assets.Compile(library.Sources.Single(source => source.Name == name)).Asset;
    }
}

sealed class LowestFigures() : SixFigures(0);

sealed class LowFigures() : SixFigures(1);

sealed class MediumFigures() : SixFigures(2);

sealed class HighFigures() : SixFigures(3);

/// <summary>
/// Whether the lowest quality is playable without a graphics card: the showcase's island, sea, sky, close-up and buttons.
/// </summary>
sealed class IslandFrame : Figure
{
    const int Width = 1280, Height = 720;

    public override string Name => "3D: the island's frame at quality 0";

    public override string Measure()
    {
        Native.Install();
        Screen.SetSize(Width, Height);
        PackedContent.Open(true);
        Scenes.Load("stage");
        using var surface = new Surface("", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, true);
        using var target = new Target(surface.Gl, Width, Height);
        var list = new DrawList();
        // Both sides draw the same scene, so a ratio below 1 is what the lowest quality saves.
        var result = Cost.Compare(rounds => Frames(rounds, quality: 0), rounds => Frames(rounds, quality: 2), "quality 2");
        Loop.End();
        return result;

        void Frames(int rounds, int quality)
        {
            // Set at the start of each call, because both sides share the one static level.
            RenderQuality.Level = quality;
            for (var i = 0; i < rounds; i++)
            {
                // Time moves on here, unlike in SixFigures, so the work of a running scene is part
                // of the frame.
                Loop.Step(1 / 60f);
                Drawing.Fill(list);
                surface.Renderer.Draw(list, 0, 0, Width, Height, Color.Black);
                surface.Gl.Finish();
            }
        }
    }
}

sealed class MeshingFigure : Figure
{
    public override string Name => "3D: the ogre meshed cold and cached";

    public override string Measure()
    {
        var folder = Directory.CreateTempSubdirectory("meshing").FullName;
        try
        {
            // The folder is new and empty, so the first call has to mesh the ogre and fill the
            // cache that the second call finds.
            var cold = Milliseconds(folder);
            var cached = Milliseconds(folder);
            var plain = Launch.EmptyProgram();
            return $"{cold / plain,6:0} x and {cached / plain:0.00} x an empty program   {cold / 1000:0.0} s, {cached:0.0} ms";
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>
    /// Timed inside this process, so no program start is included, although the result is shown as
    /// a multiple of one.
    /// </summary>
    static double Milliseconds(string cacheFolder)
    {
        var watch = Stopwatch.StartNew();
        var links = new LinkScope(null, null, null);
        Packer.Figures.FigureMaker.Compile(NodeXml.Read("tests/showcase/content/stage/ogre.xml"), links, new Cache(cacheFolder));
        // The bytes are asked for before the watch is read, so work put off until then would be
        // counted. Single throws unless exactly one binary came out.
        _ = links.Binaries.Values.Single().Bytes;
        return watch.Elapsed.TotalMilliseconds;
    }
}
