/// <summary>Plays the starting animation of the skeleton on its object anew at each showing.</summary>
public sealed class SkeletonUIReActive : Script
{
    Skeleton skeletonUI;

    protected override void OnCreate()
    {
        skeletonUI = Object.Get<Skeleton>();
        Reset();
    }

    protected override void OnShow()
    {
        if (skeletonUI != null && skeletonUI.StartAnimation != "")
            skeletonUI.Set(skeletonUI.StartAnimation, skeletonUI.StartLoops);
    }

    protected override void OnHide() => Reset();

    void Reset()
    {
        if (skeletonUI == null)
            return;
        skeletonUI.ClearTracks();
        skeletonUI.ToSetup();
    }
}
