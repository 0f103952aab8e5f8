namespace Engine;

/// <summary>
/// An ordered list that may change while it is iterated: items added during an iteration wait for the next one, removed ones are
/// skipped at once. Each item stores its index, so removing it needs no search.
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

    /// <summary>The item at an index; null where one was removed. To iterate, read <see cref="Count"/> once, before the loop.</summary>
    public T this[int at] => items[at];

    /// <summary>Closes the gaps that removed items have left. Not allowed during an iteration.</summary>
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
