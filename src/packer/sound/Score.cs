using Engine;
using Packer.Sound;

namespace Packer;

/// <summary>
/// Renders a sound's score, a content file whose root is &lt;sound&gt;. The same score always gives the same samples.
/// <list type="bullet">
/// <item><c>tone</c>, <c>noise</c>: see <see cref="Tones"/>; <c>part</c>: an instrument with its notes, see <see cref="Part"/></item>
/// <item><c>again</c>: what it holds, count times, every so many seconds, each time up by semitones and weaker by fade</item>
/// <item><c>rain</c>: what it holds, count times at random within over seconds, spread by semitones;
/// thin &gt; 0 ends sparse, &lt; 0 begins so</item>
/// </list>
/// On the sound itself: room (size and strength of its reverb), loop, stereo, level (decibels above or below the usual loudness), tail.
/// </summary>
static class Score
{
    public static Wave Render(Node sound)
    {
        try
        {
            var piece = new Piece(sound);
            var loops = sound.Bool("loop");
            var isMusic = sound["tempo"] != null;
            var seconds = loops ? sound["seconds"] == null ? piece.Seconds(piece.Beats) : sound.Float("seconds") : 0;
            var mix = new Mix(Synth.Samples(seconds), loops);
            new Player(mix, piece).Play(sound, new Moment(0, 1, 1, 0));
            if (sound.Floats("room") is [var size, var wet])
                Reverb.Add(mix, size, wet);
            return Master.Finish(mix, sound.Bool("stereo", isMusic), isMusic && loops, sound.Float("level"));
        }
        catch (FormatException e)
        {
            throw sound.Error(e.Message);
        }
    }

    readonly record struct Moment(double At, float Pitch, float Gain, float Pan);

    sealed class Player(Mix mix, Piece piece)
    {
        public void Play(Node node, Moment now)
        {
            foreach (var child in node.Children)
                One(child, now with { At = now.At + (child.Name == "part" ? 0 : child.Float("at")) });
        }

        void One(Node n, Moment now)
        {
            var (gain, pan) = (now.Gain * n.Float("gain", 1), Math.Clamp(now.Pan + n.Float("pan"), -1, 1));
            switch (n.Name)
            {
                case "tone":
                    mix.Add(Tones.Tone(n, now.Pitch), now.At, gain * 0.5f, pan);
                    break;
                case "noise":
                    mix.Add(Tones.Noise(n, now.Pitch), now.At, gain * 0.5f, pan);
                    break;
                case "note":
                    var instrument = Instruments.Get(n.Text("play", "marimba"));
                    var pitch = Pitch.Of(n.Text("pitch", "C5")) * now.Pitch;
                    mix.Add(instrument(pitch, n.Float("length", 0.3f), n.Float("force", 0.8f)), now.At, gain, pan);
                    break;
                case "drum":
                    foreach (var drum in n.Text("play", "k"))
                        mix.Add(Drums.Play(drum, n.Float("force", 0.8f)), now.At, gain, pan);
                    break;
                case "part":
                    new Part(n, piece).Add(mix);
                    break;
                case "again":
                    for (var i = 0; i < n.Int("count", 2); i++)
                        Play(n, now with
                        {
                            At = now.At + i * n.Float("every", 0.1f),
                            Pitch = now.Pitch * MathF.Pow(2, i * n.Float("up") / 12),
                            Gain = now.Gain * MathF.Pow(1 - n.Float("fade"), i),
                        });
                    break;
                case "rain":
                    Rain(n, now);
                    break;
                default:
                    throw n.Error($"'{n.Name}' is no part of a score");
            }
        }

        void Rain(Node n, Moment now)
        {
            var chance = new Random(n.Int("seed", 1));
            float over = n.Float("over", 1), spread = n.Float("spread", 2), thin = n.Float("thin");
            var count = n.Int("count", 10);
            for (var i = 0; i < count; i++)
            {
                // Evenly spaced with jitter: purely random times leave gaps.
                var t = (i + chance.NextSingle()) / count;
                t = thin >= 0 ? MathF.Pow(t, 1 + thin) : 1 - MathF.Pow(1 - t, 1 - thin);
                var semitones = (chance.NextSingle() * 2 - 1) * spread;
                var gain = 0.55f + 0.45f * chance.NextSingle();
                var pan = chance.NextSingle() * 1.2f - 0.6f;
                Play(n, new Moment(now.At + t * over, now.Pitch * MathF.Pow(2, semitones / 12), now.Gain * gain, pan));
            }
        }
    }
}
