namespace Sample;

/// <summary>The buttons of the test scripts, in a column at the right edge of the screen.</summary>
static class TestButtons
{
    const float Width = 100, Height = 50;

    /// <summary>Shows a button; must be called every frame. True once after a click.</summary>
    public static bool At(float y, string text) => Overlay.Button(Screen.Width - Width, y, Width, Height, text);
}
