namespace PelmaRosk;

/// <summary>Shakes its object about the local origin, once, with noise that fades.</summary>
public class CamShakedController : Script
{
    public float seed;

    /// <summary>The strength, from 1 down to 0.</summary>
    public float trauma = 1;

    /// <summary>The largest distance, the largest turn in degrees, and the speed of the noise.</summary>
    public float shakedScale = 0.1f, shakedAngular = 0.5f;
    public float frequency = 10;

    /// <summary>Strength lost in a second.</summary>
    public float runningTime = 1;

    /// <summary>Sets the object's place and turn from the noise at this moment.</summary>
    public static void Displace(SceneObject shaken, float seed, float frequency, float distance, float degrees)
    {
        shaken.LocalPosition = distance * new Vector3(Noise(0), Noise(1), Noise(2));
        shaken.LocalAngles = degrees * new Vector3(Noise(3), Noise(4), Noise(5));

        float Noise(int row) => 2 * Perlin.At(seed + row, Time.Now * frequency) - 1;
    }

    protected override void OnFrame()
    {
        // A finished shake must not move the object, since other shakes may.
        if (trauma <= 0)
            return;
        trauma = Math.Clamp(trauma - runningTime * Time.Delta, 0, 1);
        Displace(Object, seed, frequency, shakedScale * trauma, shakedAngular * trauma);
    }
}

/// <summary>A shake that starts at full strength each time it is switched on.</summary>
public class YR_CamShakedController : CamShakedController
{
    protected override void OnShow() => trauma = 1;
    protected override void OnHide() => Displace(Object, seed, frequency, 0, 0);
}
