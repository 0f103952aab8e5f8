/*
 * Checks SingleDispatcher, which replaces the network with a server object in the same process.
 * SendMsg encodes a record and calls the server directly; answers come back through the queues the
 * dispatcher handed over. Echo keeps the last message as text and returns each one as its own
 * answer.
 */
using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

public class SingleDispatcherTests
{
    [Fact]
    public void TheServerGetsRecordsAsEncodedAndAnswersThroughTheQueues()
    {
        var server = new Echo();
        var dispatcher = new SingleDispatcher(server);
        // It counts as connected from the start; Connect only adds the event that reports the
        // link.
        Assert.True(dispatcher.IsConnect());
        Assert.Null(dispatcher.GetSocketStatus());
        dispatcher.Connect("local", 5, null, false);
        Assert.Equal("local:5", dispatcher.GetSocketStatus().m_content);

        Assert.Equal(20, dispatcher.SendMsg(new NetWorkTestDef { cType = 2 }, 0xFF05));
        // The 24 zeros are the 12-byte head. The type is passed as an argument and not written
        // into the head.
        Assert.Equal("FF05 " + new string('0', 24) + "0200000000000000", server.Got);
        // A list goes out as one message of 12 + 16 bytes.
        Assert.Equal(28, dispatcher.SendMsg([new MsgHeadDef(), new ClientServerInfoDef()], 0xFF12));
        // An array of the wrong length cannot be encoded, so the result is 0.
        Assert.Equal(0, dispatcher.SendMsg(new CommBullMsgDef { cBuff = new sbyte[3] }, 0xFF30));

        // Which reply passes the lock is the server's choice, not the client's.
        dispatcher.AddNoLockMsgType(0xFF05);
        dispatcher.LockMsg();
        // Echo answers through the ordinary queue, so even the exempt type waits for the unlock.
        Assert.Null(dispatcher.GetMsg());
        dispatcher.UnlockMsg();
        Assert.Equal(0xFF05, dispatcher.GetMsg().iMsgType);
    }

    sealed class Echo : IVirtualServer
    {
        public string Got;
        ConcurrentQueue<Decompression> answers;

        public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
            ConcurrentQueue<SocketStatusInfo> queSocketExp) => answers = queMsg;

        public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
        {
            Got = $"{iMsgType:X} {Convert.ToHexString(pMsg, 0, iLen)}";
            answers.Enqueue(new Decompression(iMsgType, pMsg));
        }
    }
}
