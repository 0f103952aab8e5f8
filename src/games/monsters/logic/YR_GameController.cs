/*
 * Keeps three camera references that others register and fetch; a later registration replaces the
 * earlier one, and a getter returns null until its camera has been registered, so registration
 * must come before use.
 */
namespace PelmaRosk;

/// <summary>Holds the scene and its cameras for the game's other parts.</summary>
public class YR_GameController : SlotGameController<YR_GameController, YR_GameScene>
{
    public Camera m_monsterCamera, m_uiCamera, m_heroEffCamera;

    public void RegisterMonsterCamera(Camera camera) => m_monsterCamera = camera;
    public void RegisterUICamera(Camera camera) => m_uiCamera = camera;
    public void RegisterHeroEffUICamera(Camera camera) => m_heroEffCamera = camera;

    public Camera GetMonsterCamera() => m_monsterCamera;
    public Camera GetUICamera() => m_uiCamera;
    public Camera GetHeroEffUICamera() => m_heroEffCamera;
}
