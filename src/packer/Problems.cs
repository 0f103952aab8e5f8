using System.Collections.Concurrent;
using Engine;

namespace Packer;

/// <summary>All errors of a run, reported together.</summary>
sealed class Problems(IEnumerable<Exception> all)
    : Exception(string.Join('\n', all.SelectMany(e => e.Message.Split('\n')).Distinct().Order(StringComparer.Ordinal)))
{
    /// <summary>Works on all items in parallel, and throws their errors together at the end.</summary>
    public static TResult[] Collect<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> work)
    {
        var results = new TResult[items.Count];
        var problems = new ConcurrentBag<Exception>();
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, items.Count), EnumerablePartitionerOptions.NoBuffering), i =>
        {
            try { results[i] = work(items[i]); }
            catch (Exception e) when (IsForTheUser(e)) { problems.Add(e); }
        });
        return problems.IsEmpty ? results : throw new Problems(problems);
    }

    /// <summary>A mistake in the content or trouble with files, as opposed to a fault of the packer.</summary>
    public static bool IsForTheUser(Exception e) =>
        e is ContentException or InvalidDataException or Problems or IOException or UnauthorizedAccessException;

    public static void ForEach<T>(IReadOnlyList<T> items, Action<T> work) => Collect(items, item =>
    {
        work(item);
        return item;
    });
}
