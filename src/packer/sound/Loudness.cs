namespace Packer.Sound;

/// <summary>Perceived loudness as broadcasters measure it (K-weighted): bass counts less, treble more.</summary>
static class Loudness
{
    /// <summary>
    /// The loudness in decibels. Music is measured as a whole without its rests, an effect by its loudest fifth of a second.
    /// </summary>
    public static float Of(float[][] channels, bool isMusic)
    {
        var weighted = Array.ConvertAll(channels, Weigh);
        int window = Synth.Samples(isMusic ? 0.4 : 0.2), hop = window / 4, length = weighted[0].Length;
        var powers = new List<double>();
        for (var from = 0; from == 0 || from + window <= length; from += hop)
        {
            double sum = 0;
            foreach (var channel in weighted)
                for (var i = from; i < Math.Min(from + window, length); i++)
                    sum += channel[i] * channel[i];
            // One channel sounds as loud as two equal ones.
            powers.Add(sum / window * (channels.Length == 1 ? 2 : 1));
        }
        if (!isMusic)
            return Decibels(powers.Max());
        var there = powers.Where(p => p > 1e-7).DefaultIfEmpty(0).ToArray();
        var gate = there.Average() * 0.1;
        return Decibels(there.Where(p => p >= gate).Average());
    }

    static float Decibels(double power) => (float)(-0.691 + 10 * Math.Log10(power));

    static float[] Weigh(float[] samples)
    {
        // A shelf that lifts the treble by four decibels, then a high pass.
        var shelf = Shelf(1500, 4);
        var pass = HighPass(60);
        return Array.ConvertAll(samples, x => (float)pass.Next(shelf.Next(x)));
    }

    static Biquad Shelf(double f, double decibels)
    {
        var a = Math.Pow(10, decibels / 40);
        var (sin, cos) = Math.SinCos(2 * Math.PI * f / Synth.Rate);
        var alpha = sin / 2 * Math.Sqrt(2);
        var root = 2 * Math.Sqrt(a) * alpha;
        var a0 = a + 1 - (a - 1) * cos + root;
        return new(
            b0: a * (a + 1 + (a - 1) * cos + root) / a0,
            b1: -2 * a * (a - 1 + (a + 1) * cos) / a0,
            b2: a * (a + 1 + (a - 1) * cos - root) / a0,
            a1: 2 * (a - 1 - (a + 1) * cos) / a0,
            a2: (a + 1 - (a - 1) * cos - root) / a0);
    }

    static Biquad HighPass(double f)
    {
        double w = 2 * Math.PI * f / Synth.Rate, cos = Math.Cos(w), alpha = Math.Sin(w), a0 = 1 + alpha;
        return new((1 + cos) / 2 / a0, -(1 + cos) / a0, (1 + cos) / 2 / a0, -2 * cos / a0, (1 - alpha) / a0);
    }

    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double z1, z2;

        public double Next(double x)
        {
            var y = b0 * x + z1;
            z1 = b1 * x - a1 * y + z2;
            z2 = b2 * x - a2 * y;
            return y;
        }
    }
}
