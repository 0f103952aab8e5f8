/*
 * Plays one mixer on the default output device as 48 kHz stereo floats. Open publishes the mixer
 * as Platform.Sound only after the stream exists, then resumes the device. From then on SDL calls
 * Fill for more data, on a thread other than the game's.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Sends the mix to the audio device. Without one the engine stays silent.</summary>
static unsafe class SoundCard
{
    const int Rate = 48000;

    static readonly Mixer mixer = new(Rate);
    static readonly float[] buffer = new float[2048];
    static SDL_AudioStream* stream;

    public static void Open()
    {
        if (stream != null)
            return;
        AlsaMessages.Suppress();
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (stream == null)
            return;
        Platform.Sound = mixer;
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Muted sounds keep playing, so that they are not all heard at once afterwards.</summary>
    public static void Mute(bool mute) => mixer.IsMuted = mute;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* to, int wanted, int total)
    {
        // SDL asks in bytes: 19200 bytes are 4800 samples, mixed in rounds of 2048, 2048 and 704.
        // The buffer's even length keeps left and right paired from round to round.
        for (var samples = wanted / sizeof(float); samples > 0; samples -= buffer.Length)
        {
            var mix = buffer.AsSpan(0, Math.Min(samples, buffer.Length));
            mixer.Mix(mix);
            fixed (float* start = mix)
                SDL_PutAudioStreamData(to, (nint)start, mix.Length * sizeof(float));
        }
    }
}
