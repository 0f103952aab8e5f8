/*
 * Drives `BaseGameLogicCommand` and a mediator through a `BaseHandleMsgDispatcher`, without a
 * network or a visible box. Messages come in by two ways: `InsideMsgUtil` for link events, and
 * `Deliver` or a hand-made body for server messages. What the code does in return is read from
 * `Link`, which notes sends, moves and closing, and from `Box`, which notes the last warning.
 * `GDUtil` and the registered dispatchers are static, so the constructor sets them up in order for
 * each test.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Data;

/// <summary>Command and mediator as the pump drives them, with a link and a message box that only take notes.</summary>
public sealed class LogicBaseTests : IDisposable
{
    readonly BaseGameLogicCommand command;
    readonly Link link = new();
    readonly Box box = new();
    readonly BaseHandleMsgDispatcher game;

    public LogicBaseTests()
    {
        Loop.End();
        Scenes.ActiveName = "logic";
        GDUtil.init();
        // Clears what init copied from an earlier test's scene.
        GDUtil.myPlay.ResetNode();
        GDUtil.globalParams.SetGameInfo("10.0.0.1", 5000, "10.0.0.2", 6000);
        // The link and the message dispatcher are registered under the same key, which is what
        // brings the command's sends to `link`. `SetGameInfo` and `init` have to run first, since
        // the key is read from `globalParams`.
        DispatcherUtil.RegisterDispatcher(GDUtil.globalParams.m_strMainKey, link);
        command = new SceneObject("command").Add<BaseGameLogicCommand>();
        game = new BaseHandleMsgDispatcher([new Mediator()], [command], GDUtil.globalParams.m_strMainKey);
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(game);
        CMsgBox.ShareMsgBox().ImpMsgBox(box);
    }

    public void Dispose()
    {
        DispatcherUtil.DestoryAllDispatcher();
        Loop.End();
    }

    /// <summary>
    /// One second is 20 steps of 0.05. `UpdateFiftyMs` is called by hand after each step to match
    /// that length, so changing the step means changing both.
    /// </summary>
    void Seconds(int count)
    {
        for (var i = 0; i < count * 20; i++)
        {
            Loop.Step(0.05f);
            command.UpdateFiftyMs();
        }
    }

    [Fact]
    public void LogsInAndSendsKeepAlivesWhileLinked()
    {
        Seconds(30);
        // Time alone sends nothing; the link's success message has to come first.
        Assert.Equal("", link.Take());
        InsideMsgUtil.SendInsideMsg("socketLinkSuccess", null);
        Seconds(30);
        // The login goes out once, then two keep-alives follow within the 30 seconds.
        Assert.Equal("FFA0 FF01 FF01", link.Take());
        InsideMsgUtil.SendInsideMsg("socketClose", null);
        Seconds(30);
        Assert.Equal("", link.Take());
    }

    [Fact]
    public void UnansweredProbesCloseTheLinkAndWarnThePlayer()
    {
        InsideMsgUtil.SendInsideMsg("socketLinkSuccess", null);
        // An interval of 0.5 and a count of 0 are both refused, so ten seconds pass without a
        // probe.
        command.StartNetTest(0.5f, 10);
        command.StartNetTest(5, 0);
        Seconds(10);
        Assert.DoesNotContain("FF05", link.Take());

        command.StartNetTest(5, 3);
        Seconds(8);
        Deliver(FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef { cType = 1 });
        Deliver(FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef());
        // Keep-alives run alongside and are cut out of the text, as their timing is not the point
        // here. The last FF05 carries `cType` 2, while the two before it carry 0.
        Assert.Equal("FF05 FF05 FF05:2", link.Take().Replace("FF01 ", ""));
        // From here on no answers come. The link must outlast the first 12 seconds and be closed
        // after 8 more.
        Seconds(12);
        Assert.True(link.IsConnect());
        Seconds(8);
        Assert.False(link.IsConnect());
        Assert.Equal("Disconnect from the server,exiting the room. -> QuitGame", box.Last);
    }

    [Theory]
    [InlineData(0, true, "")]
    [InlineData(1, false, "Your account is in other games. -> QuitGame")]
    [InlineData(2, false, "Your account is logged in elsewhere！Please log in again. -> QuitGameToLogin")]
    [InlineData(-1, false, "Error code:[-1] -> QuitGame")]
    public void OnlyCodeZeroLogsIn(sbyte error, bool linked, string text)
    {
        Deliver(FactoryMessage.AUTHEN_RES_MSG,
            new AuthenResDef { cError = error, iUserID = 7, iServerTime = 1000, iPlayServerID = 3, iCenterServerID = 4, iGameID = 5 });
        Assert.Equal((linked, text), (link.IsConnect(), box.Last));
        // An accepted login takes over user 7 and leaves `iServerID` at 0. A refused one leaves
        // the user at 0, with play server 3 in `iServerID`.
        Assert.Equal(linked ? (7, 0) : (0, 3), (GDUtil.myPlay.iUserID, GDUtil.myPlay.iServerID));
    }

    [Theory]
    [InlineData(0, false, "QuitGame")]
    [InlineData(1, false, "QuitGameToLogin")]
    [InlineData(2, true, "ExitGame")]
    public void TheKickOutResultChoosesTheExit(short result, bool linked, string way)
    {
        Deliver(FactoryMessage.COMMON_KICKOUT_MSG, new CommonClientResDef { iResult = result, strErrorMsg = "Bye" });
        // Result 2 is the one that shows the text but keeps the link open; 0 and 1 close it and
        // differ in the handler given to the box.
        Assert.Equal((linked, $"Bye -> {way}"), (link.IsConnect(), box.Last));
    }

    [Theory]
    [InlineData(1, true, "", "1.2.3.4:7000 4.3.2.1:7001")]
    [InlineData(0, false, "This room is full, please choose another room -> QuitGame", "")]
    [InlineData(-2, false, "Game maintenance, please try again later -> QuitGame", "")]
    [InlineData(-3, false, "", "")]
    public void TheServerListMovesTheGameOrEndsIt(int count, bool linked, string text, string moved)
    {
        // The body holds one server whatever the count says, so the cases differ in `iNum` alone.
        // Addresses have their first part in the lowest byte: 0x04030201 becomes 1.2.3.4.
        byte[] body = [.. XConvert.ToByte(new CenterServerResDef { iNum = count }),
            .. XConvert.ToByte(new ClientServerInfoDef { iIP = 0x04030201, iPort = 7000, iIP2 = 0x01020304, iPort2 = 7001 })];
        game.HandleMsgDispatcher(FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG, body, body.Length);
        Assert.Equal((linked, text, moved), (link.IsConnect(), box.Last, link.Moved));
    }

    [Theory]
    [InlineData(FactoryMessage.COMMON_KICKOUT_MSG, 527)]
    [InlineData(FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG, 12)]
    [InlineData(FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG, 31)]
    [InlineData(FactoryMessage.AUTHEN_RES_MSG, 12)]
    public void ATruncatedMessageChangesNothing(int type, int length)
    {
        // The 12-byte bodies end just before the byte that is set below. With 31 bytes the list
        // announces a server whose record is cut short.
        var body = new byte[length];
        // If the message is long enough, it contains one server.
        if (length > 12)
            body[12] = 1;
        game.HandleMsgDispatcher(type, body, length);
        // The expected values are the untouched starting state: linked, no box, no move and no
        // login time.
        Assert.Equal((true, "", "", 0), (link.IsConnect(), box.Last, link.Moved, GDUtil.myPlay.iClintLoginTime));
    }

    void Deliver(int type, WireRecord record)
    {
        // The record is turned into bytes so that it passes through the same parsing as a message
        // from the server.
        var body = XConvert.ToByte(record);
        game.HandleMsgDispatcher(type, body, body.Length);
    }

    sealed class Mediator : BaseGameLogicMediator;

    /// <summary>
    /// Notes the handler's name without running it, so a test sees which exit was chosen while no
    /// exit takes place. A missing handler leaves nothing after the arrow.
    /// </summary>
    sealed class Box : IMsgBox
    {
        public string Last { get; private set; } = "";

        public void Show(string msg, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) =>
            Last = $"{msg} -> {confirm?.Method.Name}";
        public void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }
        public void CloseDialog() { }
    }

    sealed class Link : QuietLink
    {
        readonly List<string> sent = [];
        bool connected = true;

        public string Moved { get; private set; } = "";

        /// <summary>
        /// Empties the notes as it reads them, so each check covers just what was sent since the
        /// previous one.
        /// </summary>
        public string Take()
        {
            var all = string.Join(" ", sent);
            sent.Clear();
            return all;
        }

        public override int SendMsg(WireRecord obj, int iType)
        {
            // A type is written as four hex digits, with `cType` added when it is above 0: a test
            // record with `cType` 2 gives "FF05:2", one with 0 gives "FF05".
            sent.Add($"{iType:X4}" + (obj is NetWorkTestDef { cType: > 0 } report ? $":{report.cType}" : ""));
            return 1;
        }

        public override void ChangeConnect(string host, uint port, string intranetHost, uint intranetPort) =>
            Moved = $"{host}:{port} {intranetHost}:{intranetPort}";
        /// <summary>
        /// Nothing sets this back to true, so a closed link stays closed for the rest of the test.
        /// </summary>
        public override void Close() => connected = false;
        public override bool IsConnect() => connected;
    }
}
