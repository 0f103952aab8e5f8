namespace Showcase;

/// <summary>The gaps between letters, for one line and for several, at each side.</summary>
public sealed class Letters : Script
{
    static readonly Align[] sides = [Align.Left, Align.Center, Align.Right];

    public List<UITextSpacing> Texts;
    public List<Toggle> Sides;
    public Text Width;

    protected override void OnCreate() => Sides[1].IsOn = true;

    void Spread(float by)
    {
        Width.Text = $"{by:+0;-0;0}";
        foreach (var spacing in Texts)
        {
            spacing.Spacing = by;
            Refresh(spacing);
        }
    }

    void Choose()
    {
        var side = sides[Math.Max(0, Sides.FindIndex(toggle => toggle.IsOn))];
        Texts.ForEach(spacing => spacing.Object.Get<Text>().Align = side);
    }

    /// <summary>Letters are placed when the text changes.</summary>
    static void Refresh(UITextSpacing spacing)
    {
        var text = spacing.Object.Get<Text>();
        var all = text.Text;
        text.Text = "";
        text.Text = all;
    }
}
