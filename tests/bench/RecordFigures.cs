/*
 * Times XConvert on two wire records, one large and one small, against copying a plain struct.
 * RecordEncode and RecordDecode hold the measuring; the sealed classes choose a record from
 * Samples and a struct whose size stands for the record's. That size appears in the figure's name
 * and sets the work of the other side.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Bench;

sealed class LoginRecordEncode : RecordEncode<MobrixUserLoginDataDef, LoginRecordEncode.Plain>
{
    /// <summary>
    /// InlineArray repeats the single field 800 times, so the struct's size is 800 bytes. The name
    /// and the plain copy go by this number, not by the length of the encoded record.
    /// </summary>
    [InlineArray(800)] internal struct Plain { byte first; }
    protected override MobrixUserLoginDataDef Record => Samples.Login;
}

/// <summary>
/// Shares the encoder's struct, so both directions are held against the same size.
/// </summary>
sealed class LoginRecordDecode : RecordDecode<MobrixUserLoginDataDef, LoginRecordEncode.Plain>
{
    protected override MobrixUserLoginDataDef Record => Samples.Login;
}

sealed class RequestEncode : RecordEncode<AuthenReqDef, RequestEncode.Plain>
{
    [InlineArray(72)] internal struct Plain { byte first; }
    protected override AuthenReqDef Record => Samples.Request;
}

sealed class RequestDecode : RecordDecode<AuthenReqDef, RequestEncode.Plain>
{
    protected override AuthenReqDef Record => Samples.Request;
}

/// <summary>
/// Encoding and decoding use the same records, so the two figures of a pair can be set side by
/// side.
/// </summary>
static class Samples
{
    public static readonly MobrixUserLoginDataDef Login = new()
    {
        iUserID = 100234,
        szNickName = "Lucky Siti",
        szUserToken = "0123456789abcdef0123456789abcdef",
        szHeadUrl = "http://127.0.0.1:8080/heads/100234.png",
        liMoney = 5_000_000,
        iGameID = 89,
        iServerIP = 16777343,
        iServerPort = 9000,
        llVipInfullNum = [10_000, 50_000, 1_000_000, 5_000_000],
        szRoomMinLimitedMoney = "0",
        szRoomMaxLimitedMoney = "9000000000",
        szCocosSDCardPath = "/home/player/hall/resources/",
        szCocosWritablePath = "/home/player/hall/cache/",
    };

    public static readonly AuthenReqDef Request = new()
    {
        iUserID = 100234,
        szUserToken = "0123456789abcdef0123456789abcdef",
        szVersionNum = "V1.01",
        cLanguageType = 1,
    };
}

abstract class RecordEncode<T, TPlain> : Figure where T : WireRecord, new() where TPlain : struct
{
    protected abstract T Record { get; }
    public override string Name => $"record: encode {Unsafe.SizeOf<TPlain>()} bytes";

    public override string Measure()
    {
        var record = Record;
        var plain = new TPlain();
        return Cost.Compare(
            rounds =>
            {
                // KeepAlive counts as a use of the result, so the compiler can't drop the
                // conversion as dead code.
                for (var i = 0; i < rounds; i++)
                    GC.KeepAlive(XConvert.ToByte(record));
            },
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                {
                    // A new array in each round, so the plain side also pays for allocating its
                    // result.
                    var bytes = new byte[Unsafe.SizeOf<TPlain>()];
                    MemoryMarshal.Write(bytes, in plain);
                    GC.KeepAlive(bytes);
                }
            }, "a struct copied into new bytes");
    }
}

abstract class RecordDecode<T, TPlain> : Figure where T : WireRecord, new() where TPlain : struct
{
    protected abstract T Record { get; }
    public override string Name => $"record: decode {Unsafe.SizeOf<TPlain>()} bytes";

    public override string Measure()
    {
        // Encoded once, outside the timed rounds. The array must be at least as long as TPlain,
        // because MemoryMarshal.Read throws on a shorter one.
        var bytes = XConvert.ToByte(Record);
        return Cost.Compare(
            rounds =>
            {
                for (var i = 0; i < rounds; i++)
                    GC.KeepAlive(XConvert.ToObject<T>(bytes));
            },
            rounds =>
            {
                // StrongBox puts the struct on the heap, so the plain side creates an object per
                // round too, not just a copy in registers or on the stack.
                for (var i = 0; i < rounds; i++)
                    GC.KeepAlive(new StrongBox<TPlain>(MemoryMarshal.Read<TPlain>(bytes)));
            }, "a struct copied out of the bytes");
    }
}
