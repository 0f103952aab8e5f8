using System.Diagnostics;
using System.Text;

namespace Packer;

/// <summary>
/// Turns content folders into what the game reads. In the target folder: "server" for the resource server, "program" for the
/// files that ship with the game, "host" for those that the hall leaves in the games' cache folder, and one folder for each
/// further content folder with its scenes, loaded only on demand.
/// </summary>
sealed class Packing(string content, IReadOnlyList<string> further, string target, string cacheFolder)
{
    public const string BundlesOfProgram = "bundles";

    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly string stampFile = Path.Combine(target, "stamp");

    /// <summary>Packs all content; false when nothing has changed since the last time.</summary>
    public bool Run()
    {
        if (IsDone(Stamp()))
            return false;
        using var exclusive = Lock();
        // Another packer may have finished while this one waited for the lock.
        var now = Stamp();
        if (IsDone(now))
            return false;
        var library = new Library([content, .. further]);
        var cache = new Cache(cacheFolder);
        using var progress = new Progress();
        var maker = new GroupMaker(library, cache, BorrowerOf, progress);
        // The kit is not packed by itself. Each pack gets copies of the parts that it uses.
        var groups = library.Groups.Where(group => !group.IsKit).ToArray();
        var made = maker.GetAll(groups);
        var videos = library.Sources.Where(source => source.Kind == "video").ToLookup(source => source.Pack, source => source.Bundle);
        var writer = new PackWriter(ByName(made.Values.SelectMany(group => group.Bundles)), maker.Read, made, videos);
        var served = groups.Where(IsServed).SelectMany(group => group.Packs).ToArray();

        var server = new Output(Path.Combine(target, "server"));
        writer.WriteServer(server, served);
        var program = new Output(Path.Combine(target, "program"));
        writer.WriteConfigurations(program, served);
        writer.WriteProgram(program, BundlesOfProgram, ProgramBundles(library, content));
        WriteFiles(program, group => group.IsPackaged);
        GameTable.Write(program, library.Groups);
        var host = new Output(Path.Combine(target, "host"));
        WriteFiles(host, group => group.IsHost);
        var extras = further.Select(root =>
        {
            var extra = new Output(Path.Combine(target, NameOf(root)));
            writer.WriteProgram(extra, BundlesOfProgram, ProgramBundles(library, root));
            return extra;
        }).ToArray();

        File.Delete(stampFile);
        foreach (var output in extras.Concat([server, program, host]))
            output.Swap();
        Output.WriteWhole(stampFile, Encoding.UTF8.GetBytes(now + StampOfOutput()));
        cache.ForgetUnused();
        return true;

        void WriteFiles(Output to, Func<Group, bool> isFrom)
        {
            foreach (var file in groups.Where(isFrom).SelectMany(group => made[group].Files))
                to.Write(file.Name, file.Hash, () => maker.Read(file.Hash));
        }
    }

    bool IsServed(Group group) => (group.Root == content || group.HasConfig) && !group.IsScenes && !group.IsPlain;

    bool IsDone(string stamp) => File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp + StampOfOutput();

    /// <summary>Two packers at once would delete each other's files. The system frees the lock of one that is killed.</summary>
    FileStream Lock()
    {
        var file = Path.GetFullPath(target) + ".lock";
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(100))
        {
            try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) when (waited.Elapsed < longestWait) { }
        }
    }

    /// <summary>The name of a further content folder: that of its parent, such as "showcase" for "tests/showcase/content".</summary>
    static string NameOf(string root) => Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(root)));

    /// <summary>A unique name for a pack. The tag alone is not enough: all games use the same two for scenes and packaged files.</summary>
    string BorrowerOf(Pack pack) =>
        pack.Group.Owner is { } game ? $"{game.Name}-{pack.Tag}"
        : pack.Group.Root != content ? $"{NameOf(pack.Group.Root)}-{pack.Tag}"
        : pack.Tag;

    static Dictionary<string, MadeBundle> ByName(IEnumerable<MadeBundle> bundles)
    {
        var byName = new Dictionary<string, MadeBundle>();
        foreach (var bundle in bundles)
            if (!byName.TryAdd(bundle.Name, bundle))
                throw new InvalidDataException($"two groups make the bundle '{bundle.Name}': their packs need different tags");
        return byName;
    }

    static IEnumerable<string> ProgramBundles(Library library, string root) =>
        library.Sources.Where(s => s.Pack.Group.Root == root && (s.Pack.Group.IsScenes || s.Pack.Group.IsPackaged))
            .Where(s => s.IsBundled).Select(s => s.Bundle).Distinct();

    /// <summary>Identifies the input: the files, their times, and the build of the packer.</summary>
    string Stamp() => Cache.Hash(CodeHash.Program + StampOf(further.Prepend(content)));

    /// <summary>Identifies the output. A missing or damaged file gives another value, and so the output is made again.</summary>
    string StampOfOutput() => Cache.Hash(StampOf(Files.Folders(target)));

    static string StampOf(IEnumerable<string> folders) =>
        string.Join('\n', folders.SelectMany(folder => Files.Below(folder).Select(file => Files.Stamp(file, folder))));
}
