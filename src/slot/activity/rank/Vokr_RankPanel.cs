/*
 * Shows the ranking of one stage at a time. ClickYq chooses the stage, clears the view and either
 * requests the data or passes stored data to ShowInfo, which fills the view. CreateRankItem adds
 * the rows in batches, called first by ShowInfo and then by DragScrollView. m_iShowStage selects
 * what Stage and Own return, and m_iShowCount tells how many entries of m_listRankData already
 * have a row.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The ranking of each stage, with the player's own row. The list grows by five rows whenever it is scrolled to its end.</summary>
public class Vokr_RankPanel : BasePanel, IVokrRankView
{
    /// <summary>
    /// Vokr_RulePanel counts its pages from 0, so 2 is the third page.
    /// </summary>
    const int RankingRulePage = 2, NumberDigits = 4;
    const float LeastScroll = 5;

    public Button m_btnClose, m_btnRule, m_btnYq1, m_btnYq2, m_btnYq3;
    public Slot_Base_ScrollRect m_scrollRect;
    public Vokr_RankItem m_rankItemPre, m_rankItemMe;
    public SceneObject[] m_szYq = new SceneObject[VokrSymbols.Stages];
    public Text m_textJpReward, m_textNo, m_textTip, m_textClock, m_textRankWill;
    public Skeleton m_spiDown, m_spiUp;

    /// <summary>
    /// The rows with an extra prize, kept so that scrolling can close their tips.
    /// </summary>
    readonly List<Vokr_RankItem> m_listRankDataShowExtra = [];
    List<RankData> m_listRankData = [];
    int m_iShowStage, m_iShowCount;
    Vokr_RankItem m_emptyRank;

    /// <summary>
    /// Stages are numbered from 1 and the lists from 0. Until ClickYq has accepted a stage,
    /// m_iShowStage is 0 and neither Stage nor Own may be read.
    /// </summary>
    VokrTableStageData Stage => Hunt.m_listTableStageData[m_iShowStage - 1];
    VokrPlayerStageData Own => HuntPlayer.m_listStageData[m_iShowStage - 1];

    public void InitPanel()
    {
        Show(false, m_rankItemPre);
        ResetUIState();
        SetClickHandler(m_btnClose, ClickClose);
        SetClickHandler(m_btnRule, ClickRulePanel);
        SetClickHandler(m_btnYq1, () => ClickYq(1));
        SetClickHandler(m_btnYq2, () => ClickYq(2));
        SetClickHandler(m_btnYq3, () => ClickYq(3));
        // Without clearing, a second InitPanel would add the handler again, and one scroll would
        // then load two batches.
        m_scrollRect.Changed.Clear();
        m_scrollRect.Changed.Add(DragScrollView);
        PinRight(m_btnRule.Object);
    }

    public void ShowUI()
    {
        Object.Active = true;
        m_spiUp.RestartThenLoop("cx_up", "loop_up");
        m_spiDown.RestartThenLoop("cx_down", "loop_down");
        ClickYq(Hunt.GetCurStage());
    }

    public void ClickYq(int iStage)
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        // A stage that has not begun only gives a tip; the tab that was open stays as it is.
        if (Hunt.GetStageState(iStage) == NotStarted)
        {
            RankStayTuned(iStage);
            return;
        }
        // The stage is set before the reset, which lights the tab by it, and before Own is read
        // below.
        m_iShowStage = iStage;
        ResetUIState();
        // A ranking is also requested when the stage's state differs from the stored
        // m_iReqRankState, for example Ended against Running. Otherwise stored data is shown if
        // m_iRankNoticeEd is 1; if not, the view stays cleared.
        if (HuntPlayer.NeedReqRank(iStage) || Own.m_iReqRankState != Hunt.GetStageState(iStage))
            Slot_Active_HttpSendMsg.SendRankDataReq(iStage);
        else if (Own.m_iRankNoticeEd == 1)
            ShowInfo(iStage);
    }

    /// <summary>
    /// Shows the ranking of a stage. An answer for a tab that is no longer open is ignored; a new one for the open tab rebuilds the
    /// list.
    /// </summary>
    public void ShowInfo(int iStage)
    {
        if (iStage != m_iShowStage)
            return;
        ResetUIState();
        // 7 is shown as "0007", and 0 as "0001"; a number of more than four digits is not cut.
        m_textNo.Text = $"{Math.Max(1, Own.m_iMyNo)}".PadLeft(NumberDigits, '0');
        m_textJpReward.Text = Money(Stage.lJPScore);
        SetRankingMe();
        // The list is assigned after the reset, which empties it, and before CreateRankItem, which
        // reads it.
        m_listRankData = Stage.listRanking;
        CreateRankItem();
        RankRows.FadeIn(m_rankItemPre);
        SetTipInfo();
    }

    public void ClickClose()
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        Object.Active = false;
    }

    public void ClickRulePanel()
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        Post(VokrOpenRulePanel, RankingRulePage);
    }

    static void RankStayTuned(int stage) => PostTip(TextOf(Vokr_GameText.VokrStayTuned, StageStart(stage)));

    /// <summary>Clears everything that belongs to the last shown stage.</summary>
    void ResetUIState()
    {
        m_iShowCount = 0;
        m_listRankData = [];
        // These rows go back to the pool below, so they must not be kept here for DragScrollView.
        m_listRankDataShowExtra.Clear();
        foreach (var (index, highlight) in m_szYq.Index())
            highlight.Active = index + 1 == m_iShowStage;
        RankRows.Clear(m_rankItemPre);
        Show(false, m_emptyRank, m_rankItemMe, m_textTip);
        ShowGroup(false, m_textClock);
        ShowGroup(false, m_textRankWill);
        m_textJpReward.Text = "";
        // Without this, the movement of the last list would carry on in the new one.
        m_scrollRect.Velocity = Vector2.Zero;
        m_scrollRect.Content.AnchoredPosition = Vector2.Zero;
        FitContent(0);
    }

    void SetRankingMe()
    {
        // Without a number of his own the player has no row, and the reset has already hidden it.
        if (Own.m_iMyNo == 0)
            return;
        Show(true, m_rankItemMe);
        m_rankItemMe.SetInfo(new RankData
        {
            m_iUserId = Player.iUserID,
            m_iShowId = Player.iShowID,
            m_strName = Player.szNickName,
            m_lPoint = Own.m_lMyPoint,
            m_iRankNum = Own.m_iMyRankNum,
            m_lReward = Stage.GetReward(Own.m_iMyRankNum),
        });
        m_rankItemMe.SetTextExtra(Stage, Own.m_iMyRankNum);
        MyRankWill();
    }

    /// <summary>
    /// Estimates the player's own rank from his points: the ranking can be five minutes old, and it lists only some of the lower
    /// ranks.
    /// </summary>
    void MyRankWill()
    {
        // Takes the rank of the first row whose points do not exceed the player's, which needs a
        // list sorted by falling points. With rows of 2788, 2526 and 2490 points, 2500 gives the
        // third row's rank. If no row is found, 0 keeps the text hidden, as does a rank equal to
        // the known one.
        var rank = Stage.listRanking.Find(row => row.m_lPoint <= Own.m_lMyPoint)?.m_iRankNum ?? 0;
        m_textRankWill.Text = TextOf(Vokr_GameText.VokrNextRank, RankText(rank));
        ShowGroup(rank != 0 && rank != Own.m_iMyRankNum, m_textRankWill);
    }

    void CreateRankItem()
    {
        // m_iShowCount is both the number of entries to skip and the next row's index. Skip takes
        // its value before the loop raises it. Twelve entries come as 5, 5 and 2, and further
        // calls add none.
        foreach (var data in m_listRankData.Skip(m_iShowCount).Take(RankRows.Batch))
        {
            var row = RankRows.Add(m_rankItemPre, m_iShowCount++, data);
            if (row.SetTextExtra(Stage, data.m_iRankNum))
                m_listRankDataShowExtra.Add(row);
        }
        FitContent(m_iShowCount);
        // The empty row is only added after the last entry, and only if the player's own row is
        // there to cover something.
        if (m_iShowCount == m_listRankData.Count && m_iShowCount >= RankRows.Batch && m_rankItemMe.Object.Active)
            AddEmptyRank();
    }

    /// <summary>Adds an empty row at the end, because the player's own row covers the end of the list.</summary>
    void AddEmptyRank()
    {
        // The empty row is a plain copy outside the pool, so RankRows.Clear does not take it. It
        // is made once and later only moved; the reset hides it.
        if (m_emptyRank == null)
        {
            m_emptyRank = m_rankItemPre.Object.Copy(m_scrollRect.Content).Get<Vokr_RankItem>();
            m_emptyRank.Object.Name = "EmptyRank";
        }
        RankRows.PutAt(m_rankItemPre, m_iShowCount, m_emptyRank);
        m_emptyRank.SetInfoNull();
        // The content must grow by the extra row, or it could not be scrolled into view: 12
        // entries make 13 × 82 = 1066 units.
        FitContent(m_iShowCount + 1);
    }

    void FitContent(int rows) => m_scrollRect.Content.Size = m_scrollRect.Content.Size with { Y = rows * RankRows.Height };

    void DragScrollView(Vector2 position)
    {
        m_listRankDataShowExtra.ForEach(row => row.PauseBubble());
        var hasMoved = Math.Abs(m_scrollRect.Content.AnchoredPosition.Y - m_scrollRect.m_fPosY) > LeastScroll;
        // Being at the end is not enough: the content must also lie more than 5 units from
        // m_fPosY, so a change event with hardly any movement loads nothing.
        if (hasMoved && position.Y <= 0)
            CreateRankItem();
    }

    void SetTipInfo()
    {
        var state = Hunt.GetStageState(m_iShowStage);
        // The clock and the tip exclude each other. The clock needs a running stage and a number
        // of the player's own; a running stage without one shows the invitation, and an ended
        // stage its closing text.
        var showsClock = state == Running && Own.m_iMyNo != 0;
        var invitation = Player.iLoginType != 0 ? Vokr_GameText.VokrNoTipFB : Vokr_GameText.VokrFB;
        m_textClock.Text = StageEnd(m_iShowStage);
        m_textTip.Text = TextOf(state == Ended ? Vokr_GameText.VokrRankEnd : invitation);
        ShowGroup(showsClock, m_textClock);
        Show(!showsClock && state != NotStarted, m_textTip);
    }
}
