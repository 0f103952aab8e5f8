namespace Showcase;

/// <summary>Lets the cast play the clip that the button is named after.</summary>
public sealed class ClipButton : Script
{
    protected override void OnCreate() => Object.Get<Button>().Click.Add(() => Object.GetAbove<Theatre>().Play(Object.Name));
}
