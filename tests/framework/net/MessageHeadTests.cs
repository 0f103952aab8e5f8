/*
 * Checks the bytes of outgoing messages, for the socket and for the web. The test class itself
 * acts as the virtual server behind the dispatcher "head": messages sent there reach HandleNetMsg,
 * which packs the head and keeps the hex text. Web requests are packed and signed directly. User,
 * version and token come from global state and the host's answers, so these are set before
 * anything is sent.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Framework.Tests.Data;
using MobrixCommon.Net;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

/// <summary>What the framework's own messages look like when they leave.</summary>
public sealed class MessageHeadTests : IVirtualServer, IDisposable
{
    readonly Host host =
        new() { Answers = { ["GetMacAddress"] = "02:00:5e", ["GetSelfAppVersion"] = "1.34.5678", ["GetOsVersion"] = "8.1.0" } };
    readonly List<string> sent = [];

    public MessageHeadTests()
    {
        Scenes.ActiveName = nameof(MessageHeadTests);
        GDUtil.init();
        GDUtil.myPlay.iUserID = 0x01020304;
        GDUtil.myPlay.szUserToken = "tok";
        GDUtil.myPlay.iVipType = 2;
        GDUtil.globalParams.m_iLanguageType = 1;
        DispatcherUtil.RegisterDispatcher("head", new SingleDispatcher(this));
    }

    public void Dispose()
    {
        HttpAesDec.Salt = "";
        host.Dispose();
    }

    void IVirtualServer.RegisterQueueData(ConcurrentQueue<Decompression> messages,
        ConcurrentQueue<Decompression> noLock, ConcurrentQueue<SocketStatusInfo> events)
    { }

    /// <summary>
    /// Pack writes the head into the array it is given, so the bytes are recorded only afterwards.
    /// </summary>
    void IVirtualServer.HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        new LogicDataPack().Pack(pMsg, iMsgType);
        sent.Add(Convert.ToHexString(pMsg));
    }

    [Fact]
    public void SocketMessagesCarryVersionAndId()
    {
        GlobeData.GetInstance().SetBlockServerID(5);

        BaseGameSendMsg.SendCommonKeepAliveMsg("head");
        BaseGameSendMsg.SendTestNetReq("head", 2, 300);
        BaseGameSendMsg.SendAuthenReq("head");
        BaseGameSendMsg.SendAuthenReq("head");

        // Numbers are little-endian: type 0xFFA0 is A0FF, user 0x01020304 is 04030201 and, in the
        // net test, 300 is 2C010000. The token fills 32 bytes, padded with zeros.
        const string login = "03000000A0FF000000000000" + "04030201";
        var token = "746F6B".PadRight(64, '0') + "56312E3031".PadRight(24, '0') + "000201000100" + "0000";
        // The block server id 5 goes into the first login only; the second one carries 0.
        Assert.Equal(["0300000001FF000000000000", "0300000005FF000000000000" + "02000000" + "2C010000",
            login + "05000000" + token, login + "00000000" + token], sent);
        Assert.Equal(0xFFA1, new LogicDataPack().UnPack([3, 0, 0, 0, 0xA1, 0xFF]));
        // The type sits in bytes 4 and 5, so five bytes are too few and give 0.
        Assert.Equal(0, new LogicDataPack().UnPack([3, 0, 0, 0, 0xA1]));
    }

    [Fact]
    public void WebRequestsAreFilledAndSigned()
    {
        HttpAesDec.Salt = "123456789012345678";
        var request = XConvert.ToByte(new RoomInfoMsg { iGameID = 89 });
        new HttpLogicDataPack(9, "another").Pack(request, HttpMsgType.HANDLE_ALL_SERVER);

        // Signing works in place too, so request now holds the finished message.
        Assert.Same(request, new HttpAesDec().Encrypt(request));

        var head = XConvert.ToObject<LBMsgHeadDef>(request);
        Assert.Equal((148, 8, 1, 810, 1), (head.iHeadLen, head.iMsgType, head.iPlatform, head.iOsVersion, head.iLanguageType));
        // The version arrives cut to 8 characters.
        Assert.Equal((0x01020304, "tok", "02:00:5e", "1.34.567"), (head.iUserID, head.szUserToken, head.szMac, head.szVersionNum));
        Assert.InRange(head.iTimestamp, Tools.GetTimeStamp() - 5, Tools.GetTimeStamp());
        // The message's own fields start right after the head of 148 bytes.
        Assert.Equal(89, BitConverter.ToInt32(request, 148));
        // The hash leaves out the first 32 bytes, as many as the signature has digits, and appends
        // the salt. It must be taken last, since it covers the other head fields.
        Assert.Equal(Convert.ToHexStringLower(MD5.HashData([.. request[32..], .. Encoding.ASCII.GetBytes(HttpAesDec.Salt)])),
            head.szSignature);
    }

    /// <summary>
    /// Line ends are ignored and an odd last digit is dropped, while text that is not hex gives no
    /// bytes at all.
    /// </summary>
    [Theory]
    [InlineData("00AB0F", "00AB0F")]
    [InlineData("00ab0F\r\n", "00AB0F")]
    [InlineData("00AB0", "00AB")]
    [InlineData("0", "")]
    [InlineData("<html>not found</html>", "")]
    public void RepliesAreHexAndNothingElse(string text, string hex) =>
        Assert.Equal(hex, Convert.ToHexString(new HttpDataPackDefault().UnPack(text)));
}
