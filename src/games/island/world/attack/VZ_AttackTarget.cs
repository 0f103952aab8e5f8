using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The crosshair over a building that can be hit.</summary>
public sealed class VZ_AttackTarget : KxAnimator
{
    const string Opening = "eff_attack_start", Closing = "eff_attack_end";

    public Button btnAttack;

    int iTarget = -1;

    protected override void OnCreate()
    {
        RegisterAnimator();
        btnAttack.Click.Add(() => Post(VZ_GameDefine.ATTACKTARGET, iTarget));
    }

    public void SetTarget(int iTarget) => this.iTarget = iTarget;

    /// <param name="hideAni">A shown target closes with its animation instead of vanishing.</param>
    public void SetAttackTarget(bool value, bool hideAni)
    {
        btnAttack.Interactable = value;
        Object.Active = value || (hideAni && Object.Active);
        if (Object.Active)
            Play(value ? Opening : Closing, 0, 0);
    }

    public override void AnimationEvent(string parameter)
    {
        if (parameter == Closing)
            Object.Active = false;
    }
}
