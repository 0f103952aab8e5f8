namespace PelmaRosk;

static class Masks
{
    const float FadeSeconds = 0.2f;

    /// <summary>Fades a dimming picture in to that alpha, or out from it. One that has faded out is hidden.</summary>
    public static void FadeImage(Image mask, bool show, float alpha)
    {
        if (!show && !mask.Object.Active)
            return;
        Tween.Stop(mask.Object);
        mask.Object.Active = true;
        mask.Color = mask.Color with { A = show ? 0 : alpha };
        Tween.Alpha(mask, show ? alpha : 0, FadeSeconds).With(Ease.Linear).OnEnd(() => mask.Object.Active = show);
    }
}
