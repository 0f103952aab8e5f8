#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>One sample of a ball's path.</summary>
/// <param name="iState">A <see cref="HitState"/>.</param>
public readonly record struct BallMoveInfo(float fTime, int iState, byte ucSoundVolume, Vector3 ptPos, Quaternion rotation)
{
    public bool IsHaveSoundState() => IsSoundState(iState);

    public static bool IsSoundState(int iTempState) => HitState.SoundOf(iTempState) != null;
}

/// <summary>What a ball touched in a step.</summary>
public static class HitState
{
    public const int None = 0, Cushion = 30, FirstPocket = 50, PocketWall = 70, PocketBottom = 71;

    /// <summary>The format has no volume for the state after this one, which is a contact with snooker's black.</summary>
    const int LastBallWithSound = 16;

    public static int OfBall(int id) => id + 1;

    public static SoundType? SoundOf(int state) => state switch
    {
        >= 1 and <= LastBallWithSound => SoundType.BALL_HIT_BALL,
        Cushion => SoundType.BALL_HIT_BOARD,
        PocketWall => SoundType.BALL_HIT_POCKET,
        PocketBottom => SoundType.BALL_HIT_POCKET_BOTTOM,
        _ => null,
    };
}
