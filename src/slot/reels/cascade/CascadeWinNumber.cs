namespace Slot_Base;

/// <summary>A round's win, in the middle of the board.</summary>
public class CascadeWinNumber : Script
{
    public Text m_textLineWinNum;

    public void SetLineWinNum(long amount) => m_textLineWinNum.Text = SlotUi.Money(amount);

    public void SetLineWinNum(long amount, int rate) => m_textLineWinNum.Text = $"{SlotUi.Money(amount)}x{rate}";
}
