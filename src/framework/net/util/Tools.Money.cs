using System.Globalization;

namespace MobrixCommon.Util;

/// <summary>General helpers: money texts, time stamps, the shared folders, small parsers.</summary>
public static partial class Tools
{
    static readonly string[] moneyUnits = ["", "K", "M", "B", "T", "MB", "BB"];

    /// <summary>
    /// An amount for a label. Type 0 shortens it to two decimals at most, 2 to whole units (neither rounds up);
    /// 1 groups the digits with commas, 4 with points; any other type writes plain digits.
    /// </summary>
    public static string GetMonyString(long amount, int type, bool showPlus)
    {
        var sign = amount < 0 ? "-" : showPlus ? "+" : "";
        // Unsigned, since long.MinValue cannot be negated.
        var absolute = amount < 0 ? 0UL - (ulong)amount : (ulong)amount;
        return sign + type switch
        {
            0 => Shorten(absolute, true),
            1 => absolute.ToString("N0", CultureInfo.InvariantCulture),
            2 => Shorten(absolute, false),
            4 => absolute.ToString("N0", CultureInfo.InvariantCulture).Replace(',', '.'),
            _ => absolute.ToString(CultureInfo.InvariantCulture),
        };
    }

    static string Shorten(ulong amount, bool withDecimals)
    {
        var unit = 0;
        var remainder = 0UL;
        for (; amount >= 1000; amount /= 1000, unit++)
            remainder = amount % 1000;
        if (!withDecimals || remainder == 0)
            return $"{amount}{moneyUnits[unit]}";
        var hundredths = remainder / 10;
        return hundredths % 10 == 0 ? $"{amount}.{hundredths / 10}{moneyUnits[unit]}" : $"{amount}.{hundredths:D2}{moneyUnits[unit]}";
    }
}
