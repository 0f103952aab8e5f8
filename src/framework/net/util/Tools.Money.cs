using System.Globalization;

namespace MobrixCommon.Util;

/// <summary>What everybody needs: money texts, time stamps, the two folders, small parsers.</summary>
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
        // The smallest amount has no positive twin among signed numbers.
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
        var below = 0UL;
        for (; amount >= 1000; amount /= 1000, unit++)
            below = amount % 1000;
        if (!withDecimals || below == 0)
            return $"{amount}{moneyUnits[unit]}";
        var hundredths = below / 10;
        return hundredths % 10 == 0 ? $"{amount}.{hundredths / 10}{moneyUnits[unit]}" : $"{amount}.{hundredths:D2}{moneyUnits[unit]}";
    }
}
