/*
 * Numbers the physics layers and lists which layers each kind of ball collides with;
 * InitCollisionMatrix hands those pairs to the world one by one. PocketListener puts its catching
 * sphere on layer 10, its front wall on 18 and its other parts on 16. Moving a ball to another
 * layer therefore changes which pocket parts it meets.
 */
#nullable enable
using Billiards.Solver;

namespace Billiards;

/// <summary>The physics layers of both tables, and which of them collide.</summary>
public static class EB_LayerManage
{
    public const int LI_TABLE_BOTTOM = 8, LI_TABLE_BOARD = 9, LI_TABLE_POCKET = 10, LI_COMM_BALL = 11, LI_WHITE_BALL = 12;
    public const int LI_NO_VISIBLE = 13, LI_CEILING = 14;
    public const int LI_IN_POCKET_BALL = 15, LI_POCKET_HAS_BALL_IN = 16, LI_IN_POCKET_BALL_2 = 17, LI_POCKET_HAS_BALL_IN_2 = 18;

    /// <summary>What ends an aim line.</summary>
    public const int AimMask = 1 << LI_TABLE_BOARD | 1 << LI_TABLE_POCKET | 1 << LI_COMM_BALL;

    /// <summary>
    /// A ball on LI_IN_POCKET_BALL passes the pocket's front wall, which is on
    /// LI_POCKET_HAS_BALL_IN_2; on LI_IN_POCKET_BALL_2 it is held by that wall too.
    /// </summary>
    static readonly (int Layer, int[] CollidesWith)[] matrix =
    [
        (LI_COMM_BALL, [LI_TABLE_BOTTOM, LI_TABLE_BOARD, LI_TABLE_POCKET, LI_COMM_BALL, LI_CEILING]),
        (LI_WHITE_BALL, [LI_TABLE_BOTTOM, LI_TABLE_BOARD, LI_TABLE_POCKET, LI_COMM_BALL, LI_CEILING]),
        (LI_IN_POCKET_BALL, [LI_TABLE_BOARD, LI_POCKET_HAS_BALL_IN]),
        (LI_IN_POCKET_BALL_2, [LI_POCKET_HAS_BALL_IN, LI_POCKET_HAS_BALL_IN_2]),
    ];

    internal static void InitCollisionMatrix(SphereWorld world)
    {
        foreach (var (layer, others) in matrix)
            foreach (var other in others)
                world.EnableCollision(layer, other);
    }
}
