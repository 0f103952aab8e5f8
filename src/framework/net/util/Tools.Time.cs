using System.Globalization;

namespace MobrixCommon.Util;

public static partial class Tools
{
    static readonly DateTime stampStart = new(1970, 1, 1, 8, 0, 0);

    internal static DateTime LocalNow => Time.Utc.ToLocalTime();

    /// <summary>Seconds since 1970-01-01 08:00, both in the device's local time.</summary>
    public static int GetTimeStamp() => Convert.ToInt32(GetTimeStamp(LocalNow));

    public static long GetTimeStamp(DateTime local) => Convert.ToInt64((local - stampStart).TotalSeconds);

    /// <summary>
    /// The date for a time stamp, counted from midnight. It is eight hours earlier than the time from which <see
    /// cref="GetTimeStamp()"/> made the stamp.
    /// </summary>
    public static DateTime GetDateTime(int timeStamp) => new DateTime(1970, 1, 1).AddSeconds(timeStamp);

    public static string MobrixTimeToFormat(long milliseconds, string format) =>
        new DateTime(checked(milliseconds * TimeSpan.TicksPerMillisecond)).ToString(format, CultureInfo.InvariantCulture);

    public static DateTime getDateTimeByStr(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    public static string getCurrentDateTimeStr() => LocalNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
