namespace Engine;

/// <summary>Random numbers of the game; a seed makes a run repeat.</summary>
public static class Chance
{
    static Random random = new();

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to but not including <paramref name="to"/>.</summary>
    public static int Int(int from, int to) => to <= from ? from : random.Next(from, to);

    public static float Float(float from = 0, float to = 1) => from + (to - from) * random.NextSingle();
}
