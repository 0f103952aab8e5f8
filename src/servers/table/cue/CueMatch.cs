using System.Numerics;
using System.Text.Json;
using Billiards;
using MobrixCommon.Util;
using static Billiards.EB_FactoryMessage;
using static Billiards.MessageChecks;

namespace Servers.Table;

/// <summary>
/// What the matches of both cue games do alike: they pass the shooter's aim, placing and shot on to both seats, keep where the
/// balls lie, and judge each shot by the game's state. The shooter computes his shot; here it is only checked for sense.
/// </summary>
public abstract partial class CueMatch<TState> : Match where TState : CueState
{
    /// <summary>A ball in hand may lie this far outside its area, for rounding.</summary>
    const float PlacingTolerance = 0.001f;

    /// <summary>On the players' screens: until a shot's replay begins, after its last ball has come to rest, and a banner's time.</summary>
    const double StrokeSeconds = 0.8, RestSeconds = 0.5, BannerSeconds = 1.5;

    sealed record Saved(TState State, byte[][] Poses, int Shots, int[] BestRuns);

    protected abstract TableShape Shape { get; }

    protected TState State { get; set; } = null!;

    /// <summary>The balls' poses by id. When the cue ball is off the table, the players' clients put it back themselves.</summary>
    protected EB_ObjectInfo[] Poses { get; set; } = [];

    protected int Shots { get; set; }

    /// <summary>By seat.</summary>
    protected int[] BestRuns { get; private set; } = [0, 0];

    /// <summary>The shooter's aim in this turn, and once he has struck his spin and power.</summary>
    protected EB_HitReqDef Aim { get; private set; } = NoAim();

    public override string Save() => JsonSerializer.Serialize(new Saved(State, Array.ConvertAll(Poses, XConvert.ToByte), Shots, BestRuns));

    public override void Load(string saved)
    {
        if (JsonSerializer.Deserialize<Saved>(saved, Table.WholeOnly) is not { State: not null, BestRuns.Length: 2 } kept
            || !kept.State.IsValid() || kept.Poses.Length != Shape.Balls || kept.Poses.Any(pose => pose?.Length != EB_ObjectInfo.Size))
            throw new JsonException("This is no match of that game");
        State = kept.State;
        Shots = kept.Shots;
        BestRuns = kept.BestRuns;
        Poses = Array.ConvertAll(kept.Poses, pose => XConvert.ToObject<EB_ObjectInfo>(pose));
    }

    public override void Resume(int seat)
    {
        SendTable(seat);
        SendTurn(seat, isResumed: true);
    }

    public override void OnMessage(int seat, int type, byte[] message)
    {
        if (type == EB_HIT_TIME_OUT_MSG && XConvert.TryToObject(message, out EB_HitTimeOutDef report))
            ReportTimeOut(report.cNowPlayerTableNumExtra);
        else if (type == EB_HIT_RESULT_INFO_MSG)
            TakeShot(seat, message);
        else if (seat == Shooter && TakePreparation(type, message))
            Relay(type, message);
    }

    public override void OnTimeOut() => GoOn((TState)State.AfterTimeOut());

    /// <summary>The resume message: the table as it stands.</summary>
    protected abstract void SendTable(int seat);

    protected abstract void SendTurn(int seat, bool isResumed);

    /// <summary>
    /// Called when a shot was judged and its poses are stored, or when the shooter's time ran out. <see cref="State"/> is still the state
    /// before that.
    /// </summary>
    protected virtual void OnJudged(TState after) { }

    /// <summary>True when the last pot shows a banner. The result screen has to wait for it, or it would hide it.</summary>
    protected virtual bool HasLastBanner(TState last) => false;

    /// <summary>How the match was decided, judged from its last state.</summary>
    protected virtual Ending EndingOf(TState last) => Ending.Played;

    protected void SendTurnToBoth()
    {
        SendTurn(0, isResumed: false);
        SendTurn(1, isResumed: false);
    }

    protected void SetPoses(IEnumerable<Vector2?> places) =>
        Poses = [.. places.Select(place => EB_ObjectInfo.At(place, Shape.PositionStep))];

    protected static sbyte Flag(bool isSet) => (sbyte)(isSet ? 1 : 0);

    static EB_HitReqDef NoAim() => new() { f2StickDir = [1, 0] };

    void Relay(int type, byte[] message)
    {
        Send(0, type, message);
        Send(1, type, message);
    }

    /// <summary>False for what the shooter may not do, or says in another's name.</summary>
    bool TakePreparation(int type, byte[] message)
    {
        switch (type)
        {
            case EB_MOVE_STICK_INFO_MSG when XConvert.TryToObject(message, out EB_MoveStickInfoDef aim):
                if (aim.cTableNumExtra != Shooter || !AreFinite(aim.f2StickDir))
                    return false;
                Aim.f2StickDir = aim.f2StickDir;
                return true;
            case EB_MOVE_WHITE_BALL_INFO_MSG when XConvert.TryToObject(message, out EB_MoveWhiteBallInfoDef move):
                return move.cTableNumExtra == Shooter && TryPlace(new Vector2(move.f2WhiteBallPos));
            case EB_HIT_REQ_MSG when XConvert.TryToObject(message, out EB_HitReqDef stroke):
                if (stroke.cTableNumExtra != Shooter || !AreFinite([.. stroke.f2StickDir, .. stroke.f2BallSideInfo, stroke.fPowerPercent]))
                    return false;
                Aim = stroke;
                BeginShot();
                return true;
            default:
                return false;
        }
    }

    bool TryPlace(Vector2 place)
    {
        var isInArea = Vector2.Distance(Shape.Clamp(place, State.Hand == Hand.Restricted), place) <= PlacingTolerance;
        if (State.Hand == Hand.Nowhere || !isInArea)
            return false;
        Poses[0] = EB_ObjectInfo.At(place, Shape.PositionStep);
        return true;
    }

    void TakeShot(int seat, byte[] message)
    {
        if (seat != Shooter || ShotReport.Read(message, Shape) is not { } shot || shot.Seat != seat || !shot.Follows(Poses, Shape))
        {
            // The shooter's own client has already played the refused shot, so it needs the true table again.
            Log.Warning($"A shot of seat {seat} is refused after {Shots} shots, in the turn of seat {Shooter}");
            Resume(seat);
            return;
        }
        Relay(EB_HIT_RESULT_INFO_MSG, damagesNextShot && seat != PersonSeat ? Damaged(message) : message);
        damagesNextShot &= seat == PersonSeat;
        var after = (TState)State.After(shot.Outcome);
        Poses = shot.Poses;
        Shots++;
        GoOn(after, shot.Seconds);
    }

    /// <summary>Begins the next turn or ends the match.</summary>
    void GoOn(TState after, float shotSeconds = 0)
    {
        OnJudged(after);
        if (after.Winner != null)
        {
            Finish(after.Winner, EndingOf(after), HasLastBanner(after) ? StrokeSeconds + shotSeconds + RestSeconds + BannerSeconds : 0);
            return;
        }
        EnterTurn(after);
        SendTurnToBoth();
    }

    void EnterTurn(TState state)
    {
        State = state;
        Aim = NoAim();
        if (state.Hand == Hand.Restricted)
            Poses[0] = EB_ObjectInfo.At(null, Shape.PositionStep);
        BeginTurn(state.Shooter);
    }
}
