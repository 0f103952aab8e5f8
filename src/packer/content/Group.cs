using Engine;

namespace Packer;

/// <summary>
/// A folder of content/ with what belongs together. Its group.xml says how it travels:
/// <code>
/// &lt;group config="Candy_AssetBundlesPath" folder="game/candy" uses="slot"&gt;
///   &lt;pack tag="candy_base" /&gt;
///   &lt;pack tag="candy" /&gt;
/// &lt;/group&gt;
/// </code>
/// Each pack is the sub-folder of that name. Without packs the whole group is one, named after its folder or its tag.
/// The game finds a pack by the name of its configuration and its tag; folder is where its zip and list lie on the server.
/// </summary>
sealed class Group
{
    public string Name { get; }
    public IReadOnlyList<Pack> Packs { get; }

    /// <summary>The groups whose sprites, templates and styles it may name, nearest first.</summary>
    public string[] Uses { get; }

    public Group(string folder, string root)
    {
        Name = Path.GetRelativePath(root, folder);
        var file = Path.Combine(folder, "group.xml");
        var node = File.Exists(file) ? NodeXml.Read(file, Path.Combine(Name, "group.xml")) : new Node("group");
        Uses = node.Text("uses").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var config = node.Text("config", "AssetBundlesPath");
        var remote = node.Text("folder");
        Packs = node.Children.Count == 0
            ? [new Pack(this, node.Text("tag", Name), config, remote, folder)]
            : [.. node.Children.Select(pack => new Pack(this, pack["tag"] ?? throw pack.Error("a pack needs a tag"), config, remote, Path.Combine(folder, pack["tag"])))];
    }
}

/// <summary>What a game loads in one step.</summary>
sealed record Pack(Group Group, string Tag, string Config, string Remote, string Folder);
