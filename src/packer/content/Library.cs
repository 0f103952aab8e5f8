using Engine;

namespace Packer;

/// <summary>All of content/, read but not yet made into anything.</summary>
sealed class Library
{
    /// <summary>The group that every other one may use.</summary>
    const string Kit = "kit";

    readonly Dictionary<string, Group> groups = [];
    readonly Dictionary<(string Group, string Kind, string Name), Source> sources = [];
    readonly Dictionary<(string Group, string Sprite), List<(Source Atlas, Node Picture)>> sprites = [];
    readonly Dictionary<string, Styles> styles = [];

    public IEnumerable<Group> Groups => groups.Values;
    public IEnumerable<Source> Sources => sources.Values;
    public string Root { get; }

    public Library(string root)
    {
        Root = root;
        foreach (var folder in Directory.GetDirectories(root).Order(StringComparer.Ordinal))
        {
            var group = new Group(folder, root);
            groups.Add(group.Name, group);
            styles.Add(group.Name, new Styles());
        }
        var files = groups.Values.SelectMany(group => group.Packs).SelectMany(FilesOf).ToArray();
        foreach (var read in files.AsParallel().AsOrdered().Select(f => Files.Read(f.Pack, f.File, root)))
        {
            foreach (var source in read.Sources)
                Add(source);
            if (read.Style != null)
                styles[read.Pack.Group.Name].Add(read.Style);
        }
        foreach (var atlas in sources.Values.Where(s => s.Kind == "atlas"))
            foreach (var picture in atlas.Node.Children)
                AddSprite(atlas, picture);
    }

    /// <summary>The group itself, those it uses, then the kit.</summary>
    public IEnumerable<Group> Reach(Group group) =>
        new[] { group.Name }.Concat(group.Uses).Append(Kit).Distinct().Select(name => groups.GetValueOrDefault(name)).Where(g => g != null);

    public Source Find(Group from, string kind, string name)
    {
        foreach (var group in Reach(from))
            if (sources.TryGetValue((group.Name, kind, name), out var found))
                return found;
        return null;
    }

    /// <summary>A sprite by its name, or by "atlas/name" where several atlases have one.</summary>
    public (Source Atlas, Node Picture)? FindSprite(Group from, string name)
    {
        var slash = name.IndexOf('/');
        var (atlas, sprite) = slash < 0 ? (null, name) : (name[..slash], name[(slash + 1)..]);
        foreach (var group in Reach(from))
        {
            if (!sprites.TryGetValue((group.Name, sprite), out var all))
                continue;
            var fitting = atlas == null ? all : all.FindAll(s => s.Atlas.Name == atlas);
            if (fitting.Count > 1)
                throw new InvalidDataException($"sprite '{name}' is in {string.Join(" and ", fitting.Select(s => s.Atlas.Name))}: write {fitting[0].Atlas.Name}/{sprite}");
            if (fitting.Count == 1)
                return fitting[0];
        }
        return null;
    }

    /// <summary>What a style class sets, or null. The nearest group that has it counts.</summary>
    public Node Class(Group from, string name) => Reach(from).Select(g => styles[g.Name].Class(name)).FirstOrDefault(c => c != null);

    public string Color(Group from, string name) => Reach(from).Select(g => styles[g.Name].Color(name)).FirstOrDefault(c => c != null);

    static IEnumerable<(Pack Pack, string File)> FilesOf(Pack pack) => Directory.Exists(pack.Folder)
        ? Directory.EnumerateFiles(pack.Folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(file => (pack, file))
        : throw new InvalidDataException($"{pack.Folder}: pack '{pack.Tag}' has no folder");

    void Add(Source source)
    {
        var key = (source.Pack.Group.Name, source.Kind, source.Name);
        if (sources.TryGetValue(key, out var other))
            throw source.Error($"{source.Kind} '{source.Name}' is already in {other.File}");
        sources.Add(key, source);
    }

    void AddSprite(Source atlas, Node picture)
    {
        var key = (atlas.Pack.Group.Name, picture["name"] ?? throw picture.Error("a picture needs a name"));
        if (!sprites.TryGetValue(key, out var all))
            sprites.Add(key, all = []);
        if (all.Exists(s => s.Atlas == atlas))
            throw picture.Error($"sprite '{key.Item2}' is twice in atlas '{atlas.Name}'");
        all.Add((atlas, picture));
    }
}
