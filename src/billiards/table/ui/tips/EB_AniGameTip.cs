namespace Billiards;

/// <summary>Either the banner that says who breaks, or a line of text.</summary>
public class EB_AniGameTip : TimedOverlay
{
    SceneObject m_goAniStrongTip, m_goSelfTip, m_goOtherTip, m_goAniWeakTip;
    Text m_textAniWeakTip;

    /// <summary>A text is showing.</summary>
    public bool IsShowTip { get; private set; }

    /// <summary>The name that came with the last text.</summary>
    public string AniName { get; private set; }

    protected override void OnCreate()
    {
        m_goAniStrongTip = Object.Child("Tip_Strong");
        m_goSelfTip = Object.Child("Tip_Strong/ImgSelfTip");
        m_goOtherTip = Object.Child("Tip_Strong/ImgOtherTip");
        m_goAniWeakTip = Object.Child("Tip_Weak");
        m_textAniWeakTip = Object.Child("Tip_Weak/BG/Text").Get<Text>();
        Hide();
    }

    public void ShowAniGameStart(bool bSelfFirst)
    {
        ShowFor(UsualSeconds);
        m_goSelfTip.Active = bSelfFirst;
        m_goOtherTip.Active = !bSelfFirst;
        m_goAniStrongTip.Active = true;
        BLD_SoundManage.PlayEffectSound("sound_8ball_prompt");
    }

    /// <param name="fTime">Seconds; 0 or less for the usual time.</param>
    public void ShowAniTip(string strTip, float fTime, string strName, bool bDoPopAni)
    {
        ShowFor(fTime > 0 ? fTime : UsualSeconds);
        AniName = strName;
        m_textAniWeakTip.Text = TableUi.WithLineBreaks(strTip);
        m_goAniWeakTip.Active = IsShowTip = true;
        if (bDoPopAni)
            TableUi.Pop(m_goAniWeakTip);
    }

    public override void Hide()
    {
        base.Hide();
        m_goAniStrongTip.Active = m_goAniWeakTip.Active = IsShowTip = false;
    }
}
