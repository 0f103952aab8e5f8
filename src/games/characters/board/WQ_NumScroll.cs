namespace Characters;

/// <summary>Writes a rolling win, and behind it a times sign and the sum of the multipliers.</summary>
public class WQ_NumScroll(Text m_textWinNum, Text m_textMul, Text m_textMulNum)
{
    /// <summary>Counted in, and still to roll in.</summary>
    long m_lWinNum, m_lWinNumNeedAdd;
    float m_fWinNumUseTime, m_fWinNumAllTime;
    int m_iMulNum;

    public void ShowText(bool isShown) => SlotUi.Show(isShown, m_textWinNum);

    /// <summary>The sum starts again, and stays unwritten until the first multiplier arrives.</summary>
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

    /// <summary>It never rolls down.</summary>
    public void SetGoldRollTo(long amount, float seconds) => SetGoldRollAdd(amount - m_lWinNum - m_lWinNumNeedAdd, seconds);

    /// <summary>One frame.</summary>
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
