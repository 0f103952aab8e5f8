namespace Characters;

/// <summary>Writes a rolling win, and behind it a times sign and the sum of the multipliers.</summary>
public class WQ_NumScroll(Text m_textWinNum, Text m_textMul, Text m_textMulNum)
{
    /// <summary>The part of the win that is shown already, and the part that is still to be counted up.</summary>
    long m_lWinNum, m_lWinNumNeedAdd;
    float m_fWinNumUseTime, m_fWinNumAllTime;
    int m_iMulNum;

    public void ShowText(bool isShown) => SlotUi.Show(isShown, m_textWinNum);

    /// <summary>Resets the sum of the multipliers. It is hidden until the first one arrives.</summary>
    public void ShowMulText(bool isShown)
    {
        SlotUi.Show(isShown, m_textMul, m_textMulNum);
        m_iMulNum = 0;
        m_textMulNum.Text = "";
    }

    public void AddupMulNum(int multiplier)
    {
        m_iMulNum += multiplier;
        m_textMulNum.Text = $"{m_iMulNum}";
    }

    public void ShowGold(long amount)
    {
        m_lWinNum = amount;
        m_lWinNumNeedAdd = 0;
        m_textWinNum.Text = SlotUi.Money(amount);
    }

    public void SetGoldRollAdd(long amount, float seconds)
    {
        if (amount <= 0)
            return;
        m_lWinNum += m_lWinNumNeedAdd;
        m_lWinNumNeedAdd = amount;
        m_fWinNumAllTime = seconds;
        m_fWinNumUseTime = 0;
    }

    /// <summary>Counts up to the amount. A lower amount than the one shown changes nothing.</summary>
    public void SetGoldRollTo(long amount, float seconds) => SetGoldRollAdd(amount - m_lWinNum - m_lWinNumNeedAdd, seconds);

    /// <summary>Counts on by one frame.</summary>
    public void CheckGoldRoll()
    {
        if (m_lWinNumNeedAdd <= 0)
            return;
        m_fWinNumUseTime += Time.Delta;
        if (m_fWinNumUseTime < m_fWinNumAllTime)
            m_textWinNum.Text = SlotUi.Money(m_lWinNum + SlotUi.Rolled(m_lWinNumNeedAdd, m_fWinNumUseTime, m_fWinNumAllTime));
        else
            ShowGold(m_lWinNum + m_lWinNumNeedAdd);
    }
}
