namespace Slot_Base;

public enum RollState { Idle, FallDown, FillDown, FillOffset }

/// <summary>
/// Moves a board of <see cref="FallingReel"/>s: each column starts when the one before has come far enough.
/// The end of a movement is told once: "AllFallDownStop" when the board is empty, "allRollStop" when it has come to rest.
/// </summary>
public class FallingBoard : BasePanel
{
    public const string AllFallDownStop = "AllFallDownStop";

    /// <summary>Holds the columns, from left to right.</summary>
    public SceneObject m_objRoller;

    readonly List<FallingReel> moving = [];
    FallingReel[] m_szRoller = [];
    FallingReel startedLast;

    /// <summary>The columns from here on have not been looked at in this movement.</summary>
    int m_iRollerMaxIndex;
    RollState m_eRollState;
    bool m_bRoll;

    public bool IsRolling => m_bRoll;

    /// <summary>The columns show the player's present board.</summary>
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

    /// <summary>Only the columns with a removed cell move. When there is none, the board is at rest in the next step.</summary>
    public virtual void FillOffsetStart() => Begin(RollState.FillOffset);

    /// <summary>The player's stop: all columns that still wait start now. A refill takes its time.</summary>
    public void SetHandStop()
    {
        while (m_eRollState is RollState.FallDown or RollState.FillDown && m_iRollerMaxIndex < m_szRoller.Length)
            StartNextColumn();
    }

    public bool CheckTheColIsFillOffset(int col) => m_szRoller[col].HasRemovedCell();

    /// <summary>The first column from there on that has a removed cell; the number of columns when none has.</summary>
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

    /// <summary>A further column of a new board has started by itself; the count includes it.</summary>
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

    /// <summary>True when the column is done.</summary>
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
