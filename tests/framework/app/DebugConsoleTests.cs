/*
 * Runs two `DebugConsole` scripts at once against a temporary cache folder and checks that they
 * share one log file. The constructor redirects the folder and empties the static log path;
 * `Dispose` puts the old folder back before the temporary one is deleted. The test works the
 * console through its buttons and reads the result from the screen and the disk.
 */
using ProjectBase.Common;

namespace Framework.Tests.Data;

public sealed class DebugConsoleTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly string cacheBefore = App.CacheFolder;

    public DebugConsoleTests()
    {
        Loop.End();
        App.CacheFolder = folder.Path;
        DebugConsole.m_strLogFilePath = "";
    }

    public void Dispose()
    {
        Loop.End();
        App.CacheFolder = cacheBefore;
        DebugConsole.m_strLogFilePath = "";
        folder.Dispose();
    }

    static void Press(string button)
    {
        Loop.Step(0.02f);
        SceneObject.Find("button " + button).Get<Button>().Click.Raise();
        Loop.Step(0.02f);
        Loop.Step(0.02f);
    }

    static string Shown => SceneObject.Find("scroll").GetAllBelow<Text>()[0].Text;

    [Fact]
    public void DestroyingOneConsoleKeepsTheSharedFileOpen()
    {
        var console = new SceneObject("entry").Add<DebugConsole>();
        console.IsShowOnScreen = true;
        var table = new SceneObject("table").Add<DebugConsole>();
        Log.Error("both");
        table.Object.DestroyNow();
        Log.Error("one");
        Log.Info("news");

        Press("Open Log");
        Assert.Contains("news", Shown);
        Press("Error");
        Assert.Equal("both\n\n\none\n\n\n", Shown);
        Press("Clear Error");
        Assert.Equal("", Shown);

        console.Object.DestroyNow();
        var file = Assert.Single(Directory.GetFiles(folder.Path + "log_debug"));
        var text = File.ReadAllText(file);
        // Splitting at a text gives one piece more than its occurrences, hence the minus one. Both
        // consoles wrote "both", so it is there twice; "one" came after the table's console was
        // gone.
        Assert.Equal((2, 1), (text.Split("\nboth\n").Length - 1, text.Split("\none\n").Length - 1));
        Assert.Matches(@"^--- type : Error --- time : .+:\d{1,3} ---\n", text);
    }
}
