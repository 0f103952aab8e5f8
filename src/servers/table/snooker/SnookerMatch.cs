/*
 * Runs a snooker match between two seats and translates its state into the client's messages.
 * SetUp racks the balls and picks the breaker, then Start announces the match and the first turn.
 * Incoming surrenders and ball moves are handled here, and other messages go to the base class.
 * After a shot is judged, OnJudged reports scores, re-spots colours, updates runs and records, and
 * only then replaces State. Turn, resume and result messages are all built from State, so it must
 * be current before any of them is sent.
 */
using System.Numerics;
using Billiards;
using MobrixCommon.Util;
using static Billiards.EB_FactoryMessage;
using static Billiards.SNK_FactoryMessage;
using static Billiards.SNK_GameResultServerDef;
using static Billiards.SNK_HitServerDef;

namespace Servers.Table;

/// <summary>Snooker's messages. Its rules are <see cref="SnookerState"/>.</summary>
[Rules(typeof(SnookerComputer), BLD_Define.Snooker)]
public sealed partial class SnookerMatch : CueMatch<SnookerState>
{
    /// <summary>The result screen calls a run of so many pots a cleared table, and has no badge for a longer one.</summary>
    const int Clearance = 8;

    /// <summary>A combo number that gives the waiting player no tip, so that the notice of a re-spotted black stays.</summary>
    const int NoTurnTip = 2;

    /// <summary>
    /// The same name reads the stored record and books a new one, so both must keep using it.
    /// </summary>
    static readonly string bestBreakName = MatchStatistics.BestBreak(BLD_Define.Snooker);

    /// <summary>The reds are all alike, so the rack is in the order of the ids.</summary>
    static readonly sbyte[] rack = [.. Enumerable.Range(1, TableShape.Black).Select(id => (sbyte)id)];

    protected override TableShape Shape => TableShape.Snooker;

    /// <summary>
    /// Read from the players' statistics at each call, so a record booked during the match shows at
    /// once. A player without one counts as 0, and a value above 255 is sent as 255.
    /// </summary>
    byte[] RecordBreaks =>
        [.. Table.Seats.Select(seat => byte.CreateSaturating(seat.House.Player.Statistics.GetValueOrDefault(bestBreakName)))];

    public override int SetUp()
    {
        // The balls are placed by id in the order of the rack, the same order that the start and
        // resume messages send to the clients.
        SetPoses(Rack.ById(Shape, rack.Select(id => (int)id)));
        State = SnookerState.Racked(breaker: Random.Next(2));
        return State.Shooter;
    }

    public override void Start()
    {
        SendBoth(EB_GAME_START_SERVER_MSG, new SNK_GameStartServerDef
        {
            cBallIndex = rack,
            cPlayerHighestScore = RecordBreaks,
            liPlayerMoney = [MoneyOf(0), MoneyOf(1)],
        });
        // The turn has to come after the start message: on the start, the computer player clears
        // its scores and racks its balls, and it builds its turn from them.
        SendTurnToBoth();
    }

    public override void OnMessage(int seat, int type, byte[] message)
    {
        // The sender of a surrender loses, so the other seat is passed as the winner. A ball move
        // that can't be parsed falls through to the base class.
        if (type == SNK_PLAYER_SURRENDER_MSG)
            Finish(Other(seat), Ending.GivenUp);
        else if (type == SNK_MOVE_COLOR_BALL_INFO_MSG && XConvert.TryToObject(message, out SNK_MoveColorBallInfoDef move))
            MoveBall(seat, move);
        else
            base.OnMessage(seat, type, message);
    }

    public override void SendResult(int seat, MatchResult result)
    {
        // Only a frame that ended by a foul, a surrender or a timeout has a loss type. LT_NONE
        // also keeps cEndWithFoul unset below, so that flag is set for surrenders and timeouts
        // too.
        var lossType = result.Ending switch
        {
            Ending.Foul => LossType.LT_FOUL_ONLY_BLACK,
            Ending.GivenUp => LossType.LT_SURRENDER,
            Ending.TimedOut => LossType.LT_TIME_OUT,
            _ => LossType.LT_NONE,
        };
        Send(seat, EB_GAME_RESULT_SERVER_MSG, new SNK_GameResultServerDef
        {
            cIfLeaveTable = (sbyte)result.Seats[seat].Afterwards,
            cMaxBallPotComboNum = [(sbyte)BestRuns[0], (sbyte)BestRuns[1]],
            cWinPos = (sbyte)(result.Winner ?? -1),
            iGameScore = State.Scores,
            cHighestComboScore = State.BestBreaks,
            liShowMoneyResult = [.. result.Seats.Select(each => each.Shown)],
            liMoneyResult = [.. result.Seats.Select(each => each.Change)],
            liNewMoney = [.. result.Seats.Select(each => each.Money)],
            cEndWithFoul = Flag(lossType != LossType.LT_NONE),
            cLossType = (sbyte)lossType,
        });
    }

    /// <summary>
    /// The order of the cases matters: the break-off and a re-spotted black are reported as such
    /// even when the cue ball is in hand. The combo number is one more than the run, so it is 1
    /// after no pots and 4 after three.
    /// </summary>
    protected override void SendTurn(int seat, bool isResumed) => Send(seat, EB_HIT_SERVER_MSG, new SNK_HitServerDef
    {
        cTableNumExtra = (sbyte)State.Shooter,
        cHitState = State.Foul == Foul.TimeOut ? TimedOut : default,
        cWhiteBallState = State switch
        {
            { IsBreakOff: true } => BreakOff,
            { IsBlackRespotted: true } => BlackRespotted,
            _ => State.Hand == Hand.Nowhere ? PlayOn : InHand,
        },
        cComboNum = (sbyte)(State.IsBlackRespotted ? NoTurnTip : State.Run + 1),
        cPlayerNextBallIndex = (sbyte)State.BallOn,
        cIfAfterAgainLogin = Flag(isResumed),
        cBallPotComboCount = (sbyte)State.Run,
        cCanSurrend = Flag(!State.IsBreakOff),
    });

    /// <summary>Sends the table. The poses already have the colours back on their spots, so the client must re-spot none.</summary>
    protected override void SendTable(int seat)
    {
        // Null means that the cue ball is not in hand. The flag below is then unset and the
        // position is sent as 0, 0.
        var inHandAt = State.Hand == Hand.Nowhere ? null : Poses[0].Place(Shape.PositionStep);
        var frame = new SNK_GameAgainLoginExtraDef
        {
            cNowShootPlayer = (sbyte)State.Shooter,
            cPlayerScore = Array.ConvertAll(State.Scores, byte.CreateSaturating),
            cBallIndex = rack,
            cIfWhiteBallFreeMove = Flag(inHandAt != null),
            cIfFristRealShoot = Flag(!State.IsBreakOff),
            cPlayerHighestScore = RecordBreaks,
            f2WhiteBallPos = [inHandAt?.X ?? 0, inHandAt?.Y ?? 0],
            iTotalShootCount = Shots,
            f2StickDir = Aim.f2StickDir,
            f2BallSideInfo = Aim.f2BallSideInfo,
            fPowerPercent = Aim.fPowerPercent,
        };
        // Before the first shot the poses are left out, and the receiver racks the balls from
        // cBallIndex instead.
        Send(seat, AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG, [ResumeHead(), frame, .. Shots > 0 ? Poses : []]);
    }

    protected override void OnJudged(SnookerState after)
    {
        // Must run while State still holds the position before the shot, because it finds the
        // changed scores by comparing the two.
        SendScores(after);
        if (after.IsBlackRespotted)
            SendBoth(SNK_GAME_DRAW_SERVER_MSG, new SNK_GameDrawServerDef());
        // Colours due back are put on their spots in Poses now, so that a table sent from here on
        // already shows them there.
        after.RespotIn(Poses);
        var isClearance = after.Run >= Clearance && after.OnTable == 0;
        // The value 8 is kept for a clearance. A run of exactly 8 that leaves balls on the table
        // is stored as 9, while a clearance is stored as 8 whatever its length, even over a longer
        // earlier run. Otherwise the larger value stays: after a best of 5, a run of 3 changes
        // nothing.
        BestRuns[Shooter] = isClearance ? Clearance : Math.Max(BestRuns[Shooter], after.Run == Clearance ? Clearance + 1 : after.Run);
        // Booked only when the stored record is beaten, so a lower break never replaces it.
        if (after.BestBreaks[Shooter] > RecordBreaks[Shooter])
            Table.Seats[Shooter].House.Book(new Booking("break") { Records = new() { [bestBreakName] = after.BestBreaks[Shooter] } });

        // No turn follows the last shot, so the state is set here: the result message is built from it.
        State = after;
    }

    /// <summary>The break's badge.</summary>
    protected override bool HasLastBanner(SnookerState last) => last.Run > 0;

    /// <summary>
    /// A foul on the last shot counts as the ending only if it did not leave the shooter the
    /// winner. If he fouls but is still far enough ahead to win, the frame ends as played.
    /// </summary>
    protected override Ending EndingOf(SnookerState last) => last.Foul != Foul.None && last.Winner != Shooter ? Ending.Foul : Ending.Played;

    void SendScores(SnookerState after)
    {
        for (var seat = 0; seat < after.Scores.Length; seat++)
        {
            // Both seats are checked because a foul scores for the opponent, not for the shooter.
            // A shot that scores nothing sends no message.
            if (after.Scores[seat] == State.Scores[seat])
                continue;
            SendBoth(SNK_GAME_SCORE_INFO_MSG, new SNK_ScoreInfoDef
            {
                cTableNumExtra = (sbyte)seat,
                cPlayerScore = byte.CreateSaturating(after.Scores[seat]),
                iTurnScore = (byte)after.Break,
            });
        }
    }

    /// <summary>The developer's tool. It gives the shooter no new power: he reports where his shots leave the balls anyway.</summary>
    void MoveBall(int seat, SNK_MoveColorBallInfoDef move)
    {
        var place = new Vector2(move.f2ColorBallPos);
        var isOnTable = SnookerBalls.IdsIn(State.OnTable).Contains(move.iBallID);
        // A move is dropped without an answer unless the shooter sends it under his own seat, for
        // a ball still on the table and to a place that the table holds. The ball check also keeps
        // unknown ids from indexing Poses below.
        if (seat != Shooter || move.cTableNumExtra != seat || !isOnTable || !Shape.Holds(place))
            return;
        Poses[move.iBallID] = EB_ObjectInfo.At(place, Shape.PositionStep);
        // The sender gets the move back as well, which tells him that it was accepted.
        SendBoth(SNK_MOVE_COLOR_BALL_INFO_MSG, move);
    }
}
