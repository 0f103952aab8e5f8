/*
 * Switches the middle of the bar between tip, win and line description, and counts the win up.
 * ShowGold sets the starting amount, SetGoldRollAdd or SetGoldRollTo starts a count, and OnFrame
 * advances it through RollWin. While m_lWinNumNeedAdd is above 0 a count is running, and m_lWinNum
 * still holds the old amount until FinishRoll merges the two.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The middle of the bar. It shows either a tip or the win, and above the win either its label or the description of a win line.
/// </summary>
public partial class Slot_Base_BottomPanel
{
    public Image m_imgWinWord;
    public Text m_textTips, m_textWinNum;
    public Skeleton m_effDeFen;
    public SceneObject m_objWinInfo;
    public Text m_textImgLeft, m_textImgRight;
    public Image m_imgWinInfoIconPre;

    /// <summary>The amount before the counting began, and the amount that is being added.</summary>
    protected long m_lWinNum, m_lWinNumNeedAdd;
    protected float m_fWinNumUseTime, m_fWinNumAllTime;

    /// <summary>
    /// Created at first use, when m_textTips has to be assigned already, as the loop receives it
    /// just once.
    /// </summary>
    Slot_Base_PromptLoop Tips => field ??= new Slot_Base_PromptLoop(0, 0) { m_textTips = m_textTips };

    /// <summary>Shows a tip. The types are the same as in <see cref="Slot_Base_PromptLoop.ShowTips"/>.</summary>
    public void ShowTips(int iType)
    {
        Show(false, m_imgWinWord, m_textWinNum);
        m_objWinInfo.Active = false;
        Tips.ShowTips(iType);
    }

    public void ShowGold(long lCoinNum)
    {
        Show(false, m_textTips);
        m_objWinInfo.Active = false;
        Show(true, m_imgWinWord, m_textWinNum);
        m_lWinNum = lCoinNum;
        m_lWinNumNeedAdd = 0;
        m_textWinNum.Text = Money(lCoinNum);
    }

    public void SetGoldRollTo(long lToNum, float fRollTime)
    {
        // Settles a running count first, or its rest would be added twice. With 100 shown, 50
        // pending and a target of 200, the amount becomes 150 and 50 is added; otherwise 100 would
        // be added, giving 250.
        FinishRoll();
        SetGoldRollAdd(lToNum - m_lWinNum, fRollTime);
    }

    public void SetGoldRollAdd(long lAddNum, float fRollTime)
    {
        // Nothing to add leaves a running count undisturbed.
        if (lAddNum <= 0)
            return;
        FinishRoll();
        m_lWinNumNeedAdd = lAddNum;
        m_fWinNumAllTime = fRollTime;
        m_fWinNumUseTime = 0;
    }

    public void PlayWinInfo(bool isMultiple)
    {
        var info = Slot_Base_PlayWinInfo.GetInstance();
        var left = info.GetGameStrLeft(isMultiple);
        var right = info.GetGameStrRight();
        // Checked before anything is hidden, so the bar keeps its present content when a text is
        // missing.
        if (string.IsNullOrEmpty(left) || string.IsNullOrEmpty(right))
        {
            Log.Error($"PlayWinInfo {(string.IsNullOrEmpty(left) ? "strLeft" : "strRight")} = null");
            return;
        }
        Show(false, m_imgWinWord);
        m_objWinInfo.Active = true;
        m_textImgLeft.Text = left;
        m_textImgRight.Text = right;
        if (m_imgWinInfoIconPre == null)
            return;
        // Icons of the previous line are removed even for a multiple win, which shows none.
        ScenodePoolContain.GetInstance().ClearList(m_imgWinInfoIconPre.Object);
        if (isMultiple)
            return;
        info.CreateImg(m_imgWinInfoIconPre);
        m_textImgRight.Object.MoveLast();
    }

    /// <summary>Ends the counting and shows the full amount.</summary>
    void FinishRoll()
    {
        if (m_lWinNumNeedAdd == 0)
            return;
        m_lWinNum += m_lWinNumNeedAdd;
        m_lWinNumNeedAdd = 0;
        m_textWinNum.Text = Money(m_lWinNum);
    }

    void RollWin()
    {
        if (m_lWinNumNeedAdd <= 0)
            return;
        m_fWinNumUseTime += Time.Delta;
        // Adding 300 to 1000 in 2 seconds shows 1075 after 0.5 seconds. A duration of 0 skips this
        // branch, so Rolled never divides by it.
        if (m_fWinNumUseTime < m_fWinNumAllTime)
        {
            m_textWinNum.Text = Money(m_lWinNum + Rolled(m_lWinNumNeedAdd, m_fWinNumUseTime, m_fWinNumAllTime));
            return;
        }
        FinishRoll();
        PlayScore();
    }

    void PlayScore()
    {
        var amount = m_textWinNum.Object;
        // Each delay is the sum of the durations before it (0.1, then 0.1 + 0.15), so the three
        // scalings follow one another and end at normal size.
        Tween.Once.Scale(amount, new Vector3(1.1f, 1.1f, 1), 0.1f);
        Tween.Once.Scale(amount, new Vector3(0.95f, 0.95f, 1), 0.15f).After(0.1f);
        Tween.Once.Scale(amount, Vector3.One, 0.05f).After(0.25f);
        Restart(m_effDeFen, "animation");
    }
}
