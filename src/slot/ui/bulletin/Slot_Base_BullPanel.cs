using ProjectBase.Common.Net.Msg;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// Announces big wins, one after the other, on a banner that slides in at the upper right. Games with a theme picture have a banner
/// of their own, all others the old one with three lines of text.
/// </summary>
public partial class Slot_Base_BullPanel : BasePanel
{
    sealed record Banner(float Width, float Drop, float UprightDrop, float Avatar);

    const float SlideSeconds = 0.5f, StaySeconds = 6, WidestName = 180, ThemeHeight = 98;
    static readonly Banner oldBanner = new(340, 130, 200, 82), themedBanner = new(290, 195, 270, 78);

    public Image m_imgBullBG, m_imgHeadBG;
    public UIUserIcon m_pUserIcon;
    public Text m_textBullContent;
    public Image m_imgNewBullBG, m_imgNewHeadBG, m_imgTheme;
    public UIUserIcon m_pNewUserIcon;
    public Text m_textNewBullContent, m_textNewBullNum;
    public SceneObject m_rectTranOldBullNode, m_rectTranNewBullNode;

    bool m_bOldBull;
    SceneObject m_rectTranBullNode;
    Vector2 m_vAnchorPosition;

    /// <summary>How far the banner has slid in: 0 is outside, 1 in its place.</summary>
    float slidIn;

    static List<CommBullMsgDef> Waiting => Player.m_listCommBullMsg;

    public void InitPanel()
    {
        BullProfiles.LoadAtlas();
        BullProfiles.LoadConf();
        SetHostSprite(m_imgBullBG, "slot_bj_bg");
        SetHostSprite(m_imgHeadBG, "slot_bj_txk");
        UISpriteFrame.SetSpriteByBorder("Slot_grand_frame", m_imgNewBullBG, 11, 10, 2, 10);
        SetHostSprite(m_imgNewHeadBG, "Slot_grand_head");
        InitPraise();
        m_vAnchorPosition = m_imgTheme.Object.AnchoredPosition;
    }

    /// <summary>The window may change its shape while a banner is on the screen.</summary>
    protected override void OnFrameEnd() => PlaceBanner();

    /// <summary>Shows the next bulletin if none is being shown.</summary>
    public void ShowUI()
    {
        Player.QueueOwnBulletin();
        if (Waiting.Count == 0 || Object.Active)
            return;
        var bulletin = Waiting[0];
        Waiting.RemoveAt(0);
        var theme = BullProfiles.LoadTheme(bulletin.iGameID);
        m_bOldBull = theme == null;
        Object.Active = true;
        Slot_Base_ActInfo.GetInstance().CloseTips();
        ChoicePanel();
        if (m_bOldBull)
            FillOldBanner(bulletin);
        else
            FillThemedBanner(bulletin, theme);
        Tween.Stop(m_rectTranBullNode);
        Slide(0, 1).OnEnd(OnBullShowComplete);
    }

    void ChoicePanel()
    {
        m_rectTranBullNode = m_bOldBull ? m_rectTranOldBullNode : m_rectTranNewBullNode;
        m_rectTranOldBullNode.Active = m_bOldBull;
        m_rectTranNewBullNode.Active = !m_bOldBull;
        slidIn = 0;
        PlaceBanner();
    }

    void PlaceBanner()
    {
        var banner = m_bOldBull ? oldBanner : themedBanner;
        var drop = IsWide ? banner.Drop : banner.UprightDrop;
        m_rectTranBullNode.AnchoredPosition = ScreenCorner() + new Vector2(banner.Width * (0.5f - slidIn), -drop);
    }

    /// <summary>
    /// The upper right corner, relative to the centre. The canvas can be smaller than the aspect ratio of the screen suggests.
    /// </summary>
    Vector2 ScreenCorner()
    {
        const float HalfShort = 360, HalfLong = 640, HalfLongest = 780;
        var shape = (float)Math.Max(Screen.Width, Screen.Height) / Math.Min(Screen.Width, Screen.Height);
        var canvas = Math.Max(Object.Size.X, Object.Size.Y) / 2;
        var along = Math.Clamp(Math.Min(HalfShort * shape, canvas), HalfLong, HalfLongest);
        // In portrait the canvas can be wider than the design, and the banner must start outside of it.
        return IsWide ? new Vector2(along, HalfShort) : new Vector2(Math.Max(HalfShort, Object.Size.X / 2), along);
    }

    void FillOldBanner(CommBullMsgDef bulletin)
    {
        m_pUserIcon.SetUserIcon(bulletin.iUserID, bulletin.szImgUrl, bulletin.iShowID, new Vector2(oldBanner.Avatar));
        var name = BulletinText.WithoutTags(bulletin.szNickName);
        TextUtil.CutStrWidth(m_textBullContent, ref name, WidestName);
        m_textBullContent.Text = new BulletinText(bulletin.szBullContent).Lines(BaseText(S_GameDefine.S_GameText.Line14), name);
    }

    void FillThemedBanner(CommBullMsgDef bulletin, Sprite theme)
    {
        m_pNewUserIcon.SetUserIcon(bulletin.iUserID, bulletin.szImgUrl, bulletin.iShowID, new Vector2(themedBanner.Avatar));
        m_textNewBullNum.Text = new BulletinText(bulletin.szBullContent).Amount;
        m_imgTheme.Sprite = theme;
        m_imgTheme.SetNativeSize();
        m_imgTheme.Object.AnchoredPosition = m_vAnchorPosition - new Vector2(0, (ThemeHeight - theme.Size.Y) / 2);
        ResetPraise();
    }

    Tween Slide(float from, float to) =>
        Tween.Number(m_rectTranBullNode, from, to, SlideSeconds, part => slidIn = part).With(Ease.Linear);

    void OnBullShowComplete()
    {
        Slide(1, 0).After(StaySeconds).OnEnd(OnBullHideComplete);
        if (!m_bOldBull)
            PlayThunmb();
    }

    void OnBullHideComplete()
    {
        ResetPraise();
        Object.Active = false;
        if (Waiting.Count > 0)
            ShowUI();
    }
}
