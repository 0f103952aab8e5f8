namespace Packer.Sound;

/// <summary>Two channels that sounds are added to. In a loop what reaches beyond the end comes in again at the start.</summary>
sealed class Mix(int length, bool loops)
{
    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];
    public bool Loops => loops;

    /// <summary>Adds a sound. The pan runs from -1 (left) to 1 (right).</summary>
    public void Add(float[] sound, double at, float gain, float pan)
    {
        float left = gain * MathF.Sqrt((1 - pan) / 2) * 1.4142f, right = gain * MathF.Sqrt((1 + pan) / 2) * 1.4142f;
        var start = Synth.Samples(at);
        if (!loops && start + sound.Length > Left.Length)
            Grow(start + sound.Length);
        for (var i = 0; i < sound.Length; i++)
        {
            var to = loops ? (start + i) % Left.Length : start + i;
            Left[to] += sound[i] * left;
            Right[to] += sound[i] * right;
        }
    }

    public void Grow(int size)
    {
        float[] left = Left, right = Right;
        Array.Resize(ref left, size);
        Array.Resize(ref right, size);
        (Left, Right) = (left, right);
    }
}
