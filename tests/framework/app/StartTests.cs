using MobrixBase.Platform;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Data;

/// <summary>The host hands a player over. Every way in which that can fail brings him back with its own code.</summary>
public sealed class StartTests : IDisposable
{
    const string Token = "5ecret-t0ken";

    readonly TempFolder folder = new();
    readonly Packaged packaged;
    readonly Host host = new();
    readonly LogLines log = new();
    readonly string cacheBefore = Tools.GetCacheResPath(), ownCacheBefore = App.CacheFolder;
    readonly AppDelegate entry;

    public StartTests()
    {
        Loop.End();
        AppBackCocosManager.ResetForTests();
        App.CacheFolder = folder.Path + "own";
        packaged = new Packaged(folder.Path);
        folder.Write("agent.txt", "[agent_info]\nuse_section=test");
        folder.Write("mobrix_server.conf", "[test]\nresource_url=http://a.b");
        folder.Write("game_shop_1.conf", "");
        folder.Write("List.txt", "<AssetBundle><m/></AssetBundle>");
        folder.Write("GameConfig.txt", """
            <configs>
              <game id="75" alone_scene="TRUE">
                <as_screen_dir value="0" /><as_SceneName value="Nowhere" />
                <as_xml_res_files value="List" /><as_xml_res_sections value="common;game" />
                <as_zip_file value="game.zip" /><as_is_hold value="false" />
              </game>
              <game id="76" alone_scene="false"><bs_SceneClassName value="Nobody" /></game>
              <game id="77" alone_scene="true" />
            </configs>
            """);
        // The screen ignores the wanted orientation, so no scene begins to load.
        Screen.SetSize(720, 1280);
        Screen.OrientationWanted += Ignore;
        entry = new SceneObject("Entry").Add<AppDelegate>();
    }

    static void Ignore(bool portrait) { }

    public void Dispose()
    {
        Loop.End();
        // A start leaves web requests behind, which must not write into the next test's log.
        SpinWait.SpinUntil(() => !Traffic.IsAnswerDue, TimeSpan.FromSeconds(5));
        Screen.OrientationWanted -= Ignore;
        Screen.SetSize(1280, 720);
        AppBackCocosManager.ResetForTests();
        App.CacheFolder = ownCacheBefore;
        DebugConsole.m_strLogFilePath = "";
        Tools.SetCacheResPath(cacheBefore);
        Tools.SetSDResPath(null);
        GlobeData.GetInstance().ClearProxyInfo();
        Prefs.Delete("is_skip_zip");
        log.Dispose();
        host.Dispose();
        packaged.Dispose();
        folder.Dispose();
    }

    void HandOver(int game) => PlatformAPI.Receive("cmdline|0|" + HexUtil.Bytes2HexString(XConvert.ToByte(new MobrixUserLoginDataDef
    {
        iUserID = 7, iGameID = game, iLaguageType = 1, szUserToken = Token,
        szCocosWritablePath = folder.Path + "cache/", szCocosSDCardPath = folder.Path,
    })));

    static void Seconds(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.1f)
            Loop.Step(0.1f);
    }

    /// <summary>Where the host goes on, and what it shows; null while the player stays here.</summary>
    (int Scene, string Text, string Exception)? Back
    {
        get
        {
            const string call = "OpenActivity(lobby, ";
            if (host.Told.SingleOrDefault(told => told.StartsWith(call)) is not { } told)
                return null;
            var bytes = HexUtil.HexString2Bytes(told[call.Length..^1]);
            var record = XConvert.ToObject<MobrixBackCocosDataDef>(bytes);
            return (record.iBackScene, record.szBackEventValue ?? "", System.Text.Encoding.UTF8.GetString(bytes[208..]));
        }
    }

    [Fact]
    public void WithoutAStartMessageTheModuleQuitsAfterFiveSeconds()
    {
        PlatformAPI.Receive("orientation|0|1");
        Seconds(4.8f);
        Assert.Null(Back);
        Seconds(0.5f);
        Assert.Equal((0, "Failed to start the game!\n[Err A1]", ""), Back);
    }

    sealed class BrokenScene : BaseScene
    {
        public override void InitBefore() => throw new InvalidOperationException("no board");
    }

    [Fact]
    public void AGameWhoseSetUpFailsLeadsBackWithAMessage()
    {
        entry.Object.DestroyNow();
        new SceneObject("game").Add<BrokenScene>();
        Seconds(0.1f);
        Assert.EndsWith("[Err A4]", Back.Value.Item2);
        Assert.Contains("no board", Back.Value.Item3);
    }

    [Fact]
    public void AStartMessageAfterFifteenMinutesLeadsToTheLogin()
    {
        Time.Skip(901);
        HandOver(75);
        Assert.Equal((1, "", ""), Back);
    }

    [Theory]
    [InlineData(5, "Failed to start the game!\n[Err A3]", "")]
    [InlineData(76, "Failed to start the game!\nPlease try again later.\n[Err A4]",
        "[76]InvalidDataException: There is no scene class 'Nobody'")]
    [InlineData(77, "Failed to start the game!\nPlease try again later.\n[Err A4]",
        "[77]InvalidDataException: GameConfig: game 77 has no as_screen_dir")]
    public void AGameThatCannotBeginSaysWhy(int game, string text, string exception)
    {
        folder.Write("mobrix_server.conf", "[test]\nresource_url=http://abcd");
        HandOver(game);
        Assert.Equal((0, text), (Back.Value.Scene, Back.Value.Text));
        Assert.StartsWith(exception, Back.Value.Exception);
        Assert.DoesNotContain(log.Lines, line => line.Contains(Token)
            || line.Contains(Convert.ToHexString(System.Text.Encoding.UTF8.GetBytes(Token))));
    }

    [Fact]
    public void ATruncatedStartMessageIsAnError()
    {
        PlatformAPI.Receive("cmdline|0|0700");
        Assert.EndsWith("[Err A4]", Back.Value.Text);
    }

    [Theory]
    [InlineData("http://abc", "[Err A5]")]
    [InlineData("http://abcd", null)]
    public void TheHostsCopyOfTheAddressesIsDroppedWhenItIsDamaged(string shipped, string error)
    {
        folder.Write("mobrix_server.conf", "[test]\nresource_url=" + shipped);
        var damaged = folder.Write("cache/mobrix_server.conf", "[test]\nresource_url=http");
        HandOver(75);
        Assert.False(File.Exists(damaged));
        Assert.Equal(error, Back?.Text.Split('\n')[^1]);
    }

    [Theory]
    [InlineData(-1, "[Err P3]", "[P3][75]second")]
    [InlineData(2, "[Err P4]", "[P4][75]Pre Unzip[0] too long time")]
    [InlineData(4, "[Err P6]", "[P6][75]Pre loading too long time[type:4][asset0]")]
    public void ALoadingErrorIsRetriedOnce(int stage, string code, string exception)
    {
        folder.Write("mobrix_server.conf", "[test]\nresource_url=http://127.0.0.1:1/");
        HandOver(75);
        Loop.Step(0.1f);
        var scene = entry.Object.Get<PreLoadingScene>();
        scene.CallBaclLoadingError("first", stage);
        Assert.Null(Back);
        scene.CallBaclLoadingError("second", stage);
        Assert.Equal((0, "Failed loading game data!" + code, exception), Back);
    }

    [Fact]
    public void TheGameWaitsForItsLoadingAndForTheSplash()
    {
        folder.Write("mobrix_server.conf", "[test]\nresource_url=http://127.0.0.1:1/");
        HandOver(75);
        Loop.Step(0.1f);
        entry.Object.Get<PreLoadingScene>().InitFinal();
        Seconds(1.3f);
        Assert.Null(Back);
        Seconds(0.4f);
        // This program has no scene of that name.
        Assert.Equal("Gagal memulai permainan!\n[Err P1]", Back?.Text);
    }
}
