using System.Numerics;

namespace Engine;

/// <summary>Draws a skeleton and plays its animations, one after another. It stands still while hidden and then goes on.</summary>
public sealed class Skeleton : Graphic, IPlayer, INativeSize
{
    readonly List<SkeletonEntry> queue = [];
    SkeletonPose pose;
    /// <summary>The pose is that of the present moment.</summary>
    bool isPosed;
    /// <summary>Put to its set-up pose, which holds until the animation goes on.</summary>
    bool isReset;
    bool isCreated;
    float blend;

    /// <summary>Another one starts from its set-up pose, with the starting animation.</summary>
    public SkeletonData Data
    {
        get;
        set
        {
            if (field == value)
                return;
            ClearTracks();
            field = value;
            (pose, isPosed) = (null, false);
            if (isCreated)
                Begin();
        }
    }

    /// <summary>The animation that plays by itself from the beginning; none when empty.</summary>
    public string StartAnimation { get; set; } = "";

    /// <summary>Whether that one loops; as the animation itself says unless set.</summary>
    public bool StartLoops
    {
        get => startLoops ?? Data?.Loops(StartAnimation) ?? false;
        set => startLoops = value;
    }

    bool? startLoops;

    /// <summary>The name of a set of pictures; empty for the parts' own.</summary>
    [ContentName("skin")]
    public string Skin
    {
        get;
        set
        {
            field = value ?? "";
            if (field != "" && Data != null && Data.Skin(field) == null)
                Log.Error($"{Object.Path}: skeleton {Data.Name} has no skin '{field}'");
            isPosed = false;
        }
    } = "";

    public float TimeScale { get; set; } = 1;

    /// <summary>Stretches the figure; negative ones mirror it.</summary>
    public float ScaleX { get; set; } = 1;
    public float ScaleY { get; set; } = 1;

    /// <summary>What plays, or stands at its end; null when nothing was set.</summary>
    public SkeletonEntry Current { get; private set; }

    /// <summary>The name of what plays, or empty.</summary>
    public string Animation => Current?.Animation ?? "";

    public event Action<SkeletonEntry> Begun;

    /// <summary>Something else took its place before it was over.</summary>
    public event Action<SkeletonEntry> Interrupted;

    public event Action<SkeletonEntry> Gone;

    /// <summary>One came to its end, each round.</summary>
    public event Action<SkeletonEntry> Completed;

    public event Action<SkeletonEntry, ClipEvent> Event;

    public bool Has(string animation) => Data?.Has(animation) ?? false;

    /// <summary>Seconds; 0 when there is none of that name.</summary>
    public float LengthOf(string animation) => Data?.LengthOf(animation) ?? 0;

    /// <summary>Plays at once in place of whatever plays or waits.</summary>
    public SkeletonEntry Set([ContentName("animation")] string animation, bool loops = false)
    {
        queue.Clear();
        var entry = Make(animation, loops, 0);
        Start(entry);
        return entry;
    }

    /// <summary>
    /// Plays after what was set or queued last: with a delay above 0 so many seconds after that began, else at its end.
    /// </summary>
    public SkeletonEntry Queue([ContentName("animation")] string animation, bool loops = false, float delay = 0)
    {
        var entry = Make(animation, loops, delay);
        if (Current == null)
            Start(entry);
        else
            queue.Add(entry);
        return entry;
    }

    /// <summary>Plays nothing any more; the pose stays.</summary>
    public void ClearTracks()
    {
        queue.Clear();
        Pose();
        Replace(null);
    }

    /// <summary>Puts all parts as they were before any animation.</summary>
    public void ToSetup()
    {
        pose?.Reset();
        (isReset, isPosed) = (true, false);
    }

    public void SetNativeSize()
    {
        if (Data is { } data)
            Object.Size = data.Size;
    }

    int IPlayer.PlayerPlace { get; set; } = -1;

    protected override void OnCreate()
    {
        isCreated = true;
        if (Current == null)
            Begin();
    }

    void Begin()
    {
        if (StartAnimation.Length > 0)
            Set(StartAnimation, StartLoops);
    }

    protected override void OnShow() => Players.Add(this);

    protected override void OnHide() => Players.Remove(this);

    SkeletonEntry Make(string name, bool loops, float delay)
    {
        SkeletonData.Animation animation = null;
        if (Data != null && !Data.Animations.TryGetValue(name, out animation))
            Log.Error($"{Object.Path}: skeleton {Data.Name} has no animation '{name}'");
        return new SkeletonEntry(name, animation, loops, delay);
    }

    void Start(SkeletonEntry entry)
    {
        var wanted = Current != null && entry.Source != null ? entry.Source.Blend : 0;
        if (wanted > 0)
        {
            // The pose to blend from is the old animation's, under the old animation's own blend.
            Pose();
            pose?.Keep();
        }
        blend = pose != null ? wanted : 0;
        (isPosed, isReset) = (false, false);
        Replace(entry);
        if (Current == entry)
            Tell(Begun, entry);
    }

    void Replace(SkeletonEntry entry)
    {
        var old = Current;
        Current = entry;
        if (old == null)
            return;
        old.Head.Leave();
        if (!old.IsOver && entry != null)
            Tell(Interrupted, old);
        Tell(Gone, old);
        Tell(old.Gone, old);
    }

    void IPlayer.Play(float seconds) => Step(seconds * TimeScale);

    void Step(float seconds)
    {
        if (Current is not { } entry)
            return;
        if (entry.IsOver && queue.Count == 0 && entry.Age >= blend)
        {
            // Nothing moves any more, but the delay of what is queued later counts from its start.
            entry.Age += seconds;
            return;
        }
        (isPosed, isReset) = (false, false);
        if (entry.Head.IsNew)
            seconds = 0;
        var next = queue.Count > 0 ? queue[0] : null;
        var isDue = next is { Delay: > 0 } && entry.Age + seconds >= next.Delay - 1e-5f;
        var own = isDue ? Math.Clamp(next.Delay - entry.Age, 0, seconds) : seconds;
        entry.Age += own;
        var passed = Playhead.Passed.Count;
        var left = entry.Head.Step(own);
        var ends = entry.IsOver || Playhead.Passed.IndexOf(null, passed) >= 0;
        if (!Tell(passed, entry))
            return;
        if (isDue)
            left = seconds - own;
        else if (next is not { Delay: <= 0 } || !ends)
            return;
        else if (entry.Loops)
            left = 0;
        // What was told may have changed the queue.
        if (!queue.Remove(next))
            return;
        Start(next);
        next.Head.Follow();
        Step(left);
    }

    /// <summary>Tells the listeners what the entry came past; false when one of them had something else played.</summary>
    bool Tell(int from, SkeletonEntry entry)
    {
        var passed = Playhead.Passed;
        var run = entry.Head.Run;
        for (var i = from; i < passed.Count && entry.Head.Run == run; i++)
        {
            if (passed[i] is { } e)
            {
                Tell(Event, entry, e);
                Tell(entry.Event, entry, e);
            }
            else
            {
                Tell(Completed, entry);
                Tell(entry.Completed, entry);
            }
        }
        passed.RemoveRange(from, passed.Count - from);
        return entry.Head.Run == run;
    }

    static void Tell(Action<SkeletonEntry> listeners, SkeletonEntry entry)
    {
        try { listeners?.Invoke(entry); }
        catch (Exception e) { Log.Exception(e); }
    }

    static void Tell(Action<SkeletonEntry, ClipEvent> listeners, SkeletonEntry entry, ClipEvent what)
    {
        try { listeners?.Invoke(entry, what); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Brings the parts to the present moment; only when somebody looks, as hidden figures need no pose.</summary>
    void Pose()
    {
        if (isPosed || Data == null)
            return;
        pose ??= new SkeletonPose(Data);
        if (Current != null && !isReset)
            pose.Set(Current.Source, Current.Time, blend > 0 ? Math.Min(1, Current.Age / blend) : 1);
        pose.Lay(Data.Skin(Skin));
        isPosed = true;
    }

    protected internal override void Draw(Painter painter)
    {
        Pose();
        if (pose == null)
            return;
        foreach (var index in Data.Order)
        {
            ref var shown = ref pose.Parts[index];
            if (shown.Sprite is not { } sprite || shown.Alpha <= 0)
                continue;
            var part = Data.Parts[index];
            var (min, max) = part.Bounds(sprite);
            painter.Additive = Additive || part.Additive;
            var color = painter.Pack(Color * shown.Color * new Color(1, 1, 1, shown.Alpha));
            var area = new SpriteArea(sprite);
            var room = painter.Quads(area.Texture, 1);
            room[0] = Corner(min, area.At(0, 1));
            room[1] = Corner(new Vector2(min.X, max.Y), area.At(0, 0));
            room[2] = Corner(max, area.At(1, 0));
            room[3] = Corner(new Vector2(max.X, min.Y), area.At(1, 1));

            Vertex Corner(Vector2 at, Vector2 uv)
            {
                at = Vector2.Transform(at, pose.Parts[index].Place);
                return new Vertex { Position = painter.Place(at.X * ScaleX, at.Y * ScaleY), Uv = uv, Color = color };
            }
        }
    }
}
