using System.Text;
using System.Text.RegularExpressions;
using MobrixCommon.Util;
using Slot_Base;

namespace Hall;

/// <summary>Files that the host keeps for its games, in the cache folder that it names to them.</summary>
static class HostFiles
{
    /// <summary>Copies what is new or changed; what games wrote there stays.</summary>
    public static void Install(string from, string to, Services services)
    {
        RenameIfBroken(Path.Combine(to, Slot_Base_ConfData.UserDefault));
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

    /// <summary>For walks.</summary>
    public static void AddLines(string name, string[] lines) =>
        File.AppendAllLines(Slot_Base_ConfData.GetInstance().GetConfPath(name), ["", .. lines]);

    /// <summary>Renames a preferences file that cannot be parsed. Games never overwrite such a file, so it would stay broken.</summary>
    static void RenameIfBroken(string preferences)
    {
        if (!KeyedXml.TryRead(preferences, Slot_Base_ConfData.Root, out _))
            File.Move(preferences, preferences + ".broken", true);
    }

    /// <summary>Fills in the placeholders: the services' ports change with every start.</summary>
    static string Fill(string settings, Services services) => settings
        .Replace("{hall}", services.Main.Url)
        .Replace("{backup}", services.Backup.Url)
        .Replace("{till}", services.Pay.Url)
        .Replace("{year}", $"{Time.Utc.ToLocalTime().Year}");
}
