/*
 * Finds content by name, renders it with the engine and writes PNG files, whose paths Draw
 * returns. Draw sends figures, videos, moving things and plain layouts to their own page makers; a
 * name that fits none of these is tried as a folder of sounds and then as an atlas. Shot builds a
 * template or scene, starts what Play names and lets After run the loop up to each picture. The
 * loop, screen and scene are shared engine state, so pictures are made one after another.
 */
using Engine;
using Engine.Desktop;

namespace Packer;

/// <summary>Draws templates straight from content/, without packs and without the games' scripts.</summary>
sealed class Preview
{
    /// <summary>
    /// Without a given size, a layout is drawn both lying and upright.
    /// </summary>
    static readonly (int Width, int Height)[] bothWays = [(1280, 720), (720, 1280)];
    static readonly Color ground = new(0.16f, 0.14f, 0.2f);

    readonly Library library;
    readonly Assets assets;
    readonly Cache cache;

    public Preview(IEnumerable<string> roots, string cacheFolder)
    {
        Native.Install();
        library = new Library(roots);
        cache = new Cache(cacheFolder);
        assets = new Assets(library, cache, drawAhead: true);
    }

    /// <summary>The name of a state, clip or animation. Every object that has it plays it.</summary>
    public string Play { get; init; }

    /// <summary>The number of seconds that a row of pictures covers; 0 for a single picture.</summary>
    public float Film { get; init; }

    /// <summary>
    /// Draws all templates, scenes or atlases of that name. "kit-" and an atlas of the kit shows its pictures with their names,
    /// "kit-" and a folder of sounds their waveforms.
    /// </summary>
    public IEnumerable<string> Draw(string name, (int Width, int Height)? size, float at, string folder)
    {
        // As an iterator, Draw does nothing until its result is read, and an unknown name fails
        // only then.
        var found = library.Sources.Where(s => s.Name == name && HasPage(s)).ToArray();
        foreach (var source in found)
        {
            if (source.Kind == "figure")
                foreach (var file in DrawFigure(source, folder))
                    yield return file;
            else if (source.Kind == "video")
                yield return Write(folder, $"video-{name}", Films.Draw((VideoClip)assets.Compile(source).Asset));
            else if (Films.Can(source.Kind))
                yield return Write(folder, $"{source.Kind}-{name}", Films.Draw(assets.Compile(source).Asset));
            else
                foreach (var (width, height) in size is { } one ? [one] : bothWays)
                    yield return Write(folder, $"{name}-{width}x{height}", Shot(source, width, height, at));
        }
        // Sounds and atlases are tried only if nothing with a page of its own has the name.
        if (found.Length > 0)
            yield break;
        var sounds = library.Sources.Where(s => s.Kind == "sound" && FolderNameOf(s) == name).ToArray();
        if (sounds.Length > 0)
        {
            yield return Write(folder, name, SoundPage.Draw(sounds));
            yield break;
        }
        // An atlas answers to its plain name or to that with its group: "icons" or "kit-icons".
        var atlas = library.Sources.FirstOrDefault(s => s.Kind == "atlas" && (s.Name == name || $"{s.Pack.Group.Name}-{s.Name}" == name))
            ?? throw new InvalidDataException(
                $"There is no template, scene, skeleton, particles, figure, video or list of pictures named '{name}'. {Similar(name)}");
        yield return Write(folder, name, Catalogue.Draw(atlas, cache));
    }

    /// <summary>
    /// A sound in the folder "ui" of the group "kit" gives "kit-ui".
    /// </summary>
    static string FolderNameOf(Source source) => $"{source.Pack.Group.Name}-{Path.GetFileName(Path.GetDirectoryName(source.Node.File))}";

    static bool HasPage(Source source) => source.Kind is "template" or "scene" or "figure" or "video" || Films.Can(source.Kind);

    IEnumerable<string> DrawFigure(Source source, string folder)
    {
        var data = (FigureData)assets.Compile(source).Asset;
        // With Play set, the views from all sides are left out and only the strips of that one
        // clip are drawn.
        if (Play == null)
            yield return Write(folder, $"figure-{source.Name}", FigurePage.Sides(data));
        // Clips come from the controller, so a figure without one has no strips.
        if (source.Node["controller"] is not { } name)
            yield break;
        var controller = library.Find(source.Pack.Group, "controller", name) ?? throw source.Error($"there is no controller '{name}'");
        var strips = FigurePage.Strips(data, (Controller)assets.Compile(controller).Asset, Play);
        yield return Write(folder, $"figure-{source.Name}-{Play ?? "clips"}", strips);
    }

    byte[] Shot(Source source, int width, int height, float at)
    {
        Loop.End();
        Screen.SetSize(width, height);
        RenderQuality.Level = RenderQuality.Best;
        var tree = assets.Compile(source);
        if (source.Kind == "scene")
        {
            // A scene's roots are entered as they are; only a template needs the canvas made
            // below.
            foreach (var root in Layout.CheckScene(tree.Tree, tree.Links))
                root.Enter(null);
        }
        else
        {
            var canvas = new SceneObject("Canvas").Add<Canvas>();
            // The reference size depends only on the page's direction, not on its resolution, so a
            // layout keeps its proportions to the canvas at other sizes. A square page counts as
            // upright.
            canvas.Reference = width > height ? new(1280, 720) : new(720, 1280);
            canvas.Expand = true;
            var shown = Layout.Check(tree.Tree, tree.Links);
            // A template with a camera of its own is placed in the world, not on the canvas.
            if (shown.GetBelow<Camera>() == null)
                shown.SetParent(canvas.Object, false);
            shown.Active = true;
        }
        // Playing starts only now, when the objects are in the scene and active.
        if (Play != null)
            foreach (var root in Scenes.Top)
                Start(root);
        // at counts only for a single picture; a film begins at 0.
        if (Film <= 0)
            return Platform.Pictures.Write(After(at, width, height));
        const int pictures = 12;
        // Twelve pictures have 11 gaps between them, so the last one is labelled with the full
        // length of the film.
        var step = Film / (pictures - 1);
        // Each call to After goes on from where the last one stopped, so it gets the gap and not
        // the total time.
        return FilmStrip.Join([.. Enumerable.Range(0, pictures).Select(i => (i * step, After(i == 0 ? 0 : step, width, height)))]);
    }

    void Start(SceneObject root)
    {
        foreach (var machine in root.GetAllBelow<StateMachine>())
            machine.Play(Play);
        // A tree may hold several players, and not each of them needs to have a clip of this name.
        foreach (var player in root.GetAllBelow<ClipPlayer>())
            if (player.Has(Play))
                player.Play(Play);
        foreach (var skeleton in root.GetAllBelow<Skeleton>())
            if (skeleton.Has(Play))
                skeleton.Set(Play);
    }

    static Texture After(float seconds, int width, int height)
    {
        // At least one step is run, so that even a picture at 0 seconds shows objects that have
        // been updated; half a second takes 31 steps.
        for (var steps = 1 + (int)(seconds * 60); steps > 0; steps--)
            Loop.Step(1 / 60f);
        var picture = new DrawList();
        Drawing.Fill(picture);
        return Snapshot.Take(picture, width, height, ground);
    }

    string Similar(string name)
    {
        // Looks for the name as a part of other names, ignoring case, and lists 20 at most to keep
        // the message short.
        var near = library.Sources.Where(s => s.Kind == "atlas" || HasPage(s))
            .Where(s => s.Name.Contains(name, StringComparison.OrdinalIgnoreCase)).Select(s => s.Name).Distinct().Take(20).ToArray();
        return near.Length == 0 ? "" : "There are: " + string.Join(", ", near);
    }

    static string Write(string folder, string name, byte[] png)
    {
        // A slash would lead into another folder, so "ui/shop" is written as "ui-shop.png".
        var path = Path.Combine(folder, name.Replace('/', '-') + ".png");
        Output.WriteWhole(path, png);
        return path;
    }
}
