namespace Engine;

/// <summary>The playback state of a clip: time, speed and wrap mode.</summary>
public sealed class Playhead
{
    internal const float Tolerance = 1e-5f;

    /// <summary>What the last step passed: clip events, and a null for each time the clip reached its end.</summary>
    internal static readonly List<ClipEvent> Passed = [];

    float time;
    bool atStart = true, onWayBack;
    int setInFrame = Engine.Time.Frame;
    Wrap? wrap;

    internal Playhead(Clip clip) => Clip = clip;

    public Clip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;

    /// <summary>The clip's own wrap mode unless another one is set.</summary>
    public Wrap Wrap { get => wrap ?? Clip.Wrap; set => wrap = value; }

    /// <summary>The playback speed; negative runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds from the clip's start.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            setInFrame = Engine.Time.Frame;
            atStart = true;
            onWayBack = false;
            IsOver = false;
            Generation++;
        }
    }

    /// <summary>Changes when the time is set or playback stops, so that a caller notices when an event handler did that.</summary>
    internal int Generation { get; private set; }

    /// <summary>Called when another clip, or none, takes the place of this one.</summary>
    internal void Abandon() => Generation++;

    /// <summary>The normalised time: 0 at the clip's start, 1 at its end.</summary>
    public float Part
    {
        get => Length > 0 ? time / Length : (IsOver ? 1 : 0);
        set => Time = value * Length;
    }

    /// <summary>Whether a clip that plays once has reached its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The time was set in this frame, so this frame does not advance it.</summary>
    internal bool WasSetThisFrame => setInFrame == Engine.Time.Frame;

    /// <summary>
    /// Lets the playhead advance in this frame after all, because its clip follows another one and gets the rest of the frame's time.
    /// </summary>
    internal void AdvanceThisFrame() => setInFrame = -1;

    /// <summary>Advances and fills <see cref="Passed"/>. Returns the game seconds left over after a clip played once has ended.</summary>
    internal float Step(float seconds)
    {
        var left = WasSetThisFrame ? 0 : seconds * (onWayBack ? -Speed : Speed);
        while (!IsOver)
        {
            var forward = left > 0 || (left == 0 && Speed >= 0);
            var end = forward ? Length : 0;
            var to = time + left;
            var ends = left != 0 && (forward ? to >= end - Tolerance : to <= end + Tolerance);
            if (ends)
                to = end;
            CollectEvents(to, forward);
            // An end reached within the tolerance must not leave a negative rest, which would run the next clip backwards.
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
            {
                onWayBack = !onWayBack;
                left = -left;
            }
            else
            {
                time = Length - end;
                atStart = true;
            }
            if (Math.Abs(left) < Tolerance)
                return 0;
        }
        return Speed == 0 ? 0 : left / Speed;
    }

    void CollectEvents(float to, bool forward)
    {
        var events = Clip.Events;
        var distance = Math.Abs(to - time) + Tolerance;
        for (var i = 0; i < events.Length; i++)
        {
            var e = forward ? events[i] : events[^(i + 1)];
            var ahead = forward ? e.Time - time : time - e.Time;
            if (ahead <= distance && ahead > (atStart ? -Tolerance : Tolerance))
                Passed.Add(e);
        }
    }
}
