namespace Framework;

/// <summary>The listeners of a setting that may change at any time. Destroyed components are dropped.</summary>
sealed class ListenerList<T>
{
    readonly List<T> listeners = [];

    public void Add(T listener)
    {
        listeners.RemoveAll(IsDestroyed);
        listeners.Add(listener);
    }

    /// <summary>Iterates over a copy, since a listener may register others.</summary>
    public void Notify(Action<T> notify)
    {
        listeners.RemoveAll(IsDestroyed);
        foreach (var listener in listeners.ToArray())
            notify(listener);
    }

    static bool IsDestroyed(T listener) => listener is Component component && component == null;
}
