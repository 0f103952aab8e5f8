using System.Numerics;

namespace Engine;

/// <summary>Draws a skeleton and plays its animations, one after another. It stands still while hidden and then goes on.</summary>
public sealed class Skeleton : Graphic, IPlayer, INativeSize
{
    readonly List<SkeletonEntry> queue = [];
    SkeletonPose pose;
    /// <summary>Whether the pose is up to date.</summary>
    bool isPosed;
    /// <summary>Whether the parts were put to their set-up pose, which holds until the animation advances.</summary>
    bool isReset;
    bool isCreated;
    float blend;

    /// <summary>Setting other data restarts from their set-up pose, with the start animation.</summary>
    public SkeletonData Data
    {
        get;
        set
        {
            if (field == value)
                return;
            ClearTracks();
            field = value;
            pose = null;
            isPosed = false;
            if (isCreated)
                Begin();
        }
    }

    /// <summary>The animation that starts by itself; empty for none.</summary>
    public string StartAnimation { get; set; } = "";

    /// <summary>Whether the start animation loops; by default as the animation itself says.</summary>
    public bool StartLoops
    {
        get => startLoops ?? Data?.Loops(StartAnimation) ?? false;
        set => startLoops = value;
    }

    bool? startLoops;

    /// <summary>The name of a skin, that is a set of pictures for the parts; empty for the parts' own pictures.</summary>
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

    /// <summary>Scale factors of the figure; negative ones mirror it.</summary>
    public float ScaleX { get; set; } = 1;
    public float ScaleY { get; set; } = 1;

    /// <summary>The animation that plays or has stopped at its end; null when none was set.</summary>
    public SkeletonEntry Current { get; private set; }

    /// <summary>The name of the current animation, or empty.</summary>
    public string Animation => Current?.Animation ?? "";

    public event Action<SkeletonEntry> Begun;

    /// <summary>Raised when another animation takes the place of one that was not over.</summary>
    public event Action<SkeletonEntry> Interrupted;

    /// <summary>Raised when an animation is no longer the current one.</summary>
    public event Action<SkeletonEntry> Gone;

    /// <summary>Raised when an animation reaches its end; for a looping one each time.</summary>
    public event Action<SkeletonEntry> Completed;

    public event Action<SkeletonEntry, ClipEvent> Event;

    public bool Has(string animation) => Data?.Has(animation) ?? false;

    /// <summary>The length of an animation in seconds; 0 when there is none of that name.</summary>
    public float LengthOf(string animation) => Data?.LengthOf(animation) ?? 0;

    /// <summary>Plays an animation at once, in place of the current one and all queued ones.</summary>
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

    /// <summary>Ends the current animation and empties the queue. The pose stays.</summary>
    public void ClearTracks()
    {
        queue.Clear();
        Pose();
        Replace(null);
    }

    /// <summary>Puts all parts back to their set-up pose.</summary>
    public void ToSetup()
    {
        pose?.Reset();
        isReset = true;
        isPosed = false;
    }

    public void SetNativeSize()
    {
        if (Data is { } data)
            Object.Size = data.Size;
    }

    int IPlayer.RosterIndex { get; set; } = -1;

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
            // Blend from the old animation's current pose, including its own unfinished blend.
            Pose();
            pose?.KeepForBlend();
        }
        blend = pose != null ? wanted : 0;
        isPosed = false;
        isReset = false;
        Replace(entry);
        if (Current == entry)
            Raise(Begun, entry);
    }

    void Replace(SkeletonEntry entry)
    {
        var old = Current;
        Current = entry;
        if (old == null)
            return;
        old.Head.Abandon();
        if (!old.IsOver && entry != null)
            Raise(Interrupted, old);
        Raise(Gone, old);
        Raise(old.Gone, old);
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
        isPosed = false;
        isReset = false;
        if (entry.Head.WasSetThisFrame)
            seconds = 0;
        var next = queue.Count > 0 ? queue[0] : null;
        var isDue = next is { Delay: > 0 } && entry.Age + seconds >= next.Delay - Playhead.Tolerance;
        var own = isDue ? Math.Clamp(next.Delay - entry.Age, 0, seconds) : seconds;
        entry.Age += own;
        var passed = Playhead.Passed.Count;
        var left = entry.Head.Step(own);
        var ends = entry.IsOver || Playhead.Passed.IndexOf(null, passed) >= 0;
        if (!RaisePassed(passed, entry))
            return;
        if (isDue)
            left = seconds - own;
        else if (next is not { Delay: <= 0 } || !ends)
            return;
        else if (entry.Loops)
            left = 0;
        // A listener may have changed the queue.
        if (!queue.Remove(next))
            return;
        Start(next);
        next.Head.AdvanceThisFrame();
        Step(left);
    }

    /// <summary>Raises the events that the entry passed; false when a listener started another animation.</summary>
    bool RaisePassed(int from, SkeletonEntry entry)
    {
        var passed = Playhead.Passed;
        var generation = entry.Head.Generation;
        for (var i = from; i < passed.Count && entry.Head.Generation == generation; i++)
        {
            if (passed[i] is { } e)
            {
                Raise(Event, entry, e);
                Raise(entry.Event, entry, e);
            }
            else
            {
                Raise(Completed, entry);
                Raise(entry.Completed, entry);
            }
        }
        passed.RemoveRange(from, passed.Count - from);
        return entry.Head.Generation == generation;
    }

    static void Raise(Action<SkeletonEntry> listeners, SkeletonEntry entry)
    {
        try { listeners?.Invoke(entry); }
        catch (Exception e) { Log.Exception(e); }
    }

    static void Raise(Action<SkeletonEntry, ClipEvent> listeners, SkeletonEntry entry, ClipEvent what)
    {
        try { listeners?.Invoke(entry, what); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Computes the pose lazily, so that a skeleton that is not drawn costs nothing.</summary>
    void Pose()
    {
        if (isPosed || Data == null)
            return;
        pose ??= new SkeletonPose(Data);
        if (Current != null && !isReset)
            pose.Set(Current.Source, Current.Time, blend > 0 ? Math.Min(1, Current.Age / blend) : 1);
        pose.PlaceParts(Data.Skin(Skin));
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
