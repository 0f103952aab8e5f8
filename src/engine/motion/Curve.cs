using System.Numerics;

namespace Engine;

/// <summary>
/// An easing curve: the name of an ease (<c>OutBack</c>) or keys of its own
/// (<c>0: 0; 0.3: 1.2 OutQuad; 1: 1</c>, see <see cref="Timeline"/>). For a movement, 0 is its start and 1 its end.
/// </summary>
public sealed class Curve : ILayoutValue
{
    Ease ease;
    Timeline keys;

    public Curve() { }

    public Curve(Ease ease) => this.ease = ease;

    public Curve(Timeline keys) => this.keys = keys;

    public float At(float time)
    {
        if (keys == null)
            return ease.At(time);
        var near = 0;
        return keys.At(time, ref near).X;
    }

    public static implicit operator Curve(Ease ease) => new(ease);

    public void Read(string text, LayoutScope scope)
    {
        keys = null;
        if (text.Contains(':'))
            keys = Timeline.Parse(text, Timeline.Number, out var problem) ?? throw scope.Error($"{problem} in \"{text}\"");
        else if (!Enum.TryParse(text, true, out ease))
            throw scope.Error($"\"{text}\" is no ease; there are {string.Join(", ", Enum.GetNames<Ease>())}");
    }

    object ICopied.Copy(Func<object, object> twin) => new Curve(keys) { ease = ease };
}
