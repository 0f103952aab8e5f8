/*
 * Covers the static registries InsideMsgUtil, which passes messages between parts of the program,
 * and DispatcherUtil, which finds a connection by its key. Receivers write to one list, so the
 * tests can compare the order in which commands and mediators hear a message. Recorder takes the
 * place of a connection and notes its calls. Registrations outlive a test, which is why the keys
 * used here carry a prefix of their own.
 */
using MobrixCommon.MsgIntercept;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

/// <summary>The two registries through which everything is sent, and the order in which it is heard.</summary>
public class RegistryTests
{
    readonly List<string> heard = [];

    [Fact]
    public void CommandsHearEachMessageBeforeMediatorsAndNestedMessagesEndFirst()
    {
        var commands = new List<IGameLogicCommand> { new Receiver("A", heard), new Receiver("B", heard) };
        // M answers "outer" by sending "inner" while N has not heard "outer" yet.
        var asking = new Receiver("M",
            heard)
        { OnInside = (key, _) => { if (key == "outer") InsideMsgUtil.SendInsideMsg("inner", null); } };
        // Mediators are the first argument and commands the second, although commands hear first.
        var handler = new BaseHandleMsgDispatcher([asking, new Receiver("N", heard)], commands, "10.0.0.1:9000");
        // The handler does not follow later changes of the list, so "late" appears nowhere in the
        // result.
        commands.Add(new Receiver("late", heard));
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(handler);

        // Sending calls the receivers directly and queues nothing. "inner" therefore runs through
        // A, B, M and N inside M's turn, and "N outer" comes after all of it.
        InsideMsgUtil.SendInsideMsg("outer", null);
        handler.HandleMsgDispatcher(0xFFA1, [1, 2], 2);

        Assert.Equal(["A outer", "B outer", "M outer", "A inner", "B inner", "M inner", "N inner", "N outer",
            "A FFA1/2 10.0.0.1:9000", "B FFA1/2 10.0.0.1:9000", "M FFA1/2 10.0.0.1:9000", "N FFA1/2 10.0.0.1:9000"], heard);
    }

    [Fact]
    public void InsideMessagesGoToTheDefaultKeyOrTheOneNamed()
    {
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(new BaseHandleMsgDispatcher([new Receiver("main", heard)], [], "registry-main"));
        InsideMsgUtil.RegisterHandleMsgDispatcher(new BaseHandleMsgDispatcher([new Receiver("old", heard)], [], "registry-web"));
        // Registering the same key again replaces the handler, so "old" hears nothing.
        InsideMsgUtil.RegisterHandleMsgDispatcher(new BaseHandleMsgDispatcher([new Receiver("web", heard)], [], "registry-web"));
        using var log = new LogLines();

        InsideMsgUtil.SendInsideMsg("spin", null);
        InsideMsgUtil.SendInsideMsg("spin", null, "registry-web");
        // An unknown key is logged and the message dropped; the sender gets no exception.
        InsideMsgUtil.SendInsideMsg("spin", null, "registry-none");

        Assert.Equal(["main spin", "web spin"], heard);
        Assert.Contains("InsideMsgUtil key not found，key=registry-none", log.Lines);
    }

    [Fact]
    public void SendingFindsTheDispatcherByKeyAndIsSilentWithoutOne()
    {
        var dispatcher = new Recorder();
        DispatcherUtil.RegisterDispatcher("registry-send", dispatcher);
        var record = new MsgHeadDef();

        // Recorder returns 1 for a record, 2 for a list and 3 for bytes, so the result tells which
        // overload was reached and that its value is passed back.
        Assert.Equal(1, DispatcherUtil.SendMsg(7, record, "registry-send"));
        DispatcherUtil.SendMsg(7, new List<MsgHeadDef> { record }, "registry-send");
        Assert.Equal(3, DispatcherUtil.SendMsg(7, new byte[12], "registry-send"));
        // Without a dispatcher under the key the result is 0 and nothing is thrown.
        Assert.Equal(0, DispatcherUtil.SendMsg(7, record, "registry-nobody"));
        DispatcherUtil.SendMsg(7, new List<MsgHeadDef> { record }, "registry-nobody");

        Assert.Equal(["record 7", "list 7", "bytes 7"], dispatcher.Calls);
    }

    [Fact]
    public void OneDispatcherThatFailsToCloseLeavesNoOtherOpen()
    {
        var first = new Recorder();
        // The failing dispatcher is registered between two others, so that closing has to go on
        // past its exception.
        var broken = new Recorder { CloseFails = true };
        var last = new Recorder();
        DispatcherUtil.RegisterDispatcher("registry-1", first);
        DispatcherUtil.RegisterDispatcher("registry-2", broken);
        DispatcherUtil.RegisterDispatcher("registry-3", last);

        DispatcherUtil.DestoryAllDispatcher();

        Assert.Contains("close", first.Calls);
        Assert.Contains("close", last.Calls);
        // The dispatcher that failed to close is removed from the registry too.
        Assert.Null(DispatcherUtil.GetDispatcher("registry-2"));
    }

    /// <summary>
    /// Notes each call in order; what it does not override comes from QuietLink.
    /// </summary>
    sealed class Recorder : QuietLink
    {
        public readonly List<string> Calls = [];
        public bool CloseFails;

        int Note(string call, int result)
        {
            Calls.Add(call);
            return result;
        }

        public override int SendMsg(WireRecord obj, int iType) => Note("record " + iType, 1);
        public override int SendMsg(IReadOnlyList<WireRecord> objs, int iType) => Note("list " + iType, 2);
        public override int SendMsg(byte[] data, int iType) => Note("bytes " + iType, 3);

        public override void Close()
        {
            // Noted before the exception, so the attempt to close stays visible.
            Note("close", 0);
            if (CloseFails)
                throw new IOException("the socket is gone");
        }
    }
}
