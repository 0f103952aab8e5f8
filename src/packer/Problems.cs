using System.Collections.Concurrent;
using Engine;

namespace Packer;

/// <summary>Everything that is wrong, so that nobody mends one thing at a time.</summary>
sealed class Problems(IEnumerable<Exception> all) : Exception(string.Join('\n', all.SelectMany(e => e.Message.Split('\n')).Distinct().Order(StringComparer.Ordinal)))
{
    /// <summary>Works on all items side by side; what is wrong with some of them is told at the end.</summary>
    public static TResult[] Collect<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> work)
    {
        var results = new TResult[items.Count];
        var problems = new ConcurrentBag<Exception>();
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, items.Count), EnumerablePartitionerOptions.NoBuffering), i =>
        {
            try { results[i] = work(items[i]); }
            catch (Exception e) when (e is ContentException or InvalidDataException or Problems or IOException or UnauthorizedAccessException) { problems.Add(e); }
        });
        return problems.IsEmpty ? results : throw new Problems(problems);
    }

    public static void ForEach<T>(IReadOnlyList<T> items, Action<T> work) => Collect(items, item =>
    {
        work(item);
        return item;
    });
}
