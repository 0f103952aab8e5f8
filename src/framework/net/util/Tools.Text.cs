using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace MobrixCommon.Util;

public static partial class Tools
{
    /// <summary>Lower-case MD5 of the text as ASCII.</summary>
    public static string StrToMD5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text)));

    /// <summary>The dotted address; its first number lies in the lowest byte.</summary>
    public static string GetStrIP(int address) => $"{(byte)address}.{(byte)(address >> 8)}.{(byte)(address >> 16)}.{(byte)(address >> 24)}";

    /// <summary>Whether the text is long enough to be a host or URL.</summary>
    internal static bool IsAddress(string text) => text is { Length: >= 9 };

    public static string IntTo0xStr(int value) => $"0x{value:X}";

    /// <summary>The text up to its first null character.</summary>
    public static string getStringWithoutZero(string text)
    {
        var end = text.IndexOf('\0');
        return end < 0 ? text : text[..end];
    }

    /// <summary>Splits a text and drops empty pieces; null when none is left.</summary>
    public static List<string> splitStr(string text, string separator, bool zeroToNull)
    {
        if (string.IsNullOrEmpty(text) || (zeroToNull && text == "0"))
            return null;
        var pieces = text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
        return pieces.Length == 0 ? null : [.. pieces];
    }

    /// <summary>Splits a text into whole numbers. The last argument is ignored: the text "0" gives a list with one 0.</summary>
    public static List<int> splitStrToIntArr(string text, string separator, bool zeroToNull) =>
        splitStr(text, separator, false)?.ConvertAll(str2int);
    public static List<float> splitStrToFloatArr(string text, string separator, bool zeroToNull) =>
        splitStr(text, separator, false)?.ConvertAll(str2float);

    /// <summary>Exactly that many numbers from a text with commas: missing ones are 0, further ones are dropped.</summary>
    public static int[] splitStrToIntArr(string text, int length) => ToFixedLength(length, text, str2int);
    public static float[] splitStrToFloatArr(string text, int length) => ToFixedLength(length, text, str2float);

    static T[] ToFixedLength<T>(int length, string text, Converter<string, T> read)
    {
        var numbers = new T[length];
        var pieces = splitStr(text, ",", false);
        for (var i = 0; i < Math.Min(length, pieces?.Count ?? 0); i++)
            numbers[i] = read(pieces[i]);
        return numbers;
    }

    /// <summary>A whole number, a decimal one cut to its whole part, or 0x and hexadecimal digits. Anything else gives 0.</summary>
    public static int str2int(string text)
    {
        if (string.IsNullOrEmpty(text))
            return 0;
        if (ReadInt(text) is { } number)
            return number;
        Log.Error($"转换{text}为int失败");
        return 0;
    }

    static int? ReadInt(string text)
    {
        if (HasHexPrefix(text))
            return int.TryParse(text.AsSpan(2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var hex) ? hex : null;
        if (text.Contains('.'))
        {
            var isNumber = double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
            return isNumber && Math.Truncate(number) is >= int.MinValue and <= int.MaxValue ? (int)number : null;
        }
        // A text with several numbers gives 0 and no error.
        if (text.Contains('|'))
            return 0;
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) ? whole : null;
    }

    /// <summary>A decimal number, also behind a 0x that some files put there. Anything else gives 0.</summary>
    public static float str2float(string text)
    {
        if (string.IsNullOrEmpty(text))
            return 0;
        var digits = HasHexPrefix(text) ? text.AsSpan(2) : text;
        if (float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number))
            return number;
        Log.Error($"Tools str2float() '{text}' is not a number");
        return 0;
    }

    static bool HasHexPrefix(string text) => text.StartsWith("0x", StringComparison.OrdinalIgnoreCase);
}
