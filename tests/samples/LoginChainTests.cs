/*
 * Runs the login through a message pump while this class plays the virtual server, the message box
 * and the host bridge at once. The constructor sets up the global state, a test prepares its
 * replaced replies, and Start builds the pump and lets the login begin. Each request reaches
 * HandleNetMsg, which notes its number and answers with a replaced reply or hands it on to
 * LoginLogic. Tests call the captured box's handlers, run the pump again where the login should go
 * on, and compare the list of requests, whose order shows the path taken.
 */
using System.Collections.Concurrent;
using System.Text;
using Engine;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Sample.Tests;

/// <summary>The login's command and mediator against the local server, with single replies replaced.</summary>
public sealed class LoginChainTests : IVirtualServer, IMsgBox, IHostBridge, IDisposable
{
    const string UpdateText = "A new version is out.", UpdateUrl = "http://example.invalid/update";

    readonly string folder = App.DataFolder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Read before the constructor body puts this object in its place, so that Dispose can give the
    /// static property its earlier value back.
    /// </summary>
    readonly IHostBridge hostBefore = PlatformAPI_Android.Host;
    readonly Dictionary<int, byte[]> replacedReplies = [];
    readonly List<int> requests = [];
    readonly List<string> openedPages = [];
    readonly SceneObject scene = new("login");
    readonly LoginLogic server;

    ConcurrentQueue<Decompression> replies;
    (string Text, MsgBoxType Type, SEL_MenuHandler Confirm, SEL_MenuHandler Cancel) box;

    public LoginChainTests()
    {
        Prefs.Open(Path.Combine(folder, "prefs"));
        Prefs.SetInt("last_login_type", LocalUserLoginInfo.Guest);
        Tools.SetSDResPath(folder + "/");
        PlatformAPI_Android.Host = this;
        CMsgBox.ShareMsgBox().ImpMsgBox(this);
        GlobeData.GetInstance().m_pServerConfig = new();
        GlobeData.GetInstance().m_pCheckVersionUpdate = new();
        Scenes.ActiveName = nameof(LoginChainTests);
        GDUtil.init<LG_PlayerNode, LG_TableItem, LG_GlobalParams>();
        GDUtil.globalParams.SetGameInfo("web", "");
        server = scene.Add<LoginLogic>();
    }

    public void Dispose()
    {
        Loop.End();
        DispatcherUtil.DestoryAllDispatcher();
        PlatformAPI_Android.Host = hostBefore;
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("1.00", MsgBoxType.MESSAGE_ASK)]
    [InlineData("1.50", MsgBoxType.MESSAGE_WORNING)]
    public void AnUpdateBoxHoldsTheLoginAndItsConfirmOpensThePage(string oldestAllowed, MsgBoxType type)
    {
        // The own version 1.01 lies between 1.00 and 2.00, so the first row offers the update.
        // With 1.50 as the oldest allowed it lies below the range, and the update is forced.
        OfferUpdate(oldestAllowed);
        Start();
        Assert.Equal((UpdateText, type), (box.Text, box.Type));
        box.Confirm();
        Assert.Equal([UpdateUrl], openedPages);
        // Start has already run the pump, so a list that ends at 2 shows that the login waits for
        // the box.
        Assert.Equal([3, 1, 2], requests);
    }

    [Fact]
    public void DecliningAnOptionalUpdateLogsInAsBefore()
    {
        OfferUpdate("1.00");
        Start();
        box.Cancel();
        RunPump();
        Assert.Equal([3, 1, 2, 152, 153, 8], requests);
    }

    [Fact]
    public void InReviewModeNoBoxStaysAndAnExternalLoginStillLeadsToTheRooms()
    {
        replacedReplies[HttpMsgType.HANDLE_GAME_CONFIG] = Encode(new CommonRes(), new GameConfResDef { iIfIOSReview = 1 });
        Start();
        // CloseDialog resets the box, so null means that none is open now, not that none was ever
        // shown.
        Assert.Null(box.Text);
        BaseHttpSendMsg.SendFBThirdUserLogin("open id", "open key");
        RunPump();
        Assert.Equal([3, 1, 5, 153, 8], requests);
        Assert.Equal((10000, server.Token, "TEST"), (GDUtil.myPlay.iUserID, GDUtil.myPlay.szUserToken, GDUtil.myPlay.szNickName));
    }

    [Fact]
    public void ConfirmingARefusedConfigurationAsksForItAgain()
    {
        replacedReplies[HttpMsgType.HANDLE_GAME_CONFIG] = Encode(new CommonRes { iResult = 1 }, new CommonError { szEorrContent = "Busy" });
        Start();
        Assert.Equal("Busy", box.Text);
        // Without this, the second request 3 would get the same refusal again instead of
        // LoginLogic's answer.
        replacedReplies.Clear();
        box.Confirm();
        RunPump();
        Assert.Equal([3, 3, 1, 2, 152, 153, 8], requests);
    }

    /// <summary>The app's own version is 1.01.</summary>
    void OfferUpdate(string oldestAllowed)
    {
        // The two texts follow the record without a separator, so the reader needs both lengths to
        // cut them apart: 21 for the text and 29 for the address, 50 bytes in all. Character
        // counts serve as byte counts only because both texts are ASCII.
        var version = new CheckVersionResDef
        {
            szNowVersionNum = "2.00",
            szNowVersionNumLast = oldestAllowed,
            iUpdateLev = LoginLogicCommand.UpdateOffered,
            iUpdateMsgLen = UpdateText.Length,
            iUpdateUrlLen = UpdateUrl.Length,
        };
        var texts = Encoding.UTF8.GetBytes(UpdateText + UpdateUrl);
        replacedReplies[HttpMsgType.HANDLE_VERSION_CHECK] = [.. Encode(new CommonRes(), version), .. texts];
    }

    static byte[] Encode(params WireRecord[] records) => [.. records.SelectMany(XConvert.ToByte)];

    void Start()
    {
        var pump = scene.Add<SimpleMsgDispatch>();
        pump.Init(new DispatcherInfo { m_type = DispathcerType.SINGLE, m_dispatcherKey = "web", m_virtualServer = this });
        pump.AddCommand(scene.Add<LoginLogicCommand>());
        pump.AddMediator(new LoginLogicMediator());
        pump.StartAction(bIsDefault: true);
        RunPump();
    }

    /// <summary>
    /// Four ticks make 0.2 seconds of game time, room for a reply to lead to the next request
    /// several times over.
    /// </summary>
    static void RunPump()
    {
        for (var tick = 0; tick < 4; tick++)
            Loop.Step(0.05f);
    }

    /// <summary>
    /// Keeps the queue that LoginLogic also gets, so replaced and ordinary replies reach the pump
    /// by the same way. It has to run before the first replaced reply, as replies is null until
    /// then.
    /// </summary>
    void IVirtualServer.RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp)
    {
        replies = queMsg;
        server.RegisterQueueData(queMsg, queNoLockMsg, queSocketExp);
    }

    void IVirtualServer.HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        requests.Add(iMsgType);
        if (replacedReplies.TryGetValue(iMsgType, out var reply))
            replies.Enqueue(new Decompression(iMsgType, reply));
        else
            server.HandleNetMsg(iMsgType, pMsg, iLen);
    }

    void IMsgBox.Show(string msg, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) =>
        box = (msg, type, confirm, cancel);

    void IMsgBox.SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }
    void IMsgBox.CloseDialog() => box = default;

    string IHostBridge.Ask(string question, string about) => null;

    void IHostBridge.Tell(string operation, params string[] arguments)
    {
        if (operation == "OpenBrowser")
            openedPages.Add(arguments[0]);
    }
}
