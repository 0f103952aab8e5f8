namespace Billiards;

/// <summary>Picks a ball that the shooter may then drag anywhere.</summary>
public class TestChangeColorBallPosition : TestTool
{
    public Button m_btnColorLayer, m_btnResetWhiteBall;
    public SceneObject m_goColorLayer;

    /// <summary>From yellow to black, and last the one for the reds.</summary>
    public Button[] m_btnColorBalls = [];

    protected override void SetUp()
    {
        BindToggle(m_btnColorLayer, m_goColorLayer);
        foreach (var (button, colour) in m_btnColorBalls.Zip(SnookerBalls.IdsIn(SnookerBalls.Colours)))
            button.Click.Add(() => Pick(colour));
        m_btnColorBalls[^1].Click.Add(PickReds);
        m_btnResetWhiteBall.Click.Add(PickCueBall);
    }

    /// <summary>Picks each red on the table in turn, so that the last one stays picked.</summary>
    void PickReds()
    {
        foreach (var red in SnookerBalls.IdsIn(SnookerBalls.Reds).Where(SNK_TableItem.Instance.IsBallOnTable))
            Pick(red);
    }

    void PickCueBall()
    {
        SNK_TableItem.Instance.m_bInHandOrFreedom = false;
        Pick(0);
    }

    void Pick(int id)
    {
        m_goColorLayer.Active = false;
        if (PhysicsManager.Instance.GetBallByID(id) is not { IsOnTable: true } ball)
            return;
        SNK_LogicMediator.iTestMoveBallID = id;
        TableUi.Post(SNK_GameDefine.TEST_MOVE_COLOR_BALL, ball.Object);
    }
}
