using System.Numerics;
using System.Text;
using Billiards;
using MobrixCommon.Util;
using static Billiards.AG_FactoryMessage;
using static Billiards.EB_FactoryMessage;

namespace Servers.Table;

/// <summary>
/// A computer player of a cue game. He knows the table only from the server's messages, his own shots included, plans in the
/// physics, and then takes his time like a person. A game adds the reading of its own messages.
/// </summary>
public abstract partial class CueComputer : TableComputer
{
    /// <summary>Script mode's order for one of his turns, as text. Only the server sends it, and only to him.</summary>
    public const int OrderMessage = 0xAFFF;

    const string WaitOrder = "wait", ClearOrder = "clear";

    /// <summary>
    /// Seconds that the opponent's screen needs to show the start of a match, and a stroke in addition to the balls' run.
    /// </summary>
    const double StartSeconds = 4, StrokeSeconds = 1.5;

    /// <summary>Seconds that he waits before he concedes.</summary>
    const double ThinkingSeconds = 2.5;

    /// <summary>The skill in each room, from the cheapest room to the dearest.</summary>
    static readonly Skill[] skills = [Skill.Beginner, Skill.Amateur, Skill.Expert, Skill.Champion];

    /// <summary>What he will do in this turn, each with the seconds since the one before.</summary>
    readonly Queue<(double Pause, Action Action)> moves = [];

    readonly Queue<string> orders = [];
    Skill? orderedSkill;

    /// <summary>Null unless it is his turn and he has not struck.</summary>
    CueState? ownTurn;

    /// <summary>The time of his last move, or the time at which the opponent's screen has shown everything.</summary>
    double busyUntil;

    protected abstract TableShape Shape { get; }

    /// <summary>The balls' poses by id, from the server's last message.</summary>
    protected EB_ObjectInfo[] Poses { get; set; } = [];

    /// <summary>A simulation of his own. Every use first sets its balls up from <see cref="Poses"/>.</summary>
    protected PhysicsManager Physics => field != null ? field : field = PhysicsManager.CreateHidden(Shape.Kind);

    Skill Skill => orderedSkill ?? skills[BilliardsRooms.RankOf(Rules.iBaseScore)];

    public static bool IsOrder(string order) => order is WaitOrder or ClearOrder || ShotPlanner.IsScriptedShot(order);

    /// <summary>The action that ends a match which he can no longer win; null while he plays on.</summary>
    protected virtual Action? GiveUp(CueState state) => null;

    /// <summary>The game's start, turn, resume and result messages.</summary>
    protected abstract void OnRulesMessage(int type, byte[] message);

    protected sealed override void OnGameMessage(int type, byte[] message)
    {
        switch (type)
        {
            case EB_MOVE_WHITE_BALL_INFO_MSG when XConvert.TryToObject(message, out EB_MoveWhiteBallInfoDef move):
                Poses[0] = EB_ObjectInfo.At(new Vector2(move.f2WhiteBallPos), Shape.PositionStep);
                break;
            case EB_HIT_RESULT_INFO_MSG:
                ReadShotResult(message);
                break;
            case OrderMessage:
                TakeOrder(Encoding.UTF8.GetString(message));
                break;
            case GAME_READY_NOTICE_MSG when XConvert.TryToObject(message, out GamePlayerReadyNoticeDef ready)
                && ready.cTableNumExtra != Seat:
                // He never turns down a rematch.
                GetReady();
                break;
            default:
                ReadChat(type, message);
                OnRulesMessage(type, message);
                break;
        }
    }

    protected override void OnTick()
    {
        if (moves.TryPeek(out var move) && Clock.Now >= busyUntil + move.Pause)
        {
            busyUntil = Clock.Now;
            moves.Dequeue().Action();
        }
        SayWhatIsDue();
    }

    /// <param name="rack">The id of the ball at each place of the rack.</param>
    protected void BeginMatch(IEnumerable<sbyte> rack)
    {
        Poses = [.. Rack.ById(Shape, rack.Select(id => (int)id)).Select(place => EB_ObjectInfo.At(place, Shape.PositionStep))];
        busyUntil = Clock.Now + StartSeconds;
        RemarkOnStart();
    }

    /// <summary>A turn begins, his own or the other's.</summary>
    protected void BeginTurn(CueState state)
    {
        moves.Clear();
        busyUntil = Math.Max(busyUntil, Clock.Now);
        if (state.Shooter != Seat && ownTurn != null)
            orders.TryDequeue(out _);
        ownTurn = state.Shooter == Seat ? state : null;
        var order = orders.TryPeek(out var given) ? given : null;
        if (ownTurn == null || order == WaitOrder)
            return;
        if (order == null && GiveUp(state) is { } giveUp)
        {
            moves.Enqueue((Pause(ThinkingSeconds), giveUp));
            return;
        }
        SetUpTable(state);
        var planner = new ShotPlanner(Physics, state, order == null ? Skill : Skill.Champion, Random);
        var ordered = order == null ? null : planner.Plan(order);
        if (order != null && ordered == null)
            Log.Error($"The computer player finds no shot for '{order}'");
        var plan = ordered ?? planner.Plan();
        Perform(state, ordered ?? plan with { Stroke = Skill.Strike(plan.Stroke, Random) });
    }

    protected void EndMatch(int winner)
    {
        moves.Clear();
        ownTurn = null;
        RemarkOnResult(hasWon: winner == Seat);
    }

    void TakeOrder(string order)
    {
        if (order == ClearOrder)
            orderedSkill = Skill.Champion;
        else
            orders.Enqueue(order);
        if (ownTurn != null)
            BeginTurn(ownTurn);
    }

    void ReadShotResult(byte[] message)
    {
        if (!XConvert.TryToObject(message, out EB_HitResultInfoDef head))
            return;
        if (ShotPaths.ReadPoses(head.BodyIn(message), Shape) is not { } poses)
            return;
        Poses = poses;
        ShotPaths.Load(Physics, head.uiIntoPocketInfo, head.BodyIn(message));
        busyUntil = Clock.Now + StrokeSeconds + Physics.m_fMoveTime;
        RemarkOnShot(isOwn: head.cTableNumExtra == Seat, head.uiIntoPocketInfo);
    }

    void SetUpTable(CueState state)
    {
        foreach (var ball in Physics.Balls)
            ball.SetPose(Poses[ball.ID]);
        Physics.ShowWaitPlayerShoot(state.Hand == Hand.Restricted, false);
    }

    /// <summary>He puts the ball down, brings the cue round, closes in on the line from both sides, and strikes.</summary>
    void Perform(CueState state, ShotPlan plan)
    {
        const float WidestFirstLook = 0.35f, Overshoot = -0.2f;

        if (state.Hand != Hand.Nowhere)
            moves.Enqueue((Pause(1.2), () => Place(plan.From)));
        var firstLook = WidestFirstLook * (2 * Random.NextSingle() - 1);
        foreach (var offBy in new[] { firstLook, firstLook * Overshoot, 0 })
            moves.Enqueue((Pause(0.85), () => PointCue(plan.Stroke.Direction.Turned(offBy))));
        moves.Enqueue((Pause(0.9), () => Strike(state, plan)));
    }

    double Pause(double usual) => usual * (0.7 + 0.6 * Random.NextDouble());

    void Place(Vector2 place) => Send(EB_MOVE_WHITE_BALL_INFO_MSG, new EB_MoveWhiteBallInfoDef
    {
        cTableNumExtra = (sbyte)Seat,
        cMoveState = EB_MoveWhiteBallInfoDef.Placed,
        f2WhiteBallPos = [place.X, place.Y],
    });

    void PointCue(Vector2 direction) =>
        Send(EB_MOVE_STICK_INFO_MSG, new EB_MoveStickInfoDef { cTableNumExtra = (sbyte)Seat, f2StickDir = [direction.X, direction.Y] });

    void Strike(CueState state, ShotPlan plan)
    {
        var stroke = plan.Stroke;
        ownTurn = null;
        orders.TryDequeue(out _);
        SetUpTable(state);
        Physics.ForceMoveWhiteBall(plan.From.AtHeight(Physics.BallHeight), true);
        Physics.Play(stroke);
        Send(EB_HIT_REQ_MSG, new EB_HitReqDef
        {
            cTableNumExtra = (sbyte)Seat,
            f2StickDir = [stroke.Direction.X, stroke.Direction.Y],
            f2BallSideInfo = [stroke.Spin, stroke.SpinAngle],
            fPowerPercent = stroke.Power,
        });
        Send(EB_HIT_RESULT_INFO_MSG, ShotReport.Write(Seat, Physics));
    }
}
