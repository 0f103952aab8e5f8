namespace Thunder;

/// <summary>A win note, on the background of the main game or of the free games.</summary>
public class Torvax_LineWinNote : WinNoteRow
{
    public Image m_imgDiMain, m_imgDiFree;

    public override void SetInfo(int iIconId, long iWinNum, int iCount)
    {
        SetDi(GDUtil.MyPlay<Torvax_PlayerNode>().iGameType);
        base.SetInfo(iIconId, iWinNum, iCount);
    }

    public void SetDi(int iGameType)
    {
        m_imgDiMain.Object.Active = iGameType == MainGame;
        m_imgDiFree.Object.Active = iGameType != MainGame;
    }

    public override void SetIcon(int iIconId)
    {
        m_imgIcon.Sprite = UISpriteAtlas.GetSprite($"torvax_icon_{iIconId}_xs");
        m_imgIcon.SetNativeSize();
    }
}
