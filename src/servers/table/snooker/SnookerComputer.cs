/*
 * Follows a snooker frame from the server's messages and acts for one seat in it. Start, resume,
 * score and ball-move messages keep the scores and the ball poses current, and each turn message
 * is combined with both into a SnookerState before the base class begins the turn. The same state
 * later decides whether he concedes.
 */
using System.Numerics;
using Billiards;
using MobrixCommon.Util;
using static Billiards.EB_FactoryMessage;
using static Billiards.SNK_FactoryMessage;

namespace Servers.Table;

public sealed class SnookerComputer : CueComputer
{
    /// <summary>He concedes only when he is further behind than this many fouls of the opponent would bring him.</summary>
    const int HopedForFouls = 4;

    readonly int[] scores = [0, 0];

    protected override TableShape Shape => TableShape.Snooker;

    protected override void OnRulesMessage(int type, byte[] message)
    {
        switch (type)
        {
            case EB_GAME_START_SERVER_MSG when XConvert.TryToObject(message, out SNK_GameStartServerDef start):
                Array.Clear(scores);
                BeginMatch(start.cBallIndex);
                break;
            case AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG:
                // The frame's own record starts where the fixed-size login head ends, so the head
                // is skipped by its size.
                Resume(message.AsSpan(XConvert.GetObjectSize<GameAgainLoginResDef>()));
                break;
            case SNK_GAME_SCORE_INFO_MSG when XConvert.TryToObject(message, out SNK_ScoreInfoDef score):
                scores[score.cTableNumExtra] = score.cPlayerScore;
                break;
            case SNK_MOVE_COLOR_BALL_INFO_MSG when XConvert.TryToObject(message, out SNK_MoveColorBallInfoDef move):
                Poses[move.iBallID] = EB_ObjectInfo.At(new Vector2(move.f2ColorBallPos), Shape.PositionStep);
                break;
            case EB_HIT_SERVER_MSG when XConvert.TryToObject(message, out SNK_HitServerDef turn):
                TakeTurn(turn);
                break;
            case EB_GAME_RESULT_SERVER_MSG when XConvert.TryToObject(message, out SNK_GameResultServerDef result):
                EndMatch(result.cWinPos);
                break;
        }
    }

    protected override Action? GiveUp(CueState state)
    {
        var frame = (SnookerState)state;
        var deficit = frame.Scores[1 - Seat] - frame.Scores[Seat];
        // With 13 points left and a penalty of 6 the limit is 13 + 4 * 6 = 37: he plays on at 37
        // behind and concedes at 38.
        var isHopeless = deficit > SnookerBalls.PointsLeft(frame.OnTable, frame.BallOn) + HopedForFouls * frame.Penalty;
        return isHopeless ? Concede : null;
    }

    void Concede() => Send(SNK_PLAYER_SURRENDER_MSG, new SNK_PlayerSurrenderDef { cTableNumExtra = (sbyte)Seat });

    void Resume(ReadOnlySpan<byte> tail)
    {
        if (!XConvert.TryToObject(tail, out SNK_GameAgainLoginExtraDef frame))
            return;
        frame.cPlayerScore.CopyTo(scores, 0);
        // The server adds poses only once a shot has been played. Without them the balls still
        // stand as racked, so the ball order is enough.
        if (ShotPaths.ReadPoses(tail[frame.RecordSize..], Shape) is { } poses)
            Poses = poses;
        else
            BeginMatch(frame.cBallIndex);
    }

    /// <summary>Begins a turn. The ball on tells which colours are still on the table: itself and all dearer ones.</summary>
    void TakeTurn(SNK_HitServerDef turn)
    {
        // With the pink on (6), pink and black count as on the table and blue (5) does not. A
        // colour's pose can't tell this, because a potted colour may be due back. The scores are
        // copied, so later score messages leave this state alone.
        var state = SnookerState.Of(turn, [.. scores], id => SnookerBalls.IsColour(id)
            ? SnookerBalls.ValueOf(id) >= turn.cPlayerNextBallIndex
            : !Poses[id].IsOffTable);
        state.RespotIn(Poses);
        BeginTurn(state);
    }
}
