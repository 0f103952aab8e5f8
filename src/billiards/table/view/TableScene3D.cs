namespace Billiards;

/// <summary>Gives the mediator access to the table, its cue and its cue ball.</summary>
public abstract class TableScene3D : Script
{
    SceneObject m_go3DRoot;

    public TableView m_3dTable { get; private set; }

    public static TableScene3D Instance { get; private set; }

    protected abstract TableView AddTable(SceneObject tableRoot);

    protected override void OnCreate()
    {
        Instance = this;
        m_go3DRoot = SceneObject.Find("3D_Root");
        m_3dTable = AddTable(new SceneObject("TableRoot", m_go3DRoot));
    }

    protected override void OnDestroy() => Instance = null;

    public void InitMediator() => m_3dTable.AddStaticTable();

    public void OneGameStart() => m_3dTable.OneGameStart();

    public void OneGameEnd() => m_3dTable.OneGameEnd();

    public void BeginShoot() => GetStick().BeginShoot();

    public TableView GetTable() => m_3dTable;

    /// <summary>Null before the first match, like the cue ball.</summary>
    public CueStick GetStick() => m_3dTable.GetStick();

    public CueBallView GetWhiteBall() => m_3dTable.GetWhiteBall();
}
