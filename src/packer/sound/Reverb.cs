namespace Packer.Sound;

/// <summary>A Schroeder reverb: eight damped comb filters side by side, then four all-pass filters in a row.</summary>
static class Reverb
{
    static readonly int[] combs = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617], allPasses = [556, 441, 341, 225];

    /// <summary>size 0 (a box) to 1 (a cathedral), wet 0 to 1.</summary>
    public static void Add(Mix mix, float size, float wet)
    {
        if (!mix.Loops)
            mix.Grow(mix.Left.Length + Synth.Samples(0.25 + size * 2.2));
        Channel(mix.Left, 0, size, wet, mix.Loops);
        Channel(mix.Right, 17, size, wet, mix.Loops);
    }

    static void Channel(float[] dry, int stereoSpread, float size, float wet, bool loops)
    {
        const float scale = Synth.Rate / 44100f;
        var feedback = 0.70f + 0.25f * size;
        var echoes = new float[dry.Length];
        foreach (var length in combs)
        {
            var line = new float[(int)((length + stereoSpread) * scale * (0.6f + 0.6f * size))];
            float low = 0;
            var at = 0;
            // A loop is played twice, so that its start has the reverb of its end.
            for (var round = loops ? 0 : 1; round < 2; round++)
                for (var i = 0; i < dry.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
                {
                    var heard = line[at];
                    low = heard * 0.72f + low * 0.28f;
                    line[at] = dry[i] + low * feedback;
                    if (round == 1)
                        echoes[i] += heard;
                }
        }
        foreach (var length in allPasses)
        {
            var line = new float[(int)((length + stereoSpread) * scale)];
            var at = 0;
            for (var round = loops ? 0 : 1; round < 2; round++)
                for (var i = 0; i < dry.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
                {
                    var heard = line[at];
                    var input = echoes[i];
                    line[at] = input + heard * 0.5f;
                    if (round == 1)
                        echoes[i] = heard - input * 0.5f;
                }
        }
        for (var i = 0; i < dry.Length; i++)
            dry[i] += echoes[i] * wet * 0.09f;
    }
}
