using System.Numerics;

namespace Engine;

enum TrackKind { At, Move, Scale, Turn, Color, Alpha, Fill, Sprite, Active }

/// <summary>The course of one thing of one part of a clip.</summary>
sealed class ClipTrack(string path, TrackKind kind, Timeline keys, Sprite[] sprites = null)
{
    public string Path { get; } = path;
    public TrackKind Kind { get; } = kind;
    public Timeline Keys { get; } = keys;

    /// <summary>What the keys of a sprite track count.</summary>
    public Sprite[] Sprites { get; } = sprites;

    /// <summary>Tracks of one part that move the same thing work together.</summary>
    public TrackKind Moves => Kind == TrackKind.At ? TrackKind.Move : Kind;

    /// <summary>What changes nothing.</summary>
    public static Vector4 Neutral(TrackKind moves) =>
        moves is TrackKind.Scale or TrackKind.Color or TrackKind.Alpha ? Vector4.One : Vector4.Zero;

    /// <summary>Adds this track's part to that of the others: factors multiply, ways and angles add.</summary>
    public void Join(ref Vector4 sum, Vector4 value)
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
