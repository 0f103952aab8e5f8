/*
 * Checks how the slot games' settings are read from a packaged folder and from the host's cache
 * folder, which takes precedence. How the two combine differs by file: game sections and the
 * season's skin are merged, while the activity and server files of the host replace the packaged
 * ones whole. Settings live in singletons and a static cache path, so the constructor points them
 * at a temporary folder and Dispose puts the path back. Tests write files, call the matching read
 * method and look at the profile's values; the current game, 87 at the start, decides what the
 * getters without an argument return.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;
using Slot_Base;
using Packaged = Framework.Tests.Packaged;

namespace Slot.Tests;

/// <summary>The host's files for slot games: the packaged copy, and what the host says over it.</summary>
public sealed class HostFileTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly Packaged packaged;
    /// <summary>
    /// Read by the initializer, before the constructor body changes the path, so that Dispose can
    /// restore it.
    /// </summary>
    readonly string cacheBefore = Tools.GetCacheResPath();
    readonly Slot_Base_CocosProfiles profiles = Slot_Base_CocosProfiles.GetInstance();

    public HostFileTests()
    {
        packaged = new Packaged(folder.Path + "packaged");
        Tools.SetCacheResPath(folder.Path + "cache/");
        // The profiles outlive a single test, so remembered files and games must go before new
        // ones are written.
        Slot_Base_ConfData.GetInstance().Forget();
        profiles.m_dicSubGameData.Clear();
        profiles.m_dicSubGameChirsData.Clear();
        Enter(87);
    }

    public void Dispose()
    {
        Enter(0);
        profiles.m_dicSubGameData.Clear();
        Tools.SetCacheResPath(cacheBefore);
        packaged.Dispose();
        folder.Dispose();
    }

    static void Enter(int game) => GlobeData.GetInstance().GetMobrixUserLoginData().iGameID = game;

    [Fact]
    public void TheHostChangesGamesButAddsNone()
    {
        // Section 7 is read in spite of the gap after 0, but section 200 is not, so game 90 stays
        // unknown.
        folder.Write("packaged/slot_game_info_new_2.conf", """
            [slot lobby]
            speed_up_url = http://packaged
            [0]
            game_id = 87
            lv_limit_ingame = 5
            game_min_interval = 200
            [7]
            game_id = 89
            game_min_interval = 1500
            speed_up_mul_new = 100,0,200
            [200]
            game_id = 90
            """);
        profiles.ReadProfiles();
        // The interval is given in milliseconds and has a floor: 200 would be 0.2 seconds, but 0.3
        // comes out.
        Assert.Equal((5, 0.3f, 10), (profiles.GetSpinLvLimit(), profiles.GetInterval(), profiles.GetGameExSize()));
        Assert.Equal([87, 89], profiles.m_dicSubGameData.Keys);
        // A speed of 0 would end the game's time.
        Assert.Equal([1, 2, 3, 4], profiles.GetSubGameData(89).m_szLevel);

        // Game 87 is known from the packaged file and may be changed; game 33 is not and must not
        // appear.
        folder.Write("cache/slot_game_info_new_2.conf", """
            [0]
            game_id = 87
            lv_limit = 3
            speed_up_mul_new = 150,300
            speed_up_name =
            [1]
            game_id = 33
            """);
        SlotGameInfoNew2Profiles.ReadConf();
        Assert.Equal([(87, 3), (89, -1)], SlotGameInfoNew2Profiles.m_dicGameInfo.Values.Select(game => (game.m_iGameId, game.m_iLvlimit)));
        profiles.ReadProfiles();
        Assert.Equal([87, 89], profiles.m_dicSubGameData.Keys);
        // The host's section for 87 counts as a whole. It leaves out lv_limit_ingame, so the limit
        // is 0 and not the packaged 5; the missing address and the empty speed names become null.
        Assert.Equal((0, null, null), (profiles.GetSpinLvLimit(), profiles.m_strSpeedUpUrl, profiles.GetSubGameData(87).m_szSpeedUI));
        // Speeds are written in hundredths: 150 and 300 give 1.5 and 3.
        Assert.Equal([1.5f, 3], profiles.GetSubGameData(87).m_szLevel);
        Enter(89);
        // The host says nothing about game 89, so its packaged 1500 milliseconds still hold.
        Assert.Equal(1.5f, profiles.GetInterval());
        Enter(33);
        // A game without an entry gets the defaults instead of an error.
        Assert.Equal((0, 0.3f, 0), (profiles.GetSpinLvLimit(), profiles.GetInterval(), profiles.GetGameExSize()));
    }

    [Fact]
    public void FastGamesWaitAsLongByTheClock()
    {
        folder.Write("packaged/slot_game_info_new_2.conf", "[0]\ngame_id=87\ngame_min_interval=1000");
        profiles.ReadSlotGameInfoNew2();
        var player = new S_PlayerNode { m_lTickSpinTime = Time.Real - 0.25f };
        Time.Scale = 2;
        // The minimum is 1 second and 0.25 have passed, so 0.75 seconds remain by the clock. At
        // double speed that is 1.5 seconds of game time. The tolerance covers the time that runs
        // between the two readings of the clock.
        Assert.Equal(1.5f, player.GetReqResultWaitTime(), 0.01f);
        Time.Scale = 1;
        player.m_lTickSpinTime = Time.Real - 1;
        Assert.Equal(0, player.GetReqResultWaitTime());
    }

    [Fact]
    public void TheActivityButtonWaitsForTheHostsWord()
    {
        using var log = new LogLines();
        profiles.ReadGameActivity();
        // With neither file present, the packaged path is the one reported as missing.
        Assert.Contains($"Null[game_activity] IsNet[False] path[{folder.Path}packaged/game_activity.conf]", log.Lines);
        folder.Write("packaged/game_activity.conf", "[pop_activity]\nactivity_sh_type=2\nbtn_open_url=http://packaged");
        profiles.ReadGameActivity();
        // The flag tells whether the host's own file exists; the packaged one fills in values but
        // leaves it false.
        Assert.Equal((2, "http://packaged", false), (profiles.m_iShType, profiles.m_strActInfoUrl, profiles.m_bFileExistsGameActivityConf));
        Assert.False(Slot_Base_ActInfo.GetInstance().CheckShType());
        Assert.Contains("activity_sh_type2---审核不可见", log.Lines);
        folder.Write("cache/game_activity.conf", "[pop_activity]\nbtn_open_url=http://host");
        profiles.ReadGameActivity();
        // The type returns to 0 because the host's file does not name it; the packaged 2 is not
        // carried over.
        Assert.Equal((0, "http://host", true), (profiles.m_iShType, profiles.m_strActInfoUrl, profiles.m_bFileExistsGameActivityConf));
        // The flag is worked out anew at each reading, so it must fall when the host's file
        // disappears.
        File.Delete(folder.Path + "cache/game_activity.conf");
        profiles.ReadGameActivity();
        Assert.False(profiles.m_bFileExistsGameActivityConf);
    }

    [Fact]
    public void TheActivitysServerIsTheHostsOrThePackagedOne()
    {
        var section = AgentProfiles.GetUseSection();
        // The section depends on the build's settings, so the test asks for its name instead of
        // fixing one.
        folder.Write("packaged/slot_common_res/slot_server.conf", $"[{section}]\nslot_act_http_url=http://packaged");
        profiles.ReadSlotServer();
        Assert.Equal("http://packaged", profiles.m_strActiveUrl);
        folder.Write("cache/slot_common_res/slot_server.conf", "[another]\nslot_act_http_url=http://host");
        profiles.ReadSlotServer();
        // The host's file lacks the section in use, and there is no way back to the packaged
        // address: the old value is cleared as well.
        Assert.Null(profiles.m_strActiveUrl);
    }

    /// <summary>
    /// Seconds from now to the start and the end, the hall's switch, and whether the skin shows. In
    /// the first row both ends are the present second, so both belong to the season. A start that
    /// cannot be read closes it, and so does a hall switch of 0, although the game's own is 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, true)]
    [InlineData(1, 60, 1, false)]
    [InlineData(-60, -1, 1, false)]
    [InlineData(-60, 60, 0, false)]
    [InlineData(-60, 3_000_000_000, 1, true)] // beyond what a stamp of the present can hold
    [InlineData(null, 60, 1, false)]
    public void GamesDressUpForTheSeason(int? from, long to, int hall, bool expected)
    {
        folder.Write("packaged/slot_skin_conf.conf", "[0]\ngame_id=80\nskin_open=1\nmin_version=134");
        // The hall's section comes from the host and game 80 from the packaged file, so both must
        // be read together.
        folder.Write("cache/slot_skin_conf.conf", $"[slot lobby]\nstart_time={At(from)}\nend_time={At(to)}\nskin_open={hall}");
        profiles.ReadSlotSkin();
        Assert.Equal((expected, false), (profiles.IsTorvaxChistmasOpen(80), profiles.IsTorvaxChistmasOpen(81)));
        // Game 81 is in neither file and gets the version 10000 as its default.
        Assert.Equal((134, 10000, 1), (profiles.GetTorvaxChistmasVersion(80), profiles.GetTorvaxChistmasVersion(81), profiles.m_iIfTest));

        // Dates in the file are wall-clock time eight hours ahead of UTC, hence the epoch at 8
        // o'clock. A null becomes a word that is no date.
        static string At(long? seconds) => seconds is { } s
            ? new DateTime(1970, 1, 1, 8, 0, 0).AddSeconds(Tools.GetTimeStamp() + s).ToString("yyyy-MM-dd HH:mm:ss")
            : "soon";
    }

    [Fact]
    public void HostAndGameWriteTheSamePreferences()
    {
        const string head = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<userDefaultRoot>\n", end = "</userDefaultRoot>";
        var path = profiles.GetSlotUserDefaultPath();
        profiles.WriteSlotUserDefault("slot_user_7_speedup", "2");
        Assert.Equal($"{head}\t<slot_user_7_speedup>2</slot_user_7_speedup>\n{end}", File.ReadAllText(path));

        // Meanwhile the host adds a value of its own and changes one of the game's.
        File.WriteAllText(path, $"{head}\t<slot_user_7_speedup>1</slot_user_7_speedup>\n\t<host>5</host>\n{end}");
        // Writing must take in the file's present state first. If it wrote from memory, the old
        // speed 2 would overwrite the host's 1 and the host's own value would be lost.
        profiles.WriteSlotUserDefault("slot_user_7_event", "True");
        Assert.Equal(("1", "5", "True"),
            (profiles.m_dicXml["slot_user_7_speedup"], profiles.m_dicXml["host"], profiles.m_dicXml["slot_user_7_event"]));
        Slot_Base_ConfData.GetInstance().Forget();
        // After forgetting, the three values can come only from the disk, which proves that they
        // were written.
        Assert.Equal(3, profiles.m_dicXml.Count);
    }

    /// <summary>As they lie in the content folders; the hall fills in the addresses.</summary>
    [Fact]
    public void TheFilesOfThisHallNameEverySlotGame()
    {
        using var real = new Packaged(Path.Combine(Sources.Root, "content/packaged"));
        var host = Path.Combine(Sources.Root, "content/host");
        // Copies the host's files into the cache under the same relative paths, with a year filled
        // in so that their dates can be read.
        foreach (var file in Directory.GetFiles(host, "*.conf", SearchOption.AllDirectories))
            folder.Write("cache/" + Path.GetRelativePath(host, file), File.ReadAllText(file).Replace("{year}", "2030"));
        using var log = new LogLines();
        profiles.ReadProfiles();
        profiles.ReadSlotActConf();
        profiles.ReadSlotSkin();
        profiles.ReadSlotServer();
        GDUtil.init();
        GDUtil.globalParams.m_iLanguageType = 1;
        GameProfiles.LoadAssetConfig();
        // Entries of the game table that are expected to have no slot settings. A new game of that
        // kind must be added here, or the comparison below fails.
        int[] others = [33, 37, 75];
        Assert.Equal(GameProfiles.m_vcGameInfo.Select(game => game.iGameID).Except(others), profiles.m_dicSubGameData.Keys);
        // The speeds shown on the buttons must be the speeds that are applied.
        Assert.All(profiles.m_dicSubGameData.Values, game => Assert.Equal(game.m_szLevel, game.m_szSpeedUI.Select(name => (float)name)));
        // The {hall} mark is still in the address because the copying above replaces only the
        // year.
        Assert.Equal((true, 1, "{hall}/hunt"), (profiles.m_bFileExistsGameActivityConf, profiles.m_iActivityOpen, profiles.m_strActiveUrl));
        Assert.DoesNotContain(log.Lines, line => line.StartsWith("Null[") || line.Contains("format"));
    }
}
