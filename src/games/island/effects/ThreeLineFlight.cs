using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>
/// Three of a kind: the symbol is celebrated, then flies to where it counts. The controller's first clip is the whole
/// flight and starts by itself; the symbol's way is set by code, because its goal depends on the screen.
/// </summary>
/// <param name="updateMessage">Posted once per flight, on arrival or at the clip's end; null for none.</param>
public abstract class ThreeLineFlight(string glowName, float moveAfter, float moveSeconds, string updateMessage) : KxAnimator
{
    static readonly Vector3 start = new(0, 40, 0);

    SceneObject icon1, glow;
    Action callBack;
    Vector3 target;
    bool bSendUpdate;

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(0, nameof(AnimationEvent), 0, null);
        icon1 = TransformUtil.getChildObj(this, "icon1");
        glow = TransformUtil.getChildObj(this, glowName);
    }

    public void SetCallBack(Action call) => callBack = call;

    public void Move(Vector3 to)
    {
        bSendUpdate = false;
        target = to;
        icon1.LocalPosition = start;
        glow.LocalPosition = to;
        Cancel(DelayMove);
        Later(moveAfter, DelayMove);
    }

    public void DelayMove()
    {
        Tween.Stop(icon1);
        Tween.LocalPosition(icon1, target, moveSeconds).With(Ease.Linear).OnEnd(SendUpdate);
    }

    public void SendUpdate()
    {
        if (bSendUpdate || updateMessage == null)
            return;
        bSendUpdate = true;
        Post(updateMessage);
    }

    public override void AnimationEvent(string parameter)
    {
        Tween.Stop(icon1);
        SendUpdate();
        icon1.Active = true;
        glow.Active = false;
        callBack?.Invoke();
    }
}

public class VZ_ThreeLineFishing() : ThreeLineFlight("eff_slots_win_dj3", 1.2f, 0.42f, null);

public class VZ_ThreeLineHammer() : ThreeLineFlight("eff_slots_win_dj3", 1.2f, 0.42f, VZ_GameDefine.UPDATEHAMMER);

public class VZ_ThreeLineShark() : ThreeLineFlight("eff_slot_win_jplight", 1.13f, 0.17f, VZ_GameDefine.UPDATEJACKPOT);

public class VZ_ThreeLineStar() : ThreeLineFlight("eff_slots_win_dj3", 1.2f, 0.42f, VZ_GameDefine.UPDATESTAR);
