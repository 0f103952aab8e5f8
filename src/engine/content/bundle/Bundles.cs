namespace Engine;

/// <summary>Opens bundles and finds assets in those that are open.</summary>
public static class Bundles
{
    internal static readonly List<Bundle> Open = [];

    /// <summary>Opens the bundle that begins at that byte of a file. Null, with an error in the log, when there is no whole one.</summary>
    public static Bundle OpenFile(string path, long offset = 0) => Try(path, () => Read(path, offset, null));

    /// <summary>Opens a bundle that was just received; <paramref name="name"/> is for the log.</summary>
    public static Bundle OpenBytes(byte[] bytes, string name) => Try(name, () => bytes);

    /// <summary>The same over some frames, while the game goes on.</summary>
    public static BundleOpening OpenFileLater(string path, long offset = 0)
    {
        var opening = new BundleOpening();
        Task.Run(() =>
        {
            BundleFile file = null;
            string problem = null;
            try { file = BundleFile.Parse(Read(path, offset, part => opening.Progress = part)); }
            catch (Exception e) when (IsBroken(e)) { problem = e.Message; }
            MainThread.Post(() => opening.End(file == null ? Fail(path, problem) : new Bundle(file)));
        });
        return opening;
    }

    /// <summary>Looks at all of a bundle without opening it, on any thread. Null when it is whole.</summary>
    public static string ProblemOf(string path, long offset = 0)
    {
        try
        {
            BundleFile.Parse(Read(path, offset, null)).Check();
            return null;
        }
        catch (Exception e) when (IsBroken(e)) { return e.Message; }
    }

    public static void CloseAll(bool dropLoaded = false)
    {
        foreach (var bundle in Open.ToArray())
            bundle.Close(dropLoaded);
    }

    static Bundle Try(string name, Func<byte[]> read)
    {
        try { return new Bundle(BundleFile.Parse(read())); }
        catch (Exception e) when (IsBroken(e)) { return Fail(name, e.Message); }
    }

    static bool IsBroken(Exception e) => e is IOException or UnauthorizedAccessException or InvalidDataException;

    static Bundle Fail(string name, string problem)
    {
        Log.Error($"Bundle '{name}' does not open: {problem}");
        return null;
    }

    static byte[] Read(string path, long offset, Action<float> progress)
    {
        const int step = 1 << 20;
        using var file = File.OpenRead(path);
        file.Position = offset;
        var bytes = new byte[Math.Max(0, file.Length - offset)];
        for (var at = 0; at < bytes.Length; at += step)
        {
            file.ReadExactly(bytes, at, Math.Min(step, bytes.Length - at));
            progress?.Invoke((float)at / bytes.Length);
        }
        return bytes;
    }

    /// <summary>Follows "bundle|asset", or "bundle|atlas|sprite". The bundle opened last wins.</summary>
    internal static object Find(string full)
    {
        var parts = full.Split('|');
        for (var i = Open.Count - 1; i >= 0; i--)
        {
            if (Open[i].Name != parts[0])
                continue;
            var found = Open[i].Load(parts[1]);
            return parts.Length == 2 ? found : ((Atlas)found)?.Find(parts[2]);
        }
        throw new InvalidDataException($"'{parts[0]}' must be open before, for its '{parts[^1]}'");
    }
}

/// <summary>A bundle on its way from the disk.</summary>
public sealed class BundleOpening
{
    public bool IsDone { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>Null until it is done, and when it did not open.</summary>
    public Bundle Bundle { get; private set; }

    internal void End(Bundle bundle) => (IsDone, Progress, Bundle) = (true, 1, bundle);
}
