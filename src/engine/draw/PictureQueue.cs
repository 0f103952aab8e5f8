namespace Engine;

/// <summary>
/// The pictures that will soon be drawn. A few are decoded at a time, and the next ones only after the renderer has taken those: a
/// program that draws nothing decodes almost nothing.
/// </summary>
public static class PictureQueue
{
    const int MostAtOnce = 6;

    /// <summary>Bytes. Beyond this, pictures are decoded only when they are drawn; a game has its own before those of side games.</summary>
    const long MostPrepared = 280 << 20;

    /// <summary>Bytes. Beyond this, the renderer frees what was not drawn for long.</summary>
    const long MostUploaded = 320 << 20;

    static readonly Lock gate = new();
    static readonly Queue<WeakReference<PictureFile>> waiting = new();
    static readonly Queue<PictureFile> begun = new();

    static long uploaded;

    public static bool HasTooMuch => Interlocked.Read(ref uploaded) > MostUploaded;

    /// <summary>Tells how much the renderer has uploaded, or with a negative number freed.</summary>
    public static void AddUploaded(int bytes) => Interlocked.Add(ref uploaded, bytes);

    internal static void Add(PictureFile picture)
    {
        lock (gate)
        {
            waiting.Enqueue(new(picture));
            Continue();
        }
    }

    /// <summary>Begins with this picture at once, however much is prepared already.</summary>
    internal static void AddFirst(PictureFile picture)
    {
        lock (gate)
        {
            picture.Decode();
            begun.Enqueue(picture);
        }
    }

    /// <summary>The next decoded picture, or null.</summary>
    public static PictureFile Next()
    {
        lock (gate)
        {
            Continue();
            // What was drawn meanwhile is gone from here.
            while (begun.TryPeek(out var first) && (first.IsDecoded || !first.IsDecoding))
            {
                begun.Dequeue();
                if (first.IsDecoded)
                    return first;
            }
            return null;
        }
    }

    static void Continue()
    {
        while (begun.Count < MostAtOnce && Interlocked.Read(ref uploaded) < MostPrepared && waiting.TryDequeue(out var next))
        {
            if (!next.TryGetTarget(out var picture) || picture.Native != null)
                continue;
            picture.Decode();
            begun.Enqueue(picture);
        }
    }
}
