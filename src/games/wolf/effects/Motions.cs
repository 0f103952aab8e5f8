namespace Wolf;

/// <summary>Movements that several of the game's panels make.</summary>
static class Motions
{
    static readonly Vector3 quakeStrength = new(8, 8, 0);

    public static void Quake(this SceneObject shaken, float seconds) =>
        Tween.Shake(shaken, seconds, quakeStrength, randomness: 0, snapping: true);
}
