using System.Numerics;

namespace Engine;

/// <summary>
/// What a moving object leaves behind for a moment: a streak that faces the viewer or, with a <see cref="Tip"/>,
/// the sheet that a blade sweeps. A clip shows it for one blow by keying active, and alpha to fade it.
/// </summary>
public sealed class Trail : Graphic
{
    readonly record struct Sample(Vector3 Root, Vector3 Tip, float Time);

    /// <summary>A fast swing moves far in one frame; spline steps between the samples keep it round.</summary>
    const int StepsBetweenSamples = 4;

    readonly List<Sample> samples = [];

    /// <summary>Seconds until a point of the trail has faded.</summary>
    public float Life { get; set; } = 0.25f;

    /// <summary>The width of a streak at its head, in the object's units.</summary>
    public float Width { get; set; } = 0.2f;

    /// <summary>The far end of the blade that begins at the object's place, in the object's space.</summary>
    public Vector3 Tip { get; set; }

    /// <summary>The tint of the oldest end.</summary>
    public Color EndColor { get; set; } = Color.White;

    /// <summary>A sprite that is stretched along the trail, with the head at its right.</summary>
    public Sprite Sprite { get; set; }

    /// <summary>Call this when the object jumps to another position.</summary>
    public void Clear() => samples.Clear();

    public override bool Contains(Vector2 local) => false;

    protected override void OnShow() => Clear();

    protected override void OnFrameEnd()
    {
        while (samples.Count > 1 && Time.Now - samples[1].Time > Life)
            samples.RemoveAt(0);
        if (samples.Count == 0 || Time.Now > samples[^1].Time)
            samples.Add(new Sample(Object.Position, Object.ToWorld(Tip), Time.Now));
    }

    protected internal override void Draw(Painter painter)
    {
        if (samples.Count < 2 || Color.A <= 0)
            return;
        var isBlade = Tip != Vector3.Zero;
        var width = Width * Directions.LargestScale(painter.Matrix);
        var ribbon = new Ribbon(painter, Sprite ?? (isBlade ? SoftTextures.Sweep : SoftTextures.Band));
        var steps = (samples.Count - 1) * StepsBetweenSamples;
        for (var step = 0; step <= steps; step++)
        {
            var sample = Between(step);
            var fresh = Math.Clamp(1 - (Time.Now - sample.Time) / Life, 0, 1);
            var color = Color * Color.Lerp(EndColor, Color.White, fresh).WithAlpha(fresh * (2 - fresh));
            if (isBlade)
                ribbon.Add(Vector3.Lerp(sample.Tip, sample.Root, MathF.Sqrt(fresh)), sample.Tip, fresh, color);
            else
                ribbon.AddFacing(sample.Root, DirectionAt(step, steps), width * fresh, fresh, color);
        }
    }

    Vector3 DirectionAt(int step, int steps) =>
        Directions.Unit(Between(Math.Min(step + 1, steps)).Root - Between(Math.Max(step - 1, 0)).Root);

    Sample Between(int step)
    {
        var index = step / StepsBetweenSamples;
        var part = step % StepsBetweenSamples / (float)StepsBetweenSamples;
        var before = At(index - 1);
        var from = At(index);
        var to = At(index + 1);
        var after = At(index + 2);
        return new Sample(
            Spline.CatmullRom(before.Root, from.Root, to.Root, after.Root, part),
            Spline.CatmullRom(before.Tip, from.Tip, to.Tip, after.Tip, part),
            float.Lerp(from.Time, to.Time, part));
    }

    Sample At(int index) => samples[Math.Clamp(index, 0, samples.Count - 1)];
}
