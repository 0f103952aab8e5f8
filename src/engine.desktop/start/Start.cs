namespace Engine.Desktop;

/// <summary>The start-up that all programs with a window share.</summary>
public static class Start
{
    /// <summary>Runs the program with its log on the console. A failure to start is shown as a message, without a stack trace.</summary>
    public static int Program(Func<int> run)
    {
        Log.ToConsole();
        try
        {
            return run();
        }
        catch (Exception e) when (e is StartFailure or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    /// <param name="furtherToo">See <see cref="PackedContent.Open"/>.</param>
    public static Window Window(Options options, bool furtherToo = false)
    {
        Native.Install(options.Offscreen);
        var (width, height) = options.Size ?? (1280, 720);
        var window = new Window("Game hall", width, height, options.Offscreen, options.Place) { DrawsOffscreen = options.Drawn };
        if (options.Size == null)
            window.SuitDensity();
        PackedContent.Open(furtherToo);
        window.SetIcon(Platform.Pictures.Read(File.ReadAllBytes(Path.Combine(App.PackagedFolder, "icon.png"))));
        return window;
    }

    /// <summary>Runs the program, plays its walk or takes its single picture, and returns the exit code.</summary>
    /// <param name="extendWalk">Adds walk words that only this program knows.</param>
    public static int Run(LiveLoop live, Options options, Action<WalkPlayer> extendWalk = null)
    {
        if (options.Walk != null)
            return WalkFile.Play(live, options.Walk, options.Out, extendWalk);
        if (options.Shot == null)
            live.Run();
        else
            File.WriteAllBytes(options.Shot, Platform.Pictures.Write(live.ShotAfter(options.At)));
        return 0;
    }
}
