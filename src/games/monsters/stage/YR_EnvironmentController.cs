namespace PelmaRosk;

/// <summary>Holds the scenery: the jungle of the bats, the lava field of the wizard behind it, and their light.</summary>
public class YR_EnvironmentController : Script
{
    public YR_GameContain m_gameContain;
    public SceneObject m_objEnvironmentLv1, m_objEnvironmentLv2, m_objLight;

    public void SetGameContain(YR_GameContain gameContain) => m_gameContain = gameContain;
}
