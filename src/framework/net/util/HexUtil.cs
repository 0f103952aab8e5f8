using System.Text;

namespace MobrixCommon.Util;

/// <summary>Bytes as text, two hexadecimal digits each. All writers use capitals.</summary>
public static class HexUtil
{
    const string hex_tables = "0123456789ABCDEF";

    public static string Bytes2HexString(byte[] data) => Convert.ToHexString(data);

    public static string ConvertStringToHex(string text) => Bytes2HexString(Encoding.UTF8.GetBytes(text));

    /// <summary>Converts hex digits of either case. An invalid character repeats the same nibble of the previous byte.</summary>
    public static byte[] HexString2Bytes(string text)
    {
        var bytes = new byte[text.Length / 2];
        int high = 0, low = 0;
        for (var i = 0; i < bytes.Length; i++)
        {
            high = Digit(text[2 * i], high);
            low = Digit(text[2 * i + 1], low);
            bytes[i] = (byte)(high << 4 | low);
        }
        return bytes;
    }

    static int Digit(char c, int otherwise) => c switch
    {
        >= '0' and <= '9' => c - '0',
        >= 'A' and <= 'F' => c - 'A' + 10,
        >= 'a' and <= 'f' => c - 'a' + 10,
        _ => otherwise,
    };

    public static string ConvertHexToString(string hex) => Encoding.UTF8.GetString(Decode(Encoding.UTF8.GetBytes(hex), hex.Length / 2));

    public static byte[] ConvertHexToString(byte[] hex) => Decode(hex, hex.Length / 2);

    /// <summary>Converts upper-case hex digits. Any other character counts as -1.</summary>
    static byte[] Decode(byte[] hex, int count)
    {
        var bytes = new byte[count];
        for (var i = 0; i < count; i++)
            bytes[i] = (byte)(hex_tables.IndexOf((char)hex[2 * i]) * 16 + hex_tables.IndexOf((char)hex[2 * i + 1]));
        return bytes;
    }
}
