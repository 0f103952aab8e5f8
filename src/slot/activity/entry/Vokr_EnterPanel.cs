/*
 * Leads the player from the reels to the board. InitPanel sets up the button and, if the hunt runs
 * but GetState still says NotStarted, starts a check that reveals the counters later. ClickVokr
 * either shows a tip or requests the board, and the shade then blocks presses until the wait ends
 * or this panel is hidden. New keys open a sliding tip, whose text depends on the gap between
 * m_lKeyNum and the number on display, m_lKeyNumUI.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The hunt's button beside the reels: it shows the keys and the way to the next one, and opens the board.</summary>
public class Vokr_EnterPanel : KeyButton, IVokrEnterView
{
    const string TipId = "PlayTipAnim";
    const int MostShown = 99;
    const float StartCheckPeriod = 5, TipDelay = 0.1f, TipSeconds = 0.5f, TipClosesAt = 2, TipHeight = 60, TipMargin = 90;

    static readonly Vector2 landscapePlace = new(-582, 252), closedTip = new(0, TipHeight);

    public SceneObject m_objRoot, m_objInletTip, m_rTranTip;
    public Button m_btnVokr;
    public Image m_imgFill, m_imgKey;
    public Text m_textFill, m_textKeyNum, m_textInletTip, m_textSlip;
    public Skeleton m_spiZhenZhu, m_spiKey;

    /// <summary>Invisible. It keeps presses from the game until the board opens, because what they open would cover the board.</summary>
    public Image m_imgPressShade;

    protected override Image StillKey => m_imgKey;
    protected override Skeleton AnimatedKey => m_spiKey;

    public void InitPanel()
    {
        InletAdaptPos();
        InitFlyKey(m_btnVokr.Object);
        ClosePlayTip();
        CloseInletTip();
        ShowOdds(false);
        Show(true, m_imgKey);
        Show(false, m_spiKey);
        m_imgOddsFill.FillAmount = GetFillPercent();
        RefreshKeyNum(HuntPlayer.m_lKeyNum);
        SetKeyFill(HuntPlayer.m_fKeyFill);
        // The button depends on Hunt.m_iState, while the counters depend on Hunt.GetState(), so
        // the button can be visible before there is anything to count.
        Object.Active = Hunt.m_iState == Running;
        SetClickHandler(m_btnVokr, ClickVokr);
        CheckShowKeyNum();
        RefreshFlyKeyNum(HuntPlayer.m_lKeyNum);
    }

    public override void RefreshKeyNum(long lCount)
    {
        // PlayGetKeyTip subtracts this number from m_lKeyNum to find how many keys are new, so it
        // has to follow the text.
        m_lKeyNumUI = lCount;
        m_textKeyNum.Text = lCount > MostShown ? $"{MostShown}+" : $"{lCount}";
    }

    public override void SetKeyFill(float fill)
    {
        // A fill above 1 is shown as 100%. The percentage is cut, not rounded, so 0.999 gives 99%
        // and 100% appears only for a full bar.
        fill = Math.Min(fill, 1);
        m_imgFill.FillAmount = fill;
        m_textFill.Text = $"{(int)(fill * 100)}%";
    }

    /// <summary>Shows a tip: either that a stage is running, or when the next one begins.</summary>
    public void PlayInletTip()
    {
        var stage = Hunt.GetCurStage();
        var state = Hunt.GetStageState(stage);
        // After stage 1 has ended, the tip names the start of stage 2. After the last stage, next
        // exceeds VokrSymbols.Stages and no tip is shown.
        var next = state == Ended ? stage + 1 : stage;
        if (m_objInletTip.Active || next > VokrSymbols.Stages)
            return;
        m_textInletTip.Text = state == Running
            ? BulletinText.Tint($"<size=13>{TextOf(Vokr_GameText.VokrStartIng)}</size>", "#69c1ff")
            : BulletinText.Tint($"<size=16>{TextOf(Vokr_GameText.VokrStartTime)}</size>\n<size=18>{StageStart(next)}</size>", "#fff337");
        m_objInletTip.Active = true;
    }

    public void CloseInletTip() => m_objInletTip.Active = false;

    public void ClickVokr()
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        // The order matters: a player who is not at rest gets the tip mask whatever the hunt's
        // state. While an answer is awaited, a press only makes its sound, so the request is not
        // sent twice.
        if (!Player.IsAtRest)
            Post(S_GameDefine.ShowTipMask);
        else if (Hunt.GetState() == NotStarted)
            PlayInletTip();
        else if (!Player.AwaitsActivity)
            RequestBoard();
    }

    protected override void OnFrame()
    {
        // This also frees the game when the wait ends without the board having opened.
        if (!Player.AwaitsActivity)
            Show(false, m_imgPressShade);
    }

    /// <summary>The board has opened.</summary>
    protected override void OnHide() => Show(false, m_imgPressShade);

    protected override void CountNewKeys()
    {
        // The tip comes before the base call because it needs the old m_lKeyNumUI; once the new
        // keys are counted there, the difference would be lost.
        PlayGetKeyTip();
        base.CountNewKeys();
    }

    void RequestBoard()
    {
        ClosePlayTip();
        CloseInletTip();
        Slot_Active_GameSendMsg.SendEnterVokrReq();
        Show(true, m_imgPressShade);
        SlotReport.Send((int)VokrBehavior.EnterVokr);
        // The board opens with the server's answer, and would hold up that frame if its pictures were decoded in it.
        SlotAssets.PreparePictures(Object.Parent.GetBelow<Vokr_MainPanel>(hiddenToo: true).Object);
    }

    void InletAdaptPos() => m_objRoot.AnchoredPosition = Screen.Width < Screen.Height ? PortraitPlace : landscapePlace;

    void CheckShowKeyNum()
    {
        ShowCounters(Hunt.GetState() == Running);
        // Cancelling first keeps a repeated InitPanel from leaving two checks running.
        Cancel(Invoke_ShowKeyNum);
        if (Hunt.GetState() == NotStarted && Hunt.m_iState == Running)
            Every(0, StartCheckPeriod, Invoke_ShowKeyNum);
    }

    /// <summary>
    /// Runs every five seconds until the state is Running, then cancels itself, so the counters can
    /// appear up to five seconds late.
    /// </summary>
    void Invoke_ShowKeyNum()
    {
        if (Hunt.GetState() != Running)
            return;
        Cancel(Invoke_ShowKeyNum);
        ShowCounters(true);
        // Shows the tip anew, because the old one may name the start of the stage that has just begun.
        CloseInletTip();
        PlayInletTip();
    }

    void ShowCounters(bool shown)
    {
        ShowGroup(shown, m_textFill);
        ShowGroup(shown, m_textKeyNum);
    }

    void PlayGetKeyTip()
    {
        // Keys that arrive while the tip is open do not change its text.
        if (m_rTranTip.Active)
            return;
        // With 7 keys owned and 5 on display, the text speaks of 2 new keys; a single key has its
        // own text.
        var keys = m_lKeyNum - m_lKeyNumUI;
        m_textSlip.Text = keys == 1 ? TextOf(Vokr_GameText.VokrNewKey) : TextOf(Vokr_GameText.VokrNewKeys, keys);
        m_rTranTip.Active = true;
        Later(TipDelay, PlayTipAnim);
    }

    /// <summary>
    /// The tip widens for half a second, starts to close at 2 seconds and is reset at 2.5. A text
    /// 200 wide opens it to 290. The sequence is named so that ClosePlayTip can stop it.
    /// </summary>
    void PlayTipAnim() => new Sequence(Object)
        .Then(Tween.Size(m_rTranTip, new Vector2(GetTipBgWidth(), TipHeight), TipSeconds))
        .At(TipClosesAt, Tween.Size(m_rTranTip, closedTip, TipSeconds))
        .OnEnd(ClosePlayTip)
        .Named(TipId);

    float GetTipBgWidth() => m_textSlip.PreferredWidth + TipMargin;

    /// <summary>
    /// Both the delayed start and the running sequence have to be stopped, since either would
    /// resize the tip after it was closed. The width returns to 0 for the next opening.
    /// </summary>
    void ClosePlayTip()
    {
        Cancel(PlayTipAnim);
        Tween.Stop(TipId);
        m_rTranTip.Active = false;
        m_rTranTip.Size = closedTip;
    }
}
