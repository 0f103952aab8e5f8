using System.Text;
using Engine.Desktop;

namespace Hall;

sealed class HallOptions : Options
{
    /// <summary>The longest data folder, in bytes. The record that tells games their folders has no room for longer paths.</summary>
    const int LongestData = 119;

    readonly bool hasWalkData;

    public HallOptions(string[] args)
    {
        Read(args);
        hasWalkData = Data == null && Walk != null;
        Data ??= hasWalkData ? Path.GetFullPath(Path.Combine(Out, "walk-data")) : OwnFolder;
        // Games work in the same folder as this program, so a path from there will do.
        if (Encoding.UTF8.GetByteCount(Data) > LongestData)
            Data = Path.GetRelativePath(".", Data);
        if (Encoding.UTF8.GetByteCount(Data) > LongestData)
            throw new StartFailure($"Games cannot use a folder with so long a name: {Data}");
    }

    /// <summary>
    /// The folder for the save file and the games' files: by default in the user's data folder, or in a walk beside its pictures.
    /// </summary>
    public string Data { get; private set; }

    static string OwnFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "game-hall");

    /// <summary>The games' profile; null for the packaged one. "test" also shows the tiles of drafts.</summary>
    public string Profile { get; private set; }

    /// <summary>Opens the sample hall at once; it uses this hall's web services.</summary>
    public bool OpensSamples { get; private set; }

    /// <summary>The password with which the player can log in to the sample hall by his id.</summary>
    public string Password { get; private set; }

    protected override string Usage =>
        $"./play [--data FOLDER] [--profile test] [--samples [--password WORD]] {Common}\n./play --scene NAME {Common}";

    /// <summary>Deletes the save file, settings and cache, for a walk that names no folder. The folder's lock file stays.</summary>
    public void ClearWalkData()
    {
        if (!hasWalkData)
            return;
        foreach (var folder in Directory.GetDirectories(Data))
            Directory.Delete(folder, true);
        foreach (var file in Directory.GetFiles(Data, "save*"))
            File.Delete(file);
    }

    protected override bool Take(string word, Func<string> next)
    {
        switch (word)
        {
            case "--data": Data = Path.GetFullPath(next()); break;
            case "--samples": OpensSamples = true; break;
            case "--password": Password = next(); break;
            case "--profile": Profile = next(); break;
            default: return false;
        }
        return true;
    }
}
