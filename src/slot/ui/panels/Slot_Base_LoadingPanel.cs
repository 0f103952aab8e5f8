namespace Slot_Base;

/// <summary>The bar that a game shows while its packs load.</summary>
public class Slot_Base_LoadingPanel : BasePanel, ILoadingPicture
{
    public static Slot_Base_LoadingPanel ms_instance;

    public Image m_imgFill, m_imgHandle;
    public Text m_textProcess;
    public float m_fHandleXBegin, m_fHandleXEnd, m_fHandleY;
    protected float m_fHandleMoveLength;
    /// <summary>The stage of the current download: 0 or 1.</summary>
    protected int m_iCurDownType;

    public static Slot_Base_LoadingPanel GetInstance() => ms_instance;

    protected override void OnCreate()
    {
        ms_instance = this;
        m_fHandleMoveLength = m_fHandleXEnd - m_fHandleXBegin;
    }

    public virtual void SetProcess(float fProcess)
    {
        m_textProcess.Text = $"{(int)(fProcess * 100)}%";
        m_imgFill.FillAmount = fProcess;
        m_imgHandle.Object.AnchoredPosition = new Vector2(m_fHandleXBegin + m_fHandleMoveLength * fProcess, m_fHandleY);
    }

    /// <summary>Shows the progress of a download with two stages on a part of the bar. A stage ends when its progress is 1.</summary>
    public void SetSelfGameDataProcess(
        float fProcess, float fCurBaseProcess, float fTotalAddProcess, float fDownType1Process, float fDownType2Process)
    {
        var done = m_iCurDownType == 0 ? fProcess * fDownType1Process : fDownType1Process + fProcess * fDownType2Process;
        SetProcess(fCurBaseProcess + fTotalAddProcess * done);
        if (fProcess == 1)
            m_iCurDownType = 1 - m_iCurDownType;
    }

    public virtual void ShowUI(bool bActive)
    {
        Object.Active = bActive;
        if (!bActive)
            m_iCurDownType = 0;
    }
}
