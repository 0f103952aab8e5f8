namespace Sample;

/// <summary>The test scripts' buttons stand in one column at the screen's right edge.</summary>
static class TestButtons
{
    const float Width = 100, Height = 50;

    /// <summary>Call it every frame; true once after a click.</summary>
    public static bool At(float y, string text) => Overlay.Button(Screen.Width - Width, y, Width, Height, text);
}
