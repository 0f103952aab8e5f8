using System.IO.Enumeration;
using Packer;

namespace Names;

/// <summary>
/// The names that content files define. Building every template with its scripts also finds wrong attributes and bindings.
/// </summary>
public sealed class Given
{
    readonly Dictionary<string, HashSet<string>> names = [];
    readonly Dictionary<string, List<string>> spritesOf = [];
    readonly List<SceneObject> objects = [];
    readonly HashSet<string> made = [];
    readonly string game;

    /// <summary>The errors in the content files themselves.</summary>
    public List<string> Problems { get; } = [];

    /// <param name="game">Only this game's groups and the shared ones are read. With null, all are read, but only the shared ones are
    /// checked.</param>
    internal Given(Library library, string game = null)
    {
        this.game = game;
        var assets = new Assets(library, new Cache(Path.GetTempPath()));
        // A template used inside others may bind to their scripts and take their parameters, so it is checked there.
        var parts = library.Sources.Where(source => source.Node != null).SelectMany(source => Used(source.Node)).ToHashSet();
        var sources = library.Sources.Where(source => !source.Pack.Group.IsKit && IsInReach(Games.Of(source.Pack.Group)));
        foreach (var source in WithKit(sources, assets))
        {
            var owner = ComponentTypes.Game = Games.Of(source.Pack.Group);
            var before = Problems.Count;
            Add(source.Kind == "scene" ? "scene" : "asset", source.Name);
            try { Read(source, assets); }
            catch (ContentException) when (parts.Contains(source.Name)) { }
            catch (Exception e) when (e is ContentException or InvalidDataException) { Problems.Add(e.Message); }
            if (owner != game)
                Problems.RemoveRange(before, Problems.Count - before);
        }
        foreach (var o in objects)
            Add("object", o.Name);
    }

    public void Add(string kind, string name)
    {
        if (!names.TryGetValue(kind, out var known))
            names.Add(kind, known = []);
        known.Add(name);
    }

    /// <summary>An object that code makes or names itself.</summary>
    public void AddMade(string name)
    {
        Add("object", name);
        made.Add(name);
    }

    public bool Has(Asked asked)
    {
        if (asked.Kind == "operation")
            return HasOperation(asked.Name, asked.Script);
        if (asked.Kind is not ("child" or "object"))
            return names.TryGetValue(asked.Kind, out var known) && known.Any(name => Fits(asked.Name, name));
        var path = asked.Name.Split('/');
        if (made.Contains(path[^1]))
            return true;
        if (asked.Kind == "object" && !names["object"].Any(name => Fits(path[0], name)))
            return false;
        if (asked.Kind == "object")
            return path.Length == 1 || objects.Exists(o => Fits(path[0], o.Name) && HasPath(o, path[1..]));
        var own = With(asked.Script);
        // A script that no file uses yet may stand on any object.
        return own.Count > 0 ? own.TrueForAll(o => HasPath(o, path)) : objects.Exists(o => HasPath(o, path));
    }

    /// <summary>Whether a file has that script on an object.</summary>
    public bool Uses(string script) => With(script).Count > 0;

    /// <summary>Names that several of these atlases have: whoever looks them up by name alone gets any of them.</summary>
    public IEnumerable<string> SpritesTwice(IEnumerable<string> atlases) =>
        atlases.Distinct()
            .SelectMany(atlas => spritesOf.GetValueOrDefault(atlas, []))
            .GroupBy(sprite => sprite)
            .Where(same => same.Count() > 1)
            .Select(same => same.Key);

    bool IsInReach(string owner) => game == null || owner == null || owner == game;

    /// <summary>Adds what the sources use of the kit, directly or indirectly: only that is packed with them.</summary>
    HashSet<Source> WithKit(IEnumerable<Source> sources, Assets assets)
    {
        var packed = sources.ToHashSet();
        for (var next = packed.ToList(); next.Count > 0;)
            next = [.. next.SelectMany(NamedBy).Where(packed.Add)];
        return packed;

        IEnumerable<Source> NamedBy(Source source)
        {
            ComponentTypes.Game = Games.Of(source.Pack.Group);
            try { return KeepPictures(assets.NamedBy(source).Where(target => target.Source.Pack.Group.IsKit).ToArray()); }
            catch (ContentException) { return []; }
        }
    }

    /// <summary>A picture of the kit is packed without the rest of its atlas.</summary>
    IEnumerable<Source> KeepPictures(LinkScope.Target[] targets)
    {
        foreach (var target in targets.Where(target => target.Picture != null))
            Add("sprite", target.Picture["name"]);
        return targets.Where(target => target.Picture == null).Select(target => target.Source);
    }

    /// <param name="script">The class that must have it, itself or in a subclass; null for any.</param>
    bool HasOperation(string name, string script) => name.Contains('*') || scripts.Value.Any(type =>
        IsInReach(Games.Of(type)) && (script == null || IsNamed(type, script)) && Operations.Method(type, name) != null);

    void Read(Source source, Assets assets)
    {
        switch (source.Kind)
        {
            case "atlas":
                Add("atlas", source.Name);
                if (!spritesOf.TryGetValue(source.Name, out var sprites))
                    spritesOf.Add(source.Name, sprites = []);
                foreach (var name in source.Node.Children.Select(picture => picture["name"]))
                {
                    Add("sprite", name);
                    if (!sprites.Contains(name))
                        sprites.Add(name);
                }
                break;
            case "text":
            case "file":
                // The keys of tables, as key=text.
                foreach (var line in File.ReadLines(source.Path))
                    if (line.IndexOf('=') is > 0 and var end)
                        Add("text", line[..end].Trim());
                break;
            case "sound":
                Add("sound", Path.GetFileName(source.Name));
                break;
            case "texture":
            case "video":
                // These assets define no names except their own.
                break;
            case "template":
                var template = assets.Compile(source);
                Walk(Layout.Build(template.Tree, template.Links));
                break;
            case "scene":
                var scene = assets.Compile(source);
                foreach (var root in Layout.CheckScene(scene.Tree, scene.Links, false))
                    Walk(root);
                break;
            default:
                ReadMotion(assets.Compile(source).Tree, source.Kind == "skeleton" ? "animation" : "clip", source.Pack.Group.IsKit);
                if (source.Kind == "clip")
                    Add("clip", source.Name);
                break;
        }
    }

    static IEnumerable<string> Used(Node node) =>
        node.Children.SelectMany(Used).Concat(node.Name == "Use" && node["template"] is { } name ? [name] : []);

    void ReadMotion(Node node, string kind, bool isKit)
    {
        foreach (var child in node.Children)
        {
            if (child.Name is "clip" or "state" or "animation")
                Add(kind, child["name"] ?? child["clip"]);
            if (child.Name == "skin")
                Add("skin", child["name"]);
            if (child.Name == "go")
                ReadConditions(child);
            // A user of a kit clip need not handle its events.
            if (child.Name == "event" && !isKit)
                AddEvent(child, kind);
            ReadMotion(child, kind, isKit);
        }
    }

    void ReadConditions(Node transition)
    {
        foreach (var (attribute, name) in transition.Attributes.Where(each => each.Key is "trigger" or "if" or "unless"))
            Add(attribute == "trigger" ? "trigger" : "switch", name);
    }

    /// <summary>A skeleton tells its listeners, who know the event by its name; a clip calls an operation of a script.</summary>
    void AddEvent(Node node, string kind)
    {
        var name = node["name"];
        if (kind == "animation")
            Add("event", name);
        else if (!HasOperation(name, null))
            Problems.Add(node.Error($"no script has the operation '{name}' that this event calls").Message);
    }

    static readonly Lazy<Type[]> scripts = new(() =>
        [.. OwnAssemblies.Load().SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(Script)))]);

    void Walk(SceneObject o)
    {
        objects.Add(o);
        foreach (var sounds in o.Components.OfType<SoundItems>())
            sounds.Items.ForEach(item => Add("sound", item.Name));
        foreach (var child in o.Children)
            Walk(child);
    }

    List<SceneObject> With(string script) =>
        script == null ? [] : objects.FindAll(o => o.Components.Any(c => IsNamed(c.GetType(), script)));

    static bool HasPath(SceneObject at, ReadOnlySpan<string> path)
    {
        if (path.IsEmpty)
            return true;
        foreach (var child in at.Children)
            if (Fits(path[0], child.Name) && HasPath(child, path[1..]))
                return true;
        return false;
    }

    static bool IsNamed(Type type, string name)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }

    static bool Fits(string pattern, string name) => FileSystemName.MatchesSimpleExpression(pattern, name, false);
}
