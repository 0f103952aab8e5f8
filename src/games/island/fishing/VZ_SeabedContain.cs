namespace GameLogic.Corvessa.View.Contain;

/// <summary>The root of the seabed area. It joins fish, hook and camera, and stays hidden until the hook goes down.</summary>
public sealed class VZ_SeabedContain : Script
{
    VZ_FishContain m_pFishContain;
    VZ_FishHook m_pFishHook;
    Camera m_pSeabedCamera;

    public VZ_FishContain GetFishContain() => m_pFishContain;

    public VZ_FishHook GetFishHook() => m_pFishHook;

    /// <summary>True sends the hook all the way to the seabed, where the shark lives.</summary>
    public void FishHookMoveDown(bool bMoveSeabed)
    {
        m_pFishHook.SetFishHookMoveSeabed(bMoveSeabed);
        m_pFishHook.SetFishHookStatus(VZ_FishHookStatus.IN_WATER_STATUS);
    }

    public void TakingBack(bool bJackpot)
    {
        m_pFishContain.FishPrey();
        m_pFishHook.SetFishHookStatus(VZ_FishHookStatus.OUT_WATER_STATUS);
    }

    protected override void OnStart()
    {
        m_pFishContain = TransformUtil.getChildObj(this, "Seabed_Scene/Fish").Add<VZ_FishContain>();
        m_pFishHook = TransformUtil.getChildObj(this, "Seabed_Scene/Fishhook").Add<VZ_FishHook>();
        m_pSeabedCamera = TransformUtil.getComponent<Camera>(this, "Cam_Seabed");
        m_pFishContain.SetFishHook(m_pFishHook);
        m_pFishHook.SetSeabedCamera(m_pSeabedCamera);
        m_pFishHook.SetFishContain(m_pFishContain);
        Object.Active = false;
    }
}
