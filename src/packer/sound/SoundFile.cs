/*
 * Renders a score, encodes it by its length as WAV or Opus, and passes that work to the cache as a
 * callback under a key made from the score.
 */
using Engine;
using Engine.Desktop;

namespace Packer;

/// <summary>Sounds as files, rendered once for each score. Short ones stay WAV, since many play at once; long ones become Opus.</summary>
static class SoundFile
{
    const float LongestWav = 1;

    public static byte[] Of(Node score, Cache cache) =>
        cache.Keep(Cache.KeyOf(score), () => HeavyWork.Do(() => Write(Score.Render(score))));

    /// <summary>
    /// Samples counts both channels of a stereo sound, so the limit grows with them: at 32000 Hz
    /// stereo stays WAV up to 64000 samples.
    /// </summary>
    static byte[] Write(Wave wave) => wave.Samples.Length > LongestWav * wave.Rate * wave.Channels
        ? OpusWriter.Write(wave.Rate, wave.Channels, wave.Samples)
        : Wav(wave);

    static byte[] Wav(Wave wave)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        var size = wave.Samples.Length * 2;
        // The u8 literals go out as bare bytes, where a string would get a length prefix.
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)wave.Channels);
        writer.Write(wave.Rate);
        writer.Write(wave.Rate * wave.Channels * 2);
        writer.Write((short)(wave.Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // Clamping first keeps the cast within 16 bits.
        foreach (var sample in wave.Samples)
            writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        return bytes.ToArray();
    }
}
