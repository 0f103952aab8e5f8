/*
 * Runs the like button through the events of its own animation. InitPraise connects the button
 * once, and ResetPraise restores the starting state before and after each themed banner.
 * PlayThunmb starts the counter when the banner has slid in. A click plays "dianzan", and
 * ListenDianZan answers its events by disabling the button, enlarging the thumb and showing the
 * speech bubble.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The themed banner's like button and counter. Both are decoration: the number is random and nothing is sent.</summary>
public partial class Slot_Base_BullPanel
{
    /// <summary>The lengths of the speech bubble by language and text.</summary>
    static readonly int[][] bubbleLengths = [[100, 100, 100, 100], [100, 100, 100, 120], [128, 100, 100, 200]];

    public Image m_imgPraiseDi, m_imgPraise, m_imgPraiseWord;
    public Skeleton m_effPraise, m_effThunmb;
    public Image m_imgThunmbDi, m_imgThunmb, m_imgBubbleDi;
    public Text m_textThunmb, m_textBubble;

    /// <summary>
    /// Null until the first themed banner has slid in, so ResetPraise has to allow for that.
    /// </summary>
    Sequence counter;

    Button LikeButton => m_imgPraiseDi.Object.Get<Button>();

    void InitPraise()
    {
        LikeButton.Click.Add(ClickPraise);
        SetHostSprite(m_imgThunmbDi, "Slot_grand_z_bg");
        SetHostSprite(m_imgThunmb, "Slot_grand_z3");
        UISpriteFrame.SetSpriteByBorder("Slot_grand_tip_bg", m_imgBubbleDi, 25, 28, 45, 21);
        ResetPraise();
    }

    void ResetPraise()
    {
        EnablePraise();
        ResetPose(m_effPraise);
        ResetPose(m_effThunmb);
        // The counter is stopped before the text is set, since a running one would overwrite the
        // "0".
        counter?.Stop();
        m_textThunmb.Text = "0";
        Tween.Stop(m_imgBubbleDi.Object);
        Tween.Stop(m_textBubble.Object);
        Show(false, m_effPraise, m_effThunmb, m_imgBubbleDi, m_textBubble);
    }

    void EnablePraise()
    {
        LikeButton.Interactable = true;
        SetHostSprite(m_imgPraiseDi, "Slot_grand_btn_1");
        SetHostSprite(m_imgPraise, "Slot_grand_z1");
        SetHostSprite(m_imgPraiseWord, "Slot_grand_btn_1word");
    }

    void DisAblePraise()
    {
        // The button stays off until ResetPraise turns it on again, but it can still be clicked
        // between the click and this event.
        LikeButton.Interactable = false;
        SetHostSprite(m_imgPraiseDi, "Slot_grand_btn_2");
        SetHostSprite(m_imgPraise, "Slot_grand_z2");
        SetHostSprite(m_imgPraiseWord, "Slot_grand_btn_2word");
    }

    public void ClickPraise() => Restart(m_effPraise, "dianzan").Event = ListenDianZan;

    void ListenDianZan(SkeletonEntry entry, ClipEvent e)
    {
        switch (e.Name)
        {
            case "anniu_hui": DisAblePraise(); break;
            case "fangda": PlayThunmbScale(); break;
            case "thankyou": PlayBubble(); break;
        }
    }

    void PlayThunmb()
    {
        counter = LikeCounter.Start(m_textThunmb);
        Restart(m_effThunmb, "dianzan_loop", true);
    }

    void PlayThunmbScale()
    {
        foreach (var o in new[] { m_textThunmb.Object, m_imgThunmb.Object })
        {
            Tween.Once.Scale(o, 1.15f, 0.1f);
            Tween.Once.Scale(o, 1).After(0.1f);
        }
    }

    void PlayBubble()
    {
        SetBubbleText();
        foreach (var o in new[] { m_imgBubbleDi.Object, m_textBubble.Object })
        {
            Tween.Once.Scale(o, new Vector3(1.1f, 1.1f, 1), 0.2f);
            // Each delay is the sum of the lengths before it: 0.2, then 0.2 + 0.15 = 0.35, ending
            // at 0.55 seconds. A changed length means changing the later delays too.
            Tween.Once.Scale(o, new Vector3(0.9f, 0.9f, 1), 0.15f).After(0.2f);
            Tween.Once.Scale(o, Vector3.One, 0.2f).After(0.35f);
        }
    }

    void SetBubbleText()
    {
        // Languages outside the table use the nearest row: -1 takes row 0, and 5 takes row 2.
        var lengths = bubbleLengths[Math.Clamp(GDUtil.globalParams.m_iLanguageType, 0, bubbleLengths.Length - 1)];
        var thanks = Chance.Int(0, lengths.Length);
        // The same index picks text and length, so both must keep the same order: in row 2, index
        // 3 takes the text at Line15 + 3 and the length 200.
        m_textBubble.Text = BaseText(S_GameDefine.S_GameText.Line15 + thanks);
        var bubble = m_imgBubbleDi.Object;
        // Only the longer side changes: 120 by 60 with length 200 becomes 200 by 60. Lengths must
        // stay above the shorter side, or the next call would stretch the other one.
        bubble.Size = bubble.Size.X > bubble.Size.Y ? bubble.Size with { X = lengths[thanks] } : bubble.Size with { Y = lengths[thanks] };
        Show(true, m_imgBubbleDi, m_textBubble);
    }
}
