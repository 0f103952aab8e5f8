/*
 * Plays the stop's clips and turns the end of an arrival into the passage to the new island.
 * SetEvent(true) arms the stop before the Arriving clip is played; AnimationEvent then settles it
 * into Reached and posts the clouds message.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One stop on the map's trail.</summary>
public sealed class VZ_MapBuild : KxAnimator
{
    public const string Arriving = "eff_map_build1", Ahead = "eff_map_build2", Reached = "eff_map_build3";

    Image imageMe;
    UIUserIcon userIcon;
    bool bEvent;

    protected override void OnCreate()
    {
        imageMe = TransformUtil.getComponent<Image>(this, "me");
        userIcon = TransformUtil.getComponent<UIUserIcon>(this, "me/mask/Head1");
        RegisterAnimator();
        // All clips report to the same handler, which therefore has to filter by the clip's name.
        for (var clip = 0; clip < animationClip.Count; clip++)
            RegisterAnimationEvent(clip, nameof(AnimationEvent), 0, null);
    }

    public void SetMeActive(bool value) => imageMe.Object.Active = value;

    /// <summary>Whether the end of the next arrival leads on to the new island.</summary>
    public void SetEvent(bool value) => bEvent = value;

    public void SetUserIcon(int iUserID, string strImgUrl, int iShowID) =>
        userIcon.SetUserIcon(iUserID, strImgUrl, iShowID, new Vector2(69));

    public override void AnimationEvent(string parameter)
    {
        if (parameter != Arriving || !bEvent)
            return;
        // The flag serves one arrival only: a later one without SetEvent posts nothing.
        bEvent = false;
        Play(Reached, 0, 0);
        Post(VZ_GameDefine.CLOUNDLOADING, VZ_GameDefine.CloudsFromMap);
    }
}
