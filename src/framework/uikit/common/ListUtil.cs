public static class ListUtil
{
    /// <summary>A new list in random order, except that the first item always comes last.</summary>
    public static List<T> RandomSort<T>(List<T> list)
    {
        var sorted = new List<T>(list.Count);
        foreach (var item in list)
            sorted.Insert(Chance.Int(0, sorted.Count), item);
        return sorted;
    }
}
