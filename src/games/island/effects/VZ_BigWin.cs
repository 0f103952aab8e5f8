using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Counts up the jackpot that the shark brought.</summary>
public class VZ_BigWin : KxAnimator
{
    const int CountSteps = 100;
    const float StepSeconds = 0.05f, StaySeconds = 3;

    Text num;
    Action callBack;

    protected override void OnCreate()
    {
        animator = TransformUtil.getComponent<StateMachine>(this, "root");
        animationClip = animator.Controller.Clips;
        num = TransformUtil.getComponent<Text>(this, "root/BIG WIN/num");
    }

    public void SetCallBack(Action call) => callBack = call;

    public void Play()
    {
        num.Text = "0";
        Play("eff_big_win", 0, 0);
        Run(CountUp(Player.iObtainBonusValue));
    }

    IEnumerator<Wait> CountUp(long jackpot)
    {
        Sounds.PlayEffectSound("shark_coin", true);
        for (var step = 1; step <= CountSteps; step++)
        {
            var iTotalWin = step == CountSteps ? jackpot : jackpot / CountSteps * step;
            num.Text = MoneyText(iTotalWin);
            yield return Wait.Seconds(StepSeconds);
        }
        Sounds.StopEffectSound("shark_coin");
        Play("eff_big_win_stop", 0, 0);
        PlaySound("shark_coin_flash");
        yield return Wait.Seconds(Math.Max(StaySeconds, Slot_Base.Slot_Base_EffectPanel.TotalStandSeconds));
        callBack?.Invoke();
    }
}
