using ProjectBase.Common.Net.Msg;

namespace Characters;

/// <summary>
/// Announces big wins on a banner that slides in from the left: with the game's theme picture and a count of likes,
/// or as two lines of text for a game without such a picture. Likes are decoration; nothing is sent.
/// </summary>
public class WQ_BullPanel : Script
{
    const string TweenId = "WQ_Bull", Plain = "#535f74", Highlight = "#00b609";
    const float SlideSeconds = 0.5f, CountAt = 0.6f, LeaveAt = 3;
    const float Width = 305, Y = 160, HalfNarrowest = 640, HalfWidest = 780, HalfHeight = 360;
    const float AvatarSize = 70, ThemeHeight = 98;
    const int ThankYouLines = 4;

    /// <summary>For the developers' test; the last one has no theme.</summary>
    static readonly int[] m_listGameId = [18, 70, 71, 72, 73, 75, 76, 77, 78, 79, 80, 82, 83, 84, 85, 86, 87, 89, 1000];

    public SceneObject m_rectTranBullNode, m_objOldType, m_objNewType;
    public Image m_imgTheme;
    public UIUserIcon m_pNewUserIcon, m_pNewUserIcon_Old;
    public Text m_textNewBullNum, m_textNewBullNum_Old_A, m_textNewBullNum_Old_B, m_textThunmb, m_textBubble;
    public Button m_btnThunmb;

    /// <summary>Effects of the like button: at the count, after a press, and on the button to invite a press.</summary>
    public SceneObject m_objEffThunmb, m_objEffThunmbClick, m_objEffThunmbFlush;
    public ClipPlayer m_animBubble;

    Vector2 m_vAnchorPosition;
    Sequence counter;
    int m_iGameIdIndex;

    /// <summary>How far the banner has slid in: 0 is outside, 1 in its place.</summary>
    float slidIn;

    public void InitPanel()
    {
        BullProfiles.LoadAtlas();
        BullProfiles.LoadConf();
        m_btnThunmb.Click.Add(ClickPraise);
        m_vAnchorPosition = m_imgTheme.Object.AnchoredPosition;
    }

    /// <summary>The window may change its shape while a banner is on the screen.</summary>
    protected override void OnFrameEnd() => PlaceBanner();

    /// <summary>Shows the next bulletin, unless one is on the screen.</summary>
    public void ShowUI()
    {
        if (!Object.Active)
            PlayNext();
    }

    /// <summary>For developers: a banner with the theme of one game after another.</summary>
    public void PlayNextTest()
    {
        var theme = BullProfiles.LoadTheme(GetGameIdTest());
        ShowLook(isOld: false);
        ShowTheme(theme);
        if (theme != null)
            m_imgTheme.Object.AnchoredPosition = m_vAnchorPosition - new Vector2(0, (ThemeHeight - theme.Size.Y) / 2);
        Move();
    }

    static CommBullMsgDef GetBullMsgData()
    {
        var player = SlotUi.Player;
        player.QueueOwnBulletin();
        if (player.m_listCommBullMsg is not [var next, ..])
            return null;
        player.m_listCommBullMsg.RemoveAt(0);
        return next;
    }

    int GetGameIdTest() => m_listGameId[Math.Min(m_iGameIdIndex++, m_listGameId.Length - 1)];

    void PlayNext()
    {
        if (GetBullMsgData() is not { } bulletin)
            return;
        var content = new BulletinText(bulletin.szBullContent);
        var theme = BullProfiles.LoadTheme(bulletin.iGameID);
        if (theme != null && content.LaterAmount == null)
            return;
        Object.Active = true;
        Slot_Base_ActInfo.GetInstance().CloseTips();
        ShowLook(isOld: theme == null);
        var avatar = theme == null ? m_pNewUserIcon_Old : m_pNewUserIcon;
        avatar.SetUserIcon(bulletin.iUserID, bulletin.szImgUrl, bulletin.iShowID, new Vector2(AvatarSize));
        SetContentOfCoin_Old(content);
        m_textNewBullNum.Text = content.LaterAmount ?? "";
        ShowTheme(theme);
        Move();
    }

    void ShowLook(bool isOld)
    {
        m_objOldType.Active = isOld;
        m_objNewType.Active = !isOld;
    }

    void SetContentOfCoin_Old(BulletinText content)
    {
        m_textNewBullNum_Old_A.Text = SlotUi.BaseText(S_GameDefine.S_GameText.Line14);
        m_textNewBullNum_Old_B.Text = content.TwoLines(Plain, Highlight);
    }

    void ShowTheme(Sprite theme)
    {
        m_imgTheme.Object.Active = theme != null;
        m_imgTheme.Sprite = theme;
        m_imgTheme.SetNativeSize();
    }

    void Move()
    {
        Object.Active = true;
        PlayThunmbEnd();
        Tween.Stop(TweenId);
        slidIn = 0;
        PlaceBanner();
        new Sequence(Object).At(0, Slide(0, 1)).At(CountAt, MoveStep1End).At(LeaveAt, Slide(1, 0)).OnEnd(MoveEnd).Named(TweenId);
    }

    void PlaceBanner()
    {
        var edge = Math.Clamp(HalfHeight * Screen.Width / Screen.Height, HalfNarrowest, HalfWidest);
        m_rectTranBullNode.AnchoredPosition = new Vector2(-edge - Width * (1 - slidIn), Y);
    }

    Tween Slide(float from, float to) =>
        Tween.Number(m_rectTranBullNode, from, to, SlideSeconds, part => slidIn = part).With(Ease.Linear);

    void MoveStep1End()
    {
        counter = LikeCounter.Start(m_textThunmb);
        m_objEffThunmb.Active = m_objEffThunmbFlush.Active = true;
        m_btnThunmb.Interactable = true;
    }

    void MoveEnd()
    {
        PlayThunmbEnd();
        Object.Active = false;
        PlayNext();
    }

    void PlayThunmbEnd()
    {
        counter?.Stop();
        m_textThunmb.Text = "0";
        m_objEffThunmb.Active = m_objEffThunmbClick.Active = m_objEffThunmbFlush.Active = m_animBubble.Object.Active = false;
        m_btnThunmb.Interactable = false;
    }

    void ClickPraise()
    {
        m_btnThunmb.Interactable = false;
        m_objEffThunmbClick.Active = true;
        m_objEffThunmbFlush.Active = false;
        m_textBubble.Text = SlotUi.BaseText(S_GameDefine.S_GameText.Line15 + Chance.Int(0, ThankYouLines));
        m_animBubble.Object.Active = true;
    }
}
