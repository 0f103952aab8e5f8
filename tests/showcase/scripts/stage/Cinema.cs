namespace Showcase;

/// <summary>Shows a video as the games do: through a render target of the screen's size.</summary>
public sealed class Cinema : Script
{
    public Text Counter;

    VideoPlayer player;

    protected override void OnShow()
    {
        player = Object.Get<VideoPlayer>();
        Object.Get<RawImage>().Texture = player.Target = new RenderTarget(Screen.Width, Screen.Height);
    }

    protected override void OnFrameEnd() =>
        Counter.Text = !player.IsPrepared ? "" : player.IsPlaying ? $"picture {player.Frame + 1} of {player.FrameCount}" : "The end";
}
