namespace Packer.Sound;

/// <summary>Lets through what lies below, above or around a frequency, which may move while it runs.</summary>
struct Filter(char kind, float q)
{
    float low, band;

    public float Next(float input, float cut)
    {
        // Twice per sample keeps it calm up to high frequencies.
        var f = 2 * MathF.Sin(MathF.PI * Math.Min(cut, Synth.Rate * 0.42f) / (Synth.Rate * 2));
        float high = 0;
        for (var i = 0; i < 2; i++)
        {
            low += f * band;
            high = input - low - band / q;
            band += f * high;
        }
        return kind switch { 'l' => low, 'h' => high, _ => band / q };
    }
}
