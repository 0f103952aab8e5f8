using System.Collections;
using System.Diagnostics;

namespace Hall;

static class WalkSteps
{
    public static IEnumerator Nothing() => InTurn();

    /// <summary>Runs the steps one after another; each is created only when the one before has ended.</summary>
    public static IEnumerator InTurn(params IEnumerable<IEnumerator> steps)
    {
        foreach (var step in steps)
            while (step.MoveNext())
                yield return null;
    }

    /// <summary>The time-out is in wall-clock seconds, because other processes do not follow a walk's speed.</summary>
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
