namespace Fuzz;

/// <summary>Feeds a target on a thread of its own and watches over it.</summary>
public static class Runner
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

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
        while (!reader.Join(patience))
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
        var room = target.Room + (long)target.RoomPerByte * input.Length;
        var taken = 0L;
        // A collection or the compiler at work in the middle of it counts as taken, too. What an input costs, it costs every time.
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
            taken = GC.GetAllocatedBytesForCurrentThread() - before;
            if (taken <= room)
                return null;
        }
        return $"takes {taken} bytes for {input.Length} that arrived";
    }
}
