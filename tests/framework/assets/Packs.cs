using System.Collections.Concurrent;
using Hall;
using MobrixBase.AssetLoad;
using Packer;

namespace Framework.Tests.Assets;

/// <summary>Content made into real packs, a server that hands them out, and an empty cache.</summary>
sealed class Packs : IDisposable
{
    readonly TempFolder folder = new();
    readonly Packaged packaged;
    readonly (string, string) before = (App.DataFolder, BRK_AssetLoadXmlMode.StrDownloadDirectory);

    public Packs()
    {
        Write("kit/plain.xml", "<pictures><Box name='plate' size='64,32' /></pictures>");
        Write("lobby/Panel.xml",
            "<Image sprite='plate' size='200x100'><with><Opener next='template:Button' /></with><Text name='Title' text='Hello' /></Image>");
        Write("lobby/Button.xml", "<Image sprite='plate' />");
        Write("lobby/Spare.xml", "<Object />");
        Write("lobby/lobby_text_1.txt", "hello=Hello");
        Pack();
        packaged = new Packaged(folder.Path + "out/program");
        App.DataFolder = folder.Path + "data";
        BRK_AssetLoadXmlMode.StrDownloadDirectory = ResourceFiles.Version.Trim('/');
        Server = new WebServer(Answer);
        Url = Server.Url;
    }

    public WebServer Server { get; }

    /// <summary>What was asked since this was looked at last, in order, without version and folder.</summary>
    public string[] Asked
    {
        get
        {
            var all = asked.ToArray();
            asked.Clear();
            return all;
        }
    }
    readonly ConcurrentQueue<string> asked = [];

    /// <summary>Overrides a file of the server; null serves the real one.</summary>
    public Func<string, byte[]> Instead { get; set; } = _ => null;

    /// <summary>The address at which load modes expect the server.</summary>
    public string Url { get; set; }

    /// <summary>Where downloads are kept.</summary>
    public string Cache => App.DataFolder + "/Brelko_Mbx_Res/";

    public string ServerFolder => folder.Path + "out/server/";

    public string[] Cached => Directory.EnumerateFiles(Cache, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Cache, file))
        .Order(StringComparer.Ordinal)
        .ToArray();

    public void Write(string file, string text) => folder.Write("content/" + file, text);

    public void Pack() => new Packing(folder.Path + "content", [], folder.Path + "out", folder.Path + "cache").Run();

    /// <summary>A load mode with the settings that games use.</summary>
    public BRK_AssetLoadXmlMode Mode(bool withList = true, bool withZip = false)
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.Init(["AssetBundlesPath"], ["lobby"]);
        mode.SetAssetBundleURL(Url);
        mode.SetDownloadMode(false, withZip ? BRK_AssetLoadXmlMode.DownloadZipPathCombine("lobby.zip") : "");
        if (withList)
            mode.SetAssetBundleMD5File(BRK_AssetLoadXmlMode.DownloadZipPathCombine("lobby.dat"));
        return mode;
    }

    public void Dispose()
    {
        AssetUtil.DestoryAsset();
        Loop.End();
        Server.Dispose();
        packaged.Dispose();
        (App.DataFolder, BRK_AssetLoadXmlMode.StrDownloadDirectory) = before;
        folder.Dispose();
    }

    /// <summary>A proxy request names the whole URL; this reduces it to the path.</summary>
    public static WebAsk Plain(WebAsk ask) => ask.Path.StartsWith("http:") ? ask with { Path = new Uri(ask.Path).LocalPath } : ask;

    WebAnswer Answer(WebAsk ask)
    {
        ask = Plain(ask);
        var name = ask.Path.Replace(ResourceFiles.Version, "");
        asked.Enqueue(name);
        return Instead(name) is { } other ? new WebAnswer(200, other) : new ResourceFiles(ServerFolder).Answer(ask);
    }
}

/// <summary>A script with a link to a template in another bundle.</summary>
public sealed class Opener : Script
{
    public SceneObject next;
}
