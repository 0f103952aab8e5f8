#nullable enable
using System.Numerics;
using Billiards.Solver;
using static Billiards.EB_LayerManage;

namespace Billiards;

/// <summary>A ball of the physics. The one that the player sees is another object, which follows its path.</summary>
public sealed partial class BallListener : Component
{
    /// <summary>Values of <see cref="HitPocketId"/> besides the pockets' ids.</summary>
    public const int NoPocket = -1, UnknownPocket = 7;

    DrawTestTrace m_DrawTrace = null!;

    public int ID { get; set; }
    [Runtime] public PhysicsManager PhyManager { get; set; } = null!;
    public SphereBody Body { get; private set; } = null!;
    public float Radius => Body.Radius;

    [Runtime] public int HitPocketId { get; set; } = NoPocket;

    /// <summary>The value of <see cref="HitPocketId"/> when the shot began.</summary>
    public int LastHitPocketId { get; private set; } = NoPocket;

    /// <summary>True when the shot's first hit has just set this ball in motion.</summary>
    public bool FirstHitBallFirstHit { get; internal set; }

    public bool IsOnTable => HitPocketId == NoPocket && !Body.IsKinematic;

    /// <summary>The position of the physics body. The visible object follows when this is set, and at the end of a shot.</summary>
    [Runtime]
    public Vector3 Position
    {
        get => Body.Position;
        set => Body.Position = Object.Position = value;
    }

    internal float Speed => (float)Body.Speed.Length;

    internal bool IsStill => Body.IsSleeping || (Speed < PhyManager.StopSpeed && SpinSpeed < PhyManager.StopSpeed);

    float SpinSpeed => Radius * (float)Body.Spin.Length;

    /// <param name="fTargetRadius">Of the larger sphere, which meets the pockets.</param>
    public void Init(float fRadius, float fTargetRadius)
    {
        Body = PhyManager.World.AddBody(this, fRadius, fTargetRadius);
        m_DrawTrace = new SceneObject($"{Object.Name}_dt", Object.Parent).Add<DrawTestTrace>();
        if (ID == 0)
            m_DrawTrace.SetColor(Color.White);
    }

    /// <summary>Makes it a ball in play again, where it lies.</summary>
    public void OneGameRestart()
    {
        m_DrawTrace.Clear();
        PutOnTable(Position);
        SyncToTargetImmediately();
    }

    /// <summary>Puts the cue ball on the table. Without <paramref name="bForce"/>, only if it is off the table.</summary>
    public void ResetWhiteBall(Vector3 pos, bool bForce)
    {
        if (ID != 0 || (IsOnTable && !bForce))
            return;
        PutOnTable(pos);
        SyncToTargetImmediately();
    }

    /// <summary>Does the same for a snooker colour. The caller must move the visible ball.</summary>
    public void ResetColorBall(Vector3 pos, bool bForce)
    {
        if (ID is >= TableShape.Yellow and <= TableShape.Black && (bForce || !IsOnTable))
            PutOnTable(pos);
    }

    /// <summary>Takes a pose from a message: on the table, or off it.</summary>
    public void SetPose(EB_ObjectInfo pose)
    {
        var position = pose.postion.ToPosition(PhyManager.Table.PositionStep);
        if (pose.IsOffTable)
        {
            Position = position;
            TakeOffTable();
        }
        else
        {
            // The height from the message is not used: it is truncated each time it is sent, so the ball would sink into the cloth.
            PutOnTable(position with { Y = PhyManager.BallHeight });
        }
        Body.Rotation = Object.Rotation = pose.rotation.ToRotation();
    }

    public void SetCanCollided(bool bValue) => Body.IsSolid = bValue;

    public float DistanceTo(Vector3 point) => Vector2.Distance(Position.OnTable(), point.OnTable());

    /// <summary>The ball's share of a step, right after the world's.</summary>
    public void SimulateFixedUpdate(float fNowFrameTime)
    {
        if (HitPocketId == NoPocket)
            SlowDown();
        else if (!Body.IsKinematic && Position.Y <= PhyManager.TableHorizontalPosY - PocketListener.Depth - Radius)
            ReachBottom();
        CheckSaveMoveInfo(fNowFrameTime);
        if (Body.IsKinematic)
            m_bNeedSaveMoveInfo = false;
        m_oneSimulate_HitInfo = default;
    }

    internal void TakeOffTable()
    {
        Body.IsKinematic = true;
        Body.Sleep();
        Object.Active = false;
        if (HitPocketId == NoPocket)
            HitPocketId = UnknownPocket;
    }

    void PutOnTable(Vector3 position)
    {
        Object.Active = true;
        HitPocketId = NoPocket;
        Body.IsKinematic = false;
        Body.IsHeightFrozen = true;
        Body.IsSolid = true;
        Body.Layer = ID == 0 ? LI_WHITE_BALL : LI_COMM_BALL;
        Body.Sleep();
        Body.Rotation = Object.Rotation = Quaternion.Identity;
        Position = position;
    }

    void ReachBottom()
    {
        m_oneSimulate_HitInfo = new(HitState.PocketBottom, Speed);
        TakeOffTable();
    }

    void SlowDown()
    {
        FirstHitBallFirstHit = false;
        if (IsStill)
        {
            Body.Sleep();
            return;
        }
        var table = PhyManager;
        var spinShare = SpinSpeed < table.VelocityChangeDrag ? Ramp(SpinSpeed) : 0;
        var speedShare = Speed < table.BallStopVelocity ? Ramp(Speed) : 0;
        Body.AngularDrag = float.Lerp(table.BallAngularVelocityDrag, table.BallAngularVelocityMaxDrag, spinShare);
        Body.Drag = float.Lerp(table.BallVelocityDrag, table.BallVelocityMaxDrag, speedShare);
    }

    /// <summary>How much of the extra drag acts at that speed.</summary>
    float Ramp(float speed)
    {
        var slowness = 1 - speed / PhyManager.VelocityChangeDrag;
        return PhyManager.DragChangeType switch
        {
            DragChangeTypeDef.LINEAR => slowness,
            DragChangeTypeDef.SQUARE => slowness * slowness,
            DragChangeTypeDef.EXPONENTIAL_OF_2 => MathF.Pow(2, slowness) - 1,
            _ => 0,
        };
    }
}
