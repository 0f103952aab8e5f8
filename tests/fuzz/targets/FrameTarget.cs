using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Util;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Fuzz;

/// <summary>A game server's stream. However it is cut on its way, the same messages come out; the first byte chooses the cuts.</summary>
sealed class FrameTarget : Target
{
    readonly LogicDataPack heads = new();

    public override string Name => "frames and heads";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        [1, .. Frame(FactoryMessage.KEEP_ALIVE_MSG, new CommonKeepAliveMsgDef()), .. Frame(
            FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef())],
        [7, .. Frame(FactoryMessage.AUTHEN_RES_MSG, new AuthenResDef()), 3, 1, 0, 4, 3, 1, 0, 5, 9],
        [3, .. Frame(FactoryMessage.COMM_BULL_MSG, new CommBullMsgDef()), 3, 1, 0x7F],
        [0, 3, 1, 0, 3], [0, 3, 1, 0x80, 4], [2, 5, 1, 0, 12],
    ];

    /// <summary>Two readers with a buffer of a whole frame each.</summary>
    public override int Room => 128 * 1024;

    public override void Read(byte[] input)
    {
        if (input.Length == 0)
            return;
        var whole = new DataPackDefault();
        var cut = new DataPackDefault();
        var stream = input[1..];
        whole.PushData(stream, stream.Length);
        var chance = (uint)input[0];
        for (var at = 0; at < stream.Length;)
        {
            // A linear congruential generator: Random would allocate.
            chance = chance * 1664525 + 1013904223;
            var size = Math.Min((int)(chance >> 24) % 9 + 1, stream.Length - at);
            if (cut.PushData(stream[at..(at + size)], size) < 0)
                break;
            at += size;
        }
        while (whole.GetData() is { } message)
        {
            if (!message.AsSpan().SequenceEqual(cut.GetData()))
                throw new InvalidDataException("a cut changes a message");
            if (message.Length >= 12 && heads.UnPack(message) != XConvert.ToObject<MsgHeadDef>(message).iMsgType)
                throw new InvalidDataException("a head reads in two ways");
        }
        if (cut.GetData() != null)
            throw new InvalidDataException("a cut adds a message");
    }

    static byte[] Frame(int type, MobrixCommon.VO.WireRecord record)
    {
        var message = XConvert.ToByte(record);
        new LogicDataPack().Pack(message, type);
        return new DataPackDefault().Pack(message, false);
    }
}
