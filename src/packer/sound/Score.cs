using Engine;

namespace Packer;

/// <summary>Renders a sound's score, a content file whose root is &lt;Sound&gt;. The same score always gives the same samples.</summary>
static class Score
{
    /// <summary>A plain tone for now: pitch in Hz, length in seconds.</summary>
    public static Wave Render(Node sound)
    {
        const int rate = 44100;
        var pitch = sound.Float("pitch", 440);
        var samples = new float[(int)(sound.Float("length", 0.2f) * rate)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = MathF.Sin(i * pitch * MathF.Tau / rate) * 0.3f * (1 - (float)i / samples.Length);
        return new Wave(rate, 1, samples);
    }
}
