using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Runs the engine in a window until the program quits.</summary>
public sealed class LiveLoop(Window window)
{
    public const float StepLength = 1 / 60f;

    readonly DrawList picture = new();
    readonly Queue<Action<Texture>> shots = new();
    TimeSpan lastStep;

    /// <summary>Raised before each step, after the window's events were read.</summary>
    public event Action Stepping;

    /// <summary>
    /// Raised after each picture on the screen, with the time spent on the step and on the draw list, without the graphics driver.
    /// </summary>
    public event Action<TimeSpan> Drawn;

    /// <summary>
    /// The number of steps of 1/60 s for each picture. Game time and real time both follow the steps when it is above 1.
    /// </summary>
    public int Speed { get; set; } = 1;

    /// <summary>Whether the window counts as minimised, whatever it is.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Whether every step is exactly 1/60 s, however long its picture takes.</summary>
    public bool HasEvenSteps { get; set; }

    public void Run()
    {
        Time.RunLive();
        var limiter = new FrameLimiter();
        var power = new Power();
        window.Held += OnHeld;
        while (!App.IsQuitting)
        {
            var elapsed = limiter.Wait(window.IsSeen);
            window.ReadEvents();
            Advance(elapsed);
        }
        window.Held -= OnHeld;
        Loop.End();

        void OnHeld()
        {
            if (!App.IsQuitting)
                Advance(limiter.Wait(window.IsSeen));
        }

        void Advance(float elapsed)
        {
            power.Poll();
            IsAway = IsHidden || window.IsAway;
            StepAll(elapsed);
            if ((window.IsSeen && limiter.IsPictureDue) || shots.Count > 0)
            {
                var began = Stopwatch.GetTimestamp();
                Draw();
                limiter.NoteDrawn(Stopwatch.GetElapsedTime(began));
            }
        }
    }

    /// <summary>Takes a screenshot after this step.</summary>
    public void Shoot(Action<Texture> take) => shots.Enqueue(take);

    /// <summary>
    /// Gets the window's own picture after this step, if the window draws one. A screenshot is drawn apart and would not show that the
    /// window stays black.
    /// </summary>
    public Action<Texture> Watch { get; set; }

    /// <summary>Simulates a minimised window for that long: the real clock moves on, the game does not.</summary>
    public void StayAway(double seconds)
    {
        IsAway = true;
        Time.Skip(seconds);
        IsAway = false;
    }

    /// <summary>Runs that many seconds as fast as possible and then returns the picture.</summary>
    public Texture ShotAfter(float seconds)
    {
        for (var steps = 1 + (int)(seconds * 60); steps > 0 && !App.IsQuitting; steps--)
        {
            window.ReadEvents();
            Loop.Step(StepLength);
        }
        Drawing.Fill(picture);
        return window.Shot(picture);
    }

    /// <summary>Runs the steps of one picture. Loading takes real time, so it is never sped up.</summary>
    void StepAll(float elapsed)
    {
        var steps = 0;
        do
        {
            Stepping?.Invoke();
            var began = Stopwatch.GetTimestamp();
            Loop.Step(IsSpedUp || HasEvenSteps ? StepLength : elapsed);
            lastStep = Stopwatch.GetElapsedTime(began);
        }
        // Stops at a pending screenshot, which must show this step and not a later one.
        while (IsSpedUp && ++steps < Speed && !App.IsQuitting && shots.Count == 0 && IsAnswered());
    }

    /// <summary>While minimised or hidden the game keeps running, muted: its servers and other players go on too.</summary>
    bool IsAway
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SoundCard.Mute(value);
            Loop.Focus(!value);
        }
    }

    bool IsSpedUp => Speed > 1 && Screen.FrameRate >= 0;

    /// <summary>Waits up to one frame for an answer that is due; until it arrives, the game runs at normal speed.</summary>
    static bool IsAnswered()
    {
        for (var began = Stopwatch.GetTimestamp(); Traffic.IsAnswerDue; Thread.Sleep(1))
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > StepLength)
                return false;
        return true;
    }

    void Draw()
    {
        var began = Stopwatch.GetTimestamp();
        Drawing.Fill(picture);
        var work = lastStep + Stopwatch.GetElapsedTime(began);
        if (window.IsSeen && window.Draw(picture, Watch))
            Drawn?.Invoke(work);
        Watch = null;
        while (shots.TryDequeue(out var take))
            take(window.Shot(picture));
    }
}
