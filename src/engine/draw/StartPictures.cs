using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Records which pictures a game draws, so that its next start decodes and uploads them while its splash is shown. The game's bundles
/// then give out the same pictures. One whose bundle has changed since is loaded as if it had not been recorded.
/// </summary>
public static class StartPictures
{
    const char Separator = '\t';

    /// <summary>What the record keeps of a picture. Path is null until a bundle gives the picture out.</summary>
    internal sealed class Entry
    {
        public string Path, Name;
        public long Offset;
        public bool IsDrawn;
    }

    /// <summary>In the order in which the pictures were uploaded.</summary>
    static readonly List<Entry> uploaded = [];

    /// <summary>Keeps the pictures until the game has loaded them.</summary>
    static readonly List<PictureFile> ahead = [];

    static string record;
    static bool isLoaded;

    /// <summary>Prepares the pictures that are recorded in that file, and records those of this visit.</summary>
    public static void Begin(string file)
    {
        record = file;
        if (File.Exists(file))
            Task.Run(() => Array.ForEach(File.ReadAllLines(file), new Reader().Read));
    }

    /// <summary>Lets go of the pictures that the game has not taken.</summary>
    public static void GameLoaded()
    {
        isLoaded = true;
        ahead.Clear();
    }

    /// <summary>Writes the record: first what was drawn, then what was only prepared. If no game has loaded, the last one stays.</summary>
    public static void Save()
    {
        if (!isLoaded || record == null)
            return;
        var lines = uploaded.Where(entry => entry.Path != null).Distinct().OrderByDescending(entry => entry.IsDrawn)
            .Select(entry => string.Join(Separator, entry.Offset, entry.Name, entry.Path));
        try
        {
            SafeFile.Write(record, Encoding.UTF8.GetBytes(string.Join('\n', lines)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The record of the pictures was not saved: {e.Message}");
        }
    }

    internal static void Note(Entry picture)
    {
        if (record != null)
            uploaded.Add(picture);
    }

    /// <summary>Reads the recorded pictures on a worker thread. Each bundle is opened once.</summary>
    sealed class Reader
    {
        readonly Dictionary<string, BundleFile> bundles = [];

        public void Read(string line)
        {
            if (line.Split(Separator) is not [var offset, var name, var path])
                return;
            try
            {
                if (!bundles.TryGetValue(path, out var bundle))
                    bundles.Add(path, bundle = BundleFile.Open(path, long.Parse(offset, CultureInfo.InvariantCulture)));
                // A copy, since a part of the bundle would keep all of it in memory.
                var picture = new PictureFile(bundle.Read(name).ToArray()) { Name = name };
                MainThread.Post(() => Add(bundle, picture));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or FormatException)
            {
                Log.Info($"The picture '{name}' is not prepared: {e.Message}");
            }
        }

        static void Add(BundleFile bundle, PictureFile picture)
        {
            if (!Bundle.Share(bundle, picture))
                return;
            ahead.Add(picture);
            picture.Prepare();
        }
    }
}
