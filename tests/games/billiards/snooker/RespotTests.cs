using System.Numerics;
using MobrixBase.AssetLoad;
using ProjectBase.Common.Global;
using static Billiards.SnookerBalls;

namespace Billiards.Tests;

/// <summary>What the player's own table does after a shot, against the server's places for the same balls.</summary>
public sealed class RespotTests : IDisposable
{
    readonly PhysicsManager physics;
    readonly SNK_LogicMediator mediator;

    public RespotTests()
    {
        Scenes.ActiveName = "table";
        GDUtil.init<SNK_PlayerNode, SNK_TableItem, SNK_GlobalParams>();
        BareTable.LoadTemplates<SNK_3D_Aim>(
            "BallAim_qel_SNK", Enumerable.Range(0, 8).Select(value => $"snooker_ball_{value:D2}"), "snooker_2D_Table", "Qel_Light");
        physics = PhysicsManager.Create(TableKind.Snooker);
        physics.OneGameRestart(null);

        var scene = new SceneObject("3D_Root") { Active = false };
        var cameras = BareTable.AddCameras<SNK_CameraController>(scene);
        scene.Active = true;
        var view = scene.Add<SNK_3D_Scene>().GetTable();
        mediator = SNK_LogicMediator.GetInstance();
        mediator.m_cameraController = cameras;
        view.AddStaticTable();
        view.OneGameStart();
    }

    public void Dispose()
    {
        Loop.End();
        CueMediator.DestoryInstance();
        AssetUtil.DestoryAsset();
    }

    /// <summary>The cheapest colour finds a red on its spot, so it needs another one.</summary>
    [Theory]
    [InlineData(15, 16)]
    [InlineData(16, 15)]
    [InlineData(11, 12, 13)]
    [InlineData(12, 14, 11)]
    public void PottedColoursComeBackWhereTheServerPutsThemWhicheverDroppedFirst(params int[] dropped)
    {
        var shape = physics.Table;
        Vector2?[] places = [new(0.3f, 0.3f), shape.Spots[dropped.Min() - 11], .. new Vector2?[9], .. shape.Spots];
        foreach (var colour in dropped)
            places[colour] = null;
        var poses = Array.ConvertAll(places, place => EB_ObjectInfo.At(place, shape.PositionStep));
        physics.Arrange(Array.ConvertAll(poses, pose => pose.Place(shape.PositionStep)));
        new SnookerState { OnTable = 0b10 | Colours }.RespotIn(poses);

        foreach (var colour in dropped)
            mediator.AddGoalBalls(colour);
        mediator.ResetAllIllegalBalls();

        foreach (var colour in dropped)
            Assert.True(Vector2.Distance(poses[colour].Place(shape.PositionStep).Value, physics.Places()[colour].Value) < 2e-4f,
                $"{colour} is at {physics.Places()[colour]}, the server has it at {poses[colour].Place(shape.PositionStep)}");
    }
}
