using System.Text;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Purchase;

namespace Hall.Tests;

/// <summary>A game buys coins from the hall's own services, over real sockets.</summary>
public sealed class PurchaseTests : IHostBridge, IMsgBox, IDisposable
{
    const string Key = "web";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Bank bank;
    readonly Services services;
    readonly List<string> heard = [];

    public PurchaseTests()
    {
        Loop.End();
        bank = new Bank(Path.Combine(folder, "save.json"));
        services = new Services(bank, folder);
        HostFiles.Install(Path.Combine(AppContext.BaseDirectory, "host"), folder, services);
        PlatformAPI_Android.Host = this;
        HttpAesDec.Salt = services.Salt;
        Tools.SetCacheResPath(folder + "/");
        AgentProfiles.LoadAssetConfig(Packaged);
        ServerProfiles.LoadAssetConfig(Packaged);
        App.PackagedFolder = Packaged;
        HallTexts.UseLanguage(1);

        Scenes.ActiveName = "shop";
        GDUtil.init();
        GDUtil.globalParams.m_strHttpKey = Key;
        (GDUtil.myPlay.iUserID, GDUtil.myPlay.szUserToken) = (bank.Read(a => a.UserId), services.Token);
        (GDUtil.myPlay.iMoney, GDUtil.myPlay.iTotalInfullNum) = (Account.FreshMoney, 0);

        var game = new SceneObject("game");
        var pump = game.Add<SimpleMsgDispatch>();
        pump.Init(new DispatcherInfo
        {
            m_type = DispathcerType.HTTP,
            m_dispatcherKey = Key,
            m_strURL = ServerProfiles.GetHttpURL(),
            m_strBakURL = ServerProfiles.GetHttpURLBak(),
            m_aesDec = new HttpAesDec(),
            m_logicDataBale = new HttpLogicDataPack(0, ""),
        });
        pump.AddCommand(game.Add<InAppPurchasesLogic>());
        pump.AddMediator(new Ear(heard));
        pump.StartAction(true);
        CMsgBox.ShareMsgBox().ImpMsgBox(this);
    }

    static string Packaged => Path.Combine(AppContext.BaseDirectory, "packaged");

    public void Dispose()
    {
        DispatcherUtil.DestoryAllDispatcher();
        Loop.End();
        services.Dispose();
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(FaultMode.Dead, false)]
    [InlineData(FaultMode.Lying, false)]
    [InlineData(FaultMode.Dead, true)]
    public void CoinsArriveInTheGameAfterTheStoreWasPaid(FaultMode first, bool lasts)
    {
        InsideMsgUtil.SendInsideMsg("buyProduct", ShopProfiles.m_vcChargeInfo[1]);
        var order = Hear("SetupBilling").Split(' ')[1];
        // The first answer gets lost. The player has paid, so a missing answer must not count as a refusal.
        services.Main.FaultMode = first;
        var receipt = Convert.ToHexString(Encoding.UTF8.GetBytes(services.Pay.PayAtStore(services.Pay.Find(order))));
        PlatformAPI.Receive("purchase|0|" + receipt);
        if (lasts)
        {
            // Nothing may tell the player to order again.
            Assert.StartsWith("box Your payment has not arrived yet.", Hear("box Your payment"));
            Assert.True(InAppPurchasesLogic.AwaitsCredit);
        }
        Assert.DoesNotContain(heard, h => h.StartsWith("StopBilling"));
        services.Main.FaultMode = FaultMode.None;
        // The store keeps an open purchase and gives its receipt again.
        if (lasts)
            PlatformAPI.Receive("purchase|0|" + receipt);
        Assert.Equal("StopBilling 0", Hear("StopBilling"));
        var change = Hear("buySucc");
        var bought = long.Parse(ShopProfiles.m_vcChargeInfo[1].szGetMoney);
        Assert.Equal($"buySucc (1, {bought})", change);
        Assert.Equal(Account.FreshMoney + bought, GDUtil.myPlay.iMoney);
    }

    [Fact]
    public void RefusedPurchasesSaySo()
    {
        InsideMsgUtil.SendInsideMsg("buyProduct", new ProductInfo { szChargeID = "free_money" });
        Assert.Equal("box This offer is not available.", Hear("box This"));
        InsideMsgUtil.SendInsideMsg("buyProduct", ShopProfiles.m_vcChargeInfo[1]);
        Hear("SetupBilling");
        Assert.True(InAppPurchasesLogic.AwaitsCredit);
        PlatformAPI.Receive("purchase|1|");
        Assert.Equal("box Purchase failure.", Hear("box Purchase"));
        Assert.False(InAppPurchasesLogic.AwaitsCredit);
        Assert.Contains("StopBilling 1", heard);
    }

    /// <summary>Lets the game run until it said something that begins so.</summary>
    string Hear(string start)
    {
        var until = Environment.TickCount64 + 20_000;
        while (!heard.Exists(h => h.StartsWith(start)) && Environment.TickCount64 < until)
        {
            Loop.Step(0.05f);
            Thread.Sleep(2);
        }
        return heard.Find(h => h.StartsWith(start)) ?? $"nothing of {start} in {string.Join(", ", heard)}";
    }

    string IHostBridge.Ask(string question, string about) => question == "GetSelfAppVersion" ? "1.34" : "x";
    void IHostBridge.Tell(string operation, params string[] arguments) => heard.Add($"{operation} {string.Join(' ', arguments)}");

    void IMsgBox.Show(string msg, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) =>
        heard.Add($"box {msg}");
    void IMsgBox.SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }
    void IMsgBox.CloseDialog() { }

    sealed class Ear(List<string> heard) : MobrixCommon.MsgIntercept.Interface.IGameLogicMediator
    {
        public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string key) { }
        public void HandleInsideMsg(string strMsgType, object msgContent) => heard.Add($"{strMsgType} {msgContent}");
        public void UpdateFiftyMs() { }
    }
}
