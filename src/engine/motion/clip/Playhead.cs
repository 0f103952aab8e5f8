namespace Engine;

/// <summary>A clip and where in it somebody is.</summary>
public sealed class Playhead
{
    const float Tolerance = 1e-5f;

    /// <summary>What the last step came past: an event, or null for the end of a round.</summary>
    internal static readonly List<ClipEvent> Passed = [];

    float time;
    bool atStart = true, onWayBack;
    int setIn = Engine.Time.Frame;
    Wrap? wrap;

    internal Playhead(Clip clip) => Clip = clip;

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;

    /// <summary>As the clip has it unless set.</summary>
    public Wrap Wrap { get => wrap ?? Clip.Wrap; set => wrap = value; }

    /// <summary>Negative runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds from the clip's start.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            setIn = Engine.Time.Frame;
            (atStart, onWayBack, IsOver) = (true, false, false);
            Run++;
        }
    }

    /// <summary>Changes when it is set anew or left, which a script called on its way may do.</summary>
    internal int Run { get; private set; }

    /// <summary>Something else plays now, or nothing.</summary>
    internal void Leave() => Run++;

    /// <summary>In lengths of the clip.</summary>
    public float Part
    {
        get => Length > 0 ? time / Length : IsOver ? 1 : 0;
        set => Time = value * Length;
    }

    /// <summary>Played once, and at its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Set in this frame: it stands there in the frame's picture.</summary>
    internal bool IsNew => setIn == Engine.Time.Frame;

    /// <summary>Follows on another clip in the middle of a frame, whose rest is its.</summary>
    internal void Follow() => setIn = -1;

    /// <summary>Moves on and adds to <see cref="Passed"/>. Gives back the game seconds left after the end of what runs once.</summary>
    internal float Step(float seconds)
    {
        var left = IsNew ? 0 : seconds * (onWayBack ? -Speed : Speed);
        while (!IsOver)
        {
            var forward = left > 0 || (left == 0 && Speed >= 0);
            var end = forward ? Length : 0;
            var to = time + left;
            var ends = left != 0 && (forward ? to >= end - Tolerance : to <= end + Tolerance);
            if (ends)
                to = end;
            Pass(to, forward);
            // An end reached a hair's breadth early leaves nothing; less would run what follows backwards.
            left = forward ? Math.Max(0, left - (to - time)) : Math.Min(0, left - (to - time));
            time = to;
            atStart = false;
            if (!ends)
                return 0;
            Passed.Add(null);
            IsOver = Wrap is Wrap.Once or Wrap.Hold;
            if (IsOver || Length <= 0)
                break;
            if (Wrap == Wrap.PingPong)
                (onWayBack, left) = (!onWayBack, -left);
            else
                (time, atStart) = (Length - end, true);
            if (Math.Abs(left) < Tolerance)
                return 0;
        }
        return Speed == 0 ? 0 : left / Speed;
    }

    void Pass(float to, bool forward)
    {
        var events = Clip.Events;
        var way = Math.Abs(to - time) + Tolerance;
        for (var i = 0; i < events.Length; i++)
        {
            var e = forward ? events[i] : events[^(i + 1)];
            var ahead = forward ? e.Time - time : time - e.Time;
            if (ahead <= way && ahead > (atStart ? -Tolerance : Tolerance))
                Passed.Add(e);
        }
    }
}
