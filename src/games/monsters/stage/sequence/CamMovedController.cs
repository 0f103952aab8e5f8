using static PelmaRosk.YR_CameraController.AnimCam;
using static PelmaRosk.YR_MonsterController.AnimName;

namespace PelmaRosk;

/// <summary>For a scene that stages a boss by itself: moves the camera with the boss, and starts the next level after its death.</summary>
public class CamMovedController : Script
{
    public StateMachine animBoss1, animCam;

    /// <summary>Seconds from the boss's entrance to the camera's move.</summary>
    public float camEnterTime;
    public StateMachine switchCam;

    /// <summary>Seconds from the boss's death to the next level.</summary>
    public float switchLevelTime;
    public StateMachine volcanoAnim;

    string lastState;

    protected override void OnFrame()
    {
        var state = animBoss1 == null ? null : animBoss1.StateOf();
        if (state == lastState)
            return;
        lastState = state;
        switch (state)
        {
            case nameof(showup):
                Run(CamAnimTrigger(camEnterTime, "start1"));
                break;
            case nameof(idle02):
                MoveCamera(yr_anim_cam_bossfocus);
                break;
            case nameof(death):
                MoveCamera(yr_anim_cam_bossdeath);
                Run(SwitchLevelCamAnim());
                break;
        }
    }

    void MoveCamera(YR_CameraController.AnimCam move)
    {
        if (animCam != null)
            animCam.Play(move.ToString());
    }

    IEnumerator<Wait> CamAnimTrigger(float delay, string trigger)
    {
        yield return Wait.Seconds(delay);
        if (animCam != null)
            animCam.SetTrigger(trigger);
    }

    IEnumerator<Wait> SwitchLevelCamAnim()
    {
        yield return Wait.Seconds(switchLevelTime);
        if (switchCam != null)
            switchCam.Enabled = true;
        if (volcanoAnim != null)
            volcanoAnim.Enabled = true;
    }
}
