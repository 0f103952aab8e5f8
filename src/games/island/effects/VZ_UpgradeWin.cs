using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The award for a finished building. It goes by itself, or at a tap after its first second.</summary>
public class VZ_UpgradeWin : Script
{
    const float TapAfter = 1, ShownSeconds = 3;

    Text num;
    Button btn;
    Action callBack;

    protected override void OnCreate()
    {
        num = TransformUtil.getComponent<Text>(this, "root/icon/num");
        btn = TransformUtil.getComponent<Button>(this, "root/btn");
        btn.Click.Add(OnClickClose);
    }

    public void SetCallBack(Action call) => callBack = call;

    public void Play(long iAwardMoney)
    {
        num.Text = MoneyText(iAwardMoney);
        btn.Interactable = false;
        btn.Object.CallLater(TapAfter, () => btn.Interactable = true);
        Cancel(Stop);
        Later(ShownSeconds, Stop);
    }

    public void Stop() => callBack?.Invoke();

    public void OnClickClose()
    {
        Cancel(Stop);
        Stop();
    }
}
