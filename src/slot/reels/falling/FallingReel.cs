namespace Slot_Base;

/// <summary>
/// One column of a board without strips: its cells fall out at the bottom, fall in from above, or close the gaps of a win.
/// It moves by hand, one step of 1/60 s at a time. A cell's height index counts from the bottom, a board's rows from the top.
/// </summary>
public abstract class FallingReel : Script
{
    /// <summary>A landing cell sinks this part of a row too far, and rises back in so many steps.</summary>
    const float Overshoot = 0.3f, BounceSteps = 10;

    /// <summary>Per step: the lowest cell's first speed, what each cell above has less, and what all gain.</summary>
    public static float m_strA = 48, m_strB = 8, m_strC = 2.4f;

    /// <summary>The rows that a new board's lowest cell falls before the next column starts.</summary>
    public static float m_strE = 3;

    /// <summary>Sorted by height, the lowest first.</summary>
    protected FallingCell[] m_szColIcon;
    protected int m_iColOrder;

    float[] m_szIconSpeed;

    /// <summary>The cells below the first have landed, those below the second are at rest.</summary>
    int m_iIconMinIndex, m_iIconBoundedIndex;

    /// <summary>The next column may start when this cell is down at this height.</summary>
    int m_iCallIndex;
    float m_fCallNextRollPos;

    /// <summary>From one row to the next.</summary>
    protected abstract float IconSpace { get; }

    /// <summary>One row below the board: a cell that falls out ends here.</summary>
    protected abstract float IconMinY { get; }

    int Rows => m_szColIcon.Length;

    /// <summary>Whether the last win took this board cell away.</summary>
    protected abstract bool IsRemoved(int cell);

    /// <summary>From now on the icon stands for this board cell. One whose symbol is not set takes that of the present board.</summary>
    protected abstract void Assign(FallingCell icon, int cell);

    /// <summary>A new board or a refill is about to fall in.</summary>
    protected virtual void OnFillStart() { }

    /// <summary>After each move of a cell on its way in.</summary>
    protected virtual void OnFall(int height) { }

    protected virtual void OnLand(int height) { }

    /// <summary>After each step of a fill, for every cell: whatever lies over it goes along.</summary>
    protected virtual void CheckReferencePos(FallingCell icon) { }

    public float RestY(int height) => IconMinY + IconSpace * (height + 1);
    public float LandingY(int height) => RestY(height) - IconSpace * Overshoot;

    /// <summary>Where a cell of this column will be in the world once it has come to rest at that height.</summary>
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

    /// <summary>The cells below the column must stand in their order from the top row down.</summary>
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

    /// <summary>Stacks the cells above the board, with the new board's symbols.</summary>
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

    /// <summary>The removed cells come again from above, as the new ones; the others keep what they show and sink.</summary>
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

    /// <summary>One step of a new board or of a refill. A cell that lands begins to rise in the next step.</summary>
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

    /// <summary>True when the cell has reached the floor.</summary>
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
