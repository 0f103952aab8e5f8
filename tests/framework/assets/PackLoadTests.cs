using Hall;
using MobrixBase.AssetLoad;

namespace Framework.Tests.Assets;

/// <summary>Loads from zip packs, packaged files and earlier downloads.</summary>
public sealed class PackLoadTests : IDisposable
{
    readonly Packs packs = new();

    public void Dispose() => packs.Dispose();

    [Fact]
    public void AZipPackIsInstalledOnce()
    {
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        string[] list = ["AssetBundles", "AssetBundles", "AssetBundles.manifest"];
        Assert.Equal(["lobby.dat", "lobby.zip", .. list], packs.Asked);
        Assert.Contains("lobby.zip.bak", packs.Cached);
        Assert.DoesNotContain("lobby.zip", packs.Cached);
        Assert.NotNull(AssetUtil.GetAsset(LoadRun.Type, "Panel"));
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        Assert.Equal(["lobby.dat", .. list], packs.Asked);
    }

    [Fact]
    public void ABadZipPackIsNoErrorWhereBundlesCanComeOneByOne()
    {
        packs.Instead = name =>
            name == "lobby.zip" ? ZipFileHelperTests.Zip(("_kit/lobby/plain", "good?"), ("../../../outside", "bad")) : null;
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        Assert.Contains("lobby/Panel", packs.Asked);
        Assert.DoesNotContain("lobby.zip.bak", packs.Cached);
        Assert.NotNull(AssetUtil.GetAsset(LoadRun.Type, "Panel"));
        packs.Instead = _ => null;
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        Assert.Contains("lobby.zip.bak", packs.Cached);
    }

    [Fact]
    public void AZipPackThatCannotBeMarkedAsInstalledIsNoErrorEither()
    {
        Directory.CreateDirectory(packs.Cache + "lobby.zip.bak");
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        Directory.Delete(packs.Cache + "lobby.zip.bak");
        Assert.Equal([LoadRun.Final], new LoadRun().Load(packs.Mode(withZip: true)).Ends);
        Assert.Contains("lobby.zip.bak", packs.Cached);
    }

    [Fact]
    public void APackagedZipIsUnpackedIntoTheOwnFolderOnce()
    {
        File.Copy(packs.ServerFolder + "lobby.zip", App.PackagedFolder + "/lobby.zip");
        int[] Stages()
        {
            var run = new LoadRun().Load(Local("streamingAssetsPath", "lobby.zip"));
            Assert.Equal([LoadRun.Final], run.Ends);
            // Stage 2 is left out: a small pack may be unpacked between two reports.
            return [.. run.Reports.Select(r => r.Stage).Where(stage => stage != 2).Distinct()];
        }
        Assert.Equal([1, 5], Stages());
        File.Delete(App.PackagedFolder + "/lobby.zip");
        Assert.Equal([5], Stages());
        Assert.NotNull(AssetUtil.GetAsset(LoadRun.Type, "Panel"));
        Assert.Empty(packs.Asked);
    }

    [Theory]
    [InlineData("persistentDataPath", "none.zip", "none.zip,Load Error")]
    [InlineData("streamingAssetsPath", "none.zip", "program/none.zip,Could not find file")]
    [InlineData("streamingAssetsPath", "AssetBundlesPath.txt", "AssetBundlesPath.txt,Extract Error")]
    [InlineData("persistentDataPath", "", "FILE NOT FOUND:")]
    public void WithoutServersWhatIsMissingEndsTheLoad(string path, string zip, string error) =>
        Assert.Contains(error, new LoadRun().Load(Local(path, zip)).Ends[0]);

    [Fact]
    public void WhatWasDownloadedOpensWithoutTheServer()
    {
        var mode = packs.Mode();
        var downloadOnly = "<AssetBundle name='AssetBundles'><m name='Manifest' enabledAssetBundleLoad='false'/></AssetBundle>"u8;
        mode.ReadConfInfo(new TextAsset(downloadOnly.ToArray()));
        Assert.DoesNotContain(new LoadRun().Load(mode).Reports, r => r.Stage == 5);
        packs.Server.FaultMode = FaultMode.Dead;
        mode = packs.Mode();
        mode.SetLocalByDownloadMode();
        mode.SetExcludeAssetBundle("lobby/Spare");
        File.WriteAllText(packs.Cache + "lobby/_texts", "broken");
        using var log = new LogLines();
        // Each frame opens at least one bundle, and no further one after 50 ms.
        var frames = new List<int>();
        var run = new LoadRun
        {
            OnReport = _ =>
            {
                frames.Add(Time.Frame);
                Thread.Sleep(60);
            }
        };
        Assert.Equal([LoadRun.Final], run.Load(mode).Ends);
        Assert.Equal([0, 1, 2, 3], frames.Select(frame => frame - frames[0]));
        Assert.StartsWith($"Bundle '{packs.Cache}lobby/_texts' does not open", Assert.Single(log.Lines));
        Assert.NotNull(AssetUtil.GetAsset(LoadRun.Type, "Panel"));
        Assert.Null(AssetUtil.GetAsset(LoadRun.Type, "Spare"));
    }

    static BRK_AssetLoadXmlMode Local(string path, string zip)
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.Init("AssetBundlesPath", ["lobby"]);
        mode.SetAssetBundlePath(path);
        mode.SetAssetBundleZipFile(zip);
        return mode;
    }
}
