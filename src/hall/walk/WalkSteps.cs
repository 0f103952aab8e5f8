using System.Collections;
using System.Diagnostics;

namespace Hall;

static class WalkSteps
{
    public static IEnumerator Nothing() => InTurn();

    /// <summary>Each way is asked for only when the one before it is through.</summary>
    public static IEnumerator InTurn(params IEnumerable<IEnumerator> ways)
    {
        foreach (var way in ways)
            while (way.MoveNext())
                yield return null;
    }

    /// <summary>In seconds on the wall: the programs around this one keep to them, however fast a walk lets its own time go.</summary>
    public static IEnumerator Wait(Func<bool> isOver, double longest, string problem)
    {
        for (var waited = Stopwatch.StartNew(); !isOver();)
        {
            if (waited.Elapsed.TotalSeconds > longest)
                throw new WalkException(problem);
            yield return null;
        }
    }
}
