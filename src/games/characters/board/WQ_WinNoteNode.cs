namespace Characters;

public class WQ_WinNoteNode : WinNoteList
{
    /// <summary>Updates the pictures after another character has been equipped.</summary>
    public void ResetInfo()
    {
        foreach (WQ_LineWinNote row in m_listNote)
            row.ResetInfo();
    }
}
