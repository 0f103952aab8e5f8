namespace Showcase;

/// <summary>Puts the practice table in place of both games' scenes, and goes on to the module's usual start.</summary>
public sealed class PracticeEntry : Script
{
    sealed class PracticeScenes(ISceneSource usual) : ISceneSource
    {
        public bool Has(string scene) => usual.Has(Replace(scene));

        public void Build(string scene) => usual.Build(Replace(scene));

        static string Replace(string scene) => scene is "BLD_Scene_8Ball" or "BLD_Scene_Snooker" ? "practice-table" : scene;
    }

    protected override void OnStart()
    {
        Scenes.Source = new PracticeScenes(Scenes.Source);
        Scenes.Load("start");
    }
}
