using SDL;

namespace Engine.Desktop;

/// <summary>Runs the engine in a window until the program quits.</summary>
public sealed unsafe class LiveLoop(Window window)
{
    readonly DrawList picture = new();
    bool away;

    public void Run()
    {
        Time.RunLive();
        var pace = new Pace();
        while (!App.IsQuitting)
        {
            var elapsed = pace.Wait();
            window.ReadEvents();
            if (StaysAway())
                continue;
            Loop.Step(elapsed);
            if (!window.IsSeen)
                continue;
            Drawing.Fill(picture);
            window.Draw(picture);
        }
        Loop.End();
    }

    /// <summary>Minimised, the game stands still; only a wish to close wakes it, since it may take frames to leave.</summary>
    bool StaysAway()
    {
        var minimised = window.IsMinimised && !App.IsClosing;
        if (minimised != away)
        {
            away = minimised;
            Loop.Focus(!away);
        }
        if (away)
            SDL3.SDL_WaitEventTimeout(null, 250);
        return away;
    }
}
