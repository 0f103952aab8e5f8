using System.Numerics;

namespace Engine;

/// <summary>Ready-made animations. Key times are fractions of the length; each begins or ends in the pose of the layout.</summary>
static partial class Presets
{
    /// <summary>A key: its time, its value, and the ease that leads to it.</summary>
    readonly record struct Key(float At, float X, float Y, Ease Ease = Ease.InOutSine)
    {
        public Key(float at, float both, Ease ease = Ease.InOutSine) : this(at, both, both, ease) { }
    }

    readonly record struct Track(TrackKind Kind, params Key[] Keys);

    /// <param name="Length">The default length in seconds.</param>
    /// <param name="Make">Builds the tracks from the strength and the offset.</param>
    /// <param name="By">The default offset, for presets that move the object.</param>
    sealed record Preset(float Length, Func<float, Vector2, Track[]> Make, Vector2 By = default, bool Loops = false);

    /// <summary>A preset's element in a clip, validated.</summary>
    public sealed class Instance
    {
        readonly Node node;
        readonly Preset preset;
        readonly float delay, length;

        public Instance(Node node)
        {
            this.node = node;
            if (!all.TryGetValue(node.Name, out preset))
                throw node.Error($"there is no preset '{node.Name}'; there are {string.Join(", ", all.Keys)}");
            foreach (var (key, _) in node.Attributes)
                if (key is not ("path" or "delay" or "length" or "strength") && !(key == "by" && preset.By != default))
                    throw node.Error($"{node.Name}: there is no '{key}' to set");
            delay = node.Float("delay");
            length = node.Float("length", preset.Length);
            if (length <= 0)
                throw node.Wrong("length", "above 0");
        }

        /// <summary>Whether the preset repeats forever.</summary>
        public bool Loops => preset.Loops;

        /// <summary>The end of its first run; for a looping preset the delay is only a phase shift.</summary>
        public float End => Loops ? length : delay + length;

        /// <summary>In a looping clip, a looping preset is stretched to a whole number of periods, so that the loop is seamless.</summary>
        public IEnumerable<ClipTrack> Tracks(float clipLength, bool clipLoops)
        {
            var round = Loops && clipLoops ? clipLength / Math.Max(1, MathF.Round(clipLength / length)) : 0;
            foreach (var move in preset.Make(node.Float("strength", 1), node.Vector2("by", preset.By)))
            {
                var keys = Array.ConvertAll(move.Keys, key => (TimeOf(key), Value(move.Kind, key), key.Ease));
                yield return new ClipTrack(node.Text("path"), move.Kind, Timeline.Of(keys, round, delay));
            }

            float TimeOf(Key key) => round > 0 ? key.At * round : delay + key.At * length;
        }
    }

    static Vector4 Value(TrackKind kind, Key key) => kind switch
    {
        TrackKind.Turn => new Vector4(0, 0, key.X, 0),
        TrackKind.Move => new Vector4(key.X, key.Y, 0, 0),
        TrackKind.Scale => new Vector4(key.X, key.Y, 1, 1),
        _ => new Vector4(key.X),
    };

    static Track Scale(params Key[] keys) => new(TrackKind.Scale, keys);

    static Track Turn(params Key[] keys) => new(TrackKind.Turn, keys);

    static Track Alpha(params Key[] keys) => new(TrackKind.Alpha, keys);

    /// <summary>A move track: a key of 0 is the layout's position, 1 the whole offset away from it.</summary>
    static Track Offset(Vector2 by, params Key[] keys) =>
        new(TrackKind.Move, [.. keys.Select(k => k with { X = k.X * by.X, Y = k.Y * by.Y })]);

    /// <summary>A slow growth with a small bump at every second key, for a number that counts up.</summary>
    static Key[] Ticks(float until, float growth, int count)
    {
        const float bump = 0.8f;
        var keys = new Key[count + 1];
        for (var i = 0; i <= count; i++)
            keys[i] = new Key(until * i / count, 1 + growth * (i / (float)count + (i % 2 == 0 ? 0 : bump)));
        return keys;
    }

    /// <summary>A damped oscillation that starts and ends at the centre.</summary>
    static Key[] Swings(float centre, float x, float y, int count)
    {
        var keys = new Key[count + 1];
        keys[0] = new Key(0, centre);
        for (var i = 0; i < count - 1; i++)
        {
            var remaining = 1 - i / (float)count;
            var amplitude = (i % 2 == 0 ? 1 : -1) * remaining * remaining;
            keys[i + 1] = new Key((i + 1f) / count, centre + x * amplitude, centre + y * amplitude);
        }
        keys[count] = new Key(1, centre);
        return keys;
    }
}
