using MobrixBase.Platform;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Framework.Tests.Data;

/// <summary>The records that each scene keeps, and what passes from scene to scene.</summary>
public class SceneDataTests
{
    static int scenes;

    sealed class TwoSeats : FactoryTableItem, ISyncData
    {
        public static readonly List<string> Order = [];
        public override int GetMaxPlayerNum() => 2;
        public void SyncData(string strSceneName) => Order.Add($"table from {strSceneName}");
    }

    sealed class Player : FactoryPlayerNode
    {
        public override void SyncData(string strSceneName)
        {
            // The parameters are created before the player, so the player may read them.
            TwoSeats.Order.Add($"player, language {GDUtil.globalParams.m_iLanguageType}");
            base.SyncData(strSceneName);
        }
    }

    /// <summary>Enters a scene with a name that no other test uses.</summary>
    static string Enter(string name) => Scenes.ActiveName = $"{name} {++scenes}";

    [Fact]
    public void AnotherSceneTakesOverTheUserButNotHisFlags()
    {
        var first = Enter("first");
        GDUtil.init();
        var user = GDUtil.myPlay;
        user.iUserID = 7;
        user.szUserToken = "secret";
        user.iMoney = 500;
        user.iAgentID = 3;
        user.iChargeFlagOne = 1;
        GDUtil.globalParams.m_iLanguageType = 0;
        GDUtil.globalParams.m_strIP = "10.0.0.1";

        Enter("second");
        GDUtil.init<Player, TwoSeats, FactoryGlobalParams>();
        var player = GDUtil.MyPlay<Player>();
        player.iMoney += 50;

        Assert.Equal((7, "secret", 550, 0, 0), (player.iUserID, player.szUserToken, player.iMoney, player.iAgentID, player.iChargeFlagOne));
        Assert.Equal((0, ""), (GDUtil.globalParams.m_iLanguageType, GDUtil.globalParams.m_strIP));
        Assert.Equal([$"table from {first}", "player, language 0"], TwoSeats.Order[^2..]);
        Assert.Equal(500, GDUtil.GetPlay<FactoryPlayerNode>(first).iMoney);
        Assert.Null(GDUtil.GetPlay<Player>(first));
        Assert.Same(GDUtil.tableItem, GDUtil.TableItem<TwoSeats>());
        Assert.Null(GDUtil.TableItem<OtherTable>());
    }

    sealed class OtherTable : FactoryTableItem;

    [Fact]
    public void AccessorsFollowTheActiveScene()
    {
        var first = Enter("one");
        GDUtil.init();
        var old = GDUtil.myPlay;
        old.iMoney = 5;
        var second = Enter("two");
        Assert.Throws<KeyNotFoundException>(() => GDUtil.myPlay);
        GDUtil.init();
        Assert.NotSame(old, GDUtil.myPlay);
        Scenes.ActiveName = first;
        Assert.Same(old, GDUtil.myPlay);
        GDUtil.myPlay = new Player();
        Assert.IsType<Player>(GDUtil.myPlay);

        // The same scene again: its old records must be removed first, so that the new ones copy nothing from them.
        Scenes.ActiveName = second;
        GDUtil.myPlay.iMoney = 9;
        GDUtil.init<TableReadingPlayer, FactoryTableItem, FactoryGlobalParams>();
        Assert.Equal(0, GDUtil.myPlay.iMoney);
        Assert.Same(GDUtil.tableItem, GDUtil.MyPlay<TableReadingPlayer>().Table);
    }

    /// <summary>Reads the table record while the player is being created.</summary>
    sealed class TableReadingPlayer : FactoryPlayerNode
    {
        public readonly FactoryTableItem Table = GDUtil.tableItem;
    }

    [Theory]
    [InlineData(2, new[] { 3, 0, 1, 2 })]
    [InlineData(0, new[] { 1, 2, 3, 0 })]
    [InlineData(-1, new[] { -1, -1, -1, -1 })]
    public void TheOwnSeatIsAlwaysOne(int mySeat, int[] seen)
    {
        var table = new FactoryTableItem { iMyServerTablePos = mySeat };
        Assert.Equal(seen, Enumerable.Range(0, 4).Select(table.GetClientPosFormMyServerPos));
        Assert.Equal(-1, table.GetClientPosFormMyServerPos(-1));
    }

    [Fact]
    public void ATableOfTwoSeats()
    {
        var table = new TwoSeats { iMyServerTablePos = 1 };
        Assert.Equal((0, 1), (table.GetClientPosFormMyServerPos(0), table.GetClientPosFormMyServerPos(1)));
        var me = table.m_PlayerNode[1] = table.m_pTablePlayer[1] = new Player { iUserID = 4 };
        Assert.Equal((2, 2, 1), (table.m_PlayerNode.Length, table.m_pTablePlayer.Length, table.GetTablePlayerNum()));
        Assert.Same(me, table.MyPlayer<Player>());
        Assert.Same(me, table.FindPlayerByUserID(4));
        Assert.Null(table.FindPlayerByUserID(5));
        Assert.Null(table.ServerPlayer(2));
        Assert.Null(table.LocalPlayer(-1));
    }

    [Fact]
    public void ServerTimeRunsOnFromTheLoginAndNeverBack()
    {
        var now = MobrixCommon.Util.Tools.GetTimeStamp();
        var player = new FactoryPlayerNode { iServerTimeStamp = 1000, iClintLoginTime = now };
        Time.Skip(90);
        Assert.InRange(player.GetServerTime(), 1090, 1091);
        player.iClintLoginTime = now + 5000;
        Assert.Equal(1000, player.GetServerTime());
    }

    [Fact]
    public void AResetKeepsTheRechargeFlags()
    {
        var player = new FactoryPlayerNode
        {
            iUserID = 5,
            iMoney = 6,
            iSpeedUpFlag = 1,
            iRemainReliefTimes = 2,
            iCZDoubleTime = 7,
            iChargeFlagOne = unchecked((int)0x80000001),
        };
        player.ResetNode();
        Assert.Equal((0, 0, 0, 0, 7, ""),
            (player.iUserID, player.iMoney, player.iSpeedUpFlag, player.iRemainReliefTimes, player.iCZDoubleTime, player.szUserToken));
        Assert.Equal([1, 0, 1, 0, 0], new[] { 0, 1, 31, 32, -1 }.Select(player.GetUserChargeOneBit));
    }

    [Theory]
    [InlineData("1.34", "1.34", 134)]
    [InlineData("1.05", "1.05", 104)]
    [InlineData(null, "1.01", 101)]
    [InlineData("beta", "1.01", 101)]
    public void TheHostsVersionInWholeHundredths(string host, string text, int number)
    {
        using var bridge = new Host { Answers = { ["GetSelfAppVersion"] = host } };
        var parameters = new FactoryGlobalParams();
        Assert.Equal((text, number), (parameters.szVersion, parameters.iVersion));
    }

    [Fact]
    public void ConnectionsAreKnownByTheirAddress()
    {
        var parameters = new FactoryGlobalParams();
        parameters.SetGameInfo("10.0.0.1", 9000, "192.168.0.1", 9100);
        parameters.SetOnlyGameInfo("10.0.0.2", 9002, "192.168.0.2", 9102);
        parameters.SetGameInfo("http://a/", "http://b/");
        Assert.Equal(("10.0.0.1:9000", "10.0.0.1:9001", "http://a/"),
            (parameters.m_strMainKey, parameters.m_strAllKey, parameters.m_strHttpKey));
        Assert.Equal(("10.0.0.2", 9003u, 9103u, "http://b/"),
            (parameters.m_strIP, parameters.m_iAllPort, parameters.m_iIntranetAllPort, parameters.m_strBakUrl));
    }
}
