using MobrixCommon.Net.Interface;
using MobrixCommon.Util;

namespace MobrixCommon.Net.HttpImpl;

/// <summary>Requests and replies travel as hexadecimal digits.</summary>
public sealed class HttpDataPackDefault : IHttpDataPack
{
    public string Pack(byte[] bytes) => HexUtil.Bytes2HexString(bytes);

    /// <summary>
    /// A last odd digit is dropped. A text with anything but digits is no reply of ours, however well its transfer went: it gives no bytes.
    /// </summary>
    public byte[] UnPack(string data)
    {
        var digits = data.AsSpan().Trim();
        digits = digits[..(digits.Length & ~1)];
        var bytes = new byte[digits.Length / 2];
        return Convert.FromHexString(digits, bytes, out _, out _) == System.Buffers.OperationStatus.Done ? bytes : [];
    }
}
