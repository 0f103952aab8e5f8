using System.Numerics;

namespace Engine;

/// <summary>Ready-made movements. Times are parts of the length; each begins or ends in the pose of the layout.</summary>
static class Presets
{
    /// <summary>A key: when, the value, and how it gets there.</summary>
    readonly record struct Key(float At, float X, float Y, Ease Ease = Ease.InOutSine)
    {
        public Key(float at, float both, Ease ease = Ease.InOutSine) : this(at, both, both, ease) { }
    }

    readonly record struct Move(TrackKind Kind, params Key[] Keys);

    /// <param name="Length">Seconds unless told.</param>
    /// <param name="By">The way unless told, for what travels.</param>
    /// <param name="Make">The movement at a strength and a way.</param>
    sealed record Preset(float Length, Vector2 By, Func<float, Vector2, Move[]> Make, bool Loops = false);

    static readonly Dictionary<string, Preset> all = new()
    {
        ["pop-in"] = new(0.45f, default, (s, _) =>
        [
            Scale(new(0, 0.2f), new(0.42f, 1 + 0.16f * s, 1 + 0.12f * s, Ease.OutQuad), new(0.66f, 1 - 0.06f * s, 1 - 0.03f * s), new(0.85f, 1 + 0.02f * s), new(1, 1)),
            Alpha(new(0, 0), new(0.25f, 1, Ease.Linear)),
        ]),
        ["pop-out"] = new(0.28f, default, (s, _) =>
        [
            Scale(new(0, 1), new(0.35f, 1 + 0.1f * s), new(1, 0.2f, Ease.InQuad)),
            Alpha(new(0.6f, 1), new(1, 0, Ease.Linear)),
        ]),
        ["stamp"] = new(0.45f, default, (s, _) =>
        [
            Scale(new(0, 1 + 1.6f * s), new(0.45f, 1, Ease.InCubic), new(0.6f, 1 + 0.08f * s, 1 - 0.08f * s, Ease.OutQuad), new(0.8f, 1 - 0.03f * s, 1 + 0.03f * s), new(1, 1)),
            Alpha(new(0, 0), new(0.3f, 1, Ease.Linear)),
        ]),
        ["fall-in"] = new(0.7f, new(0, 400), (s, by) =>
        [
            Away(by, new(0, 1), new(0.5f, 0, Ease.InQuad), new(0.68f, 0.07f * s, Ease.OutQuad), new(0.84f, 0, Ease.InQuad)),
            Scale(new(0, 0.94f, 1.06f), new(0.5f, 0.94f, 1.06f), new(0.57f, 1 + 0.14f * s, 1 - 0.14f * s, Ease.OutQuad), new(0.7f, 1 - 0.04f * s, 1 + 0.05f * s), new(0.84f, 1), new(0.9f, 1 + 0.04f * s, 1 - 0.04f * s), new(1, 1)),
        ]),
        ["slide-in"] = new(0.5f, new(-600, 0), (s, by) => [Away(by, new(0, 1), new(0.7f, -0.03f * s, Ease.OutCubic), new(1, 0))]),
        ["slide-out"] = new(0.4f, new(-600, 0), (s, by) => [Away(by, new(0, 0), new(0.25f, -0.03f * s), new(1, 1, Ease.InCubic))]),
        ["fly-up"] = new(0.9f, new(0, 140), (s, by) =>
        [
            Away(by, new(0, 0), new(1, 1, Ease.OutCubic)),
            Scale(new(0, 0.6f), new(0.2f, 1 + 0.15f * s, Ease.OutQuad), new(0.38f, 1)),
            Alpha(new(0, 0), new(0.1f, 1, Ease.Linear), new(0.65f, 1), new(1, 0, Ease.Linear)),
        ]),
        ["fade-in"] = new(0.3f, default, (_, _) => [Alpha(new(0, 0), new(1, 1))]),
        ["fade-out"] = new(0.3f, default, (_, _) => [Alpha(new(0, 1), new(1, 0))]),

        ["vanish"] = new(0.3f, default, (s, _) =>
        [
            Scale(new(0, 1), new(0.36f, 1 + 0.2f * s, Ease.OutQuad), new(1, 0.1f, Ease.InQuad)),
            Turn(new(0, 0), new(1, 40 * s, Ease.InQuad)),
            Alpha(new(0.57f, 1), new(1, 0, Ease.Linear)),
        ]),

        ["press"] = new(0.24f, default, (s, _) => [Scale(new(0, 1), new(0.25f, 1 - 0.07f * s, Ease.OutQuad), new(0.67f, 1 + 0.04f * s), new(1, 1))]),
        ["land"] = new(0.24f, default, (s, _) => [Scale(new(0, 1), new(0.22f, 1 + 0.08f * s, 1 - 0.1f * s, Ease.OutQuad), new(0.58f, 1 - 0.04f * s, 1 + 0.05f * s), new(1, 1))]),
        ["count"] = new(1.8f, default, (s, _) => [Scale([.. Ticks(0.82f, 0.06f * s, 18), new(0.9f, 1 + 0.3f * s, Ease.OutQuad), new(1, 1)])]),
        ["gleam"] = new(0.7f, new(140, 0), (s, by) =>
        [
            Away(by, new(0, -1), new(1, 1, Ease.Linear)),
            Alpha(new(0, 0), new(0.18f, 0.9f * s), new(0.78f, 0.9f * s), new(1, 0)),
        ]),
        ["pulse"] = new(0.5f, default, (s, _) => [Scale(new(0, 1), new(0.35f, 1 + 0.14f * s, Ease.OutQuad), new(0.75f, 1 - 0.02f * s), new(1, 1))]),
        ["beat"] = new(0.9f, default, (s, _) => [Scale(new(0, 1), new(0.14f, 1 + 0.12f * s, Ease.OutQuad), new(0.3f, 1), new(0.42f, 1 + 0.08f * s, Ease.OutQuad), new(0.7f, 1), new(1, 1))]),
        ["wobble"] = new(0.8f, default, (s, _) => [Scale(Swings(1, 0.2f * s, -0.2f * s, 6))]),
        ["shake"] = new(0.5f, new(9, 0), (s, by) => [Away(by * s, Swings(0, 1, 1, 8)), Turn(Swings(0, -1.5f * s, -1.5f * s, 8))]),
        ["cheer"] = new(0.9f, default, (s, _) =>
        [
            Scale(new(0, 1), new(0.15f, 1 - 0.06f * s), new(0.35f, 1 + 0.16f * s, Ease.OutQuad), new(0.75f, 1 + 0.14f * s), new(1, 1)),
            Turn(new(0.2f, 0), new(0.32f, 5 * s), new(0.44f, -5 * s), new(0.56f, 4 * s), new(0.68f, -3 * s), new(0.8f, 0)),
        ]),
        ["flash"] = new(0.45f, default, (s, _) =>
        [
            Alpha(new(0, 0), new(0.2f, 1, Ease.OutQuad), new(1, 0)),
            Scale(new(0, 0.8f), new(1, 1 + 0.25f * s, Ease.OutCubic)),
        ]),
        ["blink"] = new(0.6f, default, (s, _) => [Alpha(new(0, 1), new(0.5f, Math.Max(0, 1 - 0.8f * s)), new(1, 1))]),
        ["flip"] = new(0.7f, default, (s, _) => [Scale(new(0, 1), new(0.25f, 0, 1 + 0.06f * s, Ease.InSine), new(0.5f, -1, 1 + 0.08f * s, Ease.OutSine), new(0.75f, 0, 1 + 0.06f * s, Ease.InSine), new(1, 1, 1, Ease.OutSine))]),

        ["breathe"] = new(2.6f, default, (s, _) => [Scale(new(0, 1), new(0.5f, 1 + 0.02f * s, 1 + 0.045f * s), new(1, 1))], true),
        ["swing"] = new(2.2f, default, (s, _) => [Turn(new(0, 0), new(0.25f, 6 * s, Ease.OutSine), new(0.75f, -6 * s), new(1, 0, Ease.InSine))], true),
        ["hover"] = new(2.8f, new(0, 9), (s, by) => [Away(by * s, new(0, 0), new(0.5f, 1), new(1, 0))], true),
        ["spin"] = new(1.5f, default, (s, _) => [Turn(new(0, 0), new(1, -360 * s, Ease.Linear))], true),
        ["twinkle"] = new(1.4f, default, (s, _) =>
        [
            Scale(new(0, 0), new(0.3f, s), new(0.6f, 0), new(1, 0)),
            Turn(new(0, -40), new(0.6f, 50, Ease.Linear)),
            Alpha(new(0, 0), new(0.25f, 1), new(0.6f, 0)),
        ], true),
    };

    /// <summary>One written in a file, checked.</summary>
    public sealed class Use
    {
        readonly Node node;
        readonly Preset preset;
        readonly float delay, length;

        public Use(Node node)
        {
            this.node = node;
            if (!all.TryGetValue(node.Name, out preset))
                throw node.Error($"there is no preset '{node.Name}'; there are {string.Join(", ", all.Keys)}");
            foreach (var (key, _) in node.Attributes)
                if (key is not ("path" or "delay" or "length" or "strength") && !(key == "by" && preset.By != default))
                    throw node.Error($"{node.Name}: there is no '{key}' to set");
            (delay, length) = (node.Float("delay"), node.Float("length", preset.Length));
            if (length <= 0)
                throw node.Wrong("length", "longer than nothing");
        }

        /// <summary>Goes on for ever.</summary>
        public bool Loops => preset.Loops;

        /// <summary>When it is over for the first time; a delay of what goes on for ever only shifts it.</summary>
        public float End => Loops ? length : delay + length;

        /// <summary>Its tracks. In a clip that loops, what goes on for ever fills it with whole rounds, so that no seam is seen.</summary>
        public IEnumerable<ClipTrack> Tracks(float clipLength, bool clipLoops)
        {
            var round = Loops && clipLoops ? clipLength / Math.Max(1, MathF.Round(clipLength / length)) : 0;
            foreach (var move in preset.Make(node.Float("strength", 1), node.Vector2("by", preset.By)))
            {
                var keys = Array.ConvertAll(move.Keys, k => (round > 0 ? k.At * round : delay + k.At * length, Value(move.Kind, k), k.Ease));
                yield return new ClipTrack(node.Text("path"), move.Kind, Timeline.Of(keys, round, delay));
            }
        }
    }

    static Vector4 Value(TrackKind kind, Key key) => kind switch
    {
        TrackKind.Turn => new Vector4(0, 0, key.X, 0),
        TrackKind.Move => new Vector4(key.X, key.Y, 0, 0),
        TrackKind.Scale => new Vector4(key.X, key.Y, 1, 1),
        _ => new Vector4(key.X),
    };

    static Move Scale(params Key[] keys) => new(TrackKind.Scale, keys);

    static Move Turn(params Key[] keys) => new(TrackKind.Turn, keys);

    static Move Alpha(params Key[] keys) => new(TrackKind.Alpha, keys);

    /// <summary>Along a way: 0 is the layout's place, 1 the whole way off.</summary>
    static Move Away(Vector2 by, params Key[] keys) => new(TrackKind.Move, [.. keys.Select(k => k with { X = k.X * by.X, Y = k.Y * by.Y })]);

    /// <summary>A small step for each number that is shown, while the whole slowly grows.</summary>
    static Key[] Ticks(float until, float by, int times) =>
        [.. Enumerable.Range(0, times + 1).Select(i => new Key(until * i / times, 1 + by * (i / (float)times + (i % 2 == 0 ? 0 : 0.8f))))];

    /// <summary>To and fro about a value, ever smaller, and back to it.</summary>
    static Key[] Swings(float about, float x, float y, int times) =>
    [
        new(0, about),
        .. Enumerable.Range(0, times - 1).Select(i =>
        {
            var left = (i % 2 == 0 ? 1 : -1) * (1 - i / (float)times) * (1 - i / (float)times);
            return new Key((i + 1f) / times, about + x * left, about + y * left);
        }),
        new(1, about),
    ];
}
