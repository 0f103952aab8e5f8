namespace Engine;

/// <summary>Interpolates a number and passes each value to a callback.</summary>
sealed class NumberTween(SceneObject owner, float from, float to, float time, Action<float> each) : Tween(owner, time)
{
    private protected override float Distance => Math.Abs(to - from);

    private protected override void Begin() { }

    private protected override void Show(float part) => each(part == 1 ? to : from + (to - from) * part);
}

/// <summary>Interpolates money and other whole numbers that are too large for a float.</summary>
sealed class WholeNumberTween(SceneObject owner, long from, long to, float time, Action<long> each) : Tween(owner, time)
{
    private protected override float Distance => Math.Abs((float)to - from);

    private protected override void Begin() { }

    private protected override void Show(float part) => each(part == 1 ? to : from + (long)Math.Round(((double)to - from) * part));
}
