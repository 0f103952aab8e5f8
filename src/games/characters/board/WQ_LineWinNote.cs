namespace Characters;

/// <summary>A win note with its symbol in the equipped character's look.</summary>
public class WQ_LineWinNote : WinNoteRow
{
    int m_iIconId;

    public override void SetIcon(int iIconId)
    {
        m_iIconId = iIconId;
        SymbolPictures.Show(m_imgIcon, iIconId);
    }

    public void ResetInfo() => SetIcon(m_iIconId);
}
