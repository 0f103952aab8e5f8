using System.Numerics;

namespace Engine;

/// <summary>
/// A keyframe track with up to four numbers a key, as all animation players read it. Written as
/// <c>0: 1; 0.2: 1.15 OutBack; 0.4: 1</c>, that is seconds, value, and how it gets there from the key before
/// (InOutSine by default). Before the first key and after the last their values hold.
/// </summary>
public sealed class Timeline
{
    readonly float[] times;
    readonly Vector4[] values;
    readonly Ease[] eases;

    Timeline(float[] times, Vector4[] values, Ease[] eases)
    {
        this.times = times;
        this.values = values;
        this.eases = eases;
    }

    /// <summary>The time of the last key.</summary>
    public float Length => times[^1];

    /// <summary>The period in seconds with which it loops; 0 plays it once.</summary>
    public float Round { get; init; }

    /// <summary>The time offset of its loop, in seconds.</summary>
    public float Phase { get; init; }

    /// <summary>The value at a time. <paramref name="near"/> caches the key where the search begins; keep it from call to call.</summary>
    public Vector4 At(float time, ref int near)
    {
        if (Round > 0)
            time = (time - Phase) - MathF.Floor((time - Phase) / Round) * Round;
        var last = times.Length - 1;
        if (time >= times[last])
            return values[last];
        if (time <= times[0])
            return values[0];
        if (near >= last || times[near] > time)
            near = 0;
        while (times[near + 1] <= time)
            near++;
        var part = (time - times[near]) / (times[near + 1] - times[near]);
        return Vector4.Lerp(values[near], values[near + 1], eases[near + 1].At(part));
    }

    /// <summary>
    /// Returns the same keys with their times scaled and then delayed. With a period above 0 they loop, and the delay is their phase.
    /// </summary>
    internal Timeline Retimed(float stretch, float delay, float round)
    {
        var newRound = Round > 0 ? Round * stretch : round;
        var loops = newRound > 0;
        var keyDelay = loops ? 0 : delay;
        var newTimes = Array.ConvertAll(times, time => time * stretch + keyDelay);
        return new(newTimes, values, eases) { Round = newRound, Phase = Phase * stretch + (loops ? delay : 0) };
    }

    /// <summary>Returns the same keys with their distance from a neutral value multiplied.</summary>
    internal Timeline Amplified(Vector4 from, float by) =>
        new(times, Array.ConvertAll(values, value => from + (value - from) * by), eases) { Round = Round, Phase = Phase };

    /// <summary>Builds keys in code; the times must rise.</summary>
    public static Timeline Of(IReadOnlyList<(float Time, Vector4 Value, Ease Ease)> keys, float round = 0, float phase = 0) =>
        new([.. keys.Select(key => key.Time)], [.. keys.Select(key => key.Value)], [.. keys.Select(key => key.Ease)])
        {
            Round = round,
            Phase = phase,
        };

    /// <summary>
    /// Reads the written form; null and the problem when it is wrong.
    /// <paramref name="value"/> turns a key's words between time and ease into numbers.
    /// </summary>
    public static Timeline Parse(string text, Func<string[], Vector4?> value, out string problem, Ease defaultEase = Ease.InOutSine)
    {
        var keys = new List<(float Time, Vector4 Value, Ease Ease)>();
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var colon = part.IndexOf(':');
            // A single value without a time holds from the start.
            var time = 0f;
            if (colon >= 0 && !Numbers.TryParse(part.AsSpan(0, colon), out time))
                return Fail($"'{part[..colon]}' is no time", out problem);
            if (keys.Count > 0 && time <= keys[^1].Time)
                return Fail($"time {time} does not come after the key before", out problem);
            var words = part[(colon + 1)..].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            var ease = defaultEase;
            if (words.Length > 1 && char.IsLetter(words[^1][0]))
            {
                if (!Enum.TryParse(words[^1], true, out ease))
                    return Fail($"'{words[^1]}' is no ease", out problem);
                words = words[..^1];
            }
            if (value(words) is not { } numbers)
                return Fail($"'{part}' has no fitting value", out problem);
            keys.Add((time, numbers, ease));
        }
        problem = null;
        return keys.Count > 0 ? Of(keys) : Fail("there is no key", out problem);
    }

    /// <summary>Parses an attribute; throws a <see cref="ContentException"/> when it is invalid.</summary>
    internal static Timeline Read(Node node, string attribute, Func<string[], Vector4?> value, Ease defaultEase = Ease.InOutSine) =>
        Parse(node[attribute], value, out var problem, defaultEase) ?? throw node.Error($"{attribute}=\"{node[attribute]}\": {problem}");

    static Timeline Fail(string message, out string problem)
    {
        problem = message;
        return null;
    }

    /// <summary>Reads a single number.</summary>
    public static Vector4? Number(string[] words) => Read(words) is [var one] ? new Vector4(one) : null;

    /// <summary>Reads one factor for all axes, or one for each; z is 1 when only two are given.</summary>
    public static Vector4? Factors(string[] words) => Read(words) switch
    {
        [var all] => new Vector4(all),
        [var x, var y] => new Vector4(x, y, 1, 1),
        [var x, var y, var z] => new Vector4(x, y, z, 1),
        _ => null,
    };

    /// <summary>Reads two or three coordinates; w is 1 when z was given.</summary>
    public static Vector4? Point(string[] words) => Read(words) switch
    {
        [var x, var y] => new Vector4(x, y, 0, 0),
        [var x, var y, var z] => new Vector4(x, y, z, 1),
        _ => null,
    };

    /// <summary>Reads degrees: one angle in the plane of the screen, or three about x, y and z.</summary>
    public static Vector4? Degrees(string[] words) => Read(words) switch
    {
        [var z] => new Vector4(0, 0, z, 0),
        [var x, var y, var z] => new Vector4(x, y, z, 0),
        _ => null,
    };

    public static Vector4? Color(string[] words) =>
        words.Length == 1 && Engine.Color.TryParse(words[0], out var color) ? (Vector4)color : null;

    /// <summary>Reads true as 1 and false as 0.</summary>
    public static Vector4? Switch(string[] words) => words is [var one] && bool.TryParse(one, out var on) ? new Vector4(on ? 1 : 0) : null;

    static float[] Read(string[] words)
    {
        var numbers = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!Numbers.TryParse(words[i], out numbers[i]))
                return [];
        return numbers;
    }
}
