/*
 * Checks when a scene receives log messages, by writing one line before, during and after a valid
 * registration and comparing what the scene's override collected.
 */
using ProjectBase.Common;
using Slot_Base;

namespace Slot.Tests;

public sealed class SceneLogTests
{
    sealed class Scene : Slot_Base_GameScene
    {
        public readonly List<string> Heard = [];

        public override void Application_logMessageReceived(string condition, string stackTrace, LogKind type) => Heard.Add(condition);
    }

    /// <summary>Only on the object that starts the program, whose own listener it replaces.</summary>
    [Fact]
    public void ASceneHearsTheLogFromItsRegistrationToItsRemoval()
    {
        var o = new SceneObject("Scene") { Active = false };
        var scene = o.Add<Scene>();
        // The object has no AppDelegate yet, so this registration must have no effect.
        scene.RegistLogMsgCallBack();
        Log.Info("without the program's start");
        o.Add<AppDelegate>();
        scene.RegistLogMsgCallBack();
        Log.Info("heard");
        scene.RemoveLogMsgCallBack();
        Log.Info("removed");
        // Removes the object and its AppDelegate before the check, so that neither remains for
        // later tests.
        o.DestroyNow();
        Assert.Equal(["heard"], scene.Heard);
    }
}
