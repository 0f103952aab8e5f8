using System.Text;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>Reads a web reply's records one after another. One that breaks off counts as a failure.</summary>
sealed class WebReply
{
    const string BrokenOff = "The server's answer is incomplete.";

    readonly byte[] bytes;
    int at;

    public WebReply(byte[] bytes)
    {
        this.bytes = bytes;
        if (TryRead(out CommonRes result) && result.iResult != 0 && TryRead(out CommonError error))
            Error = error.szEorrContent ?? "";
    }

    /// <summary>Null as long as the request was accepted and all that was read was there.</summary>
    public string Error { get; private set; }

    public bool TryRead<T>(out T record) where T : WireRecord, new()
    {
        record = null;
        return TryTake(XConvert.GetObjectSize<T>(), out var part) && XConvert.TryToObject(part, out record);
    }

    public bool TryRead<T>(int count, out List<T> records) where T : WireRecord, new()
    {
        records = [];
        while (records.Count < count && TryRead(out T record))
            records.Add(record);
        return Error == null;
    }

    public bool TryReadText(int length, out string text)
    {
        text = TryTake(length, out var part) ? Encoding.UTF8.GetString(part) : null;
        return text != null;
    }

    bool TryTake(int length, out ReadOnlySpan<byte> part)
    {
        if (length > bytes.Length - at)
            Error ??= BrokenOff;
        part = Error == null ? bytes.AsSpan(at, length) : default;
        at += part.Length;
        return Error == null;
    }
}
