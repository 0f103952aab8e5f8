namespace Slot_Base;

public enum RollState { Idle, FallDown, FillDown, FillOffset }

/// <summary>
/// Moves a board of <see cref="FallingReel"/>s. A column starts when the one before has moved far enough. At the end of a movement
/// one message is sent: "AllFallDownStop" when the board is empty, "allRollStop" when all cells have landed.
/// </summary>
public class FallingBoard : BasePanel
{
    public const string AllFallDownStop = "AllFallDownStop";

    /// <summary>The parent of the columns, which are ordered from left to right.</summary>
    public SceneObject m_objRoller;

    readonly List<FallingReel> moving = [];
    FallingReel[] m_szRoller = [];
    FallingReel startedLast;

    /// <summary>The index of the first column that has not been checked in this movement.</summary>
    int m_iRollerMaxIndex;
    RollState m_eRollState;
    bool m_bRoll;

    public bool IsRolling => m_bRoll;

    /// <summary>Initialises the columns, which show the player's current board.</summary>
    public virtual void InitPanel()
    {
        InitSelfFrame();
        m_szRoller = [.. m_objRoller.GetAllBelow<FallingReel>(true)];
        for (var column = 0; column < m_szRoller.Length; column++)
            m_szRoller[column].InitRoller(column);
    }

    public virtual void FallDownStart() => Begin(RollState.FallDown);

    public virtual void FillDownStart()
    {
        Begin(RollState.FillDown);
        if (GDUtil.MyPlay<S_PlayerNode>().m_bHandStop)
            SetHandStop();
    }

    /// <summary>Starts a refill. Only columns with removed cells move; when there are none, the movement ends in the next step.</summary>
    public virtual void FillOffsetStart() => Begin(RollState.FillOffset);

    /// <summary>Called when the player stops the spin: all columns that still wait start at once. A refill cannot be stopped.</summary>
    public void SetHandStop()
    {
        while (m_eRollState is RollState.FallDown or RollState.FillDown && m_iRollerMaxIndex < m_szRoller.Length)
            StartNextColumn();
    }

    public bool CheckTheColIsFillOffset(int col) => m_szRoller[col].HasRemovedCell();

    /// <summary>The first column from that index on that has a removed cell; the number of columns when there is none.</summary>
    public int FindNextFillOffsetRollerIndex(int from)
    {
        while (from < m_szRoller.Length && !CheckTheColIsFillOffset(from))
            from++;
        return from;
    }

    public void Roll()
    {
        for (var steps = m_bRoll ? GetSelfFrameCount() : 0; steps > 0 && m_bRoll; steps--)
            Step();
    }

    protected override void OnFrame() => Roll();

    /// <summary>Called when a further column of a new board starts by itself, with the number of columns that have started.</summary>
    protected virtual void OnColumnFollows(int started) { }

    void Begin(RollState state)
    {
        m_eRollState = state;
        m_bRoll = true;
        m_iRollerMaxIndex = 0;
        ResetSelfFrame();
        moving.Clear();
        StartNextColumn();
    }

    void Step()
    {
        for (var i = 0; i < moving.Count; i++)
            if (Move(moving[i]))
                moving.RemoveAt(i--);

        if (m_iRollerMaxIndex < m_szRoller.Length)
        {
            if (!startedLast.CheckAllowNext())
                return;
            StartNextColumn();
            if (m_eRollState == RollState.FillDown)
                OnColumnFollows(m_iRollerMaxIndex);
        }
        else if (moving.Count == 0)
        {
            m_bRoll = false;
            InsideMsgUtil.SendInsideMsg(m_eRollState == RollState.FallDown ? AllFallDownStop : S_GameDefine.ALLROLLSTOP, null);
        }
    }

    /// <summary>Moves a column by one step. True when the column has finished.</summary>
    bool Move(FallingReel reel)
    {
        reel.AddSpeed();
        if (m_eRollState == RollState.FallDown)
        {
            reel.FallDown();
            return reel.CheckFallDownStop();
        }
        reel.FillDown();
        return reel.CheckFillDownStop();
    }

    void StartNextColumn()
    {
        if (m_eRollState == RollState.FillOffset)
            m_iRollerMaxIndex = FindNextFillOffsetRollerIndex(m_iRollerMaxIndex);
        if (m_iRollerMaxIndex == m_szRoller.Length)
            return;
        startedLast = m_szRoller[m_iRollerMaxIndex++];
        moving.Add(startedLast);
        switch (m_eRollState)
        {
            case RollState.FallDown: startedLast.FallDownStart(); break;
            case RollState.FillDown: startedLast.FillDownStart(); break;
            case RollState.FillOffset: startedLast.FillOffsetStart(); break;
        }
    }
}
