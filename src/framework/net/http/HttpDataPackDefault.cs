using MobrixCommon.Net.Interface;
using MobrixCommon.Util;

namespace MobrixCommon.Net.HttpImpl;

/// <summary>Requests and replies travel as hexadecimal digits.</summary>
public sealed class HttpDataPackDefault : IHttpDataPack
{
    public string Pack(byte[] bytes) => HexUtil.Bytes2HexString(bytes);

    /// <summary>
    /// An odd last digit is dropped. Anything but hex digits, such as an error page, gives no bytes.
    /// </summary>
    public byte[] UnPack(string data)
    {
        var digits = data.AsSpan().Trim();
        digits = digits[..(digits.Length & ~1)];
        var bytes = new byte[digits.Length / 2];
        return Convert.FromHexString(digits, bytes, out _, out _) == System.Buffers.OperationStatus.Done ? bytes : [];
    }
}
