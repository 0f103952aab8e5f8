using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_GameDefine;

namespace GameLogic.Corvessa;

// The effects that cover the screen while the place changes behind them.
public partial class VZ_EffectPanel
{
    const float HomeCutHalf = 1, CloudsCloseSeconds = 0.816f, CloudsOpenSeconds = 1.4f, CloudsSoundAfter = 0.587f;

    VZ_BoomCut pBoomCut;
    VZ_CloundLoading pCloundLoading;

    public void PlayEffectHomeCut([ContentName("asset")] string name, int iEvent)
    {
        var effect = Take(name);
        effect.CallLater(HomeCutHalf, () => EventEffectHomeCut(effect, iEvent));
    }

    static void EventEffectHomeCut(SceneObject effect, int iEvent)
    {
        Post(HOMECUTEVENT, iEvent);
        effect.CallLater(HomeCutHalf, () => RemoveEffectHomeCut(effect, iEvent));
    }

    static void RemoveEffectHomeCut(SceneObject effect, int iEvent)
    {
        Post(HOMECUTCOMPLETE, iEvent);
        ReturnToPool(effect);
        if (iEvent is CutToSlot or CutAfterSteal or CutAfterAttack)
            Post(S_GameDefine.CHECKNEXTDOTHING);
    }

    /// <summary>
    /// Covers the screen, and posts its message with this content again and again until <see cref="PlayEffectBoomCutComplete"/>.
    /// </summary>
    public void PlayEffectBoomCut([ContentName("asset")] string name, object content)
    {
        pBoomCut = Take<VZ_BoomCut>(name);
        pBoomCut.SetCallBack(() => Post(ATTACKCUTSCREAN, content));
        pBoomCut.SetWait(true);
        // Another victim is chosen at sea, where no reels stand.
        pBoomCut.reelShots.Active = content == null;
        pBoomCut.Play();
    }

    public void PlayEffectBoomCutComplete()
    {
        if (pBoomCut == null)
            return;
        var cut = pBoomCut;
        cut.SetCallBack(() => RemoveEffectBoomCut(cut));
        cut.SetWait(false);
    }

    void RemoveEffectBoomCut(VZ_BoomCut cut)
    {
        Post(ATTACKCUTSCREANCOMPLETE);
        ReturnToPool(cut.Object);
        if (pBoomCut == cut)
            pBoomCut = null;
    }

    /// <summary>
    /// Covers the screen with clouds. Before a steal they stay closed and post their message again and again, until <see
    /// cref="PlayEffectCloundLoadingComplete"/>.
    /// </summary>
    public void PlayEffectCloundLoading([ContentName("asset")] string name, int type)
    {
        var clouds = pCloundLoading = Take<VZ_CloundLoading>(name);
        if (type == CloudsToSteal)
        {
            clouds.SetCallBack(() => Post(CLOUNDLOADINGEVENT, type));
            clouds.Play(VZ_CloundLoading.Closing, true);
        }
        else
        {
            clouds.SetCallBack(() => EventEffectCloundLoading(clouds, type), CloudsCloseSeconds);
            clouds.Play(VZ_CloundLoading.Passing, false);
        }
        PlaySound("steal_cloud_open");
    }

    public void PlayEffectCloundLoadingComplete()
    {
        if (pCloundLoading == null)
            return;
        var clouds = pCloundLoading;
        clouds.SetCallBack(() => ReturnClouds(clouds));
        clouds.Play(VZ_CloundLoading.Opening, true);
        PlaySound("steal_cloud_close");
    }

    void EventEffectCloundLoading(VZ_CloundLoading clouds, int type)
    {
        Post(CLOUNDLOADINGEVENT, type);
        clouds.Object.CallLater(CloudsOpenSeconds, () => RemoveEffectCloundLoading(clouds, type));
        Sounds.DelayPlayEffectSound("steal_cloud_close", CloudsSoundAfter);
    }

    void RemoveEffectCloundLoading(VZ_CloundLoading clouds, int type)
    {
        Post(CLOUNDLOADINGCOMPLETE, type);
        ReturnClouds(clouds);
    }

    /// <summary>Returns the clouds to the pool. Clouds that have been shown since stay on the screen.</summary>
    void ReturnClouds(VZ_CloundLoading clouds)
    {
        ReturnToPool(clouds.Object);
        if (pCloundLoading == clouds)
            pCloundLoading = null;
    }
}
