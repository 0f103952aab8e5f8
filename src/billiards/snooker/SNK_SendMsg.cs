/*
 * Builds snooker's own messages to the server and hands them to the inherited Send. Ball positions
 * and poses are read from the physics at the moment of the call, so a ball must be in its new
 * place before its move is sent.
 */
using static Billiards.SNK_FactoryMessage;

namespace Billiards;

public class SNK_SendMsg : CueSendMsg
{
    protected override int TimeBeginMessage => SNK_HIT_TIME_BEGIN_MSG;

    static PhysicsManager Physics => PhysicsManager.Instance;

    /// <summary>Null while another game's sender is installed.</summary>
    public static new SNK_SendMsg GetInstance() => (s_pInstance ??= new SNK_SendMsg()) as SNK_SendMsg;

    public void SendSurrendMsg() => Send(SNK_PLAYER_SURRENDER_MSG, new SNK_PlayerSurrenderDef { cTableNumExtra = OwnSeat });

    public void SendMoveColorBallInfo(int iBallID, float fDeltaTime, int iMoveState)
    {
        var place = Physics.GetBallByID(iBallID).Position;
        Send(SNK_MOVE_COLOR_BALL_INFO_MSG, new SNK_MoveColorBallInfoDef
        {
            cTableNumExtra = OwnSeat,
            cMoveState = (sbyte)iMoveState,
            fExTime = fDeltaTime,
            iBallID = iBallID,
            f2ColorBallPos = [place.X, place.Z],
        });
        Log.Info($"SendMoveColorBallInfo [{iMoveState}] {place.X:F7} {place.Z}");
    }

    public void SendSyncAllBallsPosition() =>
        Send(SNK_SYNC_ALL_BALLS_POSITION, new SNK_SyncAllBallsPosition { poses = [.. Physics.Balls.Select(LastPose)] });

    /// <summary>
    /// Takes the last recorded pose. A ball whose list of moves is null or empty gets a default
    /// one, so the message still has one entry for each ball.
    /// </summary>
    static EB_ObjectInfo LastPose(BallListener ball) =>
        ball.m_arrMoveInfos is [.., var last] ? EB_ObjectInfo.Of(last.ptPos, last.rotation, Physics.Table.PositionStep) : new();
}
