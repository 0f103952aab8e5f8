using Engine;
using Engine.Desktop;

namespace Packer;

/// <summary>A lock on the engine's process-wide scene and screen, which it empties and sets to the best quality.</summary>
sealed class Studio : IDisposable
{
    static readonly Lock turn = new();

    readonly int width, height, level;

    public Studio(int wantedWidth, int wantedHeight)
    {
        turn.Enter();
        (width, height, level) = (Screen.Width, Screen.Height, RenderQuality.Level);
        Native.Install();
        Loop.End();
        Screen.SetSize(wantedWidth, wantedHeight);
        RenderQuality.Level = RenderQuality.Best;
    }

    public void Dispose()
    {
        Loop.End();
        Screen.SetSize(width, height);
        RenderQuality.Level = level;
        turn.Exit();
    }
}
