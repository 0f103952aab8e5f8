namespace Game_Logic.Zestorine.Scripts.Effect;

/// <summary>A round's win, in the middle of the board.</summary>
public class ZQ_Eff_LineWinNum : Script
{
    public Text m_textLineWinNum;

    public void SetLineWinNum(long amount) => m_textLineWinNum.Text = SlotUi.Money(amount);

    public void SetLineWinNum(long amount, int rate) => m_textLineWinNum.Text = $"{SlotUi.Money(amount)}x{rate}";
}
