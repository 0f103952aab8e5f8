/*
 * Tests the load modes, which tell the asset loader where bundles come from and what they are
 * called. AssetLoadXmlMode gets its values from setters and then from the XML files named in Init,
 * which ScanningAssert reads from the packaged folder. BRK_AssetLoadXmlMode adds asset modes, a
 * download mode filled from the host's settings, and a remembered choice to skip zips. Several
 * tests touch static state or stored preferences, and so they set it up and put it back
 * themselves.
 */
using System.Xml;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using ProjectBase.Common.Global;

namespace Framework.Tests.Assets;

public sealed class LoadModeTests : IDisposable
{
    /// <summary>
    /// Holds the cases the parser must cope with: a flag with blanks around it, one name with two
    /// paths, an asset without a path, and a comment after the first element.
    /// </summary>
    const string Lobby = """
        <AssetBundle directory="packs" name="List" path="persistentDataPath" zipFile="lobby.zip">
          <manifest name="Manifest" assetDecrypt=" True " assetBundleVer="7">
            <asset tag="lobby" name="lobby/Panel" path="a" />
            <asset tag="common" name="_kit/lobby/plain" />
            <asset tag="lobby" name="lobby/Panel" path="b" />
          </manifest>
          <!-- what follows the first element is no concern of the loader -->
        </AssetBundle>
        """;

    readonly TempFolder folder = new();
    readonly Packaged packaged;

    public LoadModeTests() => packaged = new Packaged(folder.Path);

    public void Dispose()
    {
        packaged.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void AConfigurationOverridesTheSettersAndIsReadOnce()
    {
        folder.Write("Lobby.txt", Lobby);
        folder.Write("More.txt", "<AssetBundle><m><a tag='common' name='more'/></m></AssetBundle>");
        var mode = new AssetLoadXmlMode();
        mode.Init(["Lobby", "More"], ["common", "lobby", "common"]);
        // The file says version 7, which wins over this value. No file gives a hash name, so the
        // one set on the next line stays.
        mode.SetAssetBundleVer("1.5");
        mode.SetAssetFileHashName("Lobby_Hash");
        Assert.Equal((false, ""), (mode.IsDone(), mode.GetAssetBundleName()));
        mode.ScanningAssert();
        // The second scan must do nothing, or the names below would be listed twice.
        mode.ScanningAssert();

        Assert.True(mode.IsDone());
        // The last file's manifest element has no name, which overrides the first one's.
        Assert.Equal(("packs", "List", "persistentDataPath", "lobby.zip", ""),
            (mode.GetAssetBundleDirectory(), mode.GetAssetBundleName(), mode.GetAssetBundlePath(),
                mode.GetAssetBundleZipFile(), mode.GetAssetBundleManifestName()));
        Assert.Equal(("7", "Lobby_Hash", true, true),
            (mode.GetAssetBundleVer(), mode.GetAssetFileHashName(), mode.IsAssetDecrypt(), mode.IsEnabledAssetBundleLoad()));
        // Assets are taken in file order, and each is added once for every tag in Init that equals
        // its own. The tag common was passed twice, so plain and more appear twice. lobby/Panel
        // appears twice because it has two elements.
        Assert.Equal(["lobby/Panel", "_kit/lobby/plain", "_kit/lobby/plain", "lobby/Panel", "more", "more"], mode.GetAssetName());
        Assert.Equal(["a", "b"], mode.GetAssetBundleInfo()["lobby/Panel"]);
        // Here a name is listed once per tag, although two elements carry it.
        Assert.Equal(["lobby/Panel"], mode.GetAssetBundleWithTag()["lobby"]);
    }

    /// <summary>
    /// In turn: wrong root, no manifest element, a comment where the manifest should come first,
    /// text between the assets, a flag that is no boolean, an unclosed file and, for null, no file
    /// at all.
    /// </summary>
    [Theory]
    [InlineData("<Other><m/></Other>")]
    [InlineData("<AssetBundle/>")]
    [InlineData("<AssetBundle><!-- no --><m/></AssetBundle>")]
    [InlineData("<AssetBundle><m><a/>text</m></AssetBundle>")]
    [InlineData("<AssetBundle><m assetDecrypt='yes'/></AssetBundle>")]
    [InlineData("<AssetBundle>")]
    [InlineData(null)]
    public void ABadConfigurationThrows(string text)
    {
        if (text != null)
            folder.Write("Bad.txt", text);
        var mode = new AssetLoadXmlMode();
        mode.Init("Bad", []);
        var thrown = Record.Exception(mode.ScanningAssert);
        Assert.True(thrown is XmlException or FormatException or FileNotFoundException, $"{thrown}");
        // A failed scan must not count as done.
        Assert.False(mode.IsDone());
    }

    [Fact]
    public void ExclusionsAndAddresses()
    {
        var mode = new AssetLoadXmlMode();
        // A match works in both directions. The first name is contained in this longer exclusion,
        // while .font is contained in games/big.font.
        mode.SetExcludeAssetBundle("_kit/lobby/plain and more");
        mode.SetExcludeAssetBundle(".font");
        Assert.Equal([true, true, false], new[] { "_kit/lobby/plain", "games/big.font", "kit/other" }.Select(mode.IsExcludeAssetBundle));
        // After this, kit/other is excluded too, though neither earlier entry matched it.
        mode.SetExcludeAssetBundle("");
        Assert.True(mode.IsExcludeAssetBundle("kit/other"));
        mode.SetAssetBundleURL("http://a");
        mode.SetAssetBundleURL("http://ab");
        mode.SetAssetBundleURL(null);
        mode.SetProxyInfo("1.2.3.4", 8);
        mode.SetProxyInfo("1.2.3.4", 80);
        // A later address replaces the earlier one and null changes nothing, whereas proxies add
        // up. Port 8 does not hide port 80, although one text begins with the other.
        Assert.Equal(["http://ab"], mode.GetAssetBundleURL());
        Assert.Equal(["1.2.3.4:8", "1.2.3.4:80"], mode.GetProxyInfo());
    }

    /// <summary>Name, path, directory, full folder, zip and number of addresses, in each asset mode.</summary>
    [Theory]
    [InlineData(0, 1, "List", "here", "/full", "/full", "a.zip", 1)]
    [InlineData(1, 1, "StreamingAssets", "streamingAssetsPath", "", "", "", 0)]
    [InlineData(2, 1, "AssetBundles", "Res/V1", "Brelko_Mbx_Res", "", "a.zip", 1)]
    [InlineData(2, 76, "AssetBundles", "Res/V1", "own", "/full", "a.zip", 1)]
    [InlineData(3, 1, "AssetBundles", "persistentDataPath", "", "/data/Brelko_Mbx_Res", "", 1)]
    [InlineData(4, 1, "AssetBundles", "persistentDataPath", "/full", "/full", "", 1)]
    [InlineData(5, 1, "List", "here", "/full", "/full", "a.zip", 1)]
    public void TheAssetModeDecidesWhereBundlesComeFrom(int assetMode, int game, string name,
        string path, string directory, string full, string zip, int addresses)
    {
        // Both are static, so they are saved here and put back in the finally block even when a
        // comparison fails.
        var (data, version) = (App.DataFolder, BRK_AssetLoadXmlMode.StrDownloadDirectory);
        var mode = new BRK_AssetLoadXmlMode();
        mode.SetAssetBundleName("List");
        mode.SetAssetBundlePath("here");
        mode.SetAssetBundleDirectory("own");
        mode.SetAssetBundleFullPath("/full");
        mode.SetAssetBundleZipFile("a.zip");
        mode.SetAssetBundleURL("http://server");
        // Modes 0 and 5 return what the setters were given. The others override some of it: mode 1
        // drops the zip and the addresses, and mode 3 builds the full folder from the data folder.
        mode.SetAssetMode((BRK_AssetLoadXmlMode.AssetMode)assetMode);
        // The game number matters in mode 2, where game 76 keeps its own directory and full path
        // and game 1 does not.
        GlobeData.GetInstance().SetMobrixUserLoginData(new() { iGameID = game });
        App.DataFolder = "/data";
        BRK_AssetLoadXmlMode.StrDownloadDirectory = "Res/V1";
        try
        {
            Assert.Equal((name, path, directory, full, zip, addresses),
                (mode.GetAssetBundleName(), mode.GetAssetBundlePath(), mode.GetAssetBundleDirectory(),
                    mode.GetAssetBundleFullPath(), mode.GetAssetBundleZipFile(), mode.GetAssetBundleURL().Count));
            Assert.Equal(assetMode is 0 or 5, mode.IsDefaultMode());
        }
        finally
        {
            App.DataFolder = data;
            BRK_AssetLoadXmlMode.StrDownloadDirectory = version;
            GlobeData.GetInstance().SetMobrixUserLoginData(new());
        }
    }

    [Fact]
    public void DownloadsTakeAddressesVersionAndProxiesFromTheHost()
    {
        folder.Write("mobrix_server.conf", "[release]\nresource_url=http://first\nresource_url_bak_1=http://second");
        folder.Write("agent.txt", "[agent_info]");
        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig("");
        var globe = GlobeData.GetInstance();
        globe.ClearProxyInfo();
        // The address is packed with its lowest byte first: 0x0100007F holds 7F, 00, 00, 01, which
        // reads 127.0.0.1.
        globe.AddProxyInfo(new ProjectBase.Common.Net.Msg.MobrixUserLoginDataDef { iProxyServerIP = 0x0100007F, iProxyServerPort = 8080 });
        globe.GetServerConfig().iClientResVersion = 134;
        var mode = new BRK_AssetLoadXmlMode();
        mode.SetDownloadMode(true, "game.zip");
        // A second call with false and an empty name neither leaves the download mode nor clears
        // the zip.
        mode.SetDownloadMode(false, "");
        // The proxies are cleared before the checks, so the mode must have taken them over when
        // SetDownloadMode was called.
        globe.ClearProxyInfo();

        Assert.True(mode.IsDownloadMode());
        Assert.Equal(("134", "game.zip"), (mode.GetAssetBundleVer(), mode.GetAssetBundleZipFile()));
        Assert.Equal(["http://first", "http://second"], mode.GetAssetBundleURL());
        Assert.Equal(["127.0.0.1:8080"], mode.GetProxyInfo());
    }

    [Fact]
    public void AZipThatFailedIsSkippedFromThenOn()
    {
        // Preferences outlast a test, so a choice stored earlier would change the first results.
        foreach (var key in new[] { "candy_is_skip_zip", "down_zip_exception" })
            Prefs.Delete(key);
        // Each call makes a new mode, so a choice can carry over to the next call only through the
        // stored preferences.
        string ZipOf(string game, bool? skip = null)
        {
            var mode = new BRK_AssetLoadXmlMode();
            mode.Set_GameTag_Of_SkipZip(game);
            mode.SetDownloadMode(false, "a.zip");
            if (skip is { } save)
                mode.SetSkipZip(save);
            return mode.GetAssetBundleZipFile();
        }
        // SetSkipZip skips the zip for its own mode whatever its argument, which decides whether
        // the choice is stored. After false the next candy mode has its zip again, after true it
        // has none, and wolf is not affected.
        Assert.Equal(["", "a.zip", "", "", "a.zip"],
            [ZipOf("candy", false), ZipOf("candy"), ZipOf("candy", true), ZipOf("candy"), ZipOf("wolf")]);
        Prefs.SetInt("down_zip_exception", 1);
        // This preference is not tied to a game, so wolf loses its zip without having failed.
        Assert.Equal("", ZipOf("wolf"));
        Prefs.Delete("down_zip_exception");
        Prefs.Delete("candy_is_skip_zip");
    }
}
