using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

// The effects that cover the screen while the place changes behind them.
public partial class VZ_EffectPanel
{
    public const int CloudsToNextIsland = 2, CloudsToSteal = 4;

    const int CutToSlot = 1, CutAfterSteal = 3, CutAfterAttack = 4;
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
        Post(VZ_GameDefine.HOMECUTEVENT, iEvent);
        effect.CallLater(HomeCutHalf, () => RemoveEffectHomeCut(effect, iEvent));
    }

    static void RemoveEffectHomeCut(SceneObject effect, int iEvent)
    {
        Post(VZ_GameDefine.HOMECUTCOMPLETE, iEvent);
        Return(effect);
        if (iEvent is CutToSlot or CutAfterSteal or CutAfterAttack)
            Post(S_GameDefine.CHECKNEXTDOTHING);
    }

    /// <summary>Asks with the content again and again, until <see cref="PlayEffectBoomCutComplete"/>.</summary>
    public void PlayEffectBoomCut([ContentName("asset")] string name, object content)
    {
        pBoomCut = Take<VZ_BoomCut>(name);
        pBoomCut.SetCallBack(() => Post(VZ_GameDefine.ATTACKCUTSCREAN, content));
        pBoomCut.SetWait(true);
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
        Post(VZ_GameDefine.ATTACKCUTSCREANCOMPLETE);
        Return(cut.Object);
        if (pBoomCut == cut)
            pBoomCut = null;
    }

    /// <summary>Before a steal the clouds stay closed and ask again and again, until <see cref="PlayEffectCloundLoadingComplete"/>.</summary>
    public void PlayEffectCloundLoading([ContentName("asset")] string name, int type)
    {
        var clouds = pCloundLoading = Take<VZ_CloundLoading>(name);
        if (type == CloudsToSteal)
        {
            clouds.SetCallBack(() => Post(VZ_GameDefine.CLOUNDLOADINGEVENT, type));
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
        Post(VZ_GameDefine.CLOUNDLOADINGEVENT, type);
        clouds.Object.CallLater(CloudsOpenSeconds, () => RemoveEffectCloundLoading(clouds, type));
        Sounds.DelayPlayEffectSound("steal_cloud_close", CloudsSoundAfter);
    }

    void RemoveEffectCloundLoading(VZ_CloundLoading clouds, int type)
    {
        Post(VZ_GameDefine.CLOUNDLOADINGCOMPLETE, type);
        ReturnClouds(clouds);
    }

    /// <summary>Later clouds may have begun meanwhile; they stay.</summary>
    void ReturnClouds(VZ_CloundLoading clouds)
    {
        Return(clouds.Object);
        if (pCloundLoading == clouds)
            pCloundLoading = null;
    }
}
