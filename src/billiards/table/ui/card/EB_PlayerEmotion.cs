namespace Billiards;

/// <summary>The button that throws one prop. It cools down by the real clock, also while its card is closed.</summary>
public class EB_PlayerEmotion : Script
{
    const float COLDING_TIME = 5;

    Button m_btnEmotion;
    Image m_imgBtn, m_imgIcon, m_imgMask;
    float m_fLastSendTime;
    bool m_bColdingTime;

    public int FaceID { get; set; }

    /// <summary>The target's seat.</summary>
    public int LocalTablePos { get; set; }

    protected override void OnCreate()
    {
        m_btnEmotion = Object.Get<Button>();
        m_btnEmotion.Click.Add(OnClick_SendEmotion);
        m_imgBtn = Object.Get<Image>();
        m_imgIcon = Object.Child("icon").Get<Image>();
        m_imgMask = Object.Child("mask").Get<Image>();
    }

    protected override void OnShow() => Refresh();

    protected override void OnFrame()
    {
        if (m_bColdingTime)
            Refresh();
    }

    /// <param name="iType">The prop's place on the card: 1 to 6 the ordinary ones, 7 to 12 the VIP ones.</param>
    public void SetEmotionType(int iType)
    {
        if (ThrownProp.All.ElementAtOrDefault(iType - 1) is not { } prop)
            return;
        FaceID = prop.Id;
        CommonMethod.ChangeSpriteFromAssets(m_imgIcon, prop.Icon, true);
    }

    public void Refresh()
    {
        var left = 1 - (Time.Real - m_fLastSendTime) / COLDING_TIME;
        m_bColdingTime &= left > 0;
        m_imgMask.Object.Active = m_bColdingTime;
        m_imgMask.FillAmount = left;
        m_btnEmotion.Enabled = m_imgBtn.Touchable = !m_bColdingTime;
    }

    public void OnClick_SendEmotion()
    {
        if (m_bColdingTime)
            return;
        m_fLastSendTime = Time.Real;
        m_bColdingTime = true;
        CueMediator.Current.CallBack_SendFaceAni(FaceID, LocalTablePos);
    }
}
