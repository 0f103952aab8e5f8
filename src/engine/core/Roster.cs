namespace Engine;

/// <summary>
/// An ordered list that may change while it is walked: what joins during a walk waits for the next one,
/// what leaves is skipped at once. Each member remembers its place, so leaving costs nothing.
/// </summary>
sealed class Roster<T>(Func<T, int> place, Action<T, int> remember) where T : class
{
    T[] items = new T[64];
    int count;
    bool holes;

    public int Count => count;

    public void Add(T item)
    {
        if (place(item) >= 0)
            return;
        if (count == items.Length)
            Array.Resize(ref items, count * 2);
        remember(item, count);
        items[count++] = item;
    }

    public void Remove(T item)
    {
        var at = place(item);
        if (at < 0)
            return;
        items[at] = null;
        remember(item, -1);
        holes = true;
    }

    /// <summary>What a walk goes through: read <see cref="Count"/> once, then ask for each; some are null.</summary>
    public T this[int at] => items[at];

    /// <summary>Closes the gaps; only between walks.</summary>
    public void Tidy()
    {
        if (!holes)
            return;
        holes = false;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (items[i] is not { } item)
                continue;
            items[kept] = item;
            remember(item, kept++);
        }
        Array.Clear(items, kept, count - kept);
        count = kept;
    }
}
