namespace Slot_Base;

/// <summary>
/// One column of a board without reel strips: its cells fall out at the bottom, fall in from above, or close the gaps after a win.
/// They move in steps of 1/60 s. A cell's height index counts from the bottom, the rows of a board count from the top.
/// </summary>
public abstract class FallingReel : Script
{
    /// <summary>A cell sinks below its place by this fraction of a row when it lands, and rises back in this number of steps.</summary>
    const float Overshoot = 0.3f, BounceSteps = 10;

    /// <summary>
    /// Speeds in units a step: the lowest cell's speed at the start, how much slower each cell above it starts, and how much all gain
    /// in a step.
    /// </summary>
    public static float m_strA = 48, m_strB = 8, m_strC = 2.4f;

    /// <summary>The number of rows that the lowest cell of a new board falls before the next column starts.</summary>
    public static float m_strE = 3;

    /// <summary>The cells from bottom to top.</summary>
    protected FallingCell[] m_szColIcon;
    protected int m_iColOrder;

    float[] m_szIconSpeed;

    /// <summary>Cells below the first index have landed; those below the second have also stopped bouncing.</summary>
    int m_iIconMinIndex, m_iIconBoundedIndex;

    /// <summary>The next column may start when the cell at this index has fallen to this height.</summary>
    int m_iCallIndex;
    float m_fCallNextRollPos;

    /// <summary>The distance between two rows.</summary>
    protected abstract float IconSpace { get; }

    /// <summary>The height one row below the board, where cells that fall out disappear.</summary>
    protected abstract float IconMinY { get; }

    int Rows => m_szColIcon.Length;

    /// <summary>Whether the cell was removed by the last win.</summary>
    protected abstract bool IsRemoved(int cell);

    /// <summary>Assigns a cell of the board to the icon. If the icon has no new symbol yet, it gets that of the current board.</summary>
    protected abstract void Assign(FallingCell icon, int cell);

    /// <summary>Called before a new board or a refill falls in.</summary>
    protected virtual void OnFillStart() { }

    /// <summary>Called after each movement of a falling cell.</summary>
    protected virtual void OnFall(int height) { }

    protected virtual void OnLand(int height) { }

    /// <summary>Called for every cell after each step of a fill, so that effects on the cell move with it.</summary>
    protected virtual void CheckReferencePos(FallingCell icon) { }

    public float RestY(int height) => IconMinY + IconSpace * (height + 1);
    public float LandingY(int height) => RestY(height) - IconSpace * Overshoot;

    /// <summary>The place in the world that a cell of this column will have when it has landed at that height.</summary>
    public Vector3 RestingPlace(int height)
    {
        var icon = m_szColIcon[height];
        var now = icon.Y;
        icon.Y = RestY(height);
        var place = icon.Object.Position;
        icon.Y = now;
        return place;
    }

    public int GetResultIndex(int height) => m_iColOrder * Rows + Rows - 1 - height;

    /// <summary>Initialises the column. The child objects must be in the order of the rows, from the top.</summary>
    public virtual void InitRoller(int iColOrder)
    {
        m_iColOrder = iColOrder;
        m_szColIcon = [.. Object.GetAllBelow<FallingCell>(true)];
        m_szIconSpeed = new float[Rows];
        for (var row = 0; row < Rows; row++)
        {
            m_szColIcon[row].Init();
            m_szColIcon[row].ClearInfo();
            Assign(m_szColIcon[row], iColOrder * Rows + row);
        }
        SortIconByThePosY();
    }

    public bool HasRemovedCell()
    {
        for (var height = 0; height < Rows; height++)
            if (IsRemoved(GetResultIndex(height)))
                return true;
        return false;
    }

    public void InitSpeed()
    {
        for (var height = 0; height < Rows; height++)
            m_szIconSpeed[height] = m_strA - m_strB * height;
    }

    public void AddSpeed()
    {
        for (var height = 0; height < Rows; height++)
            m_szIconSpeed[height] += m_strC;
    }

    public void SetAllowNext(int index, float height)
    {
        m_iCallIndex = index;
        m_fCallNextRollPos = height;
    }

    public bool CheckAllowNext() => m_szColIcon[m_iCallIndex].Y <= m_fCallNextRollPos;
    public bool CheckFallDownStop() => m_szColIcon[^1].Y <= IconMinY;
    public bool CheckFillDownStop() => m_iIconBoundedIndex == Rows;

    public void FallDownStart() => Begin(0, IconMinY);

    public void FallDown()
    {
        for (var height = m_iIconMinIndex; height < Rows; height++)
        {
            if (!Sink(height, IconMinY))
                continue;
            m_szColIcon[height].Object.Active = false;
            m_iIconMinIndex++;
        }
    }

    public void FillDownStart()
    {
        OnFillStart();
        FillDownInitIconPosAndInfo();
        Begin(0, m_szColIcon[0].Y - IconSpace * m_strE);
    }

    /// <summary>Places the cells above the board and gives them the symbols of the new board.</summary>
    public void FillDownInitIconPosAndInfo()
    {
        for (var height = 0; height < Rows; height++)
        {
            LiftAboveBoard(m_szColIcon[height], height);
            Assign(m_szColIcon[height], GetResultIndex(height));
        }
    }

    public void FillOffsetStart()
    {
        OnFillStart();
        var lowest = FillOffsetIconPosAndInfo();
        Begin(lowest, m_szColIcon[lowest].Y - IconSpace);
    }

    /// <summary>
    /// Moves the removed cells above the board, where they get new symbols. The other cells keep their symbols and move down.
    /// </summary>
    /// <returns>The lowest height at which a cell was removed.</returns>
    public int FillOffsetIconPosAndInfo()
    {
        var lowest = 0;
        var lifted = 0;
        for (var height = Rows - 1; height >= 0; height--)
        {
            if (!IsRemoved(GetResultIndex(height)))
                continue;
            m_szColIcon[height].ClearInfo();
            LiftAboveBoard(m_szColIcon[height], lifted++);
            lowest = height;
        }
        SortIconByThePosY();
        for (var height = Rows - 1; height >= 0; height--)
        {
            Assign(m_szColIcon[height], GetResultIndex(height));
            m_szColIcon[height].Object.MoveLast();
        }
        return lowest;
    }

    /// <summary>Moves the cells of a new board or a refill by one step. A cell that lands starts to bounce in the next step.</summary>
    public void FillDown()
    {
        for (var height = m_iIconBoundedIndex; height < m_iIconMinIndex; height++)
        {
            var icon = m_szColIcon[height];
            icon.Y = Math.Min(icon.Y + IconSpace * Overshoot / BounceSteps, RestY(height));
            if (icon.Y == RestY(height))
                m_iIconBoundedIndex++;
        }
        for (var height = m_iIconMinIndex; height < Rows; height++)
        {
            var hasLanded = Sink(height, LandingY(height));
            OnFall(height);
            if (!hasLanded)
                continue;
            m_iIconMinIndex++;
            OnLand(height);
        }
        foreach (var icon in m_szColIcon)
            CheckReferencePos(icon);
    }

    void Begin(int lowest, float nextColumnAt)
    {
        InitSpeed();
        SetAllowNext(lowest, nextColumnAt);
        m_iIconMinIndex = m_iIconBoundedIndex = lowest;
    }

    /// <summary>Moves a cell down. True when it has reached the floor.</summary>
    bool Sink(int height, float floor)
    {
        var icon = m_szColIcon[height];
        if (m_szIconSpeed[height] <= 0)
            return false;
        icon.Y = Math.Max(icon.Y - m_szIconSpeed[height], floor);
        return icon.Y == floor;
    }

    void LiftAboveBoard(FallingCell icon, int place)
    {
        icon.Y = RestY(Rows + place);
        icon.Object.Active = true;
    }

    void SortIconByThePosY() => Array.Sort(m_szColIcon, static (a, b) => a.Y.CompareTo(b.Y));
}
