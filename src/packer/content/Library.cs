using Engine;

namespace Packer;

/// <summary>All of content/, read but not yet made into anything.</summary>
sealed class Library
{
    readonly List<Group> groups = [];
    readonly Dictionary<Group, Styles> styles = [];
    readonly Dictionary<(Group, string Kind, string Name), Source> sources = [];
    readonly Dictionary<(Group, string Sprite), List<(Source Atlas, Node Picture)>> sprites = [];
    readonly List<(Pack Into, Node Picture)> replacements = [];

    public IEnumerable<Group> Groups => groups;

    /// <summary>All sources except shapes, which are only used as parts of figures.</summary>
    public IEnumerable<Source> Sources => sources.Values.Where(source => source.Kind != "shapes");

    /// <summary>Reads one content folder after another; each may use the groups of those before.</summary>
    public Library(params IEnumerable<string> roots)
    {
        foreach (var root in roots)
            foreach (var folder in Files.Folders(root))
                groups.Add(new Group(folder, root));
        // Added last, so that the names "scenes" and "packaged" find the shared groups first.
        groups.AddRange([.. groups.SelectMany(group => group.Shipped)]);
        foreach (var group in groups)
        {
            styles.Add(group, new Styles());
            if (group.Uses.FirstOrDefault(name => !groups.Exists(g => g.Name == name)) is { } missing)
                throw group.Error($"there is no group '{missing}'");
        }
        var files = groups.SelectMany(group => group.Packs).SelectMany(FilesOf).ToArray();
        var loose = new List<Source>();
        foreach (var read in Problems.Collect(files, file => Files.Read(file.Pack, file.Path)))
        {
            if (read.Style != null)
                styles[read.Pack.Group].Add(read.Style);
            foreach (var source in read.Sources)
            {
                if (source.Kind == "picture")
                    loose.Add(source);
                else
                    Add(source);
            }
        }
        foreach (var font in sources.Values.Where(s => s.Kind == "font" && s.Node["chars"] != null).ToArray())
            Add(PictureFont.Draw(font));
        // Scores are rendered from their source text, so classes and repeats must be expanded here.
        foreach (var sound in sources.Values.Where(s => s.Kind == "sound"))
            sound.Node = new Expander(this, sound.Pack.Group).Tree(sound.Node);
        foreach (var file in loose)
            AddPictureFile(file);
        var atlases = sources.Values.Where(s => s.Kind == "atlas").ToList();
        var copies = new Copies(this);
        atlases.ForEach(atlas => AddSprites(atlas, copies));
        atlases.ForEach(copies.Fill);
        foreach (var list in atlases.Where(atlas => atlas.Node.Bool("replaces")))
            Replace(list);
        CheckShipped();
    }

    /// <summary>The group itself, those it uses, then the kit.</summary>
    public IEnumerable<Group> Reach(Group from) =>
        from.Uses.Select(name => groups.Find(g => g.Name == name)).Prepend(from)
            .Append(groups.Find(g => g.IsKit)).Where(g => g != null).Distinct();

    public Source Find(Group from, string kind, string name)
    {
        foreach (var group in Reach(from))
            if (sources.TryGetValue((group, kind, name), out var found))
                return found;
        return null;
    }

    /// <summary>The pictures with which games replace some of this pack's.</summary>
    public IEnumerable<Node> ReplacementsIn(Pack pack) => replacements.Where(one => one.Into == pack).Select(one => one.Picture);

    public Source Own(Group group, string kind, string name) => sources.GetValueOrDefault((group, kind, name));

    /// <summary>A sprite by its name, or by "atlas/name" where several atlases have one.</summary>
    public (Source Atlas, Node Picture)? FindSprite(Group from, string name)
    {
        var slash = name.IndexOf('/');
        var (atlas, sprite) = slash < 0 ? (null, name) : (name[..slash], name[(slash + 1)..]);
        foreach (var group in Reach(from))
        {
            if (!sprites.TryGetValue((group, sprite), out var all))
                continue;
            var fitting = atlas == null ? all : all.FindAll(s => s.Atlas.Name == atlas);
            if (fitting.Count > 1)
            {
                var atlases = string.Join(" and ", fitting.Select(s => s.Atlas.Name));
                throw new InvalidDataException($"sprite '{name}' is in {atlases}: write {fitting[0].Atlas.Name}/{sprite}");
            }
            if (fitting.Count == 1)
                return fitting[0];
        }
        return null;
    }

    /// <summary>What a style class sets, or null. The nearest group that has it counts.</summary>
    public Node Class(Group from, string name) => Reach(from).Select(g => styles[g].Class(name)).FirstOrDefault(c => c != null);

    public string Color(Group from, string name) => Reach(from).Select(g => styles[g].Color(name)).FirstOrDefault(c => c != null);

    static IEnumerable<(Pack Pack, string Path)> FilesOf(Pack pack) => Directory.Exists(pack.Folder)
        ? Files.Below(pack.Folder).Where(pack.Group.Holds).Select(file => (pack, file))
        : throw new InvalidDataException($"{pack.Folder}: pack '{pack.Tag}' has no folder");

    void Add(Source source)
    {
        var key = (source.Pack.Group, source.Kind, source.Name);
        if (!sources.TryAdd(key, source))
            throw source.Error($"{source.Kind} '{source.Name}' is already in {sources[key].File}");
    }

    /// <summary>
    /// A game's list with replaces="true" makes no file. Its pictures take the places of those with the same names
    /// in the shared lists of plain files, such as a sheet with all games on it.
    /// </summary>
    void Replace(Source list)
    {
        sources.Remove((list.Pack.Group, list.Kind, list.Name));
        var shared = groups.FindAll(group => group is { IsPlain: true, Owner: null });
        foreach (var picture in list.Node.Children)
        {
            var places = shared.SelectMany(group => sprites.GetValueOrDefault((group, picture["name"])) ?? []).ToList();
            if (places is not [var (atlas, old)] || !atlas.Node.Children.Contains(old))
                throw picture.Error($"there is not exactly one shared picture '{picture["name"]}' left to replace");
            atlas.Node.Children[atlas.Node.Children.IndexOf(old)] = picture;
            replacements.Add((atlas.Pack, picture));
        }
    }

    /// <summary>Checks that the files which games ship with the program have different names, because they end up in one folder.</summary>
    void CheckShipped()
    {
        var shipped = sources.Values.Where(s => s.Pack.Group.IsScenes || s.Pack.Group.IsPackaged);
        if (shipped.FirstOrDefault(s => s.Pack.Group is { IsScenes: true, Owner: not null } && s.Kind != "scene") is { } stray)
            throw stray.Error("only scenes stand in a game's folder 'scenes'");
        foreach (var same in shipped.GroupBy(s => (s.Pack.Group.Root, s.Pack.Tag, s.Kind, s.Name)).Where(same => same.Count() > 1))
            throw same.Last().Error($"{same.Key.Kind} '{same.Key.Name}' is already in {same.First().File}");
    }

    /// <summary>A picture file belongs to the atlas named after its folder, whose list may say more about it.</summary>
    void AddPictureFile(Source file)
    {
        var name = Path.GetFileName(Path.GetDirectoryName(file.Path));
        if (!sources.TryGetValue((file.Pack.Group, "atlas", name), out var atlas))
        {
            var list = new Node("pictures") { File = file.File, Line = 1 };
            atlas = new Source { Kind = "atlas", Name = name, Pack = file.Pack, File = file.File, Node = list };
            Add(atlas);
        }
        var listed = atlas.Node.Children.Find(p => p.Name == "File" && p["name"] == file.Name);
        if (listed == null)
            atlas.Node.Children.Add(listed = new Node("File") { File = file.File, Line = 1, Attributes = { new("name", file.Name) } });
        listed.Attributes.Add(new("src", file.Path));
    }

    void AddSprites(Source atlas, Copies copies)
    {
        atlas.Node = new Expander(this, atlas.Pack.Group).Tree(atlas.Node);
        copies.TakePieces(atlas);
        foreach (var picture in atlas.Node.Children)
        {
            var key = (atlas.Pack.Group, picture["name"] ?? throw picture.Error("a picture needs a name"));
            if (!sprites.TryGetValue(key, out var all))
                sprites.Add(key, all = []);
            if (all.Exists(s => s.Atlas == atlas))
                throw picture.Error($"sprite '{key.Item2}' is twice in atlas '{atlas.Name}'");
            all.Add((atlas, picture));
        }
    }
}
