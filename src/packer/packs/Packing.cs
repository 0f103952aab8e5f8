using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Packer;

/// <summary>
/// Turns content folders into what the game reads. In the target folder: "server" for the resource server, "program" for the
/// files that ship with the game, and one folder for each further content folder with its scenes, loaded only on demand.
/// </summary>
sealed class Packing(string content, IReadOnlyList<string> further, string target, string cacheFolder)
{
    public const string BundlesOfProgram = "bundles";

    /// <summary>False when nothing had changed since the last time.</summary>
    public bool Run()
    {
        var stamp = Path.Combine(target, "stamp");
        var now = Stamp();
        if (File.Exists(stamp) && File.ReadAllText(stamp) == now)
            return false;
        var library = new Library([content, .. further]);
        var cache = new PictureCache(cacheFolder);
        var bundles = new BundleMaker(new Assets(library, cache), cache, new SoundCache(cache)).Make(library.Sources.Where(IsBundled));
        var writer = new PackWriter(bundles);
        var served = library.Groups.Where(g => g.Root == content && !g.IsKit && !g.IsScenes && !g.IsPackaged).SelectMany(g => g.Packs).ToArray();

        var server = new Output(Path.Combine(target, "server"));
        writer.WriteServer(server, served);
        var program = new Output(Path.Combine(target, "program"));
        writer.WriteConfigurations(program, served);
        writer.WriteProgram(program, BundlesOfProgram, ProgramBundles(library, content));
        foreach (var source in library.Sources.Where(s => s.Pack.Group.IsPackaged && !IsBundled(s)))
            WritePlain(program, source, cache);
        var extras = further.Select(root =>
        {
            var extra = new Output(Path.Combine(target, NameOf(root)));
            writer.WriteProgram(extra, BundlesOfProgram, ProgramBundles(library, root));
            return extra;
        }).ToArray();

        File.Delete(stamp);
        foreach (var output in extras.Prepend(program).Prepend(server))
            output.Swap();
        Output.WriteWhole(stamp, Encoding.UTF8.GetBytes(now));
        return true;
    }

    /// <summary>"tests/showcase/content" is the showcase.</summary>
    static string NameOf(string root) => Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(root)));

    static bool IsBundled(Source source) => source.Kind != "file" && !(source.Kind == "atlas" && source.Pack.Group.IsPackaged);

    static IEnumerable<string> ProgramBundles(Library library, string root) =>
        library.Sources.Where(s => s.Pack.Group.Root == root && (s.Pack.Group.IsScenes || s.Pack.Group.IsPackaged) && IsBundled(s)).Select(s => s.Bundle).Distinct();

    /// <summary>Files as they are; a list of pictures becomes a PNG for each, beside the list.</summary>
    static void WritePlain(Output to, Source source, PictureCache cache)
    {
        if (source.Kind == "file")
        {
            to.Write(source.Name, File.ReadAllBytes(source.Path));
            return;
        }
        var folder = Path.GetDirectoryName(source.Name);
        foreach (var of in source.Node.Children)
            to.Write(Path.Combine(folder, of["name"] + ".png"), cache.Keep(PictureCache.KeyOf([of]), ".plain.png", () =>
            {
                using var bitmap = Skia.Raster(Painters.Paint(of), of.Float("detail", 1));
                return Skia.Png(bitmap);
            }));
    }

    /// <summary>Which files there are, when they were changed, and which packer read them.</summary>
    string Stamp()
    {
        var text = new StringBuilder(typeof(Packing).Module.ModuleVersionId.ToString()).Append(typeof(Node).Module.ModuleVersionId);
        foreach (var root in further.Prepend(content))
            foreach (var file in new DirectoryInfo(root).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(f => f.FullName, StringComparer.Ordinal))
                text.Append('\n').Append(Path.GetRelativePath(root, file.FullName)).Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
