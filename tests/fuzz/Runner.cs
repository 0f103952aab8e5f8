namespace Fuzz;

/// <summary>Feeds a target on a thread of its own and watches for hangs.</summary>
public static class Runner
{
    /// <summary>An input that takes this long counts as a hang; far beyond any delay on a busy machine.</summary>
    static readonly TimeSpan hangTimeout = TimeSpan.FromMinutes(2);

    /// <summary>Null when all went well, else what went wrong with which input.</summary>
    public static string Run(Target target, long count, int seed)
    {
        string fault = null;
        byte[] input = [];
        long done = 0;
        var reader = new Thread(() =>
        {
            var mutator = new Mutator(target.Samples, seed);
            for (; done < count && fault == null; done++)
            {
                input = mutator.Next();
                fault = TryOne(target, input);
            }
        })
        { IsBackground = true };
        reader.Start();

        long before = -1;
        while (!reader.Join(hangTimeout))
        {
            var now = Volatile.Read(ref done);
            if (now == before)
                return $"hangs on {Convert.ToHexString(input)}";
            before = now;
        }
        return fault == null ? null : $"{fault}\non {Convert.ToHexString(input)}";
    }

    static string TryOne(Target target, byte[] input)
    {
        var limit = target.Room + (long)target.RoomPerByte * input.Length;
        var allocated = 0L;
        // The collector and the JIT compiler allocate at random moments too. A real cost shows in every try.
        for (var tries = 0; tries < 3; tries++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                target.Read(input);
            }
            catch (Exception e)
            {
                return e.ToString();
            }
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            if (allocated <= limit)
                return null;
        }
        return $"allocates {allocated} bytes for an input of {input.Length}";
    }
}
