namespace Billiards;

/// <summary>
/// What the player sees of the table. The balls here are only views: the physics moves them until they are pocketed,
/// and then they roll into the tray.
/// </summary>
public abstract class TableView : Script
{
    /// <summary>The balls in the tray, from its far end on.</summary>
    protected readonly List<int> m_arrBPOrder = [];
    protected BallView[] m_allBalls = [];

    SceneObject m_goGamingRootNode, m_goVKTLight;
    CueStick m_stick;
    CueBallView m_whiteBall;

    public bool IsMatchShown => m_goGamingRootNode.Active;

    protected abstract TableLook Look { get; }

    protected abstract BallView AddBall(int id, SceneObject balls);

    protected abstract CueStick AddStick(SceneObject node);

    protected abstract CueBallView AddCueBall(SceneObject ball);

    protected virtual void AddGround() { }

    public BallView[] GetAllBalls() => m_allBalls;
    public CueStick GetStick() => m_stick;

    public CueBallView GetWhiteBall() => m_whiteBall;

    /// <summary>Null for an unknown id, and before the first match.</summary>
    public BallView GetBall(int iBallID) => m_allBalls.ElementAtOrDefault(iBallID);

    public void AddStaticTable()
    {
        if (m_goGamingRootNode != null)
            return;
        TableLook.Make(Look.Table, "Table_2D", Object);
        AddGround();
        m_goGamingRootNode = new SceneObject("GamingModel", Object);
        m_goVKTLight = TableUi.Template(Look.Light);
        m_goVKTLight.SetParent(Object, false);
        HideGaming3DModel();
    }

    public void ShowGaming3DModel()
    {
        m_goGamingRootNode.Active = m_goVKTLight.Active = true;
        if (m_stick == null)
            AddGamingModel();
        foreach (var ball in m_allBalls)
            ball.BackOnTable();
    }

    public void HideGaming3DModel() => m_goGamingRootNode.Active = m_goVKTLight.Active = false;

    public void OneGameStart()
    {
        ShowGaming3DModel();
        m_whiteBall.SetShowAimLine(false);
        m_stick.OneGameRestart();
        m_arrBPOrder.Clear();
    }

    public void OneGameEnd() => HideGaming3DModel();

    /// <param name="iOrder">How many balls are pocketed with this one. From the second on, a ball clicks against the one before.</param>
    public void SetBallIntoPocket(int iBallID, bool bAni, int iOrder)
    {
        if (iBallID < 1 || iBallID >= m_allBalls.Length || m_arrBPOrder.Contains(iBallID))
            return;
        var radius = PhysicsManager.Instance.BallRadius;
        var slot = Look.Tray.Slot(m_arrBPOrder.Count, radius);
        var entry = Look.Tray.Entry;
        if (m_arrBPOrder is [.., var last])
            entry.X = Math.Max(entry.X, m_allBalls[last].Object.Position.X + 3 * radius);
        if (bAni)
            m_allBalls[iBallID].OutFromPocketAni(entry, slot, iOrder > 1);
        else
            m_allBalls[iBallID].OutFromPocket(slot);
        m_arrBPOrder.Add(iBallID);
    }

    public void SetBallCanShooted(int iBallID)
    {
        if (iBallID >= 1 && iBallID < m_allBalls.Length)
            m_allBalls[iBallID].SetLightEff(true);
    }

    public void ClearAllBallLightEff()
    {
        foreach (var ball in m_allBalls)
            ball.SetLightEff(false);
    }

    void AddGamingModel()
    {
        m_stick = AddStick(new SceneObject("StickNode", m_goGamingRootNode));
        var balls = new SceneObject("Balls", m_goGamingRootNode);
        var markers = TableLook.Make(Look.AimMarkers, "AimBall", balls);
        m_allBalls = new BallView[CueTableItem.Instance.ObjectBalls + 1];
        for (var id = 0; id < m_allBalls.Length; id++)
        {
            m_allBalls[id] = AddBall(id, balls);
            m_allBalls[id].Tray = Look.Tray;
            var body = PhysicsManager.Instance.GetBallByID(id);
            body.SetTargetBall(m_allBalls[id].Object);
            body.SyncToTargetImmediately();
        }
        m_whiteBall = AddCueBall(m_allBalls[0].Object);
        m_whiteBall.SetAimBall(markers);
    }
}
