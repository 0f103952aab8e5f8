namespace Servers.Slot;

/// <summary>Sums for a mean and its standard error. Samples that were not added count as 0.</summary>
public sealed class Mean
{
    double sum, squares;

    public double Of(long samples) => sum / samples;

    public double ErrorOf(long samples) => Math.Sqrt((squares / samples - Of(samples) * Of(samples)) / samples);

    internal void Add(double sample)
    {
        sum += sample;
        squares += sample * sample;
    }

    internal void Add(Mean other)
    {
        sum += other.sum;
        squares += other.squares;
    }
}
