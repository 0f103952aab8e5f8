namespace Engine.Desktop;

/// <summary>Runs the engine in a window until the program quits.</summary>
public sealed class LiveLoop(Window window)
{
    readonly DrawList picture = new();
    readonly Queue<string> shots = new();
    bool away;

    /// <summary>Before each step, when the window's events are in.</summary>
    public event Action Stepping;

    /// <summary>Above 1: so many steps of 1/60 s for each picture, and both clocks run with them.</summary>
    public int Speed { get; set; } = 1;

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
            NoteAway(window.IsAway);
            // A picture that was asked for shows this moment, not one some steps later.
            for (var left = Speed; left > 0 && !App.IsQuitting && shots.Count == 0; left--)
            {
                Stepping?.Invoke();
                Loop.Step(Speed > 1 ? 1 / 60f : elapsed);
            }
            if ((window.IsSeen && pace.IsPictureDue) || shots.Count > 0)
            {
                Draw();
                pace.NoteDrawn();
            }
        }
        Loop.End();
    }

    /// <summary>Saves the next picture as a PNG.</summary>
    public void Shoot(string file) => shots.Enqueue(file);

    /// <summary>As if the window had been put away for so long: the real clock moves on, the game does not.</summary>
    public void StayAway(double seconds)
    {
        NoteAway(true);
        Time.Skip(seconds);
        NoteAway(false);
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

    void Draw()
    {
        Drawing.Fill(picture);
        if (window.IsSeen)
            window.Draw(picture);
        while (shots.TryDequeue(out var file))
            File.WriteAllBytes(file, Platform.Pictures.Write(window.Shot(picture)));
    }

    /// <summary>Put away, the game goes on unseen and unheard: its servers and other players are still there.</summary>
    void NoteAway(bool now)
    {
        if (now == away)
            return;
        away = now;
        SoundCard.Mute(away);
        Loop.Focus(!away);
    }
}
