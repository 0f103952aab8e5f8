namespace Thunder;

/// <summary>The win notes under the eagle, who looks down at them when a paid spin has brought many.</summary>
public class Torvax_WinNoteNode : WinNoteList
{
    public SceneObject m_objDiMain, m_objDiFree;

    /// <summary>The background of the list and of its rows.</summary>
    public void ChangeNoteDi(int iGameType)
    {
        m_objDiMain.Active = iGameType == MainGame;
        m_objDiFree.Active = iGameType != MainGame;
        foreach (Torvax_LineWinNote row in m_listNote)
            row.SetDi(iGameType);
    }

    protected override void OnManyNotes() => SlotUi.Post(PlayEagleLookDown);
}
