namespace Packer.Art;

/// <summary>The lowest of the parabolas (x - apex)² + height at each x. Both adding and asking go from left to right.</summary>
sealed class LowerEnvelope(int capacity)
{
    /// <param name="From">The x from which this one is the lowest.</param>
    readonly record struct Parabola(int Apex, float Height, int Id, float From);

    readonly Parabola[] lowest = new Parabola[capacity];
    int count, current;

    public void Clear() => (count, current) = (0, 0);

    public void Add(int apex, float height, int id)
    {
        var from = float.NegativeInfinity;
        for (; count > 0; count--)
        {
            ref var last = ref lowest[count - 1];
            from = (height - last.Height) / (apex - last.Apex) / 2 + (apex + last.Apex) / 2f;
            if (from > last.From)
                break;
        }
        lowest[count++] = new(apex, height, id, from);
    }

    /// <summary>The id of the parabola that is lowest there.</summary>
    public int LowestAt(int x)
    {
        while (current + 1 < count && lowest[current + 1].From < x)
            current++;
        return lowest[current].Id;
    }
}
