namespace GameLogic.Corvessa;

/// <summary>The warning that the shark is near. The banner goes after a while; the dimming stays until the effect is removed.</summary>
public class VZ_JPComing : Script
{
    const float BannerSeconds = 3;

    Image imageMask;
    SceneObject objJPComing;
    Action callBack;

    protected override void OnCreate()
    {
        imageMask = TransformUtil.getComponent<Image>(this, "JG BG/effect/mask");
        objJPComing = TransformUtil.getChildObj(this, "JG BG/JP Coming");
    }

    public void SetCallBack(Action call) => callBack = call;

    public void Play()
    {
        imageMask.Object.Size = Object.Parent.Size;
        objJPComing.Active = true;
        Cancel(Stop);
        Later(BannerSeconds, Stop);
    }

    public void Stop()
    {
        objJPComing.Active = false;
        callBack?.Invoke();
    }
}
