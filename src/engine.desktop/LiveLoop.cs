using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Runs the engine in a window until the program quits.</summary>
public sealed class LiveLoop(Window window)
{
    public const float StepLength = 1 / 60f;

    readonly DrawList picture = new();
    readonly Queue<Action<Texture>> shots = new();
    bool away;
    TimeSpan lastStep;

    /// <summary>Before each step, when the window's events are in.</summary>
    public event Action Stepping;

    /// <summary>After each picture: what its step and its draw list took, without the graphics driver. With a listener, unseen pictures are listed too.</summary>
    public event Action<TimeSpan> Worked;

    /// <summary>Above 1: so many steps of 1/60 s for each picture, and both clocks run with them.</summary>
    public int Speed { get; set; } = 1;

    /// <summary>Every step is 1/60 s, however long its picture takes.</summary>
    public bool HasEvenSteps { get; set; }

    public void Run()
    {
        Time.RunLive();
        var pace = new Pace();
        var power = new Power();
        while (!App.IsQuitting)
        {
            var elapsed = pace.Wait(window.IsSeen);
            window.ReadEvents();
            power.Look();
            NoteAway(window.IsAway);
            StepAll(elapsed);
            if (((window.IsSeen || Worked != null) && pace.IsPictureDue) || shots.Count > 0)
            {
                Draw();
                pace.NoteDrawn();
            }
        }
        Loop.End();
    }

    /// <summary>Hands over the picture after this step.</summary>
    public void Shoot(Action<Texture> take) => shots.Enqueue(take);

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
            Loop.Step(StepLength);
        }
        Drawing.Fill(picture);
        return window.Shot(picture);
    }

    /// <summary>The steps of one picture. Loading goes by the wall's clock, so it is never hurried.</summary>
    void StepAll(float elapsed)
    {
        var steps = 0;
        do
        {
            Stepping?.Invoke();
            var began = Stopwatch.GetTimestamp();
            Loop.Step(IsHurried || HasEvenSteps ? StepLength : elapsed);
            lastStep = Stopwatch.GetElapsedTime(began);
        }
        // A picture that was asked for shows this moment, not one some steps later.
        while (IsHurried && ++steps < Speed && !App.IsQuitting && shots.Count == 0 && IsAnswered());
    }

    bool IsHurried => Speed > 1 && Screen.FrameRate >= 0;

    /// <summary>Waits a picture's time at most for an answer that is due: until it is there, the game keeps its normal pace.</summary>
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
        Worked?.Invoke(lastStep + Stopwatch.GetElapsedTime(began));
        if (window.IsSeen)
            window.Draw(picture);
        while (shots.TryDequeue(out var take))
            take(window.Shot(picture));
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
