/*
 * Translates eight-ball's start, resume, turn and result messages into calls of the base class,
 * which plans and plays. The turn message doesn't say which balls remain, so the state is built
 * from Poses, which an earlier message must have filled.
 */
using Billiards;
using MobrixCommon.Util;
using static Billiards.EB_FactoryMessage;

namespace Servers.Table;

public sealed class EightBallComputer : CueComputer
{
    protected override TableShape Shape => TableShape.EightBall;

    protected override void OnRulesMessage(int type, byte[] message)
    {
        switch (type)
        {
            case EB_GAME_START_SERVER_MSG when XConvert.TryToObject(message, out EB_GameStartServerDef start):
                BeginMatch(start.cBallIndex);
                break;
            case AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG:
                // The poses are the tail of the resume message, so they are found by counting back
                // from its end.
                Poses = ShotPaths.ReadPoses(message.AsSpan()[^(Shape.Balls * EB_ObjectInfo.Size)..], Shape)!;
                break;
            case EB_HIT_SERVER_MSG when XConvert.TryToObject(message, out EB_HitServerDef turn):
                BeginTurn(EightBallState.Of(turn, id => !Poses[id].IsOffTable));
                break;
            case EB_GAME_RESULT_SERVER_MSG when XConvert.TryToObject(message, out EB_GameResultServerDef result):
                EndMatch(result.cWinPos);
                break;
        }
    }
}
