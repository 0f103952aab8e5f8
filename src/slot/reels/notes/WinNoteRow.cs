namespace Slot_Base;

/// <summary>One row of a <see cref="WinNoteList"/>: a symbol, how many of it won, and what they paid.</summary>
public abstract class WinNoteRow : Script
{
    public enum EDownType { DownToMin, DownToY, DownUp, DownUpDown }

    public Text m_textCount, m_textWinNum;
    public Image m_imgIcon;

    EDownType m_eDownType;
    float m_fDownPosY;

    /// <summary>The height of the jump after the row has arrived; 0 for none.</summary>
    float bounce;

    public bool m_bDownDone { get; private set; } = true;

    public float Y
    {
        get => Object.LocalPosition.Y;
        set => Object.LocalPosition = Object.LocalPosition with { Y = value };
    }

    public virtual void SetInfo(int iIconId, long iWinNum, int iCount)
    {
        SetIcon(iIconId);
        SetWinNum(iWinNum);
        SetCount(iCount);
    }

    public abstract void SetIcon(int iIconId);

    public void SetWinNum(long amount) => m_textWinNum.Text = GDUtil.GlobalParams<S_GlobalParams>().GetNumUnit(amount);
    public void SetCount(int count) => m_textCount.Text = $"{count}";

    /// <summary>Moves the row out of the list. It is hidden when it has left.</summary>
    public void Leave(float y) => Start(EDownType.DownToMin, y, 0);

    public void DropTo(float y, float bounceHeight) => Start(EDownType.DownToY, y, bounceHeight);

    /// <summary>Moves the row by that distance. True in the step in which a bounce ends.</summary>
    public bool Move(float distance)
    {
        var target = m_eDownType == EDownType.DownUp ? m_fDownPosY + bounce : m_fDownPosY;
        var y = m_eDownType == EDownType.DownUp ? Math.Min(Y + distance, target) : Math.Max(Y - distance, target);
        Y = y;
        if (y != target)
            return false;
        switch (m_eDownType)
        {
            case EDownType.DownToY when bounce > 0:
                m_eDownType = EDownType.DownUp;
                return false;
            case EDownType.DownUp:
                m_eDownType = EDownType.DownUpDown;
                return false;
            default:
                m_bDownDone = true;
                Object.Active = m_eDownType != EDownType.DownToMin;
                return m_eDownType == EDownType.DownUpDown;
        }
    }

    void Start(EDownType type, float y, float bounceHeight)
    {
        m_eDownType = type;
        m_fDownPosY = y;
        bounce = bounceHeight;
        m_bDownDone = false;
    }
}
