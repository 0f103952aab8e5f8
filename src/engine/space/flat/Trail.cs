using System.Numerics;

namespace Engine;

/// <summary>
/// What a moving object leaves behind for a moment: a streak that faces the viewer or, with a <see cref="Tip"/>,
/// the sheet that a blade sweeps. A clip shows it for one blow by keying active, and alpha to fade it.
/// </summary>
public sealed class Trail : Graphic
{
    readonly record struct Mark(Vector3 Root, Vector3 Tip, float Time);

    /// <summary>A fast swing moves far in one frame; curved steps between the marks keep it round.</summary>
    const int StepsBetweenMarks = 4;

    readonly List<Mark> marks = [];

    /// <summary>Seconds until a place has faded.</summary>
    public float Life { get; set; } = 0.25f;

    /// <summary>Of a streak at its head, in the object's units.</summary>
    public float Width { get; set; } = 0.2f;

    /// <summary>The far end of the blade that begins at the object's place, in the object's space.</summary>
    public Vector3 Tip { get; set; }

    /// <summary>Tints the oldest end.</summary>
    public Color EndColor { get; set; } = Color.White;

    /// <summary>Stretched along it, with the head at the right.</summary>
    public Sprite Sprite { get; set; }

    /// <summary>Forgets where it was: for an object that is put somewhere else.</summary>
    public void Clear() => marks.Clear();

    public override bool Contains(Vector2 local) => false;

    protected override void OnShow() => Clear();

    protected override void OnFrameEnd()
    {
        while (marks.Count > 1 && Time.Now - marks[1].Time > Life)
            marks.RemoveAt(0);
        if (marks.Count == 0 || Time.Now > marks[^1].Time)
            marks.Add(new Mark(Object.Position, Object.ToWorld(Tip), Time.Now));
    }

    protected internal override void Draw(Painter painter)
    {
        if (marks.Count < 2 || Color.A <= 0)
            return;
        var isBlade = Tip != Vector3.Zero;
        var width = Width * Directions.LargestScale(painter.Matrix);
        var ribbon = new Ribbon(painter, Sprite ?? (isBlade ? SoftTextures.Sweep : SoftTextures.Band));
        var steps = (marks.Count - 1) * StepsBetweenMarks;
        for (var step = 0; step <= steps; step++)
        {
            var mark = Between(step);
            var fresh = Math.Clamp(1 - (Time.Now - mark.Time) / Life, 0, 1);
            var color = Color * Color.Lerp(EndColor, Color.White, fresh).WithAlpha(fresh * (2 - fresh));
            if (isBlade)
                ribbon.Add(Vector3.Lerp(mark.Tip, mark.Root, MathF.Sqrt(fresh)), mark.Tip, fresh, color);
            else
                ribbon.AddFacing(mark.Root, DirectionAt(step, steps), width * fresh, fresh, color);
        }
    }

    Vector3 DirectionAt(int step, int steps) => Directions.Unit(Between(Math.Min(step + 1, steps)).Root - Between(Math.Max(step - 1, 0)).Root);

    Mark Between(int step)
    {
        var (index, part) = (step / StepsBetweenMarks, step % StepsBetweenMarks / (float)StepsBetweenMarks);
        var (before, from, to, after) = (At(index - 1), At(index), At(index + 1), At(index + 2));
        return new Mark(
            CatmullRom(before.Root, from.Root, to.Root, after.Root, part),
            CatmullRom(before.Tip, from.Tip, to.Tip, after.Tip, part),
            float.Lerp(from.Time, to.Time, part));
    }

    Mark At(int index) => marks[Math.Clamp(index, 0, marks.Count - 1)];

    static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
