/*
 * Runs the view of an eight-ball table against real physics, with bare templates in place of
 * models. The constructor connects a recording link, loads the templates, racks the balls and then
 * builds cameras and view, in that order. The tests drive the cue, the cameras or the tray, let
 * time pass with Run and compare positions, or read the bytes that reached the link. Dispose ends
 * the loop before it destroys the shared mediator, sender, dispatchers and assets.
 */
using System.Numerics;
using Framework.Tests;
using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;

namespace Billiards.Tests;

/// <summary>The cue, the tray, the cameras and the upload of a shot, on the real physics and bare templates.</summary>
public sealed class TableViewTests : IDisposable
{
    const float Radius = TableShape.BallRadius;

    readonly Link link = new();
    readonly TableView view;
    readonly TableCamera cameras;
    readonly PhysicsManager physics;

    /// <summary>
    /// Keeps outgoing messages instead of sending them. The record overload turns its record into
    /// bytes and calls the other one, so both kinds land in one list in the order sent.
    /// </summary>
    sealed class Link : QuietLink
    {
        public readonly List<byte[]> Sent = [];

        public override int SendMsg(WireRecord obj, int iType) => SendMsg(XConvert.ToByte(obj), iType);

        public override int SendMsg(byte[] data, int iType)
        {
            Sent.Add(data);
            return 0;
        }
    }

    public TableViewTests()
    {
        Scenes.ActiveName = "table";
        GDUtil.init<EB_PlayerNode, EB_TableItem, EB_GlobalParams>();
        DispatcherUtil.RegisterDispatcher("table", link);
        EB_SendMsg.GetInstance().SetDefaultSendMsgKey("table");
        BareTable.LoadTemplates<EB_3D_Aim>(
            "BallAim_vkt", Enumerable.Range(0, 16).Select(id => $"8ball_3d_ball{id:D2}"), "8ball_2D_Table", "8ball_2D_Ground", "VKT_Light");
        physics = PhysicsManager.Create(TableKind.EightBall);
        physics.OneGameRestart(null);

        // The scene stays inactive until its cameras are in place, and the view is added only
        // after it was activated.
        var scene = new SceneObject("3D_Root") { Active = false };
        cameras = BareTable.AddCameras<EB_CameraController>(scene);
        scene.Active = true;
        view = scene.Add<EB_3D_Scene>().GetTable();
        EB_LogicMediator.GetInstance().m_cameraController = cameras;
        view.AddStaticTable();
        view.OneGameStart();
    }

    public void Dispose()
    {
        Loop.End();
        CueMediator.DestoryInstance();
        AG_SendMsg.DestoryInstance();
        DispatcherUtil.DestoryAllDispatcher();
        AssetUtil.DestoryAsset();
    }

    CueStick Stick => view.GetStick();

    /// <summary>
    /// Rounding keeps the frame count exact: 0.55 seconds are 33 frames, while a product a hair
    /// above 33 would let the loop run a 34th.
    /// </summary>
    static void Run(float seconds)
    {
        for (var frame = 0; frame < MathF.Round(seconds * 60); frame++)
            Loop.Step(1 / 60f);
    }

    /// <summary>
    /// Zero degrees point along +Z and 90 along +X.
    /// </summary>
    static Vector3 Heading(float degrees) => new(MathF.Sin(degrees * Angles.Degree), 0, MathF.Cos(degrees * Angles.Degree));

    /// <summary>
    /// For unit directions the tolerance of 0.002 is about 0.1 degrees.
    /// </summary>
    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"{actual}");

    /// <summary>
    /// From 170 to -170 the short way is 20 degrees through 180, the long way 340 through 0.
    /// Halfway at 0.25 seconds the cue must therefore point at 180. The calls that return false are
    /// the one before the cue is shown and the one that repeats the current heading.
    /// </summary>
    [Fact]
    public void TheOpponentsCueTurnsTheShortWayAndOnlyWhileItIsShown()
    {
        Assert.False(Stick.SetAimDir(Heading(90), true, false));
        Stick.ShowWaitPlayerShoot();
        Stick.SetAimDir(Heading(170), false, false);
        Assert.False(Stick.SetAimDir(Heading(170), true, false));

        Assert.True(Stick.SetAimDir(Heading(-170), true, false));
        Run(0.25f);
        AssertNear(Heading(180), Stick.AimDirection);
        Run(0.3f);
        AssertNear(Heading(-170), Stick.AimDirection);
    }

    /// <summary>
    /// Two idle seconds may bring only the first report. After that a turn as small as 0.01 has to
    /// go out within 0.55 seconds.
    /// </summary>
    [Fact]
    public void TheOwnCueReportsEachChangeOnceWithinHalfASecond()
    {
        Stick.ShowWaitPlayerShoot();
        Stick.NeedSendStickPos = true;
        Run(2);
        Assert.Single(link.Sent);

        Stick.MoveByAngle(0.01f, 0);
        Run(0.55f);
        Assert.Equal(2, link.Sent.Count);
    }

    [Fact]
    public void ATapNearABallAimsAtItsCentreAndADragTurnsByHalfItsSweep()
    {
        var panel = new SceneObject("panel", new SceneObject("canvas").Add<Canvas>().Object) { Size = new(5000) };
        panel.Add<Image>();
        var touches = panel.Add<EventTrigger>();
        touches.Down.Add(Stick.EventTrigger_OnPointerDown);
        touches.Drag.Add(Stick.EventTrigger_OnDrag);
        touches.Click.Add(Stick.EventTrigger_OnPointerClick);
        cameras.ApplyQelCamera();
        Stick.ShowWaitPlayerShoot();
        var cueBall = physics.CueBall.Position;
        var corner = physics.GetBallByID(15).Position;

        Touch(corner + new Vector3(0, 0, 0.06f), corner + new Vector3(0, 0, 0.06f));
        // A tap on the empty middle of the table must leave the aim at the ball tapped before.
        Touch(Vector3.Zero, Vector3.Zero);
        AssertNear(Vector3.Normalize(corner - cueBall), Stick.AimDirection);

        Stick.SetAimDir(Heading(90), false, false);
        // The finger sweeps from 90 to 30 degrees around the cue ball. Half of those 60 degrees
        // turns the cue from 90 to 60, and the different distances of 0.4 and 0.3 do not matter.
        Touch(cueBall + Heading(90) * 0.4f, cueBall + Heading(30) * 0.3f);
        AssertNear(Heading(60), Stick.AimDirection);

        // Equal points make a tap, different ones a drag. The points go through the current
        // camera, so it has to be chosen before.
        void Touch(Vector3 from, Vector3 to)
        {
            PointerInput.Press(cameras.GetCurrentCamera().ToScreen(from).AsVector2());
            PointerInput.Release(cameras.GetCurrentCamera().ToScreen(to).AsVector2());
            Run(0.1f);
        }
    }

    /// <summary>
    /// The repeated 3, the cue ball 0 and the unknown 16 must not take a place, so ball 11 queues
    /// directly behind ball 3.
    /// </summary>
    [Fact]
    public void PocketedBallsQueueAtTheEntryAndComeToRestOneDiameterApart()
    {
        foreach (var id in new[] { 3, 0, 3, 16, 11 })
            view.SetBallIntoPocket(id, true, 1);
        Assert.Equal(-1.1145f + 3 * Radius, view.GetBall(11).Object.Position.X, 4);

        Run(6);
        AssertNear(new(-1.2046f, -0.141f, -0.5891f), view.GetBall(3).Object.Position);
        AssertNear(new(-1.2046f, -0.141f, -0.5891f + 2 * Radius), view.GetBall(11).Object.Position);
    }

    [Fact]
    public void ThePerspectiveCameraOrbitsBehindTheCueBallAndZooms()
    {
        cameras.SetCameraType(TableCamera.CameraType.CT_3D);
        cameras.PreShowWaitPlayerShoot(Vector3.Zero, new(0.1f, 0, 0));
        Run(0.45f);
        Assert.False(cameras.IsCanStickMove());

        Run(0.1f);
        Assert.True(cameras.IsCanStickMove());
        // This is 1.3333 from the origin at 30 degrees of elevation. The zoom by 100 below brings
        // the camera to 0.5 at 20 degrees.
        AssertNear(new(1.1547f, 0.6667f, 0), cameras.m_goCamera3D.Position);
        cameras.Change3DView(Vector3.Zero, new(0.1f, 0, 0), 100);
        AssertNear(new(0.4698f, 0.171f, 0), cameras.m_goCamera3D.Position);
    }

    [Fact]
    public void AShotGoesOutWithItsHeadAndMarksItsPots()
    {
        var memory = Device.MemoryMegabytes;
        Device.MemoryMegabytes = 3000;
        EB_TableItem.Instance.iMyServerTablePos = 1;
        physics.ShowByGuideStep(1);
        physics.Play(new Stroke(Vector2.UnitY, Power: 0.3f, Spin: 0.5f, SpinAngle: 270));
        EB_SendMsg.GetInstance().SendHitResult(1, 9_000_000, long.MaxValue);
        // Restored before the asserts, so that a failing one does not leave the changed value to
        // other tests.
        Device.MemoryMegabytes = memory;

        var message = Assert.Single(link.Sent);
        Assert.Equal("0101200102000000", Convert.ToHexString(message[12..20]));
        Assert.Equal(message.Length, BitConverter.ToInt32(message, 24));
        Assert.Equal((29, 30, 255), (message[28], message[30], message[31]));
        Assert.Equal(-30000, BitConverter.ToInt16(message, 32 + 12 + 2));
        // A gzip stream begins with these two bytes, so the packed paths start at offset 224.
        Assert.Equal("1F8B", Convert.ToHexString(message[224..226]));
        Assert.False(EB_TableItem.Instance.IsBallOnTable(1));
    }
}
