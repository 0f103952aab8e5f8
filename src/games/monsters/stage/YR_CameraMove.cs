namespace PelmaRosk;

/// <summary>Carries the camera from the first level to the second, and stays there.</summary>
public class YR_CameraMove : StageActor
{
    public const string SwitchLevel = "yr_anim_cam_switchlevel";

    protected override void OnCreate() => SetAnimationEvent(SwitchLevel, ClipEnd, nameof(AnimationEvent));

    public override void AnimationEvent(string clip) => animator.Enabled = false;
}
