namespace Slot_Base;

/// <summary>The one object through which a game's parts reach its running scene.</summary>
public abstract class SlotGameController<TSelf, TScene> where TSelf : new() where TScene : Slot_Base_GameScene
{
    static readonly TSelf gameController = new();

    public TScene gameScene;

    public static TSelf GetInstance() => gameController;

    public void RegisterGameScene(TScene scene) => gameScene = scene;
    public void InitAllMsgForwardCenter() => gameScene.InitAllMsgForwardCenter();
}
