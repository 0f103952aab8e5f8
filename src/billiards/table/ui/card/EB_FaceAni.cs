/*
 * Plays a thrown prop from start to end on one object. SetAniInfo looks the prop up, prepares icon
 * and skeleton, starts the flight through DoMoveAni and then runs AniEnd. AniEnd waits out the
 * flight time that DoMoveAni left in m_fMoveTime, swaps the icon for the animation and destroys
 * the object when that has played. The object serves one throw only.
 */
using System.Numerics;

namespace Billiards;

/// <summary>One thrown prop: its icon flies from head to head, then its animation plays there, then it is gone.</summary>
public class EB_FaceAni : Script
{
    const string VipSkeleton = "eff_rigmo_vipst_hdtb_" + nameof(SkeletonData);
    const float GrownScale = 1.5f, TiltDegrees = 70;

    Image m_imgIcon;
    Skeleton m_rigmoAni;
    /// <summary>
    /// Seconds of flight. DoMoveAni must set it before AniEnd starts, which waits for that long.
    /// </summary>
    float m_fMoveTime;

    protected override void OnCreate()
    {
        m_imgIcon = Object.Child("ImgIcon").Get<Image>();
        m_rigmoAni = Object.Child("AniRigmo").Get<Skeleton>();
    }

    /// <summary>The animation that plays on arrival. Like the sound's name, it is empty for an id that is no prop.</summary>
    public static string GetAniName(int iFaceID) => ThrownProp.Of(iFaceID)?.Animation ?? "";

    public static string GetSoundName(int iFaceID) => ThrownProp.Of(iFaceID)?.Sound ?? "";

    /// <summary>Destroys the object at once for an id that is no prop.</summary>
    public void SetAniInfo(int iFaceID, Vector3 posBegin, Vector3 posEnd)
    {
        m_rigmoAni.Object.Active = false;
        if (ThrownProp.Of(iFaceID) is not { } prop)
        {
            Object.Active = false;
            Object.Destroy();
            return;
        }
        // Other props play on the skeleton data the object already has.
        if (prop.IsVip)
            m_rigmoAni.Data = TableUi.SkeletonAsset(VipSkeleton);
        // The slipper's icon and animation face opposite ways. Mirroring must come before
        // DoMoveAni, which derives its scale targets from the icon's present scale: a mirrored -1
        // grows to -1.5 and stays mirrored.
        if (prop.Id == ThrownProp.Slipper)
            Mirror(posBegin.X < posEnd.X ? 1 : -1);
        CommonMethod.ChangeSpriteFromAssets(m_imgIcon, prop.Icon, true);
        // The sound plays once: here at the throw, or in AniEnd for a prop that sounds on arrival.
        if (!prop.SoundsOnArrival)
            BLD_SoundManage.PlayEffectSound(GetSoundName(prop.Id));
        // Set before DoMoveAni, which compares this position with the target to choose the tilt's
        // direction.
        Object.Position = posBegin;
        DoMoveAni(prop.Flight, posEnd);
        Run(AniEnd(prop));
    }

    void Mirror(float iconSide)
    {
        m_imgIcon.Object.LocalScale = new Vector3(iconSide, 1, 1);
        m_rigmoAni.Object.LocalScale = new Vector3(-iconSide, 1, 1);
    }

    void DoMoveAni(PropFlight flight, Vector3 posEnd)
    {
        var icon = m_imgIcon.Object;
        var steps = new Sequence(Object);
        // A time of 0 leaves the step out, so the flight begins at once.
        if (flight.Grow > 0)
            steps.Then(Tween.Scale(icon, icon.LocalScale * GrownScale, flight.Grow));
        steps.Then(Tween.Position(Object, posEnd, flight.Move));
        if (flight.Spins)
            steps.Together(Tween.Spin(icon, 360, flight.Move));
        // Tilts by -70 degrees when flying to the right, otherwise by 70.
        if (flight.Tilts)
            steps.Together(Tween.Turn(icon, Object.Position.X < posEnd.X ? -TiltDegrees : TiltDegrees, flight.Move));
        // The target is the scale read now, before the sequence has grown the icon, so the icon
        // returns to its first size while it moves.
        if (flight.Shrink > 0)
            steps.Together(Tween.Scale(icon, icon.LocalScale, flight.Shrink));
        // Covers the growing as well as the move: 0.2 seconds and then 0.5 make 0.7, if the
        // shrinking takes no longer than the move.
        m_fMoveTime = steps.Duration;
    }

    IEnumerator<Wait> AniEnd(ThrownProp prop)
    {
        yield return Wait.Seconds(m_fMoveTime);
        if (prop.SoundsOnArrival)
            BLD_SoundManage.PlayEffectSound(GetSoundName(prop.Id));
        m_imgIcon.Object.Active = false;
        m_rigmoAni.Object.Active = true;
        var animation = GetAniName(prop.Id);
        m_rigmoAni.Set(animation);
        // The object has to last as long as the animation, so the wait is taken from the
        // animation's own length.
        yield return Wait.Seconds(m_rigmoAni.LengthOf(animation));
        Object.Destroy();
    }
}
