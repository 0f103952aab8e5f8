static class PendingCallbacks
{
    /// <summary>
    /// Calls each entry in turn and empties the list. A callback may remove others; one that throws does not stop the rest.
    /// </summary>
    public static void CallAll<T>(List<T> waiting, Action<T> call)
    {
        while (waiting.Count > 0)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            Log.Guard(() => call(next));
        }
    }
}
