namespace Engine;

/// <summary>Shows and moves the visible part of something longer.</summary>
public sealed class ScrollBar : Sliding
{
    const float SmallestHandle = 0.08f;

    /// <summary>The position of the visible part, 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Arrange();
            if (!Object.IsBeingBuilt && !isSilent)
                Changed.Raise(value);
        }
    }

    /// <summary>The fraction of the whole that is visible.</summary>
    public float Length { get; set { field = Math.Clamp(value, 0, 1); Arrange(); } } = 0.3f;

    /// <summary>Raised when the value has changed, also by code.</summary>
    public Handlers<float> Changed { get; set; } = new();

    bool isSilent;

    protected override float Part { get => Value; set => Value = value; }
    protected override float HandlePart => Math.Max(SmallestHandle, Length);

    /// <summary>Shows a scroll view's position without raising <see cref="Changed"/>.</summary>
    internal void SetSilently(float value, float length)
    {
        isSilent = true;
        Value = value;
        Length = length;
        isSilent = false;
    }
}
