using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The thief. It shows up on the beach, and digs for the player on the victim's island.</summary>
public sealed class VZ_StoleCat : KxAnimator
{
    public enum StoleCatAni { Showup, Idle, Collect, sad, Leave }

    const float HideAfterShowup = 0.5f;

    SceneObject goTreeLeaf, goMask;

    protected override void OnCreate()
    {
        RegisterAnimator();
        foreach (var clip in Enum.GetNames<StoleCatAni>())
            RegisterAnimationEvent(clip, nameof(AnimationEvent), 0, null);
        goTreeLeaf = TransformUtil.getChildObj(this, "shuye_char");
        goMask = TransformUtil.getChildObj(this, "mask");
        SetTreeLeafEnabled(false);
        SetMaskEnabled(false);
    }

    public void SetTreeLeafEnabled(bool enabled) => goTreeLeaf.Active = enabled;

    /// <summary>The mound of sand that hides what is still underground while the cat digs its way up.</summary>
    public void SetMaskEnabled(bool enabled) => goMask.Active = enabled;

    public void Play(StoleCatAni state) => Play(state.ToString(), 0, 0);

    public override void AnimationEvent(string parameter)
    {
        switch (parameter)
        {
            case nameof(StoleCatAni.Showup):
                Later(HideAfterShowup, Hide);
                break;
            case nameof(StoleCatAni.Idle) or nameof(StoleCatAni.Collect) or nameof(StoleCatAni.sad):
                Play(StoleCatAni.Idle);
                break;
            case nameof(StoleCatAni.Leave):
                Hide();
                Post(VZ_GameDefine.STOLECOMPLETE);
                break;
        }
    }

    void Hide() => Object.Active = false;
}
