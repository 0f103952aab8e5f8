namespace Engine;

/// <summary>
/// Movements, pauses and calls in their order, run as one. Build it first, then name it, repeat it and so on.
/// <code>
/// new Sequence(tip)
///     .Then(Tween.Scale(tip, 1.1f, 0.15f)).Together(Tween.Alpha(tip, 1, 0.15f))
///     .Then(Tween.Scale(tip, 1, 0.1f)).Pause(2).Then(Hide)
///     .Named("tip");
/// </code>
/// It may be kept and run again (<see cref="Tween.Restart"/>): every movement then starts where it started first.
/// </summary>
public sealed class Sequence(SceneObject owner) : Tween(owner, 0)
{
    sealed class Piece
    {
        public float At;
        public Tween Tween;
        public Action Call;
        public bool Done;
    }

    readonly List<Piece> pieces = [];
    float lastAt, shown;

    /// <summary>Adds a tween that starts when all before it have ended.</summary>
    public Sequence Then(Tween tween) => At(Duration, tween);

    public Sequence Then(Action call) => At(Duration, call);

    /// <summary>Adds a tween that starts together with the one added before.</summary>
    public Sequence Together(Tween tween) => At(lastAt, tween);

    public Sequence Pause(float seconds)
    {
        Duration += Math.Max(0, seconds);
        return this;
    }

    /// <summary>Adds a tween that starts at that second of the sequence.</summary>
    public Sequence At(float seconds, Tween tween)
    {
        if (float.IsInfinity(tween.Total))
            throw new ArgumentException("A movement without end cannot be part of a sequence");
        tween.DetachFromClock();
        return Add(new Piece { At = seconds, Tween = tween }, tween.Total);
    }

    /// <summary>Adds a call at that second of the sequence. It is skipped while the sequence runs backwards.</summary>
    public Sequence At(float seconds, Action call) => Add(new Piece { At = seconds, Call = call }, 0);

    Sequence Add(Piece piece, float length)
    {
        var place = pieces.Count;
        while (place > 0 && pieces[place - 1].At > piece.At)
            place--;
        pieces.Insert(place, piece);
        lastAt = piece.At;
        Duration = Math.Max(Duration, piece.At + length);
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(float part) => ShowAt(part * Duration);

    private protected override void ShowAt(float seconds)
    {
        if (seconds < shown)
            GoBack(seconds);
        shown = seconds;
        var generation = Generation;
        // A call may stop the sequence or start it again.
        for (var i = 0; i < pieces.Count && Generation == generation && pieces[i].At <= seconds; i++)
            if (!pieces[i].Done)
                Go(pieces[i], seconds - pieces[i].At);
    }

    static void Go(Piece piece, float seconds)
    {
        if (piece.Tween is not { } tween)
        {
            piece.Done = true;
            Log.Guard(piece.Call);
        }
        else if (tween.Object == null)
            piece.Done = true;
        else if (tween.MoveTo(seconds))
        {
            piece.Done = true;
            tween.Finish();
        }
    }

    void GoBack(float seconds)
    {
        for (var i = pieces.Count - 1; i >= 0; i--)
        {
            var piece = pieces[i];
            if (piece.At + (piece.Tween?.Total ?? 0) <= seconds)
                continue;
            piece.Done = false;
            if (piece.At + (piece.Tween?.Delay ?? 0) >= seconds)
                piece.Tween?.Rewind();
        }
    }

    private protected override void ToStart()
    {
        // Below 0, so that tweens that start at 0 are reset too.
        GoBack(-1);
        shown = 0;
    }

    private protected override void Stopped()
    {
        foreach (var piece in pieces)
            if (!piece.Done)
                piece.Tween?.Abort();
    }

    internal override void StopFor(SceneObject o)
    {
        base.StopFor(o);
        if (!IsRunning)
            return;
        foreach (var piece in pieces)
        {
            if (piece.Done || piece.Tween == null || !ReferenceEquals(piece.Tween.Object, o))
                continue;
            piece.Done = true;
            piece.Tween.Abort();
        }
    }
}
