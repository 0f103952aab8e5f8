/*
 * Gives each test a temporary folder in which "content" is packed into "out" with the help of
 * "cache". The constructor listens to the log before it writes the kit; a test then adds content
 * with Write, runs Pack and reads the result through Open. Log, loop and open bundles are static,
 * so Dispose clears them for the next test.
 */
using Engine;

namespace Packer.Tests;

/// <summary>A small content folder of its own for each test; the kit has a plate, a red dot and a style.</summary>
[Collection("engine")]
public abstract class PackerTest : IDisposable
{
    protected readonly string Folder = Directory.CreateTempSubdirectory("packer-").FullName;
    protected readonly List<string> Logged = [];

    protected PackerTest()
    {
        Log.Written += Note;
        Write("kit/kit.style", """<style><palette gold="#FFCC33" /><title class="big" color="$gold" /><big size="300x100" /></style>""");
        Write("kit/plain.xml", """
            <pictures>
              <Box name="plate" size="64,32" radius="8" color="$gold" />
              <Box name="dot" size="10" color="#FF0000" />
            </pictures>
            """);
    }

    public void Dispose()
    {
        Loop.End();
        // Bundles are closed before their folder goes, because Windows can refuse to delete a file
        // that is still open.
        Bundles.CloseAll();
        Log.Written -= Note;
        Directory.Delete(Folder, true);
        GC.SuppressFinalize(this);
    }

    protected string Out => Path.Combine(Folder, "out");

    protected void Write(string file, string text)
    {
        var path = Path.Combine(Folder, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllText(path, text);
    }

    protected bool Pack() => new Packing(Path.Combine(Folder, "content"), [], Out, Path.Combine(Folder, "cache")).Run();

    /// <summary>Opens a packed bundle as games do: behind its head, after all that it needs.</summary>
    protected Bundle Open(string name)
    {
        var server = Path.Combine(Out, "server");
        var manifest = (BundleManifest)Bundles.OpenFile(Path.Combine(server, "AssetBundles")).Load("Manifest");
        Assert.Contains(name, manifest.GetAllBundles());
        // The asked name is appended last, so [^1] picks it after ToArray has opened all its
        // dependencies. The head is as long as the file name, such as 5 for "candy/Panel".
        return manifest.GetAllDependencies(name).Append(name)
            .Select(one => Bundles.OpenFile(Path.Combine(server, one), Path.GetFileName(one).Length)).ToArray()[^1];
    }

    void Note(string text, string stack, LogKind kind) => Logged.Add($"{kind}: {text}");
}

[CollectionDefinition("engine", DisableParallelization = true)]
public class EngineCollection;
