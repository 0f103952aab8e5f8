/*
 * Keeps one user's big wins in two static lists and mirrors them to a file named after the user
 * id. ReadHistoryInfo selects the user and has to run before a win is recorded, since the path and
 * the lists depend on that id. Loading and recording share the same sorted insert, which caps each
 * list. Recording then rewrites the whole file from both lists.
 */
using System.Text;
using MobrixCommon.Util;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>The user's ten latest and ten largest big wins, kept in a file with one line of hexadecimal digits for each.</summary>
public static class S_HistoryBigWin
{
    const int Latest = 0, Largest = 1;
    const int MostEntries = 10;

    /// <summary>Time stamps start at 8:00, so these hours are added.</summary>
    const int StampHours = 8;

    public static int m_iHistoryBigWinUserID;
    public static readonly List<LocalHistoryBigWinDef> m_vcHistoryNewBigWin = [], m_vcHistoryTopBigWin = [];

    static string FilePath => $"{Tools.GetCacheResPath()}History_{m_iHistoryBigWinUserID}.cf";

    /// <summary>Loads the user's history unless it is loaded. Damaged lines are left out.</summary>
    public static void ReadHistoryInfo(int iUserID)
    {
        if (m_iHistoryBigWinUserID == 0 || m_iHistoryBigWinUserID != iUserID)
            CleanHistoryInfo();
        m_iHistoryBigWinUserID = iUserID;
        // Entries in either list mean that this user is already loaded, and a second read would
        // insert them twice. While both are empty, each call tries the file again.
        if (m_vcHistoryNewBigWin.Count > 0 || m_vcHistoryTopBigWin.Count > 0 || !File.Exists(FilePath))
            return;
        UseFile(() =>
        {
            foreach (var line in File.ReadLines(FilePath))
                ReadLine(line);
        });
    }

    static void ReadLine(string line)
    {
        // Two digits stand for each byte of the record, so a line of another length cannot be
        // converted.
        if (line.Length == 2 * XConvert.GetObjectSize<LocalHistoryBigWinDef>() && line.All(char.IsAsciiHexDigit))
            AddHistoryInfo(XConvert.ToObject<LocalHistoryBigWinDef>(HexUtil.HexString2Bytes(line)));
        else
            Log.Error($"{FilePath} has a damaged line");
    }

    /// <summary>Records a win in both lists and in the file.</summary>
    public static void AddHistoryInfo(int iGameID, int iWinType, long iWinMoney)
    {
        ReadHistoryInfo(m_iHistoryBigWinUserID);
        var zoneHours = (int)TimeZoneInfo.Local.GetUtcOffset(Time.Utc).TotalHours;
        // In UTC+8 the stamp stays as it is; in UTC+1 it moves by (1 - 8) * 3600 = -25200 seconds.
        var time = Tools.GetTimeStamp() + (zoneHours - StampHours) * (int)TimeSpan.SecondsPerHour;
        foreach (var list in (int[])[Latest, Largest])
            AddHistoryInfo(new() { iGameID = iGameID, iGameTime = time, iHistoryType = list, iWinType = iWinType, iWinMoney = iWinMoney });
        WriteHistoryInfo();
    }

    public static void AddHistoryInfo(LocalHistoryBigWinDef history)
    {
        if (history.iHistoryType == Latest)
            Insert(m_vcHistoryNewBigWin, history, other => other.iGameTime <= history.iGameTime);
        else if (history.iHistoryType == Largest)
            Insert(m_vcHistoryTopBigWin, history, other => other.iWinMoney < history.iWinMoney);
    }

    /// <summary>
    /// With 90, 50 and 30 in the largest list, a new 50 goes to index 2, behind its equal, because
    /// that test is strict; in the latest list an equal time goes in front. An entry that belongs
    /// behind ten others lands at index 10 and is removed at once.
    /// </summary>
    static void Insert(List<LocalHistoryBigWinDef> list, LocalHistoryBigWinDef entry, Predicate<LocalHistoryBigWinDef> comesAfterIt)
    {
        var place = list.FindIndex(comesAfterIt);
        list.Insert(place < 0 ? list.Count : place, entry);
        if (list.Count > MostEntries)
            list.RemoveAt(MostEntries);
    }

    public static void WriteHistoryInfo()
    {
        // Each record carries its iHistoryType, which sorts the line back into the right list on
        // reading.
        var lines = m_vcHistoryNewBigWin.Concat(m_vcHistoryTopBigWin)
            .Select(entry => HexUtil.Bytes2HexString(XConvert.ToByte(entry)) + Environment.NewLine);
        UseFile(() => SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(string.Concat(lines))));
    }

    public static void CleanHistoryInfo()
    {
        m_iHistoryBigWinUserID = 0;
        m_vcHistoryNewBigWin.Clear();
        m_vcHistoryTopBigWin.Clear();
    }

    /// <summary>A history that cannot be read or written must not end the game.</summary>
    static void UseFile(Action use)
    {
        try
        {
            use();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath}: {e.Message}");
        }
    }
}
