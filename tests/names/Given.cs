using System.IO.Enumeration;
using Packer;

namespace Names;

/// <summary>The names that content files give. Building every template with its scripts also tells what those cannot take.</summary>
public sealed class Given
{
    readonly Dictionary<string, HashSet<string>> names = [];
    readonly List<SceneObject> objects = [];
    readonly HashSet<string> made = [];

    /// <summary>What is wrong in the files themselves.</summary>
    public List<string> Problems { get; } = [];

    public Given(params string[] roots)
    {
        var library = new Library(roots.Where(Directory.Exists));
        var assets = new Assets(library, new PictureCache(Path.GetTempPath()));
        // What stands in other templates may bind to their scripts and take their words: there it is looked at.
        var parts = library.Sources.Where(source => source.Node != null).SelectMany(source => Used(source.Node)).ToHashSet();
        foreach (var source in library.Sources)
        {
            Add(source.Kind == "scene" ? "scene" : "asset", source.Name);
            try { Read(source, assets); }
            catch (ContentException) when (parts.Contains(source.Name)) { }
            catch (Exception e) when (e is ContentException or InvalidDataException) { Problems.Add(e.Message); }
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
        if (asked.Kind is not ("child" or "object"))
            return names.TryGetValue(asked.Kind, out var known) && known.Any(name => Fits(asked.Name, name));
        var path = asked.Name.Split('/');
        if (made.Contains(path[^1]))
            return true;
        if (asked.Kind == "object")
            return names["object"].Any(name => Fits(path[0], name)) && (path.Length == 1 || objects.Exists(o => Fits(path[0], o.Name) && HasPath(o, path[1..])));
        var own = asked.Script == null ? [] : objects.FindAll(o => o.Components.Any(c => IsNamed(c.GetType(), asked.Script)));
        // A script that no file uses yet may stand on any object.
        return own.Count > 0 ? own.TrueForAll(o => HasPath(o, path)) : objects.Exists(o => HasPath(o, path));
    }

    void Read(Source source, Assets assets)
    {
        switch (source.Kind)
        {
            case "atlas":
                foreach (var picture in source.Node.Children)
                    Add("sprite", picture["name"]);
                break;
            case "text":
            case "file":
                // The keys of tables, as key=text.
                foreach (var line in File.ReadLines(source.Path))
                    if (line.IndexOf('=') is > 0 and var end)
                        Add("text", line[..end].Trim());
                break;
            case "sound":
                Add("sound", source.Name);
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
                ReadMotion(assets.Compile(source).Tree, source.Kind == "skeleton" ? "animation" : "clip");
                if (source.Kind == "clip")
                    Add("clip", source.Name);
                break;
        }
    }

    static IEnumerable<string> Used(Node node) =>
        node.Children.SelectMany(Used).Concat(node.Name == "Use" && node["template"] is { } name ? [name] : []);

    void ReadMotion(Node node, string kind)
    {
        foreach (var child in node.Children)
        {
            if (child.Name is "clip" or "state" or "animation")
                Add(kind, child["name"] ?? child["clip"]);
            ReadMotion(child, kind);
        }
    }

    void Walk(SceneObject o)
    {
        objects.Add(o);
        foreach (var sounds in o.Components.OfType<SoundItems>())
            sounds.Items.ForEach(item => Add("sound", item.Name));
        foreach (var child in o.Children)
            Walk(child);
    }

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
