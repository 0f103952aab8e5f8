using System.Numerics;
using static Billiards.SnookerBalls;

namespace Billiards;

public class SNK_3D_Table : TableView
{
    static readonly Vector3 m_ptBPBegin = new(-2.0051f, -0.141f, 0.6827f), m_ptBPCornerBegin = new(-2.0351f, -0.141f, 0.6827f);
    static readonly Vector3 m_ptBPCornerEnd = new(-2.086f, -0.141f, 0.6327f), m_ptBPEnd = new(-2.086f, -0.141f, -1.1415f);

    protected override TableLook Look { get; } =
        new("snooker_2D_Table", "Qel_Light", "BallAim_qel_SNK", new(m_ptBPBegin, m_ptBPCornerBegin, m_ptBPCornerEnd, m_ptBPEnd));

    static PhysicsManager Physics => PhysicsManager.Instance;

    public static bool IsTableHaveRedBall() => Physics.Balls.Any(ball => IsRed(ball.ID) && ball.IsOnTable);

    public static bool SetBallPosition(int iBallID, int iAimBallPosition) => Physics.ResetColorBall(iBallID, iAimBallPosition);

    /// <summary>Puts a colour on its own spot, else on that of the next dearer colour. False when all of these are taken.</summary>
    public static bool TrySpots(int colour)
    {
        for (var spot = colour; spot <= TableShape.Black; spot++)
            if (SetBallPosition(colour, spot))
                return true;
        return false;
    }

    /// <summary>Stops a ball at the tray's entry, where it takes no slot.</summary>
    public void HoldAtTrayEntry(int iBallID)
    {
        m_arrBPOrder.Remove(iBallID);
        GetBall(iBallID).BPRolling = false;
    }

    public void ResetColorBallPosition(int iBallID)
    {
        if (!IsColour(iBallID))
            return;
        if (!TrySpots(iBallID))
            Physics.SetBallPosition_OnMidLine(iBallID);
        var ball = GetBall(iBallID);
        ball.BackOnTable();
        m_arrBPOrder.Remove(iBallID);
        Log.Info($"ResetColorBallPosition {iBallID} to {ball.Object.Position.X:F3} {ball.Object.Position.Z:F3}");
    }

    protected override BallView AddBall(int id, SceneObject balls) =>
        TableLook.Make($"snooker_ball_{(id == 0 ? 0 : ValueOf(id)):D2}", $"ball_{id}", balls).Add<SNK_3D_CommBall>();

    protected override CueStick AddStick(SceneObject node) => node.Add<SNK_3D_Stick>();

    protected override CueBallView AddCueBall(SceneObject ball) => ball.Add<SNK_3D_WhiteBall>();
}
