using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

// The effects of the fishing bonus.
public partial class VZ_EffectPanel
{
    const float DiveHalf = 1, FishingCompleteAfter = 1, FurthestFishValue = 200, ReelAboveBottom = 160;

    /// <summary>The place of the money on the top bar, relative to the bar.</summary>
    static readonly Vector3 moneyPlace = new(-166, 597, 0);

    VZ_JPComing pJPComing;
    VZ_Fishing pFishing;

    public void PlayEffectWaterLoading([ContentName("asset")] string name)
    {
        var effect = Take(name);
        effect.CallLater(DiveHalf, () => RemoveEffectWaterLoading(effect));
    }

    static void RemoveEffectWaterLoading(SceneObject effect)
    {
        Post(VZ_GameDefine.FISHHOOKMOVEDOWN);
        effect.CallLater(DiveHalf, () => ReturnToPool(effect));
    }

    public void PlayEffectJPComing([ContentName("asset")] string name)
    {
        pJPComing = Take<VZ_JPComing>(name);
        pJPComing.SetCallBack(() => Post(VZ_GameDefine.TAKINGBACK));
        pJPComing.Play();
    }

    public void RemoveEffectJPComing() => Remove(ref pJPComing);

    public void PlayEffectFishing([ContentName("asset")] string name)
    {
        pFishing = Take<VZ_Fishing>(name);
        pFishing.Object.LocalPosition = new Vector3(0, Object.RectMin.Y + ReelAboveBottom, 0);
    }

    public void RemoveEffectFishing() => Remove(ref pFishing);

    /// <param name="position">Of the fish, in the world.</param>
    public void PlayEffectFishValue([ContentName("asset")] string name, int type, Vector3 position)
    {
        var controller = VZ_GameController.GetInstance();
        var onScreen = controller.GetSeabedCamera().ToScreen(position).AsVector2();
        if (!controller.GetUICamera().ToLocal(Object.Parent, onScreen, out var at))
            return;
        var label = Take<VZ_FishValue>(name);
        label.Object.LocalPosition = new Vector3(Math.Clamp(at.X, -FurthestFishValue, FurthestFishValue), at.Y, 0);
        label.SetCallBack(() => ReturnToPool(label.Object));
        label.Play(type);
    }

    public void PlayEffectFash([ContentName("asset")] string name, Vector3 offset)
    {
        var win = Take<VZ_FishingWin>(name);
        win.SetCallBack(() => RemoveEffectFash(win.Object));
        win.Play(moneyPlace + offset);
    }

    public void PlayEffectBigWin([ContentName("asset")] string name)
    {
        var win = Take<VZ_BigWin>(name);
        win.SetCallBack(() => RemoveEffectFash(win.Object));
        win.Play();
    }

    static void RemoveEffectFash(SceneObject effect)
    {
        Post(VZ_GameDefine.FISHINGRESULT);
        ReturnToPool(effect);
        effect.CallLater(FishingCompleteAfter, () => Post(VZ_GameDefine.FISHINGCOMPLETE));
    }
}
