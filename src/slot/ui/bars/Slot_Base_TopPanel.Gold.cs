using static Slot_Base.SlotUi;

namespace Slot_Base;

public partial class Slot_Base_TopPanel
{
    const int LongestAtFullSize = 18;

    /// <summary>The amount before the counting began, and the amount that is being added.</summary>
    protected long m_lGoldNum, m_lGoldNeedAdd;
    protected float m_fGoldAllTime, m_fGoldUseTime;

    /// <summary>Shows the player's money at once and ends any counting.</summary>
    public virtual void RefreshGold() => SetGold(Player.iMoney);

    public virtual void SetGoldRollTo(long lToNum, float fRollTime)
    {
        var missing = lToNum - m_lGoldNum - m_lGoldNeedAdd;
        if (missing > 0)
            StartRoll(missing, fRollTime);
        else if (missing < 0)
            SetGold(lToNum);
    }

    public virtual void SetGoldRollAdd(long lAddNum, float fRollTime)
    {
        if (lAddNum > 0)
            StartRoll(lAddNum, fRollTime);
    }

    public virtual void PlayGoldRoll()
    {
        if (m_lGoldNeedAdd <= 0)
            return;
        m_fGoldUseTime += Time.Delta;
        if (m_fGoldUseTime < m_fGoldAllTime)
            m_textGoldNum.Text = Money(m_lGoldNum + Rolled(m_lGoldNeedAdd, m_fGoldUseTime, m_fGoldAllTime));
        else
            SetGold(m_lGoldNum + m_lGoldNeedAdd);
    }

    /// <summary>Sets the text size for the final amount, so that the size does not change while it counts up.</summary>
    public virtual void SetFontScale()
    {
        if (Money(m_lGoldNum + m_lGoldNeedAdd).Length <= LongestAtFullSize)
            Place(m_textGoldNum.Object, new Vector2(-1, 10.5f), 0.53f);
        else
            Place(m_textGoldNum.Object, new Vector2(-1.3f, 9), 0.42f);
    }

    void SetGold(long amount)
    {
        m_lGoldNum = amount;
        m_lGoldNeedAdd = 0;
        m_textGoldNum.Text = Money(amount);
        SetFontScale();
    }

    void StartRoll(long amount, float seconds)
    {
        m_lGoldNum += m_lGoldNeedAdd;
        m_lGoldNeedAdd = amount;
        m_fGoldAllTime = seconds;
        m_fGoldUseTime = 0;
        SetFontScale();
    }
}
