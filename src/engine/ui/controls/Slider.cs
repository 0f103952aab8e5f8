namespace Engine;

/// <summary>Sets a number by a handle, a bar, or both.</summary>
public sealed class Slider : Sliding
{
    float value;

    public float Min { get; set { field = value; Arrange(); } }
    public float Max { get; set { field = value; Arrange(); } } = 1;

    /// <summary>Stops at whole numbers only.</summary>
    public bool Whole { get; set; }

    /// <summary>An object that is stretched from the start of the track to the value.</summary>
    public SceneObject Bar { get; set { field = value; Arrange(); } }

    public float Value
    {
        get => Fit(value);
        set
        {
            // A layout may set the limits after the value, so the value is not clamped yet.
            if (Object.IsBeingBuilt)
            {
                this.value = value;
                Arrange();
                return;
            }
            var before = Value;
            var now = Fit(value);
            if (before == now)
                return;
            this.value = now;
            Arrange();
            Changed.Raise(now);
        }
    }

    /// <summary>Raised when the value has changed, also by code.</summary>
    public Handlers<float> Changed { get; set; } = new();

    protected override float Part
    {
        get => Max > Min ? (Value - Min) / (Max - Min) : 0;
        set => Value = Min + (Max - Min) * value;
    }

    protected override SceneObject Way => Handle == null && Bar != null ? Bar.Parent : base.Way;

    protected override void Arrange()
    {
        base.Arrange();
        if (Bar != null)
            Stretch(Bar, 0, Part, true);
    }

    float Fit(float wanted) => Math.Clamp(Whole ? MathF.Round(wanted) : wanted, Min, Math.Max(Min, Max));
}
