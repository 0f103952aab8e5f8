using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The islander who pans for gold before the slot machine, casts the line and cheers.</summary>
public sealed class VZ_WashGold : KxAnimator
{
    public enum WashGoldAni { Idle, Idle2, Idle3, Fishing, happy, Look, Return }

    /// <summary>Seconds until the hook hits the water.</summary>
    const float CastSeconds = 2.3f;

    SceneObject goFishingRod;

    public void SetFishingRodEnabled(bool enabled) => goFishingRod.Active = enabled;

    /// <summary>Plays a random idle animation, but not during a cast, because the bonus waits for an event of that clip.</summary>
    public void ShowTime()
    {
        if (!goFishingRod.Active)
            Play(Chance.Int(0, 2) == 0 ? WashGoldAni.Idle2 : WashGoldAni.Idle3);
    }

    public void Play(WashGoldAni state) => Play(state.ToString(), 0, 0);

    public override void AnimationEvent(string parameter)
    {
        if (!Enum.TryParse(parameter, out WashGoldAni state))
            return;
        switch (state)
        {
            case WashGoldAni.Fishing:
                Post(VZ_GameDefine.CAMERAMOVEDOWN);
                break;
            case WashGoldAni.happy:
                Play(WashGoldAni.Return);
                PlaySound("man_sit");
                break;
            default:
                Play(WashGoldAni.Idle);
                break;
        }
    }

    protected override void OnStart()
    {
        RegisterAnimator();
        foreach (var state in Enum.GetValues<WashGoldAni>())
        {
            var time = state == WashGoldAni.Fishing ? CastSeconds : 0;
            RegisterAnimationEvent(state.ToString(), nameof(AnimationEvent), time, state.ToString());
        }
        goFishingRod = TransformUtil.getChildObj(this, "yugan_char");
        SetFishingRodEnabled(false);
    }
}
