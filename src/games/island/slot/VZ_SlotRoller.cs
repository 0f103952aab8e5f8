/*
 * Runs one reel through a small state machine: ROLLING, STOPPING, OUTBOUND, REBOUND, STOPPED and
 * back to NORMAL. StartRoll sets it going, and OnFrame calls Step, which does one state's work.
 * The reel rolls on fillers until SetResult has delivered the board; only then does the countdown
 * run, after which the result comes in from the top, overshoots and springs back. Cells that leave
 * at the bottom are stacked on the top cell, so five are enough for an endless strip. SetIndex
 * must come first, as timing and result both depend on it.
 */
using static GameLogic.Corvessa.IslandUi;
using static S_GameDefine;

namespace GameLogic.Corvessa;

/// <summary>One reel of five cells. It moves in steps of 1/60 s; speeds are units per step, negative is down.</summary>
public class VZ_SlotRoller : Script
{
    const int Rows = 3, LastReel = 2;
    const float CellPitch = 150, RecycleBelow = -300, BottomRow = -CellPitch;
    const float m_fPrevDeltaTime = 1 / 60f, m_fMinMoveSpeed = -2;

    /// <summary>
    /// Symbols that fill the passing cells. The sets differ only in their last id; a result may
    /// hold ids outside them.
    /// </summary>
    static readonly int[] m_iNormalItems = [2, 3, 4, 5, 6, 7, 9], m_iCompleteItems = [2, 3, 4, 5, 6, 7, 8];

    /// <summary>The lowest first.</summary>
    public VZ_SlotIcon[] m_pSlotIcon;

    /// <summary>Bottom row first, the order in which the symbols come in.</summary>
    readonly int[] m_iResult = new int[Rows];

    VZ_SlotIcon m_pSlotTopIcon, m_pSlotResultIcon;
    S_RollerState m_pRollerState;
    int m_iIndex, m_iResultIndex, m_iRollLeftTime;
    double m_fRollDropFrameTime;
    float m_fMoveSpeed;
    bool m_bUpdate, m_bIfRetard, m_bIfSetRollResult;

    /// <summary>Steps that the first reel rolls on after the result has come.</summary>
    public int rollBaseTime { get; set; } = 48;

    /// <summary>The steps by which each reel stops later than the one to its left. Slowing down takes as many.</summary>
    public int rollStopInterval { get; set; } = 20;
    public float maxMoveSpeed { get; set; } = -40;

    /// <summary>How far the result overshoots its resting place.</summary>
    public float outBound { get; set; } = -37.5f;
    public float normalReBoundSpeed { get; set; } = 12;
    public float speReBoundSpeed { get; set; } = 6;
    public float speRollRetard { get; set; } = 0.7f;

    /// <summary>
    /// The array starts with the lowest cell, so its last one is on top. From then on PutOnTop
    /// keeps this up to date.
    /// </summary>
    protected override void OnStart() => m_pSlotTopIcon = m_pSlotIcon[^1];

    public void InitRoller()
    {
        foreach (var cell in m_pSlotIcon)
            cell.SetIcon(GetItemRandId(), true);
    }

    public void SetIndex(int iIndex)
    {
        m_iIndex = iIndex;
        m_iResultIndex = 0;
        m_bIfSetRollResult = false;
    }

    public void StartRoll()
    {
        m_pRollerState = S_RollerState.ROLLING;
        // With the defaults the three reels get 48, 68 and 88 steps, so they stop from left to
        // right.
        m_iRollLeftTime = rollBaseTime + m_iIndex * rollStopInterval;
        m_fRollDropFrameTime = 0;
        m_bIfRetard = false;
        m_fMoveSpeed = maxMoveSpeed;
        m_bUpdate = true;
    }

    /// <param name="iResult">The whole board, reel by reel, each from the top.</param>
    public void SetResult(int[] iResult)
    {
        // Turns the reel's share upside down. Reel 1 owns entries 3 to 5 and stores them as 5, 4,
        // 3, because the bottom row enters first.
        for (var k = 0; k < Rows; k++)
            m_iResult[k] = iResult[Rows * m_iIndex + Rows - 1 - k];
        m_bIfSetRollResult = true;
    }

    /// <summary>
    /// Skips the rest of the countdown. PlaceResult does not check for a result, so SetResult must
    /// have been called for this spin.
    /// </summary>
    public void StopRoll(bool bFast) => m_pRollerState = S_RollerState.STOPPING;

    /// <summary>Lets the reel roll longer. One that was already stopping places its result again.</summary>
    public void AddRollTime(int iTime, bool bIfRetard)
    {
        m_pRollerState = S_RollerState.ROLLING;
        // Symbols already placed scroll away as fillers, so the result has to start from its
        // bottom row again.
        m_iResultIndex = 0;
        m_bIfRetard = bIfRetard;
        m_iRollLeftTime += iTime;
    }

    public int GetItemRandId()
    {
        var fillers = AllIslandsBuilt ? m_iCompleteItems : m_iNormalItems;
        return fillers[Chance.Int(0, fillers.Length)];
    }

    protected override void OnFrame()
    {
        if (!m_bUpdate)
            return;
        // Makes up for slow frames. A frame of 0.06 s is 0.0433 s over, which gives 2 extra steps,
        // 3 in all, and carries 0.01 s into the next frame. A shorter frame still takes one step.
        m_fRollDropFrameTime += Math.Max(0, Time.Delta - m_fPrevDeltaTime);
        var extraSteps = (int)(m_fRollDropFrameTime / m_fPrevDeltaTime);
        m_fRollDropFrameTime -= extraSteps * m_fPrevDeltaTime;
        for (var step = 0; step <= extraSteps; step++)
            Step();
    }

    void Step()
    {
        switch (m_pRollerState)
        {
            case S_RollerState.ROLLING: Roll(); break;
            case S_RollerState.STOPPING: PlaceResult(); break;
            case S_RollerState.OUTBOUND: Overshoot(); break;
            case S_RollerState.REBOUND: BounceBack(); break;
            case S_RollerState.STOPPED: Rest(); break;
        }
    }

    void Roll()
    {
        var isNearEnd = m_iRollLeftTime <= rollStopInterval;
        if (isNearEnd)
            SlowDown();
        Move(m_fMoveSpeed);
        foreach (var cell in m_pSlotIcon)
            if (HeightOf(cell) < RecycleBelow)
                PutOnTop(cell, GetItemRandId(), isNearEnd);
        // The countdown waits for the result, so a late answer only makes the reel roll longer.
        if (m_bIfSetRollResult && --m_iRollLeftTime <= 0)
            m_pRollerState = S_RollerState.STOPPING;
    }

    void PlaceResult()
    {
        SlowDown();
        Move(m_fMoveSpeed);
        foreach (var cell in m_pSlotIcon)
        {
            if (HeightOf(cell) >= RecycleBelow)
                continue;
            PutOnTop(cell, m_iResult[m_iResultIndex], true);
            // The first symbol placed belongs in the bottom row. Its cell is the mark by which the
            // next two states measure.
            if (m_iResultIndex == 0)
                m_pSlotResultIcon = cell;
            if (++m_iResultIndex < Rows)
                continue;
            m_iResultIndex = 0;
            m_pRollerState = S_RollerState.OUTBOUND;
            return;
        }
    }

    void Overshoot()
    {
        // No cell is recycled from here on. The two fillers end up below the three result rows
        // until the next roll lifts them to the top.
        Move(m_fMoveSpeed);
        // The turning point is -150 - 37.5 = -187.5; the cell may pass it by part of a step.
        if (HeightOf(m_pSlotResultIcon) >= BottomRow + outBound)
            return;
        m_pRollerState = S_RollerState.REBOUND;
        Post(ROLLREBOUND, m_iIndex);
    }

    void BounceBack()
    {
        // Speeds are negative, so this asks whether the reel still runs at full speed. One that
        // was slowed down springs back more gently.
        var bounce = m_fMoveSpeed <= maxMoveSpeed ? normalReBoundSpeed : speReBoundSpeed;
        var wayLeft = BottomRow - HeightOf(m_pSlotResultIcon);
        if (bounce > wayLeft)
            m_pRollerState = S_RollerState.STOPPED;
        // Taking the smaller value lands the cell exactly on its row: 50 units are covered in four
        // moves of 12 and one of 2.
        Move(Math.Min(bounce, wayLeft));
    }

    void Rest()
    {
        m_iResultIndex = 0;
        m_pRollerState = S_RollerState.NORMAL;
        m_bIfSetRollResult = false;
        m_bUpdate = false;
        // The end of the spin is announced by the rightmost reel alone, which relies on it
        // stopping last.
        if (m_iIndex == LastReel)
            Post(ALLROLLSTOP);
    }

    void SlowDown()
    {
        // Adds 0.7 a step until the speed is no longer below -2. From -40 it settles at -1.5, so
        // it stays negative and the result still arrives.
        if (m_bIfRetard && m_fMoveSpeed < m_fMinMoveSpeed)
            m_fMoveSpeed += speRollRetard;
    }

    void Move(float by)
    {
        foreach (var cell in m_pSlotIcon)
            cell.Object.LocalPosition += new Vector3(0, by, 0);
    }

    void PutOnTop(VZ_SlotIcon cell, int symbol, bool isSharp)
    {
        // Measured from the top cell rather than from a fixed height, which keeps the spacing at
        // 150 however far the step went.
        cell.Object.LocalPosition = cell.Object.LocalPosition with { Y = HeightOf(m_pSlotTopIcon) + CellPitch };
        cell.SetIcon(symbol, isSharp);
        m_pSlotTopIcon = cell;
    }

    static float HeightOf(VZ_SlotIcon cell) => cell.Object.LocalPosition.Y;
}
