/*
 * Checks that settings survive reopening their file, and that a damaged or locked file loses
 * nothing. Prefs is static, so each test opens its own path, and Dispose points Prefs elsewhere
 * before it deletes the folder.
 */
namespace Engine.Tests;

public class PrefsTests : EngineTest
{
    /// <summary>
    /// The folder does not exist yet. Prefs has to create it in one test, the other creates it
    /// itself.
    /// </summary>
    readonly string file = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString(), "prefs");

    public override void Dispose()
    {
        base.Dispose();
        Prefs.Open(Path.GetTempFileName());
        Directory.Delete(Path.GetDirectoryName(file), true);
    }

    [Fact]
    public void SettingsPersistAndABrokenLineIsSkipped()
    {
        Prefs.Open(file);
        Prefs.SetInt("level", 3);
        Prefs.SetFloat("volume", 0.25f);
        Prefs.SetText("name = ü\n", "a=b\nc");
        Frames();
        File.AppendAllText(file, "what is this\n");
        Prefs.Open(file);
        Assert.Equal((3, 0.25f, "a=b\nc", 7), (Prefs.GetInt("level"), Prefs.GetFloat("volume"), Prefs.GetText("name = ü\n"), Prefs.GetInt(
            "missing", 7)));
        Assert.Equal($"Error: {file}(4): not a setting: 'what is this'", Assert.Single(Logged));
        Assert.Contains("what is this", File.ReadAllText(file + ".broken"));
    }

    [Fact]
    public void AFileThatDoesNotOpenIsLeftAlone()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        File.WriteAllText(file, "i level=3\n");
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Prefs.Open(file);
        Assert.StartsWith("Error: Settings not read", Assert.Single(Logged));
        // The lock is gone by now, yet the new value must stay in memory only, or it would
        // overwrite settings that were never read.
        Prefs.SetInt("level", 1);
        Frames();
        Assert.Equal((1, "i level=3\n"), (Prefs.GetInt("level"), File.ReadAllText(file)));
    }
}
