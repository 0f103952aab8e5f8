using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Packer;

/// <summary>
/// Turns content folders into what the game reads. In the target folder: "server" for the resource server, "program" for the
/// files that ship with the game, "host" for those that the hall leaves in the games' cache folder, and one folder for each
/// further content folder with its scenes, loaded only on demand.
/// </summary>
sealed class Packing(string content, IReadOnlyList<string> further, string target, string cacheFolder)
{
    public const string BundlesOfProgram = "bundles";

    static readonly TimeSpan longestTurn = TimeSpan.FromMinutes(5);

    readonly string stampFile = Path.Combine(target, "stamp");

    /// <summary>False when nothing had changed since the last time.</summary>
    public bool Run()
    {
        if (IsDone(Stamp()))
            return false;
        using var turn = WaitForTurn();
        // Another packer may have done it meanwhile.
        var now = Stamp();
        if (IsDone(now))
            return false;
        var library = new Library([content, .. further]);
        var cache = new Cache(cacheFolder);
        var bundles = new BundleMaker(new Assets(library, cache), cache, new SoundCache(cache)).Make(library.Sources.Where(IsBundled));
        var writer = new PackWriter(bundles);
        var served = library.Groups.Where(g => (g.Root == content || g.HasConfig) && !g.IsKit && !g.IsScenes && !g.IsPlain).SelectMany(g => g.Packs).ToArray();

        var server = new Output(Path.Combine(target, "server"));
        writer.WriteServer(server, served);
        var program = new Output(Path.Combine(target, "program"));
        writer.WriteConfigurations(program, served);
        writer.WriteProgram(program, BundlesOfProgram, ProgramBundles(library, content));
        WritePlain(program, library.Sources.Where(s => s.Pack.Group.IsPackaged), cache);
        GameTable.Write(program, library.Groups);
        var host = WritePlain(new Output(Path.Combine(target, "host")), library.Sources.Where(s => s.Pack.Group.IsHost), cache);
        var extras = further.Select(root =>
        {
            var extra = new Output(Path.Combine(target, NameOf(root)));
            writer.WriteProgram(extra, BundlesOfProgram, ProgramBundles(library, root));
            return extra;
        }).ToArray();

        File.Delete(stampFile);
        foreach (var output in extras.Concat([server, program, host]))
            output.Swap();
        Output.WriteWhole(stampFile, Encoding.UTF8.GetBytes(now));
        cache.ForgetUnused();
        return true;
    }

    bool IsDone(string stamp) => File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp;

    /// <summary>Two packers at once would take each other's files away. The system frees the lock of one that is killed.</summary>
    FileStream WaitForTurn()
    {
        var file = Path.GetFullPath(target) + ".lock";
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(100))
        {
            try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) when (waited.Elapsed < longestTurn) { }
        }
    }

    /// <summary>"tests/showcase/content" is the showcase.</summary>
    static string NameOf(string root) => Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(root)));

    static bool IsBundled(Source source) => source.Kind != "file" && !(source.Kind == "atlas" && source.Pack.Group.IsPlain);

    static IEnumerable<string> ProgramBundles(Library library, string root) =>
        library.Sources.Where(s => s.Pack.Group.Root == root && (s.Pack.Group.IsScenes || s.Pack.Group.IsPackaged) && IsBundled(s)).Select(s => s.Bundle).Distinct();

    /// <summary>File for file, as the group has them.</summary>
    static Output WritePlain(Output to, IEnumerable<Source> sources, Cache cache)
    {
        var plain = sources.Where(s => !IsBundled(s)).ToLookup(s => s.Kind == "file");
        foreach (var file in plain[true])
            to.Write(file.Name, File.ReadAllBytes(file.Path));
        Problems.Collect([.. plain[false]], new PlainPictures(to, cache).Write);
        return to;
    }

    /// <summary>Which files there are, when they were changed, and which packer read them.</summary>
    string Stamp()
    {
        var text = new StringBuilder(typeof(Packing).Module.ModuleVersionId.ToString()).Append(typeof(Node).Module.ModuleVersionId);
        foreach (var root in further.Prepend(content))
            foreach (var file in Files.Below(root).Select(path => new FileInfo(path)))
                text.Append('\n').Append(Path.GetRelativePath(root, file.FullName)).Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
