using Engine;

namespace Packer;

/// <summary>
/// A folder of content/ with what belongs together. Its group.xml says how it is packed:
/// <code>
/// &lt;group config="Candy_AssetBundlesPath" folder="game/candy" uses="slot"&gt;
///   &lt;pack tag="candy_base" /&gt;
///   &lt;pack tag="candy" /&gt;
/// &lt;/group&gt;
/// </code>
/// Each pack is the sub-folder of that name. Without packs the whole group is one, named after its folder or its tag.
/// The game finds a pack by the name of its configuration and its tag; folder is where its zip and list lie on the server.
/// A pack may have its own of both, and with manifest="…" its own list of bundles, as the pack of a video has.
/// With bundle="game/name/file.asset" all of it goes into that one file, for code that looks for it in the cache.
/// A game's sub-folders "scenes" and "packaged" ship with the program as if their files stood in the groups of those names,
/// and may use what the game may. Its game.xml is its entry of the game table.
/// </summary>
sealed class Group
{
    static readonly string[] shippedFolders = ["scenes", "packaged"];

    readonly Node node;

    public string Name { get; }
    public IReadOnlyList<Pack> Packs { get; }

    /// <summary>The content folder that it lies in.</summary>
    public string Root { get; }

    /// <summary>The game's group, when this one has its scenes or packaged files; else null.</summary>
    public Group Owner { get; }

    /// <summary>The sub-folders that ship with the program, each as a group.</summary>
    public IReadOnlyList<Group> Shipped { get; } = [];

    /// <summary>The file with its entries of the game table, or null.</summary>
    public string GameFile { get; }

    /// <summary>The groups whose sprites, templates and styles it may name, nearest first.</summary>
    public string[] Uses { get; }

    /// <summary>What every other group may use. It is no pack of its own: games get of it what their files name.</summary>
    public bool IsKit => Name == "kit";

    /// <summary>Ships with the program instead of lying on the server: the scenes.</summary>
    public bool IsScenes => Name == "scenes";

    /// <summary>Ships with the program, file for file; its templates can be loaded by path.</summary>
    public bool IsPackaged => Name == "packaged";

    /// <summary>What the host app leaves for games in the cache folder that it names to them, file for file.</summary>
    public bool IsHost => Name == "host";

    /// <summary>Its files and pictures are read from the disk, by their paths.</summary>
    public bool IsPlain => IsPackaged || IsHost;

    /// <summary>
    /// True when the group names its own configuration. From a further content folder, only such groups are put on the server.
    /// </summary>
    public bool HasConfig { get; }

    /// <summary>For a game that downloads nothing itself: the cache folder in which it finds its bundles.</summary>
    public string OpensFrom { get; }

    public Group(string folder, string root)
    {
        Root = root;
        Name = Path.GetFileName(folder);
        var file = Path.Combine(folder, "group.xml");
        node = File.Exists(file) ? NodeXml.Read(file) : new Node("group");
        Check(node, "config", "folder", "tag", "uses", "opensFrom");
        OpensFrom = node["opensFrom"];
        HasConfig = node["config"] != null;
        Uses = node.Text("uses").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        Packs = node.Children.Count == 0
            ? [Read(node, node.Text("tag", Name), folder)]
            : [.. node.Children.Select(ReadChild)];
        GameFile = Directory.EnumerateFiles(folder, GameTable.EntryFile).FirstOrDefault();
        var shipped = shippedFolders.Select(name => Path.Combine(folder, name)).Where(Directory.Exists);
        if (!IsPlain && !IsScenes)
            Shipped = [.. shipped.Select(path => new Group(this, path))];

        Pack ReadChild(Node pack)
        {
            var tag = pack["tag"] ?? throw pack.Error("a pack needs a tag");
            return Read(pack, tag, Path.Combine(folder, tag));
        }

        Pack Read(Node pack, string tag, string of)
        {
            if (pack != node)
                Check(pack, "config", "folder", "tag", "manifest", "bundle");
            var config = pack["config"] ?? node.Text("config", "AssetBundlesPath");
            var remote = pack["folder"] ?? node.Text("folder");
            return new(this, tag, config, remote, of, pack.Text("manifest", Pack.SharedManifest)) { OneBundle = pack["bundle"] };
        }
    }

    Group(Group owner, string folder)
    {
        Owner = owner;
        Root = owner.Root;
        node = owner.node;
        Name = Path.GetFileName(folder);
        Uses = [owner.Name, .. owner.Uses, Name];
        Packs = [new Pack(this, Name, "", "", folder)];
    }

    /// <summary>Whether a file below the group's folder belongs to its packs.</summary>
    public bool Holds(string file) => file != GameFile
        && !Shipped.Any(part => file.StartsWith(part.Packs[0].Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal));

    public ContentException Error(string message) => node.Error(message);

    static void Check(Node of, params string[] known)
    {
        foreach (var (name, _) in of.Attributes)
            if (!known.Contains(name))
                throw of.Error($"{of.Name} has nothing named '{name}' to set");
    }
}

/// <summary>What a game loads in one step.</summary>
sealed record Pack(Group Group, string Tag, string Config, string Remote, string Folder, string Manifest = Pack.SharedManifest)
{
    /// <summary>The bundle that lists the others, unless the pack names its own.</summary>
    public const string SharedManifest = "AssetBundles";

    /// <summary>The one file that holds all of it; null when its sources are spread over several.</summary>
    public string OneBundle { get; init; }
}
