using System.Numerics;

namespace Engine;

enum TrackKind { At, Move, Scale, Turn, Color, Alpha, Fill, Sprite, Active }

/// <summary>The keys of one property of one object in a clip.</summary>
sealed class ClipTrack(string path, TrackKind kind, Timeline keys, Sprite[] sprites = null)
{
    public string Path { get; } = path;
    public TrackKind Kind { get; } = kind;
    public Timeline Keys { get; } = keys;

    /// <summary>The sprites that the keys of a sprite track index.</summary>
    public Sprite[] Sprites { get; } = sprites;

    /// <summary>The property that it animates; tracks of one object and property are combined.</summary>
    public TrackKind Property => Kind == TrackKind.At ? TrackKind.Move : Kind;

    /// <summary>The value that leaves the rest pose unchanged.</summary>
    public static Vector4 Neutral(TrackKind property) =>
        property is TrackKind.Scale or TrackKind.Color or TrackKind.Alpha ? Vector4.One : Vector4.Zero;

    /// <summary>Combines this track's value with the others': factors multiply, offsets and angles add.</summary>
    public void Combine(ref Vector4 sum, Vector4 value)
    {
        switch (Kind)
        {
            case TrackKind.Scale or TrackKind.Color or TrackKind.Alpha:
                sum *= value;
                break;
            case TrackKind.At or TrackKind.Move or TrackKind.Turn:
                sum += value;
                break;
            default:
                sum = value;
                break;
        }
    }
}
