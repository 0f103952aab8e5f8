namespace Thunder;

/// <summary>The objects of the seasonal pack. Each is optional: where one is missing, the usual look stays.</summary>
static class Seasonal
{
    /// <summary>Shows the object below the parent. False, and a line in the log, when the pack lacks it.</summary>
    public static bool TryPlace([ContentName("asset")] string name, SceneObject parent, out SceneObject placed, string logName = null)
    {
        placed = SlotAssets.Has(name) ? SlotAssets.Find(name) : null;
        if (placed == null)
        {
            Log.Info($"{logName ?? name} is null");
            return false;
        }
        TransformUtil.setChildParent(parent, placed, false);
        return true;
    }

    /// <summary>The seasonal figure goes on with what the usual one was doing, from the same moment.</summary>
    public static void TakeOver(Skeleton from, Skeleton to, string restingAnimation)
    {
        var animation = from.Animation == "" ? restingAnimation : from.Animation;
        if (from.Data.Loops(animation))
            to.Set(animation, true);
        else
            to.PlayThenLoop(animation, restingAnimation, 0);
        if (from.Current is { } before)
            to.Current.Time = before.Time;
    }
}
