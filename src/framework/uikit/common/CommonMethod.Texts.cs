using System.Globalization;
using MobrixCommon.Util;

/// <summary>Helpers that many screens share.</summary>
public static partial class CommonMethod
{
    static readonly string[] g_strUnit = ["", "K", "M", "B", "T", "MB", "MT"];

    /// <summary>
    /// An amount for a label. Types 0, 2 and 33 shorten it, never rounding up: to two decimals at most, to whole units, to three digits.
    /// 1 groups the digits with commas, 4 with points; any other type writes them plainly.
    /// </summary>
    public static string MoneyString(long liMoney, int iType = 0)
    {
        if (iType is not (0 or 2 or 33))
            return Tools.GetMonyString(liMoney, iType, false);
        var sign = liMoney < 0 ? "-" : "";
        var digits = liMoney.ToString(CultureInfo.InvariantCulture)[sign.Length..];
        if (digits.Length <= 3)
            return sign + digits;
        var wholeDigits = (digits.Length - 1) % 3 + 1;
        var decimals = iType switch
        {
            0 => digits.Substring(wholeDigits, 2).TrimEnd('0'),
            33 => digits[wholeDigits..3],
            _ => "",
        };
        return sign + digits[..wholeDigits] + (decimals == "" ? "" : "." + decimals) + g_strUnit[(digits.Length - 1) / 3];
    }

    /// <summary>A player's name in lists where it is partly hidden: the first word, or asterisks.</summary>
    public static string GetHideNickName(string strNickName) =>
        strNickName?.Split(' ').Select(word => word.Trim()).FirstOrDefault(word => word != "") ?? "*******";

    /// <summary>A player's id in lists where it is partly hidden: four asterisks and the last four digits.</summary>
    public static string GetHideIDString(int iID) => "****" + iID.ToString(CultureInfo.InvariantCulture).PadLeft(4, '*')[^4..];
}
