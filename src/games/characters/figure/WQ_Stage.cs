namespace Characters;

/// <summary>A character's figure acts here in place of the still picture, which stays for one whose figure is not loaded.</summary>
public class WQ_Stage : Script
{
    public RawImage Picture;

    Skeleton figure;

    /// <summary>Shows a copy of the character's figure. The loaded figure itself belongs to the character panel.</summary>
    public void SetModel(int iModelId)
    {
        if (figure != null)
            figure.Object.Destroy();
        var loaded = WQ_ModelRes.GetModel(iModelId);
        figure = loaded == null ? null : loaded.GetBelow<Skeleton>(true).Object.Copy(Object).Get<Skeleton>();
        Picture.Object.Active = figure == null;
    }

    /// <summary>Plays the animations from the moment when the stage is shown.</summary>
    public void Play([ContentName("animation")] string first, [ContentName("animation")] string loop)
    {
        if (figure != null)
            figure.PlayThenLoop(first, loop);
    }
}
