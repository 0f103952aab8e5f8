namespace Fuzz;

/// <summary>Makes bad inputs: noise, and good ones that were cut, stretched, mixed or changed in places.</summary>
sealed class Mutator(IReadOnlyList<byte[]> samples, int seed)
{
    /// <summary>Boundary values of numbers, and delimiters of texts.</summary>
    static readonly byte[] edges = [0x00, 0x01, 0x7F, 0x80, 0xFF, (byte)'\n', (byte)'"', (byte)'='];

    readonly Random random = new(seed);

    public byte[] Next()
    {
        if (samples.Count == 0 || random.Next(8) == 0)
            return Noise();
        var input = Pick();
        for (var changes = random.Next(1, 6); changes > 0; changes--)
            input = Change(input);
        return input;
    }

    byte[] Change(byte[] input)
    {
        if (input.Length == 0)
            return Noise();
        var at = random.Next(input.Length);
        switch (random.Next(6))
        {
            case 0:
                return input[..at];
            case 1:
                return [.. input[..at], .. Noise(), .. input[at..]];
            case 2:
                var other = Pick();
                return [.. input[..at], .. other[random.Next(other.Length + 1)..]];
            case 3:
                var end = random.Next(at, input.Length);
                return [.. input[..end], .. input[at..]];
            case 4:
                return [.. input[..at], edges[random.Next(edges.Length)], .. input[(at + 1)..]];
            default:
                return [.. input[..at], (byte)(input[at] ^ 1 << random.Next(8)), .. input[(at + 1)..]];
        }
    }

    byte[] Pick() => samples[random.Next(samples.Count)];

    byte[] Noise()
    {
        var noise = new byte[random.Next(64)];
        random.NextBytes(noise);
        return noise;
    }
}
