/*
 * Directs the beach scene around the slot machine by playing clips on the islander, the camera and
 * the cat. OnStart finds the first two, and the casting and camera methods rely on them. The cat
 * is made only when a steal first needs it, and its entrance ends by posting the event that brings
 * on the clouds.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The beach: its islander, its camera, and the cat's entrance before a steal.</summary>
public class VZ_SlotContain : Script
{
    const float CatEntranceSeconds = 3.483f, CameraUpFrom = 0.2f;

    static readonly Vector3 catPlace = new(0, -0.1f, 0), catAngles = new(0, -180, 0);

    VZ_WashGold m_pWashGold;
    VZ_StoleCat m_pStoleCat;
    VZ_SlotCamera m_pSlotCamera;

    protected override void OnStart()
    {
        m_pWashGold = TransformUtil.getChildObj(this, "Slot_Scene/Cha_Washgold").GetOrAdd<VZ_WashGold>();
        m_pSlotCamera = TransformUtil.getChildObj(this, "Cam_Slot").GetOrAdd<VZ_SlotCamera>();
    }

    public VZ_WashGold GetWashGold() => m_pWashGold;

    public void Casting()
    {
        m_pWashGold.SetFishingRodEnabled(true);
        m_pWashGold.Play("Fishing", 0, 0);
    }

    public void CameraMoveDown() => m_pSlotCamera.Play("Cam_Animation2", 0, 1);

    public void CameraMoveUp()
    {
        // Ends what Casting began: the rod goes away before the islander cheers.
        m_pWashGold.SetFishingRodEnabled(false);
        m_pWashGold.Play("happy", 0, 0);
        m_pSlotCamera.Play("Cam_Animation3", CameraUpFrom, 1);
    }

    public void StoleCatShowUp()
    {
        // Later steals reuse the same cat, so its leaf, mask and clip are set anew each time.
        if (m_pStoleCat == null)
            m_pStoleCat = CreateCat();
        m_pStoleCat.Object.Active = true;
        m_pStoleCat.SetTreeLeafEnabled(false);
        m_pStoleCat.SetMaskEnabled(true);
        m_pStoleCat.Play("Showup", 0, 0);
        m_pStoleCat.Object.CallLater(CatEntranceSeconds, () => Post(VZ_GameDefine.CLOUNDLOADING, VZ_GameDefine.CloudsToSteal));
    }

    VZ_StoleCat CreateCat()
    {
        // The cat shares the islander's parent, so its place and angles are relative to that.
        var cat = TakeFromPool("Cha_Cat", m_pWashGold.Object.Parent);
        cat.LocalPosition = catPlace;
        cat.LocalAngles = catAngles;
        return cat.GetOrAdd<VZ_StoleCat>();
    }
}
