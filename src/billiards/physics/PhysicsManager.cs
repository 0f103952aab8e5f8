#nullable enable
using System.Numerics;
using Billiards.Solver;
using static Billiards.EB_LayerManage;

namespace Billiards;

/// <summary>
/// The physics of a table scene, for eight-ball or snooker: builds the table, racks and places the balls, computes a shot ahead
/// of the picture and replays it. Its object lies at the table's origin. It needs no content, so it also runs without a window.
/// </summary>
public sealed partial class PhysicsManager : Script
{
    /// <summary>The smallest step of the simulation, and the units of time and angles in messages.</summary>
    public const float MIN_STEP_TIME = 0.0005f, MIN_STEP_ANGLE = 0.012f;

    /// <summary>Holds the table with its pockets.</summary>
    static readonly Vector3 permittedSize = new(4.4f, 1, 3);

    static readonly Vector2 guideBall = new(0, 0.3257f), guideBallOfCut = new(0.6f, 0.3257f);

    public float m_fBallMass = 0.17f, m_fBallMaxVelocity = 8, m_fBallMaxAngularVelocity = 300;
    public float m_fBallDrag = 0.2f, m_fBallAngularDrag = 0.2f, m_fBallStopVelocity = 0.01f;

    /// <summary>Below this speed the drags grow towards their largest values.</summary>
    public float m_fVelocityChangeDrag = 0.1f;

    public float m_fBallMaxDrag = 2, m_fBallAngualerMaxDrag = 2;
    public DragChangeTypeDef m_dragChangeType = DragChangeTypeDef.SQUARE;

    /// <summary>From the first contact on, every step waits for <see cref="OnClick_OneStep"/>.</summary>
    public bool m_bTestMode;

    BallListener[] m_allBallsListener = [];
    PocketListener[] m_pocketListeners = [];
    SceneObject m_tfmPermittedSpace = null!;
    DrawTestTrace m_drawLineTest = null!;

    public static PhysicsManager Instance { get; private set; } = null!;

    public static float MIN_STEP_POS => Instance.Table.PositionStep;

    public static IPhysicsTestPanel? TestPanel { get; set; }

    /// <summary>Set before <see cref="InitMediator"/>.</summary>
    public TableKind Kind { get; set; }

    [Runtime] public IPhysicsGame? Game { get; set; }

    public TableShape Table => TableShape.Of(Kind);
    public SphereWorld World { get; } = new(TableSurfaces.Cloth, TableSurfaces.Ball);

    /// <summary>The balls by their ids.</summary>
    public IReadOnlyList<BallListener> Balls => m_allBallsListener;

    public BallListener CueBall => m_allBallsListener[0];

    public float BallMass => m_fBallMass;
    public float BallRadius => TableShape.BallRadius;
    public float BallMaxVelocity => m_fBallMaxVelocity;
    public float BallMaxAngularVelocity => m_fBallMaxAngularVelocity;
    public float BallVelocityDrag => m_fBallDrag;
    public float BallAngularVelocityDrag => m_fBallAngularDrag;
    public float VelocityChangeDrag => m_fVelocityChangeDrag;
    public float BallVelocityMaxDrag => m_fBallMaxDrag;
    public float BallAngularVelocityMaxDrag => m_fBallAngualerMaxDrag;
    public float BallStopVelocity => m_fBallStopVelocity;
    public DragChangeTypeDef DragChangeType => m_dragChangeType;
    public float TableHorizontalPosY => TableShape.ClothHeight;

    /// <summary>The height of the centre of a ball that lies on the cloth.</summary>
    public float BallHeight => TableHorizontalPosY + BallRadius;

    /// <summary>A shot has hundreds of contacts: they are logged only for a developer who is looking.</summary>
    internal bool IsLogging => m_bTestMode || TestPanel != null;

    /// <summary>Creates the scene's table and removes an earlier one.</summary>
    public static PhysicsManager Create(TableKind kind)
    {
        if (Instance != null)
            Instance.Object.DestroyNow();
        return Build(new SceneObject(nameof(PhysicsManager)), kind);
    }

    /// <summary>A table to try shots on. It is not the <see cref="Instance"/>, and no frame moves it.</summary>
    public static PhysicsManager CreateHidden(TableKind kind) => Build(new SceneObject("TrialTable") { Active = false }, kind);

    public void InitMediator()
    {
        m_drawLineTest = Object.Add<DrawTestTrace>();
        m_tfmPermittedSpace = new SceneObject("PermittedSpace", Object)
        {
            LocalPosition = Vector3.UnitY * TableHorizontalPosY,
            LocalScale = permittedSize,
        };
        InitCollisionMatrix(World);
        CreateBalls(new SceneObject("BallsListener", Object));
        foreach (var cushion in Table.Cushions)
        {
            AddCushionPart(cushion, "part_mid", cushion.Left, cushion.Right);
            AddCushionPart(cushion, "part_left", cushion.Left, cushion.LeftJawEnd);
            AddCushionPart(cushion, "part_right", cushion.Right, cushion.RightJawEnd);
        }
        var pockets = new SceneObject("Pockets", Object);
        m_pocketListeners = [.. Table.Pockets.Select((shape, id) => CreatePocket(shape, id, pockets))];
    }

    /// <summary>Null for an id that the table does not have.</summary>
    public BallListener? GetBallByID(int iBallID) => (uint)iBallID < m_allBallsListener.Length ? m_allBallsListener[iBallID] : null;

    /// <param name="iBallPosIndex">The ball id for each place of the rack; null for 1, 2, 3 and so on.</param>
    public void OneGameRestart(int[]? iBallPosIndex)
    {
        OneGameEnd();
        statistics = new ShotStatistics();
        TestPanel?.ShowShootInfo("");
        m_fSyncTime = 0;
        Arrange(Rack.ById(Table, iBallPosIndex ?? Enumerable.Range(1, Table.Balls - 1)));
    }

    public void OneGameEnd()
    {
        m_bIsSyncToRender = false;
        InMove = false;
        foreach (var ball in m_allBallsListener)
            ball.Body.Sleep();
    }

    /// <summary>Sets up the balls for steps 1 and 4 of the beginner's guide: a straight pot and a cut.</summary>
    public void ShowByGuideStep(int iStep)
    {
        if (iStep is 1 or 4)
            Arrange([Vector2.Zero, iStep == 4 ? guideBallOfCut : guideBall]);
        World.Step(MIN_STEP_TIME);
    }

    public void ShowGuideEnd() => OneGameEnd();

    /// <summary>Where each ball lies, by id; null for one off the table.</summary>
    public Vector2?[] Places() => Array.ConvertAll(m_allBallsListener, ball => ball.IsOnTable ? ball.Position.OnTable() : (Vector2?)null);

    /// <summary>Lays the balls out at rest, ready for aiming. Those without a place leave the table.</summary>
    public void Arrange(ReadOnlySpan<Vector2?> places)
    {
        foreach (var ball in m_allBallsListener)
        {
            if (ball.ID < places.Length && places[ball.ID] is { } place)
            {
                Restart(ball, place);
                continue;
            }
            ball.TakeOffTable();
            ball.SyncToTargetImmediately();
        }
        SetPocketsOpen(false);
    }

    public void SetBallDrag(float value) => m_fBallDrag = value;

    public void SetBallAngularDrag(float value) => m_fBallAngularDrag = value;

    public void SetBallStopVelocity(float value) => m_fBallStopVelocity = value;

    protected override void OnCreate()
    {
        if (Instance != null)
            Object.Destroy();
        else
            Instance = this;
    }

    protected override void OnFrame()
    {
        if (InMove)
            ComputeFrame();
        if (m_bIsSyncToRender)
            ReplayFrame();
    }

    static PhysicsManager Build(SceneObject on, TableKind kind)
    {
        var manager = on.Add<PhysicsManager>();
        manager.Kind = kind;
        manager.InitMediator();
        return manager;
    }

    void CreateBalls(SceneObject parent)
    {
        m_allBallsListener = new BallListener[Table.Balls];
        var places = Rack.Places(Table);
        for (var id = 0; id < Table.Balls; id++)
        {
            var ball = new SceneObject(id == 0 ? "whiteBall" : $"commBall_{id}", parent).Add<BallListener>();
            ball.ID = id;
            ball.PhyManager = this;
            ball.Init(BallRadius, BallRadius + Rack.Slack);
            ball.Body.Mass = m_fBallMass;
            ball.Body.MaxAngularVelocity = m_fBallMaxAngularVelocity;
            Restart(ball, places[id]);
            m_allBallsListener[id] = ball;
        }
    }

    void AddCushionPart(BoardUnitShape cushion, string name, Vector2 from, Vector2 to)
    {
        var nose = new EdgeShape(from.AtHeight(BallHeight), to.AtHeight(BallHeight));
        World.Add(new Collider(cushion.Name, name, LI_TABLE_BOARD, nose, TableSurfaces.Cushion));
    }

    PocketListener CreatePocket(PocketShape shape, int id, SceneObject parent)
    {
        var pocket = new SceneObject($"Pocket_{id}", parent).Add<PocketListener>();
        pocket.ID = id;
        pocket.Manager = this;
        pocket.SetPosAndRadius(shape.Centre.AtHeight(BallHeight), shape.Mouth - BallRadius, shape.BeginAngle, shape.EndAngle);
        return pocket;
    }

    void Restart(BallListener ball, Vector2 place)
    {
        ball.Position = place.AtHeight(BallHeight);
        ball.OneGameRestart();
    }

    void SetPocketsOpen(bool isOpen)
    {
        foreach (var pocket in m_pocketListeners)
            pocket.SetIsTrigger(isOpen);
    }

    /// <summary>Separates balls that were put down too close together.</summary>
    void Settle()
    {
        World.Step(MIN_STEP_TIME);
        World.Step(MIN_STEP_TIME);
    }
}
