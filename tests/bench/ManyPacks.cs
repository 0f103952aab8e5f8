using System.Diagnostics;
using Hall;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using Packer;

namespace Bench;

/// <summary>A game with 200 bundles, 20 of them pages of pictures, on a server and in a cache that is up to date.</summary>
sealed class ManyPacks : IAssetLoadEvent
{
    static readonly Lazy<ManyPacks> one = new(() => new ManyPacks());

    const int Pages = 20, Panels = 180;

    readonly string folder = Directory.CreateTempSubdirectory("bench-").FullName;
    readonly WebServer server;
    bool ended;

    ManyPacks()
    {
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        Engine.Desktop.Native.Install();
        for (var i = 0; i < Pages; i++)
            Write($"game/page{i}.xml", $$"""
                <pictures>
                  <Repeat count="6"><Panel name="plate{{i}}-{n}" color="#40{{i * 10:X2}}{n}0" size="300,{{200 + i}}" /></Repeat>
                </pictures>
                """);
        for (var i = 0; i < Panels; i++)
            Write($"game/Panel{i}.xml", $$"""
                <Image sprite="plate{{i % Pages}}-1">
                  <Repeat count="20" step="10,5">
                    <Button name="Press{n}" sprite="plate{{i % Pages}}-2" size="80x30"><Text text="{n}" size="80x24" /></Button>
                  </Repeat>
                </Image>
                """);
        new Packing(folder + "/content", [], folder + "/out", folder + "/cache").Run();
        App.PackagedFolder = folder + "/out/program";
        App.DataFolder = folder + "/data";
        BRK_AssetLoadXmlMode.StrDownloadDirectory = ResourceFiles.Version.Trim('/');
        server = new WebServer(new ResourceFiles(folder + "/out/server").Answer);
        LongestFirstFrame = Load(Mode()).LongestFrame;
    }

    /// <summary>The packs, shared by all figures, because creating them takes longer than all measurements together.</summary>
    public static ManyPacks One => one.Value;

    /// <summary>The longest frame of the first load, which downloads the bundles in a cold program.</summary>
    public double LongestFirstFrame { get; }

    public string Zip => folder + "/out/server/game.zip";

    /// <summary>Where the bundles are cached.</summary>
    public string Cache => App.DataFolder + "/Brelko_Mbx_Res/";

    /// <summary>A load mode with the settings that games use.</summary>
    public BRK_AssetLoadXmlMode Mode()
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.Init("AssetBundlesPath", ["game"]);
        mode.SetAssetBundleURL(server.Url);
        mode.SetAssetBundleMD5File(BRK_AssetLoadXmlMode.DownloadZipPathCombine("game.dat"));
        mode.SetUseAssetFileMD5(true);
        mode.SetDownloadMode(false, "");
        return mode;
    }

    /// <summary>One load from start to end: the whole time and the longest frame, in milliseconds.</summary>
    public (double All, double LongestFrame) Load(BRK_AssetLoadXmlMode mode)
    {
        ended = false;
        var holder = new SceneObject("warehouse");
        var start = Stopwatch.GetTimestamp();
        var longest = 0.0;
        holder.Add<AssetBundleManifestLoad>().StartLoad(mode, this, 2, holder, false, false);
        while (!ended)
        {
            var frame = Stopwatch.GetTimestamp();
            Loop.Step(1 / 60f);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        AssetUtil.DestoryAsset();
        holder.DestroyNow();
        return (all, longest);
    }

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress) { }
    public void LoadAssetError(string error) => throw new InvalidOperationException(error);
    public void LoadAssetFinal() => ended = true;

    void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName($"{folder}/content/{file}"));
        File.WriteAllText($"{folder}/content/{file}", text);
    }
}
