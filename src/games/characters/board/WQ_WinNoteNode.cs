namespace Characters;

public class WQ_WinNoteNode : WinNoteList
{
    /// <summary>Another character has been equipped.</summary>
    public void ResetInfo()
    {
        foreach (WQ_LineWinNote row in m_listNote)
            row.ResetInfo();
    }
}
