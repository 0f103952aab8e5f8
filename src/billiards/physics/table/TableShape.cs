#nullable enable
using System.Numerics;
using static Billiards.BoardUnitShape;

namespace Billiards;

public enum TableKind { EightBall, Snooker }

/// <param name="Mouth">The radius of the hole: a ball drops once its centre is over it.</param>
/// <param name="BeginAngle">The back wall's arc, in degrees from +x towards +z.</param>
public sealed record PocketShape(Vector2 Centre, float Mouth, float BeginAngle, float EndAngle, bool IsCorner);

/// <summary>The measures of a table. Points are (x, z): x runs along it from the baulk end, z across.</summary>
public sealed class TableShape
{
    public const float BallRadius = 0.0335f, ClothHeight = 0.024f;
    public const int LastRed = 10, Yellow = 11, Black = 16;

    /// <summary>Snooker's D lies about the middle of the baulk line, and is cut off at its back.</summary>
    public const float RadiusOfD = 0.29f, BackOfD = -1.29f;

    const float PocketKeepOut = 0.085f;
    const float PoolX = 1.038f, PoolZ = 0.519f, PoolNoseX = PoolX + 0.002f, PoolNoseZ = PoolZ + 0.002f;
    const float SnookerMiddle = -0.25f, SnookerBaulk = -1.022f;

    public static readonly TableShape EightBall = new()
    {
        Kind = TableKind.EightBall,
        Balls = 16,
        HalfSize = new(PoolX, PoolZ),
        CentreLine = 0,
        BaulkLine = -0.519f,
        CueBallHome = new(-0.519f, 0),
        LeastPlace = new(BallRadius - PoolX, BallRadius - PoolZ),
        MostPlace = new(PoolX - BallRadius, PoolZ - BallRadius),
        PositionStep = 5e-5f,
        Spots = [new(0.519f, 0)],
        Cushions =
        [
            CreateBoard("Board_Left", 0.885f, 53, 1.06f, 53, 1.06f, turn: 90, new(-PoolNoseX, 0)),
            CreateBoard("Board_Right", 0.885f, 53, 1.06f, 53, 1.06f, turn: -90, new(PoolNoseX, 0)),
            CreateBoard("Board_LeftBottom", 0.8792f, 45, 1.07f, 65, 1.06f, turn: 0, new(-0.5123f, -PoolNoseZ)),
            CreateBoard("Board_RightBottom", 0.8792f, 65, 1.06f, 45, 1.07f, turn: 0, new(0.5123f, -PoolNoseZ)),
            CreateBoard("Board_LeftTop", 0.8792f, 65, 1.06f, 45, 1.07f, turn: 180, new(-0.5123f, PoolNoseZ)),
            CreateBoard("Board_RightTop", 0.8792f, 45, 1.07f, 65, 1.06f, turn: 180, new(0.5123f, PoolNoseZ)),
        ],
        Pockets =
        [
            new(new(-1.047f, 0.526f), 0.065f, 54, 218, IsCorner: true),
            new(new(0, 0.568f), 0.0585f, -12.5f, 192.5f, IsCorner: false),
            new(new(1.047f, 0.526f), 0.065f, -38, 126, IsCorner: true),
            new(new(-1.047f, -0.526f), 0.065f, -218, -54, IsCorner: true),
            new(new(0, -0.568f), 0.0585f, -192.5f, 12.5f, IsCorner: false),
            new(new(1.047f, -0.526f), 0.065f, -126, 38, IsCorner: true),
        ],
    };

    /// <summary>Not symmetric about either axis.</summary>
    public static readonly TableShape Snooker = new()
    {
        Kind = TableKind.Snooker,
        Balls = 17,
        HalfSize = new(1.78f, 0.936f),
        CentreLine = SnookerMiddle,
        BaulkLine = SnookerBaulk,
        CueBallHome = new(BackOfD, SnookerMiddle),
        LeastPlace = new(-1.76f, -1.13f),
        MostPlace = new(1.77f, 0.67f),
        PositionStep = 6.666667e-5f,
        Spots =
        [
            new(SnookerBaulk, -0.545f), new(SnookerBaulk, 0.05f), new(SnookerBaulk, SnookerMiddle),
            new(0, SnookerMiddle), new(0.569f, SnookerMiddle), new(1.403f, SnookerMiddle),
        ],
        Cushions =
        [
            CreateBoard("Board_Left", 1.68f, 50, 1.06f, 45, 1.06f, turn: 90, new(-1.82f, -0.229f)),
            CreateBoard("Board_Right", 1.68f, 45, 1.06f, 50, 1.06f, turn: -90, new(1.835f, -0.229f)),
            CreateBoard("Board_LeftBottom", 1.6f, 45, 1.07f, 57, 1.06f, turn: 0, new(-0.9f, -1.19f)),
            CreateBoard("Board_RightBottom", 1.6f, 57, 1.06f, 45, 1.07f, turn: 0, new(0.91f, -1.19f)),
            CreateBoard("Board_LeftTop", 1.61f, 57, 1.06f, 45, 1.07f, turn: 180, new(-0.9f, 0.73f)),
            CreateBoard("Board_RightTop", 1.61f, 45, 1.07f, 57, 1.06f, turn: 180, new(0.91f, 0.73f)),
        ],
        Pockets =
        [
            new(new(-1.83f, 0.735f), 0.08f, 54, 218, IsCorner: true),
            new(new(0.006f, 0.775f), 0.075f, -12.5f, 192.5f, IsCorner: false),
            new(new(1.85f, 0.74f), 0.08f, -38, 126, IsCorner: true),
            new(new(-1.833f, -1.2f), 0.08f, -218, -54, IsCorner: true),
            new(new(0.006f, -1.237f), 0.075f, -192.5f, 12.5f, IsCorner: false),
            new(new(1.85f, -1.2f), 0.08f, -126, 38, IsCorner: true),
        ],
    };

    public required TableKind Kind { get; init; }

    /// <summary>The number of balls, with the cue ball, whose id is 0.</summary>
    public required int Balls { get; init; }

    public required Vector2 HalfSize { get; init; }

    /// <summary>z of the long centre line.</summary>
    public required float CentreLine { get; init; }

    /// <summary>x of the line that a break is played from behind.</summary>
    public required float BaulkLine { get; init; }

    /// <summary>The place to which a pocketed cue ball comes back.</summary>
    public required Vector2 CueBallHome { get; init; }

    /// <summary>With <see cref="MostPlace"/>, the corners of the area in which a ball's centre may be put down.</summary>
    public required Vector2 LeastPlace { get; init; }

    public required Vector2 MostPlace { get; init; }

    /// <summary>The unit of positions in messages.</summary>
    public required float PositionStep { get; init; }

    /// <summary>The rack's apex, or the colours' spots from yellow to black.</summary>
    public required IReadOnlyList<Vector2> Spots { get; init; }

    public required IReadOnlyList<BoardUnitShape> Cushions { get; init; }

    /// <summary>By pocket id.</summary>
    public required IReadOnlyList<PocketShape> Pockets { get; init; }

    public static TableShape Of(TableKind kind) => kind == TableKind.Snooker ? Snooker : EightBall;

    /// <summary>No ball in hand is put down right at a corner pocket.</summary>
    public bool IsClearOfCorners(Vector2 place) =>
        !Pockets.Any(pocket => pocket.IsCorner && Vector2.Distance(pocket.Centre, place) < PocketKeepOut);

    /// <summary>Whether a ball can lie there: on the bed, or in a pocket's mouth.</summary>
    public bool Holds(Vector2 place) => Vector2.Distance(Clamp(place, isRestricted: false), place) <= PocketKeepOut;

    /// <summary>The nearest point where a ball in hand may lie: anywhere, or else behind the baulk line or in the D.</summary>
    public Vector2 Clamp(Vector2 place, bool isRestricted)
    {
        if (!isRestricted)
            return Vector2.Clamp(place, LeastPlace, MostPlace);
        if (Kind == TableKind.EightBall)
            return Vector2.Clamp(place, LeastPlace, MostPlace with { X = BaulkLine });
        var x = Math.Clamp(place.X, BackOfD, BaulkLine);
        var halfWidth = MathF.Sqrt(RadiusOfD * RadiusOfD - (x - BaulkLine) * (x - BaulkLine));
        return new Vector2(x, Math.Clamp(place.Y, CentreLine - halfWidth, CentreLine + halfWidth));
    }
}
