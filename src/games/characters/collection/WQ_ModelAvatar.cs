namespace Characters;

/// <summary>One character in the list of the character panel, or the empty place behind the last one.</summary>
public class WQ_ModelAvatar : Script
{
    public Text m_textName;
    public RawImage m_imgHeadPic;
    public SceneObject m_objInfoGroup, m_objNullGroup, m_objBrightNode;
    public SceneObject m_objWordNew, m_objWordHot, m_objLock, m_objRedPoint;

    public void ShowInfo(Texture head, string name, bool isOwned, bool isNew, bool isHot)
    {
        m_objInfoGroup.Active = true;
        m_objNullGroup.Active = false;
        m_imgHeadPic.Texture = head;
        m_imgHeadPic.SetNativeSize();
        m_textName.Text = name ?? "";
        m_objWordNew.Active = isNew;
        m_objWordHot.Active = isHot;
        ShowSuo(!isOwned);
    }

    public void ShowInfoNull()
    {
        m_objInfoGroup.Active = false;
        m_objNullGroup.Active = true;
    }

    public void ShowSuo(bool bShow) => m_objLock.Active = bShow;

    public void ShowRedPoint(bool bShow) => m_objRedPoint.Active = bShow;

    /// <summary>Moves the panel's only highlight to this avatar.</summary>
    public void ShowBright(SceneObject highlight) => TransformUtil.setChildParent(m_objBrightNode, highlight, false);
}
