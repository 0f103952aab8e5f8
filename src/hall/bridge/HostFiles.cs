using System.Text;
using System.Text.RegularExpressions;
using MobrixCommon.Util;
using Slot_Base;

namespace Hall;

/// <summary>Files that the host keeps for its games, in the cache folder that it names to them.</summary>
static class HostFiles
{
    /// <summary>Copies what is new or changed; what games wrote there stays.</summary>
    public static void Lay(string from, string to, Services services)
    {
        PutBrokenAside(Path.Combine(to, Slot_Base_ConfData.UserDefault));
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var there = Path.Combine(to, Path.GetRelativePath(from, file));
            if (Path.GetExtension(file) == ".conf")
            {
                SafeFile.Write(there, Encoding.UTF8.GetBytes(Fill(File.ReadAllText(file), services)));
                continue;
            }
            if (File.Exists(there) && File.GetLastWriteTimeUtc(there) == File.GetLastWriteTimeUtc(file))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(there));
            File.Copy(file, there, true);
        }
    }

    /// <summary>For walks: the season of the games' skins began a year ago and ends at this time.</summary>
    public static void MoveSeason(DateTime end)
    {
        var file = Slot_Base_ConfData.GetInstance().GetConfPath("slot_skin_conf.conf");
        var settings = Regex.Replace(File.ReadAllText(file), "start_time.*", $"start_time = {Time.Utc.AddYears(-1):yyyy-MM-dd HH:mm:ss}");
        File.WriteAllText(file, Regex.Replace(settings, "end_time.*", $"end_time = {end:yyyy-MM-dd HH:mm:ss}"));
    }

    /// <summary>The host's preferences belong to it and its games. Nobody writes over a file that does not read, so it would stay for ever.</summary>
    static void PutBrokenAside(string preferences)
    {
        if (!KeyedXml.TryRead(preferences, Slot_Base_ConfData.Root, out _))
            File.Move(preferences, preferences + ".broken", true);
    }

    /// <summary>What settings cannot know beforehand: the services listen on free ports, new ones with every start.</summary>
    static string Fill(string settings, Services services) => settings
        .Replace("{hall}", services.Main.Url)
        .Replace("{backup}", services.Backup.Url)
        .Replace("{till}", services.Pay.Url)
        .Replace("{year}", $"{Time.Utc.ToLocalTime().Year}");
}
