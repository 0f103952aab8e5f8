#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>How the drag grows as a ball slows down.</summary>
public enum DragChangeTypeDef { NONE, LINEAR, SQUARE, EXPONENTIAL_OF_2 }

public enum StateOfOneShootSimulate { OSS_BEFOR_FIRST_HIT, OSS_FIRST_HITING, OSS_AFTER_FIRST_HIT }

public enum SoundType { BALL_HIT_BALL, BALL_HIT_BOARD, BALL_HIT_POCKET, BALL_HIT_POCKET_BOTTOM }

/// <summary>The cue's hit: where it meets the ball, and the momentum that it gives.</summary>
public record struct Impulse(Vector3 point, Vector3 impulse);

/// <summary>What the cue ball will meet first.</summary>
public struct AimHitInfo()
{
    /// <summary>Values of <see cref="iAimHitType"/>. A pocket counts as nothing.</summary>
    public const int Nothing = 0, Ball = 1, Cushion = 2;

    public int iAimHitType, iBallID;

    /// <summary>The cue ball's centre at the contact; also set for a pocket.</summary>
    public Vector3 ptAimHitCenter;

    /// <summary>The directions in which the cue ball and the object ball go on.</summary>
    public Vector3 v3AimWhiteBallRefectDir, v3HitBallDir;

    public string strHitObjName = "";

    public void Reset() => this = new AimHitInfo();
}

/// <summary>A shot as a player sets it up.</summary>
/// <param name="Direction">(x, z), of length 1.</param>
/// <param name="Power">0 to 1.</param>
/// <param name="Spin">How far from the centre the cue hits, in radii.</param>
/// <param name="SpinAngle">Degrees: 0 right, 90 top, 180 left, 270 bottom.</param>
public readonly record struct Stroke(Vector2 Direction, float Power, float Spin = 0, float SpinAngle = 0);

/// <summary>What the rules need to know of a shot. The masks have one bit for each ball id.</summary>
/// <param name="FirstHit">0 when the cue ball touched no ball.</param>
/// <param name="HitBoard">The balls that met a cushion after the first hit.</param>
public readonly record struct ShotOutcome(int FirstHit, uint Pocketed, uint HitBoard);
