namespace Framework;

/// <summary>Whoever follows a setting that may change at any time. What is destroyed drops out by itself.</summary>
sealed class Followers<T>
{
    readonly List<T> all = [];

    public void Add(T one)
    {
        all.RemoveAll(IsGone);
        all.Add(one);
    }

    /// <summary>Tells a copy of the list, since whoever is told may bring others.</summary>
    public void Tell(Action<T> tell)
    {
        all.RemoveAll(IsGone);
        foreach (var one in all.ToArray())
            tell(one);
    }

    static bool IsGone(T one) => one is Component component && component == null;
}
