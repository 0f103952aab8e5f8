using System.Text;
using MobrixCommon.VO;

namespace GameLogic.Corvessa;

/// <summary>A list of records in a file, one a line: its bytes as Base64, and that text as hexadecimal.</summary>
static class ListCache
{
    static string Folder => Tools.GetSDResPath() + "Corvessa/";

    /// <summary>A missing file leaves the list alone. A damaged line is skipped.</summary>
    public static void Load<T>(string file, Action clear, Action<T> add) where T : WireRecord, new()
    {
        if (!File.Exists(Folder + file))
            return;
        OnDisk(() =>
        {
            var lines = File.ReadAllLines(Folder + file);
            clear();
            var bytes = new byte[XConvert.GetObjectSize<T>()];
            foreach (var line in lines)
                if (Convert.TryFromBase64String(HexUtil.ConvertHexToString(line), bytes, out var length) && length == bytes.Length)
                    add(XConvert.ToObject<T>(bytes));
        });
    }

    public static void Save(string file, IEnumerable<WireRecord> records)
    {
        var lines = records.Select(record => HexUtil.ConvertStringToHex(Convert.ToBase64String(XConvert.ToByte(record))) + "\n");
        OnDisk(() =>
        {
            Directory.CreateDirectory(Folder);
            SafeFile.Write(Folder + file, Encoding.UTF8.GetBytes(string.Concat(lines)));
        });
    }

    /// <summary>The game goes on without its cache.</summary>
    static void OnDisk(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The island's cache cannot be used: {e.Message}");
        }
    }
}
