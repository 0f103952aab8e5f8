namespace PelmaRosk;

/// <summary>The root of the 3D stage behind the board: camera rig, scenery, monsters and heroes.</summary>
public class YR_GameContain : Script
{
    public YR_MonsterController m_pMonsterController;
    public YR_HeroEffController m_pHeroController;
    public YR_CameraController m_pCameraController;
    public YR_EnvironmentController m_pEnvironment;

    public YR_MonsterController GetMonsterController => m_pMonsterController;
    public YR_HeroEffController GetHeroController => m_pHeroController;
    public YR_CameraController GetCameraController => m_pCameraController;
    public YR_EnvironmentController GetEnvironmentController => m_pEnvironment;

    /// <summary>
    /// Sets up the stage. Called at every connection, but only the first call has an effect. Throws when an object is missing.
    /// </summary>
    public void InitGameInfo()
    {
        Object.Child("Main Camera").Active = false;
        m_pCameraController = Attach<YR_CameraController>("Yr_CamPos");
        m_pEnvironment = Attach<YR_EnvironmentController>("YR_Environment");
        m_pEnvironment.SetGameContain(this);
        m_pMonsterController = Attach<YR_MonsterController>("YR_MonsterController");
        m_pMonsterController.SetGameContain(this);
        m_pHeroController = Attach<YR_HeroEffController>("YR_HeroEffController");
        m_pHeroController.SetGameContain(this);
    }

    public void ShowEnvironment(bool bShow) => m_pEnvironment.Object.Active = bShow;

    T Attach<T>([ContentName("asset")] string key) where T : Component
    {
        var piece = SlotAssets.Find(key);
        if (piece == null)
            throw new InvalidOperationException($"The battle stage lacks '{key}'");
        return piece.Parent == Object ? piece.Get<T>() : SlotAssets.Place<T>(key, Object);
    }
}
