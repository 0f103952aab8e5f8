namespace Packer.Sound;

enum Pass { Low, High, Band }

/// <summary>A state-variable filter. Its cutoff may change with every sample.</summary>
struct Filter(Pass pass, float q)
{
    float low, band, lastCutoff, coefficient;

    public float Next(float input, float cutoff)
    {
        if (cutoff != lastCutoff)
        {
            coefficient = 2 * MathF.Sin(MathF.PI * Math.Min(cutoff, Synth.Rate * 0.42f) / (Synth.Rate * 2));
            lastCutoff = cutoff;
        }
        float high = 0;
        // Two steps per sample keep it stable at high cutoffs.
        for (var i = 0; i < 2; i++)
        {
            low += coefficient * band;
            high = input - low - band / q;
            band += coefficient * high;
        }
        return pass switch { Pass.Low => low, Pass.High => high, _ => band / q };
    }
}
