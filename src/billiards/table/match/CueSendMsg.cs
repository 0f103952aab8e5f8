/*
 * Builds the messages about aim, cue ball placing, stroke, turn clock and shot result from the
 * caller's values and the shared table state. Small records go out through Send, while a shot
 * result is a record followed by the packed paths and goes straight to the dispatcher. The shot
 * must be simulated before its result is sent, because the outcome is read from the physics
 * manager. Sending a result also changes the table: it records the pocketed balls and keeps the
 * head.
 */
using System.Numerics;
using MobrixCommon.Util;
using static Billiards.EB_FactoryMessage;

namespace Billiards;

/// <summary>What a player of either cue game tells the server about his shot and the turn clock.</summary>
public abstract class CueSendMsg : AG_SendMsg
{
    /// <summary>
    /// Thirty milliseconds, so a byte reaches up to 255 * 30 = 7650 ms; a calculation of 100 ms is
    /// sent as 3.
    /// </summary>
    const long TicksPerTimeUnit = 30 * TimeSpan.TicksPerMillisecond;
    const float Kilobyte = 1024;

    /// <summary>The message id of the turn clock's start, in which the games differ.</summary>
    protected abstract int TimeBeginMessage { get; }

    protected static sbyte OwnSeat => (sbyte)Table.iMyServerTablePos;

    static CueTableItem Table => CueTableItem.Instance;

    public static new CueSendMsg GetInstance() => s_pInstance as CueSendMsg;

    public void SendMoveStickInfo(Vector3 v3Dir) =>
        Send(EB_MOVE_STICK_INFO_MSG, new EB_MoveStickInfoDef { cTableNumExtra = OwnSeat, f2StickDir = [v3Dir.X, v3Dir.Z] });

    public void SendMoveWhiteBallInfo(Vector3 posWhiteBall, float fDeltaTime, int iMoveState)
    {
        Send(EB_MOVE_WHITE_BALL_INFO_MSG, new EB_MoveWhiteBallInfoDef
        {
            cTableNumExtra = OwnSeat,
            cMoveState = (sbyte)iMoveState,
            fExTime = fDeltaTime,
            f2WhiteBallPos = [posWhiteBall.X, posWhiteBall.Z],
        });
        Log.Info($"SendMoveWhiteBallInfo [{iMoveState}] {posWhiteBall.X:F7} {posWhiteBall.Z}");
    }

    /// <summary>
    /// v2Dir.Y takes the slot that SendMoveStickInfo fills with Z. iLeftTime must lie in 0 to 255
    /// to arrive unchanged, since the cast keeps just the low eight bits.
    /// </summary>
    public void SendHitReq(Vector2 v2Dir, Vector2 v2BallSideInfo, float fPowerPercent, int iLeftTime) =>
        Send(EB_HIT_REQ_MSG, new EB_HitReqDef
        {
            cTableNumExtra = OwnSeat,
            ucLeftSendTime = (byte)iLeftTime,
            f2StickDir = [v2Dir.X, v2Dir.Y],
            f2BallSideInfo = [v2BallSideInfo.X, v2BallSideInfo.Y],
            fPowerPercent = fPowerPercent,
        });

    public void SendPlayerTimeOut() => Send(EB_HIT_TIME_OUT_MSG, new EB_HitTimeOutDef
    {
        cTableNumExtra = OwnSeat,
        cNowPlayerTableNumExtra = (sbyte)Table.m_iNowShootPlayer,
        ucNowTotalShootCount = (byte)Table.m_iTotalShootCount,
    });

    public void SendPlayerTimeBegin() => Send(TimeBeginMessage, new EB_HitTimeBeginDef
    {
        cTableNumExtra = OwnSeat,
        cNowPlayerTableNumExtra = (sbyte)Table.m_iNowShootPlayer,
        ucNowTotalShootCount = (byte)Table.m_iTotalShootCount,
    });

    public void SendHitResult(sbyte cFirstHitIndex, long liCalculateTicks, long liPureCalculateTicks) =>
        SendHitResult_ByByte(cFirstHitIndex, liCalculateTicks, liPureCalculateTicks);

    /// <summary>Uploads the outcome of the shot that was just simulated and the path of every ball.</summary>
    public void SendHitResult_ByByte(sbyte cFirstHitIndex, long liCalculateTicks, long liPureCalculateTicks)
    {
        var shot = ShotPaths.Pack(PhysicsManager.Instance);
        var head = EB_HitResultInfoDef.Of(OwnSeat, cFirstHitIndex, shot);
        // Tenths of a gigabyte: 4096 MB gives 40, and from 25.5 GB up the value stays at 255.
        head.ucMemSize = byte.CreateSaturating(Device.MemoryMegabytes * 10 / 1024);
        head.ucQualityLevel = (byte)(TableQuality.Instance != null ? TableQuality.Instance.CurQualityLevel : 0);
        head.ucCalculateTime = byte.CreateSaturating(liCalculateTicks / TicksPerTimeUnit);
        head.ucPureCalculateTime = byte.CreateSaturating(liPureCalculateTicks / TicksPerTimeUnit);
        // Bit n of the mask stands for ball n, and object balls start at 1. Balls already recorded
        // keep their number; the others are numbered here by id, not by the moment they fell.
        for (var id = 1; id <= Table.ObjectBalls; id++)
            if ((shot.Pocketed & 1u << id) != 0)
                Table.SetBallIntoPocket(id);
        // The head is turned into bytes here, so its fields must be set before this line.
        DispatcherUtil.SendMsg(EB_HIT_RESULT_INFO_MSG, [.. XConvert.ToByte(head), .. shot.Body], m_strDefaultSendMsgKey);
        Table.m_msgHitResultInfoBase = head;
        NoteSizes(shot.Body, cFirstHitIndex);
    }

    /// <summary>For the developer panel: a stroke of zeros.</summary>
    public void TestSendHitBall() => Send(EB_HIT_REQ_MSG, new EB_HitReqDef());

    /// <summary>For the developer panel: a result without a body.</summary>
    public void TestSendGameEnd() => Send(EB_HIT_RESULT_INFO_MSG, new EB_HitResultInfoDef { cFirstHitIndex = -1 });

    /// <summary>Records the sizes of a shot's message. A gzip stream ends with the unpacked size.</summary>
    static void NoteSizes(byte[] body, int firstHit)
    {
        var plain = EB_HitResultInfoDef.Length + BitConverter.ToInt32(body, body.Length - sizeof(int));
        // The body also holds one record for each object ball and the cue ball, which the plain
        // size doesn't count. Without them the two sizes differ only by the compression of the
        // paths.
        var packed = EB_HitResultInfoDef.Length + body.Length - (Table.ObjectBalls + 1) * EB_ObjectInfo.Size;
        PhysicsManager.Instance.m_lOneSimulateSendMsgLength = packed;
        Log.Info($"SendHitResult {Size(plain)} {Size(packed)} {Size(plain - packed)} firstHitBall[{firstHit}]");
    }

    static string Size(int bytes) => $"[{bytes}:{bytes / Kilobyte:0.00kb}]";
}
