using System.Text;

namespace Engine.Desktop.Tests;

/// <summary>Writes WAV files with one channel of 16 bits.</summary>
static class Waves
{
    public static SoundClip Of(int rate, params float[] samples)
    {
        var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        to.Write(Encoding.ASCII.GetBytes("RIFF\0\0\0\0WAVEfmt "));
        to.Write(16);
        to.Write((short)1);
        to.Write((short)1);
        to.Write(rate);
        to.Write(rate * 2);
        to.Write((short)2);
        to.Write((short)16);
        to.Write(Encoding.ASCII.GetBytes("data"));
        to.Write(samples.Length * 2);
        foreach (var sample in samples)
            to.Write((short)(sample * 32767));
        return new SoundClip(file.ToArray());
    }
}
