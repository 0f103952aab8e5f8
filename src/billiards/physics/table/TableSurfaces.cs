#nullable enable
using Billiards.Solver;

namespace Billiards;

/// <summary>The table's materials: code and not content, because a computer player loads no packs.</summary>
static class TableSurfaces
{
    public static readonly Surface Ball = new(Bounce: 0.95, Friction: 0.05);
    public static readonly Surface Cushion = new(Bounce: 0.85, Friction: 0.2);
    public static readonly Surface Pocket = new(Bounce: 0.1, Friction: 1);
    public static readonly Cloth Cloth =
        new(EB_LayerManage.LI_TABLE_BOTTOM, SlidingFriction: 0.2, RollingFriction: 0.012, SpinFriction: 20);
}
