using System.Text;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Net;

/// <summary>Reads a web reply record by record. After a refusal or a truncated record, all further ones are empty.</summary>
public sealed class WebReply
{
    readonly byte[] bytes;
    readonly string refusal;
    int offset;

    public WebReply(byte[] bytes)
    {
        this.bytes = bytes;
        if (Next<CommonRes>().iResult == 0)
            return;
        refusal = Next<CommonError>().szEorrContent;
        IsOk = false;
    }

    /// <summary>Whether the server accepted the request and all records read so far were complete.</summary>
    public bool IsOk { get; private set; } = true;

    /// <summary>The server's error text, or the general one if it gave none.</summary>
    public string ErrorText => string.IsNullOrEmpty(refusal) ? GlobeText.GetBaseText(nameof(Tips.networkException), "") : refusal;

    public T Next<T>() where T : WireRecord, new() => Next<T>(1) is [var record] ? record : new T();

    public bool TryNext<T>(out T record) where T : WireRecord, new()
    {
        record = Next<T>();
        return IsOk;
    }

    public string NextText(int length)
    {
        IsOk &= length >= 0 && length <= bytes.Length - offset;
        if (!IsOk)
            return "";
        offset += length;
        return Encoding.UTF8.GetString(bytes, offset - length, length);
    }

    public List<T> Next<T>(int count) where T : WireRecord, new()
    {
        IsOk &= count >= 0 && count <= (bytes.Length - offset) / XConvert.GetObjectSize<T>();
        return IsOk ? XConvert.ToList<T>(bytes, count, ref offset) : [];
    }

    /// <summary>
    /// The next records of a list, up to <paramref name="count"/>. From a truncated list it returns those that arrived complete.
    /// </summary>
    public List<T> NextUpTo<T>(int count) where T : WireRecord, new() => IsOk ? XConvert.ToList<T>(bytes, count, ref offset) : [];
}
