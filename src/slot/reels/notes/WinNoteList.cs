namespace Slot_Base;

/// <summary>
/// The wins of the running spin beside the board, five at most, the oldest at the bottom. New rows drop in from above one after
/// another and bounce; rows for which there is no room leave at the bottom, and so do all when the next spin starts.
/// </summary>
public abstract class WinNoteList : Script
{
    const int Slots = 5;
    const float ReleaseInterval = 0.04f;

    /// <summary>The hidden row that all others are copied from.</summary>
    public WinNoteRow m_preNote;

    /// <summary>Shown while there is no row. Optional.</summary>
    public Text m_textEmpty;

    /// <summary>The height at which rows leave, from one row to the next, and their speed per second.</summary>
    public float m_fMinY, m_fSpace, m_fSpeed = 600;

    /// <summary>While <see cref="m_bNoteNum"/> is set, bounces are counted up to <see cref="m_iNoteNumCall"/>.</summary>
    public bool m_bNoteNum;
    public int m_iNoteNum, m_iNoteNumCall = 5;

    /// <summary>Every row that was made.</summary>
    protected readonly List<WinNoteRow> m_listNote = [];

    /// <summary>The rows in use, oldest first.</summary>
    readonly List<WinNoteRow> m_listWinNote = [];

    /// <summary>So many of them, from the oldest on, may move; and so many are on their way out.</summary>
    int m_iDownEndIndex, leaving;
    float m_fTimer;
    bool m_bRoll;

    /// <summary>The counted bounces have reached their number.</summary>
    protected virtual void OnManyNotes() { }

    public void Init() => m_preNote.Object.Active = false;

    public void SetNoteNumState(bool bNoteNum) => m_bNoteNum = bNoteNum;
    public void SetNoteNum(int iNoteNum) => m_iNoteNum = iNoteNum;

    /// <summary>Adds a row for each symbol that wins on the board that the rule engine saw last.</summary>
    public void PlayWinNote()
    {
        var prizes = Slot_Base_GameRule.GetInstance().m_prizeResult.szItems;
        if (prizes.Count == 0)
            return;
        PlayLineWinEnd();
        var before = m_listWinNote.Count;
        for (var i = 0; i < prizes.Count; i++)
        {
            var symbol = prizes[i].iItemId;
            var count = prizes[i].iLineType;
            AddRow(symbol, PrizeNote.PrizeOf(symbol, count), count, slot: Slots + 1 + i);
        }
        SetRollData(before);
    }

    /// <summary>Shows the latest wins of the spin that was open at entry, without moving them.</summary>
    public void ReconnetWinNote()
    {
        foreach (var note in GDUtil.MyPlay<OrbPlayerNode>().m_listPrizeNote.TakeLast(Slots))
            AddRow(note.iItemId, note.lPrizeNum, note.iCount, slot: m_listWinNote.Count + 1);
    }

    public void ClearWinNote()
    {
        if (m_listWinNote.Count == 0)
            return;
        foreach (var row in m_listWinNote)
            row.Leave(m_fMinY);
        StartRoll(first: 0, leavers: m_listWinNote.Count);
    }

    protected override void OnFrame()
    {
        if (!m_bRoll)
            return;
        TimerToDown();
        RollDown();
    }

    float SlotY(int slot) => m_fMinY + m_fSpace * slot;

    void AddRow(int symbol, long amount, int count, int slot)
    {
        var row = GetOneContainer();
        row.SetInfo(symbol, amount, count);
        row.Y = SlotY(slot);
        m_listWinNote.Add(row);
        SlotUi.Show(false, m_textEmpty);
    }

    WinNoteRow GetOneContainer()
    {
        var row = m_listNote.Find(row => !row.Object.Active && !m_listWinNote.Contains(row));
        if (row == null)
        {
            row = m_preNote.Object.Copy(m_preNote.Object.Parent).Get<WinNoteRow>();
            row.Object.Name = $"Note{m_listNote.Count}";
            m_listNote.Add(row);
        }
        row.Object.Active = true;
        return row;
    }

    /// <summary>While all fit, only the new rows move, and bounce. Else all move, and only those beyond the fifth bounce.</summary>
    void SetRollData(int rowsBefore)
    {
        var leavers = Math.Max(0, m_listWinNote.Count - Slots);
        var firstToMove = leavers == 0 ? rowsBefore : 0;
        var firstToBounce = leavers == 0 ? rowsBefore : Slots;
        for (var i = firstToMove; i < m_listWinNote.Count; i++)
        {
            if (i < leavers)
                m_listWinNote[i].Leave(m_fMinY);
            else
                m_listWinNote[i].DropTo(SlotY(i - leavers + 1), i >= firstToBounce ? m_fSpace / 2 : 0);
        }
        StartRoll(firstToMove, leavers);
    }

    void StartRoll(int first, int leavers)
    {
        m_iDownEndIndex = first + 1;
        leaving = leavers;
        m_fTimer = 0;
        m_bRoll = true;
    }

    void TimerToDown()
    {
        m_fTimer += Time.Delta;
        if (m_fTimer <= ReleaseInterval || m_iDownEndIndex >= m_listWinNote.Count)
            return;
        m_fTimer = 0;
        m_iDownEndIndex++;
    }

    void RollDown()
    {
        for (var i = 0; i < m_iDownEndIndex; i++)
            if (!m_listWinNote[i].m_bDownDone && m_listWinNote[i].Move(m_fSpeed * Time.Delta))
                CheckNoteNum();
        if (m_listWinNote.TrueForAll(static row => row.m_bDownDone))
            PlayLineWinEnd();
    }

    /// <summary>The rows that have left, or were about to, are free again.</summary>
    void PlayLineWinEnd()
    {
        for (var i = 0; i < leaving; i++)
            m_listWinNote[i].Object.Active = false;
        m_listWinNote.RemoveRange(0, leaving);
        leaving = 0;
        m_bRoll = false;
        SlotUi.Show(m_listWinNote.Count == 0, m_textEmpty);
    }

    void CheckNoteNum()
    {
        if (!m_bNoteNum || ++m_iNoteNum < m_iNoteNumCall)
            return;
        m_bNoteNum = false;
        OnManyNotes();
    }
}
