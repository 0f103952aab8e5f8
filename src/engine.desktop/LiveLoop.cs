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
        var power = new Power();
        while (!App.IsQuitting)
        {
            var elapsed = pace.Wait();
            window.ReadEvents();
            power.Look();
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

    /// <summary>Steps so many seconds as fast as it can, and gives the picture then.</summary>
    public Texture ShotAfter(float seconds)
    {
        for (var steps = 1 + (int)(seconds * 60); steps > 0 && !App.IsQuitting; steps--)
        {
            window.ReadEvents();
            Loop.Step(1 / 60f);
        }
        Drawing.Fill(picture);
        return window.Shot(picture);
    }

    /// <summary>Minimised, the game stands still; only a wish to close wakes it, since it may take frames to leave.</summary>
    bool StaysAway()
    {
        var minimised = window.IsMinimised && !App.IsClosing;
        if (minimised != away)
        {
            away = minimised;
            SoundCard.Pause(away);
            Loop.Focus(!away);
        }
        if (away)
            SDL3.SDL_WaitEventTimeout(null, 250);
        return away;
    }
}
