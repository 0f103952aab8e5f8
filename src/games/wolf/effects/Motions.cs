namespace Wolf;

/// <summary>Movements that several of the game's panels make.</summary>
static class Motions
{
    static readonly Vector3 quakeStrength = new(8, 8, 0);

    /// <summary>Shows the skeleton, plays one animation and then loops another.</summary>
    public static void ShowThenLoop(this Skeleton skeleton, [ContentName("animation")] string first, [ContentName("animation")] string loop)
    {
        skeleton.Object.Active = true;
        skeleton.Set(first);
        skeleton.Queue(loop, true);
    }

    public static void Quake(this SceneObject shaken, float seconds) => Tween.Shake(shaken, seconds, quakeStrength, randomness: 0, snapping: true);
}
