namespace Billiards;

/// <summary>A player's score on the result screen; hidden for none.</summary>
public class SNK_AniTotalScore : Script
{
    public void ShowTotalScore(int iScore)
    {
        Object.Active = iScore >= 1;
        Object.Child("Text").Get<Text>().Text = $"{iScore}";
    }
}

/// <summary>His best break of the frame; hidden for none.</summary>
public class SNK_AniCombo_Result : Script
{
    public void ShowAniScore(int iScore)
    {
        Object.Active = iScore >= 1;
        if (!Object.Active)
            return;
        BreakBand.Of(iScore).Paint(Object);
        Object.Child("combo_num_text").Get<Text>().Text = $"{iScore}";
    }
}
