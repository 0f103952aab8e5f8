namespace Engine;

/// <summary>
/// The pictures that will soon be drawn. A few are decoded at a time, and the next ones only after the renderer has taken those: a
/// program that draws nothing decodes almost nothing.
/// </summary>
public static class PictureQueue
{
    const int MostAtOnce = 6;

    static readonly Lock gate = new();
    static readonly Queue<WeakReference<PictureFile>> waiting = new();
    static readonly Queue<PictureFile> begun = new();

    internal static void Add(PictureFile picture)
    {
        lock (gate)
        {
            waiting.Enqueue(new(picture));
            Continue();
        }
    }

    /// <summary>The next decoded picture, or null.</summary>
    public static PictureFile Next()
    {
        lock (gate)
        {
            // What was drawn meanwhile is gone from here.
            while (begun.TryPeek(out var first) && (first.IsDecoded || !first.IsDecoding))
            {
                begun.Dequeue();
                Continue();
                if (first.IsDecoded)
                    return first;
            }
            return null;
        }
    }

    static void Continue()
    {
        while (begun.Count < MostAtOnce && waiting.TryDequeue(out var next))
        {
            if (!next.TryGetTarget(out var picture) || picture.Native != null)
                continue;
            picture.Decode();
            begun.Enqueue(picture);
        }
    }
}
