using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>
/// Plays the game's one-shot effects, each on an object from the pool. An effect ends by itself, or when the mediator
/// lets it, and posts the message that moves the sequence on.
/// </summary>
public partial class VZ_EffectPanel : BasePanel
{
    public enum EFFECT
    {
        EFFBIGWIN,
        EFFBOOMCUT,
        EFFCLOUNDLOADING,
        EFFCOIN0,
        EFFCROWN,
        EFFFASH,
        EFFFISHVALUE,
        EFFHOMECUT,
        EFFISLANDFINISHED,
        EFFJPCOMING,
        EFFFISHING,
        EFFTHREELINEFISHING,
        EFFTHREELINEHAMMER,
        EFFTHREELINESHARK,
        EFFTHREELINESTAR,
        EFFUPGRADEREWARD,
        EFFWATERLOADING,
    }

    protected override void OnStart() => ShowUI(false, 0, null);

    /// <param name="objEx">An effect, or an array of an effect and its arguments.</param>
    public override void ShowUI(bool value, int depth, object objEx)
    {
        Object.Active = value;
        if (value && objEx is EFFECT effect)
            Start(effect);
        else if (value && objEx is object[] effectWithArguments)
            Start(effectWithArguments);
    }

    void Start(EFFECT effect)
    {
        switch (effect)
        {
            case EFFECT.EFFBIGWIN: PlayEffectBigWin("eff_big_win"); break;
            case EFFECT.EFFCROWN: PlayEffectCrown("eff_crown"); break;
            case EFFECT.EFFJPCOMING: PlayEffectJPComing("eff_jp_coming"); break;
            case EFFECT.EFFFISHING: PlayEffectFishing("eff_sea_fishing_icon"); break;
            case EFFECT.EFFISLANDFINISHED: PlayEffectIslandFinished("eff_island_finished"); break;
            case EFFECT.EFFTHREELINEFISHING: PlayEffectThreeLineFishing("eff_threeline_fishing"); break;
            case EFFECT.EFFTHREELINESHARK: PlayEffectThreeLineShark("eff_threeline_shark"); break;
            case EFFECT.EFFWATERLOADING: PlayEffectWaterLoading("eff_water_loading"); break;
        }
    }

    void Start(object[] content)
    {
        switch (content)
        {
            case [EFFECT.EFFFASH, Vector3 offset]: PlayEffectFash("eff_fash", offset); break;
            case [EFFECT.EFFHOMECUT, int cut]: PlayEffectHomeCut("eff_home_cut", cut); break;
            case [EFFECT.EFFUPGRADEREWARD, long money]: PlayEffectUpgradeReward("eff_upgrade_reward", money); break;
            case [EFFECT.EFFTHREELINEHAMMER, Vector3 offset]: PlayEffectThreeLineHammer("eff_threeline_hammer", offset); break;
            case [EFFECT.EFFTHREELINESTAR, Vector3 offset]: PlayEffectThreeLineStar("eff_threeline_star", offset); break;
            case [EFFECT.EFFCLOUNDLOADING, int type]: PlayEffectCloundLoading("eff_clound_loading", type); break;
            case [EFFECT.EFFFISHVALUE, int type, Vector3 position]: PlayEffectFishValue("eff_fish_value", type, position); break;
            case [EFFECT.EFFBOOMCUT, var target]: PlayEffectBoomCut("eff_boom_cut", target); break;
            case [EFFECT.EFFCOIN0, int size]: PlayEffectCoin($"eff_coin_0{size}"); break;
        }
    }

    /// <summary>Shown in the middle of the panel, above the effects that run already.</summary>
    SceneObject Take([ContentName("asset")] string name) => TakeFromPool(name, Object);

    T Take<T>([ContentName("asset")] string name) where T : Component, new() => Take(name).GetOrAdd<T>();

    static void ReturnAndPost(SceneObject effect, string message, object content = null)
    {
        ReturnToPool(effect);
        Post(message, content);
    }

    /// <summary>Returns a remembered effect, if it runs, and forgets it.</summary>
    static void Remove<T>(ref T running) where T : Component
    {
        if (running != null)
            ReturnToPool(running.Object);
        running = null;
    }
}
