namespace Billiards;

/// <summary>The score board between the two players.</summary>
public class SNK_PlayerScore : Script
{
    Text m_txtScoreSelf, m_txtScoreOther;

    protected override void OnCreate()
    {
        m_txtScoreSelf = Object.Child("skor_num1").Get<Text>();
        m_txtScoreOther = Object.Child("skor_num0").Get<Text>();
    }

    public void ResetScore() => m_txtScoreSelf.Text = m_txtScoreOther.Text = "0";

    public void SetScore()
    {
        Show(m_txtScoreSelf, CueTableItem.OwnSeat);
        Show(m_txtScoreOther, CueTableItem.OtherSeat);
    }

    static void Show(Text number, int localSeat)
    {
        var score = $"{SNK_GameMainUI.Player(localSeat)?.m_iGameScore ?? 0}";
        if (number.Text != score)
            TableUi.Pop(number.Object);
        number.Text = score;
    }
}
