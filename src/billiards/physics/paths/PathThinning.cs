#nullable enable
namespace Billiards;

/// <summary>Makes a path small enough to send.</summary>
public static class PathThinning
{
    public const float UsualInterval = 66 * PhysicsManager.MIN_STEP_TIME;

    /// <summary>Keeps both ends, the last sample before each change of state, and one in every interval.</summary>
    public static void Thin(List<BallMoveInfo> path, List<BallMoveInfo> kept, float interval)
    {
        kept.Clear();
        if (path.Count == 0)
            return;
        var last = 0;
        Keep(0);
        for (var i = 2; i < path.Count; i++)
        {
            if (path[i].iState != path[last + 1].iState)
                Keep(i - 1);
            else if (path[i].fTime - path[last].fTime >= interval)
                Keep(i);
        }
        if (last < path.Count - 1)
            Keep(path.Count - 1);

        void Keep(int index)
        {
            kept.Add(path[index]);
            last = index;
        }
    }
}
