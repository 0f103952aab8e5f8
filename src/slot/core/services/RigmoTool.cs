/*
 * Wraps the animation calls of a Skeleton behind one shared instance, which keeps no state of its
 * own, so each call acts only on the skeleton passed in.
 */
namespace Slot_Base;

/// <summary>Plays, queues and stops the animations of UI skeletons.</summary>
public class RigmoTool
{
    static RigmoTool m_instance;

    public static RigmoTool GetInstance() => m_instance ??= new();

    public void ChangeSkin(Skeleton spi, string strSkinName) => spi.Skin = strSkinName;
    public void SetRaycastTarget(Skeleton spi, bool bState) => spi.Touchable = bState;
    /// <summary>
    /// With nothing playing, Current is null and the result is false for any real name.
    /// </summary>
    public bool IsPlayAnim(Skeleton spi, string strCompared) => spi.Current?.Animation == strCompared;

    public SkeletonEntry PlayRigmo(Skeleton rigmo, [ContentName("animation")] string strAnim, bool bLoop) => rigmo.Set(strAnim, bLoop);

    /// <summary>Up to three animations, one after the other; delays as <see cref="Skeleton.Queue"/> has them.</summary>
    public void PlayRigmo(Skeleton spi, string strAnim1, bool bLoop1, string strAnim2, bool bLoop2, float fDelay2,
        string strAnim3 = "", bool bLoop3 = false, float fDelay3 = 0)
    {
        if (string.IsNullOrEmpty(strAnim1))
            return;
        spi.Set(strAnim1, bLoop1);
        // Checked apart from the third name, so an empty second one lets the third queue directly
        // behind the first.
        if (!string.IsNullOrEmpty(strAnim2))
            spi.Queue(strAnim2, bLoop2, fDelay2);
        if (!string.IsNullOrEmpty(strAnim3))
            spi.Queue(strAnim3, bLoop3, fDelay3);
    }

    public void StopPlayRigmo(Skeleton rigmo)
    {
        rigmo.ClearTracks();
        rigmo.ToSetup();
    }
}
