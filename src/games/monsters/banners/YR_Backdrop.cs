namespace PelmaRosk;

/// <summary>Darkens the screen behind a banner. While it hides the stage, the stage is not drawn: its last picture stays.</summary>
public class YR_Backdrop : Script
{
    const float Opaque = 0.99f;

    protected override void OnFrameEnd()
    {
        var fade = Object.Get<CanvasGroup>();
        ShowStage(fade != null && fade.Alpha < Opaque);
    }

    protected override void OnHide() => ShowStage(true);

    static void ShowStage(bool shown)
    {
        var camera = YR_GameController.GetInstance().GetMonsterCamera();
        if (camera != null)
            camera.Enabled = shown;
    }
}
