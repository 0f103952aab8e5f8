namespace Billiards;

/// <summary>Puts a colour back on a spot.</summary>
public class TestColorBallReset : TestTool
{
    public Button m_btnColorLayer;
    public SceneObject m_goColorLayer;

    /// <summary>From yellow to black.</summary>
    public Button[] m_btnColorBalls = [];

    protected override void SetUp()
    {
        BindToggle(m_btnColorLayer, m_goColorLayer);
        foreach (var (button, colour) in m_btnColorBalls.Zip(SnookerBalls.IdsIn(SnookerBalls.Colours)))
            button.Click.Add(() => Respot(colour));
    }

    static void Respot(int colour)
    {
        if (!SNK_3D_Table.TrySpots(colour))
            PhysicsManager.Instance.ResetColorBall_MidLine(colour);
        // Without this message, the server would not know the new table and would refuse the next shot.
        SNK_SendMsg.GetInstance().SendMoveColorBallInfo(colour, 0, EB_MoveWhiteBallInfoDef.Placed);
    }
}
