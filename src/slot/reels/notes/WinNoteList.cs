namespace Slot_Base;

/// <summary>
/// Lists the wins of the current spin beside the board, at most five, the oldest at the bottom. New rows fall in from above one after
/// the other and bounce. Rows without room leave at the bottom, and so do all rows when the next spin starts.
/// </summary>
public abstract class WinNoteList : Script
{
    const int Slots = 5;
    const float ReleaseInterval = 0.04f;

    /// <summary>The hidden template of all rows.</summary>
    public WinNoteRow m_preNote;

    /// <summary>An optional text that is shown while the list is empty.</summary>
    public Text m_textEmpty;

    /// <summary>The height at which rows leave the list, the distance between rows, and their speed in units a second.</summary>
    public float m_fMinY, m_fSpace, m_fSpeed = 600;

    /// <summary>Whether bounces are counted, up to <see cref="m_iNoteNumCall"/>.</summary>
    public bool m_bNoteNum;
    public int m_iNoteNum, m_iNoteNumCall = 5;

    /// <summary>All rows that were created.</summary>
    protected readonly List<WinNoteRow> m_listNote = [];

    /// <summary>The rows that are shown, the oldest first.</summary>
    readonly List<WinNoteRow> m_listWinNote = [];

    /// <summary>The number of rows that may move, counted from the oldest, and the number of rows that are leaving.</summary>
    int m_iDownEndIndex, leaving;
    float m_fTimer;
    bool m_bRoll;

    /// <summary>Called when the number of counted bounces has reached <see cref="m_iNoteNumCall"/>.</summary>
    protected virtual void OnManyNotes() { }

    public void Init() => m_preNote.Object.Active = false;

    public void SetNoteNumState(bool bNoteNum) => m_bNoteNum = bNoteNum;
    public void SetNoteNum(int iNoteNum) => m_iNoteNum = iNoteNum;

    /// <summary>Adds a row for each winning symbol on the last board that the rule engine has evaluated.</summary>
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

    /// <summary>Shows the last wins of an unfinished spin, without an animation.</summary>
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

    /// <summary>
    /// Decides which rows move. If all rows fit, only the new ones move, and they bounce. Otherwise all move, and those from the
    /// sixth on bounce.
    /// </summary>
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

    /// <summary>Makes the rows that have left or are leaving available again.</summary>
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
