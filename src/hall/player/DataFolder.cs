using Engine.Desktop;

namespace Hall;

/// <summary>The folder with the save file belongs to one hall at a time: a second one would overwrite what the first one's player wins.</summary>
static class DataFolder
{
    /// <summary>Holds the folder until it is disposed, or the program is gone in whatever way.</summary>
    public static IDisposable Take(string folder)
    {
        var mark = Path.Combine(Directory.CreateDirectory(folder).FullName, "open");
        // One that was closed just now still needs a moment.
        for (var tries = 20; ; tries--)
        {
            try
            {
                return new FileStream(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(mark))
            {
                if (tries == 0)
                    throw new StartFailure("The game hall is already open.");
                Thread.Sleep(100);
            }
        }
    }
}
