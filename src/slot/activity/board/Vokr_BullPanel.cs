/*
 * Plays the hunt's win records in a loop while the object is active. StartPlay sets a countdown,
 * OnFrame runs it down and hands the record at m_iIndex to PlayBull, which fills the card and
 * starts its slide; PlayMoveEnd then moves the index on and sets the next countdown. The tween
 * changes just slidIn, and OnFrameEnd turns that into a position. StopPlayBull ends the loop but
 * keeps m_iIndex for the next StartPlay.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Slides the hunt's big wins in from the right edge, one after the other.</summary>
public class Vokr_BullPanel : Script, IVokrBullView
{
    const float FirstWait = 2, NextWait = 4, RoundWait = 5, SlideSeconds = 0.5f, SlideOutAt = 6.5f;
    const float HalfWidth = 640, WidestHalf = 780, HalfHeight = 360;
    const int LongAmount = 15;

    static readonly Vector2 faceSize = new(70, 70);

    public SceneObject m_rectTranBullNode;
    public Image m_imgBg, m_imgDi, m_imgWordJp, m_imgWordRank;
    public UIUserIcon m_tx;
    public Text m_textName, m_textWin, m_textStage;
    public Skeleton m_spiFrame;
    public float m_fStartPosX = 167, m_fStartPosY = 200, m_fEndPosX = 302;

    /// <summary>How far the card has slid in: 0 is outside, 1 in its place.</summary>
    float slidIn;

    int m_iIndex;
    bool m_bTimeNext;
    float m_fTimeNext;
    Tween m_dtSeqBull;

    static List<VokrBullData> Records => Hunt.m_listBullData;

    /// <summary>Places the card by the shape of the window, which may change while the card is on the screen.</summary>
    public void CalcStartPosAndEndPos() =>
        m_rectTranBullNode.AnchoredPosition = GetHScreenBorderPos() + new Vector2(m_fStartPosX - m_fEndPosX * slidIn, -m_fStartPosY);

    public void StartPlay()
    {
        // A call while the panel is running returns before HasOwnNews is cleared, so the flag
        // still counts at the next start.
        if (Records.Count == 0 || Object.Active)
            return;
        // Play resumes where it stopped, except after own news or at the end of the list: with 5
        // records, an index of 4 or more goes back to 0.
        if (Hunt.HasOwnNews || m_iIndex >= Records.Count - 1)
            m_iIndex = 0;
        Hunt.HasOwnNews = false;
        WaitForNext(FirstWait);
        Object.Active = true;
    }

    public void StopPlayBull()
    {
        // Stopped by hand because a hidden object's tweens continue, and PlayMoveEnd would set a
        // new countdown.
        m_dtSeqBull?.Stop();
        m_dtSeqBull = null;
        slidIn = 0;
        m_rectTranBullNode.Active = false;
        Object.Active = false;
    }

    protected override void OnFrame()
    {
        if (!m_bTimeNext)
            return;
        if (m_fTimeNext > 0)
        {
            m_fTimeNext -= Time.Delta;
            return;
        }
        // Cleared before the card is shown, so that no other card starts during its slide;
        // PlayMoveEnd sets it again.
        m_bTimeNext = false;
        PlayBull(Records[m_iIndex]);
    }

    protected override void OnFrameEnd() => CalcStartPosAndEndPos();

    /// <summary>
    /// Half the size of a view 720 units high, with the half width kept between 640 and 780: a 1280
    /// × 720 window gives 640, and 2400 × 1080 gives 800, which is cut to 780.
    /// </summary>
    static Vector2 GetHScreenBorderPos() => new(Math.Clamp(HalfHeight * Screen.Width / Screen.Height, HalfWidth, WidestHalf), HalfHeight);

    void WaitForNext(float seconds)
    {
        m_bTimeNext = true;
        m_fTimeNext = seconds;
    }

    void PlayBull(VokrBullData record)
    {
        m_rectTranBullNode.Active = true;
        m_tx.SetUserIcon(record.iUserId, "", record.iShowId, faceSize);
        m_textWin.Text = Money(record.lWinMoney);
        SetTextWinSize();
        m_textName.Text = BulletinText.WithoutTags(Formats.GetFixName(record.strName ?? ""));
        FixType(record);
        // FixColor must come last, because it tints the name and the stage text that are set
        // before it.
        FixColor(record);
        PlayMove();
    }

    void SetTextWinSize()
    {
        var length = m_textWin.Text.Length;
        if (length > LongAmount)
            return;
        var (scale, width, x) = length < LongAmount ? (0.86f, 210, 48) : (0.8f, 220, 45);
        m_textWin.Object.Size = new Vector2(width, 30);
        Place(m_textWin.Object, new Vector2(x, -18), scale);
    }

    void FixType(VokrBullData record)
    {
        var isJackpot = record.iType < 0;
        Show(isJackpot, m_imgDi, m_imgWordJp);
        Show(!isJackpot, m_textStage, m_imgWordRank);
        // The last digit selects the stage: a type of 12 gives 2.
        m_textStage.Text = TextOf(Vokr_GameText.VokrBullStage, record.iType % 10);
        m_imgWordJp.Sprite = record.iType switch
        {
            -3 => UISpriteAtlas.GetSprite("wokr_lobby_jp_g"),
            -2 => UISpriteAtlas.GetSprite("wokr_lobby_jp_s"),
            -1 => UISpriteAtlas.GetSprite("wokr_lobby_jp_m"),
            _ => m_imgWordJp.Sprite,
        };
    }

    void FixColor(VokrBullData record)
    {
        var isOwn = record.iUserId == Player.iUserID;
        var color = isOwn ? "#fff66a" : "#6aeeff";
        m_spiFrame.Skin = isOwn ? "yellow" : "blue";
        m_imgBg.Sprite = UISpriteAtlas.GetSprite(isOwn ? "wokr_lobby_jp_y" : "wokr_lobby_jp_b");
        m_imgDi.Sprite = UISpriteAtlas.GetSprite(isOwn ? "wokr_lobby_jp_ybg" : "wokr_lobby_jp_bg");
        m_textName.Text = BulletinText.Tint(m_textName.Text, color);
        m_textStage.Text = BulletinText.Tint(m_textStage.Text, color);
    }

    void PlayMove()
    {
        // The card is in place after 0.5 seconds, starts back at 6.5 and is outside at 7.
        m_dtSeqBull = new Sequence(Object)
            .Then(Slide(0, 1))
            .At(SlideOutAt, Slide(1, 0))
            .OnEnd(PlayMoveEnd)
            .Named("PlayVokrBull");
    }

    Tween Slide(float from, float to) => Tween.Number(m_rectTranBullNode, from, to, SlideSeconds, part => slidIn = part);

    void PlayMoveEnd()
    {
        m_rectTranBullNode.Active = false;
        m_iIndex = (m_iIndex + 1) % Records.Count;
        WaitForNext(m_iIndex == 0 ? RoundWait : NextWait);
    }
}
