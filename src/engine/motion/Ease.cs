namespace Engine;

/// <summary>
/// How a value goes from one to the next: In starts softly, Out lands softly, InOut does both.
/// Back overshoots, Elastic swings, Bounce drops, Step waits and jumps at the end.
/// </summary>
public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InSine, OutSine, InOutSine,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
    Step,
}

public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>Progress 0 to 1 as the ease shapes it; 0 and 1 stay what they are.</summary>
    public static float At(this Ease ease, float t)
    {
        if (t <= 0)
            return 0;
        if (t >= 1)
            return 1;
        if (ease == Ease.Linear)
            return t;
        if (ease == Ease.Step)
            return 0;
        // After Linear the enumeration has In, Out and InOut for each family; all three derive from the In curve.
        var variant = (ease - Ease.InQuad) % 3;
        var family = ease - variant;
        return variant switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    static float In(Ease family, float t) => family switch
    {
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        // Shifted by its own start, so that it begins at exactly 0.
        Ease.InExpo => (MathF.Pow(2, 10 * t) - 1) / 1023,
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t * 10 - 10.75f) * (2 * MathF.PI / 3)),
        _ => 1 - OutBounce(1 - t),
    };

    /// <summary>The OutBounce curve: a fall to 1 and three ever lower bounces, each a parabola.</summary>
    static float OutBounce(float t)
    {
        const float gravity = 7.5625f, fallTimes = 2.75f;
        var (peakAt, peak) = t switch
        {
            < 1 / fallTimes => (0, 0),
            < 2 / fallTimes => (1.5f / fallTimes, 0.75f),
            < 2.5f / fallTimes => (2.25f / fallTimes, 0.9375f),
            _ => (2.625f / fallTimes, 0.984375f),
        };
        t -= peakAt;
        return gravity * t * t + peak;
    }
}
