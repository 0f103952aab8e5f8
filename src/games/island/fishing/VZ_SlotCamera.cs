/*
 * Turns the end of the slot camera's moves into messages for the game. OnCreate registers one
 * event for each of the three clips, OnStart plays the entry, and AnimationEvent switches the
 * animation off and reports a finished entry or rise; the dive ends without a message.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The camera of the slot area: it flies in once, dives after the hook and comes back up.</summary>
public sealed class VZ_SlotCamera : KxAnimation
{
    public const string Entry = "Cam_Animation1";
    public const string Dive = "Cam_Animation2";
    public const string Rise = "Cam_Animation3";

    public override void AnimationEvent(string parameter)
    {
        if (parameter is not (Entry or Dive or Rise))
            return;
        mAnimation.Enabled = false;
        if (parameter == Entry)
            Post(VZ_GameDefine.ENTEREFFECTCOMPLETE);
        else if (parameter == Rise)
            Post(VZ_GameDefine.CAMERAMOVEUPCOMPLETE);
    }

    protected override void OnCreate()
    {
        RegisterAnimation();
        foreach (var clip in (string[])[Entry, Dive, Rise])
        {
            // Each clip passes its own name as the parameter, which is how the shared handler
            // tells them apart.
            RegisterAnimationEvent(clip, nameof(AnimationEvent), 0, clip);
            SetAnimationWrapMode(clip, Wrap.Once);
        }
    }

    protected override void OnStart()
    {
        Play(Entry, 0, 1);
        Post(VZ_GameDefine.PLAYENTEREFFECT);
    }
}
