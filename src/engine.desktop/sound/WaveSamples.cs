/*
 * Serves samples straight from the file's bytes and converts them to floats on each read, with a
 * byte position that Read advances and Seek replaces.
 */
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Reads the samples of a WAV file where they lie: whole numbers of 8 or 16 bits, or floats.</summary>
sealed class WaveSamples : Samples
{
    readonly ReadOnlyMemory<byte> data;
    readonly int bytes;
    int at;

    public WaveSamples(byte[] file, in WaveHead head)
    {
        data = file.AsMemory(head.Start, head.Size);
        bytes = head.Bits / 8;
        Rate = head.Rate;
        Channels = head.Channels;
    }

    public override int Read(Span<float> into)
    {
        var left = data.Span[at..];
        var count = Math.Min(into.Length, left.Length / bytes);
        // Whole frames only: room for 5 stereo samples yields 4, or the next read would start on
        // the wrong channel.
        count -= count % Channels;
        at += count * bytes;
        switch (bytes)
        {
            // Eight-bit samples are unsigned around 128, so 0 becomes -1 and 255 about 0.992.
            case 1:
                for (var i = 0; i < count; i++)
                    into[i] = (left[i] - 128) / 128f;
                break;
            case 2:
                var shorts = MemoryMarshal.Cast<byte, short>(left);
                for (var i = 0; i < count; i++)
                    into[i] = shorts[i] / 32768f;
                break;
            default:
                MemoryMarshal.Cast<byte, float>(left)[..count].CopyTo(into);
                break;
        }
        return count;
    }

    /// <summary>
    /// Clamped as a long before the cast, so a far seek lands on the end.
    /// </summary>
    public override void Seek(long sampleFrame) => at = (int)Math.Min(sampleFrame * Channels * bytes, data.Length);
}
