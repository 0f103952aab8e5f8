using static Billiards.SnookerBalls;

namespace Billiards;

/// <summary>
/// What a shot pots, and which of it comes back. No message tells where a colour is re-spotted: both tables and the server
/// work it out alike from the same poses.
/// </summary>
public partial class SNK_LogicMediator
{
    /// <summary>The object balls that the shot on the screen has potted so far.</summary>
    readonly List<int> m_lstGoalBalls = [];
    bool m_bIsWhiteBallInPocket;

    SNK_3D_Table SnookerView => (SNK_3D_Table)View;

    public void AddGoalBalls(int iBallID) => m_lstGoalBalls.Add(iBallID);

    public void ClearGoalBalls() => m_lstGoalBalls.Clear();

    /// <summary>Whether nothing but the colour that was due has dropped.</summary>
    public bool IsGoalIllegalColorBall() => m_lstGoalBalls.TrueForAll(id => id == ColourOf(NextBallIndex));

    /// <summary>
    /// Puts the colours back that must be re-spotted. The next turn has not begun yet, so the ball on is still that of the last shot. The
    /// dearest colour comes first, because balls do not drop in the same order on every screen.
    /// </summary>
    public void ResetAllIllegalBalls()
    {
        Physics.SetFirstHitByNet(Table.m_iOneShootFirstHitIndex);
        var staysDown = NextBallIndex > AnyColour && !m_bIsWhiteBallInPocket && IsGoalIllegalColorBall() && Physics.IsFirstHitLegal();
        if (!staysDown)
            foreach (var colour in m_lstGoalBalls.Where(IsColour).OrderDescending())
                Respot(colour);
        ForgetShot();
    }

    /// <summary>A potted ball has reached the tray. A colour that will be re-spotted does not roll in.</summary>
    public void CallBack_BallEnterRoll(SNK_3D_CommBall ball)
    {
        var id = Array.IndexOf(View.GetAllBalls(), ball);
        var staysDown = IsRed(id) || (!SNK_3D_Table.IsTableHaveRedBall() && ValueOf(id) == NextBallIndex);
        if (!staysDown)
            SnookerView.HoldAtTrayEntry(id);
    }

    protected override void CallBack_BallToPocketBottom(int iBallID)
    {
        m_bIsWhiteBallInPocket |= iBallID == 0;
        if (!Table.IsHitedBall(iBallID))
            return;
        if (NextBallIndex != AnyRed || IsRed(iBallID))
        {
            Table.SetBallIntoPocket(iBallID);
            View.SetBallIntoPocket(iBallID, true, Table.InPocketBallNum());
            CallBack_BallEnterRoll((SNK_3D_CommBall)View.GetBall(iBallID));
        }
        AddGoalBalls(iBallID);
        Log.Info($"CallBack_BallToPocketBottom {iBallID}");
    }

    protected override void CallBack_AllBallsStop()
    {
        if (Table.IsSelfNowShootPlayer())
            RoundPlacesAsSent();
        ResetAllIllegalBalls();
        base.CallBack_AllBallsStop();
    }

    protected override void ShowEndOfShot()
    {
        base.ShowEndOfShot();
        var pocketed = Table.m_msgHitResultInfoBase.uiIntoPocketInfo;
        m_bIsWhiteBallInPocket = (pocketed & SnookerBalls.CueBall) != 0;
        m_lstGoalBalls.AddRange(IdsIn(pocketed));
        ResetAllIllegalBalls();
    }

    /// <summary>
    /// Rounds the balls' places as messages do. Otherwise a ball at the edge of a spot could block it here, but not on the server.
    /// </summary>
    static void RoundPlacesAsSent()
    {
        var step = Physics.Table.PositionStep;
        foreach (var ball in Physics.Balls.Where(ball => ball.IsOnTable))
            ball.Position = EB_V3.OfPosition(ball.Position, step).ToPosition(step) with { Y = Physics.BallHeight };
    }

    void Respot(int colour)
    {
        SnookerView.ResetColorBallPosition(colour);
        Table.BakcBallOnTable(colour);
    }

    void ForgetShot()
    {
        ClearGoalBalls();
        m_bIsWhiteBallInPocket = false;
    }
}
