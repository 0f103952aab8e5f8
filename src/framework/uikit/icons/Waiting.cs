static class Waiting
{
    /// <summary>Tells each in turn and empties the list. One that is told may take others out; a failing one keeps nothing from the rest.</summary>
    public static void TellAll<T>(List<T> waiting, Action<T> tell)
    {
        while (waiting.Count > 0)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            Log.Guard(() => tell(next));
        }
    }
}
