namespace Slot_Base;

/// <summary>Gives all parts of a game access to its running scene.</summary>
public abstract class SlotGameController<TSelf, TScene> where TSelf : new() where TScene : Slot_Base_GameScene
{
    static readonly TSelf gameController = new();

    public TScene gameScene;

    public static TSelf GetInstance() => gameController;

    public void RegisterGameScene(TScene scene) => gameScene = scene;
    public void InitAllMsgForwardCenter() => gameScene.InitAllMsgForwardCenter();
}
