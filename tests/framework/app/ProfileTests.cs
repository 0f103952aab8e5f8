/*
 * Writes small settings files into a temporary folder and checks what the profile classes make of
 * them. The folder has a "packaged" part, for files shipped with the program, and a "cache" part,
 * for downloaded ones. The constructor points the program at both and sets language 1, which
 * selects files ending in "_1". The profiles keep their values in static members, so a test loads
 * or sets what it depends on before it checks.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Framework.Tests.Data;

/// <summary>Settings files: which of two copies counts, and what happens when there is none.</summary>
public sealed class ProfileTests : IDisposable
{
    readonly TempFolder folder = new();
    /// <summary>
    /// Assigned in the constructor because it needs the path of `folder`, which a field initializer
    /// cannot read.
    /// </summary>
    readonly Packaged packaged;
    readonly string cacheBefore = Tools.GetCacheResPath();

    public ProfileTests()
    {
        packaged = new Packaged(folder.Path + "packaged");
        Tools.SetCacheResPath(folder.Path + "cache/");
        Scenes.ActiveName = "profiles";
        GDUtil.init();
        GDUtil.globalParams.m_iLanguageType = 1;
    }

    public void Dispose()
    {
        // Both paths are restored before the folder they point to is deleted.
        Tools.SetCacheResPath(cacheBefore);
        packaged.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void TheAgentNamesTheSectionAndTheHostsCopyWins()
    {
        folder.Write("packaged/agent.txt", "[agent_info]\nagent_id=12");
        folder.Write("packaged/mobrix_server.conf",
            "[release]\nresource_url=http://released/\nhttp_url=http://web/\n"
            + "[test]\nresource_url=http://tested/\n[bak_dns_info]\ndns_main_interface=web");
        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig(null);
        // Without `use_section` the agent is not a test one, and the server profile reads
        // [release]. 999 and 1 are the defaults for keys that the file lacks.
        Assert.Equal((12, 999, 1, false),
            (AgentProfiles.GetAgentID(), AgentProfiles.GetLobbyGameID(), AgentProfiles.GetIfShowGooglePay(), AgentProfiles.IsTest()));
        Assert.Equal(("http://released/", "http://web/"), (ServerProfiles.GetResourceURL(), ServerProfiles.GetHttpURL()));
        // A main DNS name without its `_bak` partner gives no table at all; the second file below
        // has both.
        Assert.Null(ServerProfiles.GetDNSInfo());

        folder.Write("other/agent.txt", "[agent_info]\nuse_section=test");
        folder.Write("cache/mobrix_server.conf",
            "[test]\nresource_url=http://cached/\n[bak_dns_info]\ndns_main_interface=web\ndns_main_interface_bak=127.0.0.1");
        AgentProfiles.LoadAssetConfig(folder.Path + "other");
        ServerProfiles.LoadAssetConfig("");
        // The new agent file has no ID, so the 12 from the earlier load must not survive.
        Assert.Equal((0, true), (AgentProfiles.GetAgentID(), AgentProfiles.IsTest()));
        // The cached file replaces the packaged one as a whole: it has no `http_url`, and the
        // packaged value is not used to fill the gap.
        Assert.Equal(("http://cached/", ""), (ServerProfiles.GetResourceURL(), ServerProfiles.GetHttpURL()));
        Assert.Equal("127.0.0.1", ServerProfiles.GetDNSInfo()["web"]);
    }

    [Fact]
    public void AMissingFileLogsOneErrorAndChangesNothing()
    {
        folder.Write("packaged/agent.txt", "[agent_info]\nagent_id=12");
        AgentProfiles.LoadAssetConfig("");
        // Gives the gem list a known state of 100 blank entries before the failing load, which
        // must leave it alone.
        ShopProfiles.ParseConfFileGem([]);
        using var log = new LogLines();
        AgentProfiles.LoadAssetConfig(folder.Path + "none");
        ShopProfiles.LoadAssetConfig("", 2);
        // Exact equality also proves that the failed shop load adds no second error for the gem
        // file.
        Assert.Equal([$"read {folder.Path}none/agent.txt error", $"read {folder.Path}packaged/game_shop_2.conf error"], log.Lines);
        Assert.Equal(12, AgentProfiles.GetAgentID());
        Assert.Equal(100, ShopProfiles.GetChargeInfo(1).Count);
    }

    [Fact]
    public void TheGameListEndsAtTheFirstGap()
    {
        folder.Write("packaged/conf_common/game_info_1.conf", """
            [lobby_info]
            lobby_main_show_gameid_1=87,,33
            [0]
            game_id=87
            [1]
            game_id=33
            game_state=0
            error_text=soon
            [3]
            game_id=37
            """);
        GameProfiles.LoadAssetConfig();
        // The empty item between the two commas is skipped.
        Assert.Equal([87, 33], GameProfiles.m_vcLobbyMainShowGameID);
        // Section 2 is missing, so reading stops there and game 37 in section 3 is not seen.
        // Without its own keys a game is open, state 1, with no message.
        Assert.Equal([(87, 1, ""), (33, 0, "soon")],
            GameProfiles.m_vcGameInfo.Select(game => (game.iGameID, game.iOpenState, game.cShowMsg)));
        GDUtil.globalParams.m_iCountryID = 5;
        GameProfiles.LoadResourceConfig();
        // None of these numbers stands in the file above; they come from loading with country 5
        // and no resource file present.
        Assert.Equal([10, 11, 12, 15], GameProfiles.m_vcLobbyMainShowGameID);
    }

    [Theory]
    [InlineData("5000", 1, 5000)]
    [InlineData("0", 0, 0)]
    [InlineData("-5", 0, -5)]
    [InlineData("much", 0, 0)]
    public void OwnWinsAreAnnouncedOnlyWithAPositiveLimit(string amount, int on, long from)
    {
        folder.Write("cache/slot_game_info_new_2.conf", $"[slot lobby]\nbull_switch=1\nself_limit_money={amount}");
        GlobeData.GetInstance().GetEnterServerInfo().iGameID = 74;
        // 7 is a marker that no file contains. The first load must leave it alone because the
        // picture for game 74 is still missing.
        BullProfiles.ms_iBullSwitch = 7;
        BullProfiles.LoadConf();
        Assert.Equal(7, BullProfiles.ms_iBullSwitch);

        // Only games with their own picture are used; this one uses that of another game.
        var png = (byte[])[0x89, .. "PNG\r\n\u001a\n"u8, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 0, 8, 0, 0, 0, 4, 8, 6, 0, 0, 0];
        // The start of a PNG with its header is enough here; no image data follows.
        folder.Write("cache/slotBull_V101.bundle/Slot_grand_18.png", png);
        BullProfiles.LoadConf();
        UISpriteFrame.Clear();
        // The switch needs a limit above 0 as well as `bull_switch=1`. A limit of -5 is kept as a
        // number but leaves the switch off, and "much" reads as 0.
        Assert.Equal((on, from), (BullProfiles.ms_iBullSwitch, BullProfiles.ms_lSelfShowMoney));
        BullProfiles.ms_iBullSwitch = 0;
    }

    static string Goods(params int[] sections) => string.Join('\n', sections.Select(id => $"[{id}]\ncharge_id=p{id}\nget_money=100"));

    [Fact]
    public void ProductsAreReadInGroupsOfSections()
    {
        // Sections 2 and 971 appear twice, and the second appearance adds keys to the first. The
        // replacement makes section 3 sell p1 again, to provide a duplicate.
        var shop = $"""
            {Goods(0, 1, 2, 3, 5, 901, 902, 911, 971, 972, 1001)}
            [2]
            show_min_version=140
            sms_cz_id=7,,8
            [971]
            libao_ok_btn_rect=1.5,2,3,4
            show_min_version=9
            """.Replace("charge_id=p3", "charge_id=p1");
        folder.Write("packaged/game_shop_1.conf", shop);
        folder.Write("packaged/game_gem_shop_1.conf", Goods(0, 7));
        // Two loads in a row must not double the lists, which the counts below would show.
        ShopProfiles.LoadAssetConfig("", -1);
        ShopProfiles.LoadAssetConfig("", 1);

        // Section 4 is missing, so the main group ends at 3 and section 5 is left out.
        Assert.Equal([0, 1, 2, 3], ShopProfiles.GetChargeInfo(0).Select(product => product.iID));
        // An unknown kind such as 7 falls back to the very list of kind 0.
        Assert.Same(ShopProfiles.GetChargeInfo(0), ShopProfiles.GetChargeInfo(7));
        Assert.Equal([7, 8], ShopProfiles.m_vcChargeInfo[2].vcSMSCZID);
        Assert.Equal((2, 1, 1),
            (ShopProfiles.m_vcRecallChargeInfo.Count, ShopProfiles.m_vcThreeChoiceInfo.Count, ShopProfiles.m_vcActiChargeInfo.Count));
        // No section supplies this product, so it is a placeholder with ID 999 and no charge ID,
        // not null.
        Assert.Equal((999, ""), (ShopProfiles.m_TXSCChargeInfo.iID, ShopProfiles.m_TXSCChargeInfo.szChargeID));
        var offers = ShopProfiles.GetChargeInfo(2);
        Assert.Equal(2, offers.Count);
        // The offers are sections 971 and 972. `show_min_version=9` has no effect in this group,
        // and the two ones are defaults.
        Assert.Equal((1, 1, 0), (offers[0].iLibaoUIType, offers[0].iShowTimesTips, offers[0].iShowMinVersion));
        Assert.Equal([1.5f, 2, 3, 4], offers[0].lisOkRect);
        Assert.Empty(offers[0].lisCloseRect);
        var gems = ShopProfiles.GetChargeInfo(1);
        // Gems are stored by section number in a list of fixed length 100, so a gap does not end
        // the reading: section 7 is found although 1 to 6 are missing, and the rest are blanks.
        Assert.Equal((100, "p7", "", 1), (gems.Count, gems[7].szChargeID, gems[8].szChargeID, gems[99].iType));

        GDUtil.globalParams.iVersion = 135;
        // At version 135 product p2 is hidden, as it asks for 140. The duplicate p1 is listed
        // once, and the gem product p7 is not included.
        Assert.Equal(["p0", "p1"], ShopProfiles.GetAllProductID());
    }
}
